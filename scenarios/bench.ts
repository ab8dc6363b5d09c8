import { checkReturn } from '../engine/check/check-return';
import type { FormData } from '../engine/context';
import { compileSchema } from '../engine/mapper/schema';
import { computeFields, recompute } from '../engine/rules/computing';
import { createRuleSet } from '../engine/rules/rule-set';
import trust from './charitable-trust';
import { row } from './scenario';
import club from './surveyors-club';

const asset = async (file: string) => (await fetch(`/assets/${file}`)).json();
const loadRules = async () => createRuleSet(await asset('json/sol_pdms_data/itr7_pdm_info_3045751.json'));

const sale = (number: number) =>
  row('Schedule112ADtls', {
    ShareOnOrBefore: number % 2 ? 'Y' : 'N',
    ISINCode: 'INE062A01020',
    ShareUnitName: 'State Bank of India',
    NumShares: number + 1,
    SalePricePerShare: 601.25,
    TotSaleValue_1: 100 * number,
    CostOfAcquisition: 90 * number,
    MarketValuePerShare: 313.8,
  });

/** Measures how long it takes to compute a return with 5,000 sales of shares. Target: 100 ms. */
export async function salesOfShares() {
  const rules = await loadRules();
  const answers = { itrType: 'itr7', Incomes_gains: true };
  const rows = Array.from({ length: 5000 }, (_, number) => sale(number));
  const times = Array.from({ length: 21 }, () => {
    const formData = { ...answers, Schedule112ADtls: rows };
    const start = performance.now();
    computeFields(rules, formData);
    return performance.now() - start;
  });
  return { name: 'a return with 5,000 sales of shares computed anew', times };
}

/**
 * Measures a change of the interest in the return of a club. The set-off of losses, the special rates and the tax
 * depend on the interest, and are computed again. Target: 2 ms.
 */
export async function interestOfClub() {
  const rules = await loadRules();
  const formData = { itrType: 'itr7', ...club.answers };
  computeFields(rules, formData, undefined, { returnDefaultValue: true });
  const key = 'IncOthThanOwnRaceHorse_InterestDeposits';
  const times = Array.from({ length: 301 }, (_, round) => {
    const start = performance.now();
    recompute(rules, { ...formData, [key]: 250000 + round }, [key]);
    return performance.now() - start;
  });
  return { name: 'interest changed in a return with losses, with all that follows', times };
}

/** A trust with many TDS certificates, each `more` rupees higher than the one before. */
const trustWith = (certificates: number, creditOf: 'S' | null = 'S', more = 1): FormData => ({
  itrType: 'itr7',
  ITR_Form_Ass_Year: '2024',
  ITR_AllConstants_FormType: 'itr7',
  ...trust.answers,
  TDSOthThanSalaryDtls: Array.from({ length: certificates }, (_, number) => ({
    TDSCreditName: creditOf,
    ...row('TDSOthThanSalaryDtls', {
      TANOfDeductor: 'PNES12345B',
      BroughtFwdTDSAmt: 0,
      TaxDeductedOwnHands: 100 + more * number,
      TaxClaimedOwnHands: 100 + more * number,
      GrossAmount: 1000 + 10 * more * number,
      HeadOfIncome: 'OS',
    }),
  })),
});

const bigTrust = async () => ({ rules: await loadRules(), formData: trustWith(500) });

/** Measures the check of a return with 10,000 TDS certificates. Target: 100 ms. */
export const certificatesChecked = () =>
  checked('a trust with 10,000 certificates checked', trustWith(10_000));

/** Measures the same check if each certificate has a mistake. Target: 200 ms. */
export const wrongCertificatesChecked = () =>
  checked('the same, with a mistake in each of them', trustWith(10_000, null));

/** Measures the same check if all certificates are equal. Target: 100 ms. */
export const equalCertificatesChecked = () =>
  checked('a trust with 10,000 equal certificates checked', trustWith(10_000, 'S', 0));

async function checked(name: string, formData: FormData) {
  const [metadata, schedules, template, errorMsgs, schema] = await Promise.all(
    [
      'json/sol_pdms_data/itr7_pdm_info_3045751.json',
      'js/schedule_entities_mapping_itr7_2024.json',
      'js/uploaditr7_2024.json',
      'js/UploadValidationMsgs_itr7_2024.json',
      'js/schema_itr7_2024.json',
    ].map(asset),
  );
  const rules = createRuleSet(metadata, { schedules });
  computeFields(rules, formData);
  const info = { template, errorMsgs, schemaValidator: compileSchema(schema) };
  const times = Array.from({ length: 9 }, () => {
    const start = performance.now();
    checkReturn(rules, formData, info);
    return performance.now() - start;
  });
  return { name, times };
}

/** Measures how long it takes to compute the whole return of a trust. Target: 10 ms. */
export async function wholeTrust() {
  const { rules, formData } = await bigTrust();
  const times = Array.from({ length: 101 }, () => {
    const start = performance.now();
    computeFields(rules, { ...formData }, undefined, { returnDefaultValue: true });
    return performance.now() - start;
  });
  return { name: 'a trust with 500 certificates computed anew', times };
}

/**
 * Measures a change of a contribution in the return of a trust. The application of income and the tax depend on it, and
 * are computed again. Target: 8 ms.
 */
export async function contributionOfTrust() {
  const { rules, formData } = await bigTrust();
  computeFields(rules, formData, undefined, { returnDefaultValue: true });
  const key = 'Local_OtherDonation';
  const times = Array.from({ length: 301 }, (_, round) => {
    const start = performance.now();
    recompute(rules, { ...formData, [key]: 250000 + round }, [key]);
    return performance.now() - start;
  });
  return { name: 'a contribution to that trust changed, with the tax that follows', times };
}
