/*
 * Builds the closing summary page of the return from fields declared in other modules, so it adds
 * no fields of its own. The income shown depends on which of three Applies answers is yes, while
 * tax, interest and taxes paid appear whatever the answer. Details of the organisation, the
 * sections chosen and the submission fields follow.
 */
import { inWords, isYes, page, person, section, shownWhen, values, type Field } from '../../define';
import { Applies } from '../../schedules';
import { Address } from '../general1_itr7/contact';
import { AssesseeName, AssesseeRep, FilingStatus, OrgFirmInfo, Questions } from '../general1_itr7/fields';
import * as PartB3 from '../new_schedules_itr7/ti-3';
import { TaxesPaid } from '../taxes_paid_itr7/fields';
import * as PartB1 from '../ti_tti_itr7/ti-1';
import * as PartB2 from '../ti_tti_itr7/ti-2';
import { result } from '../ti_tti_itr7/result';
import { ComputationOfTaxLiability, IntrstPay } from '../ti_tti_itr7/tti';
import { SummaryChecks, Verifier } from './fields';

/** Each return has one of the three computations. */
const totalIncome = (applies: Field, income: Field) =>
  shownWhen(isYes(applies), values(inWords(income, 'Total income', 'कुल आय')));

/**
 * The three totalIncome calls are independent conditions, not an either-or chain, so the page
 * relies on the Applies answers to show a single total. result is spread because section takes its
 * parts as separate arguments. The representative's name, PAN and Aadhaar number share one
 * condition and appear together.
 */
export default page('one_page_modules_itr7/Return_Summary_ITR7', {
  title: ['Summary of the return', 'विवरणी का सारांश'],
  body: [
    section(
      'Result',
      'परिणाम',
      totalIncome(Applies.exemptIncome, PartB1.PartB_TI.TotalIncome),
      totalIncome(Applies.taxedIncome, PartB2.PartB_TI2.GrossTotalIncome),
      totalIncome(Applies.lostExemption, PartB3.PartB_TI3.TotIncome),
      values(
        inWords(ComputationOfTaxLiability.NetTaxLiability, 'Tax', 'कर'),
        inWords(IntrstPay.TotalIntrstPay, 'Interest and fee', 'ब्याज और शुल्क'),
        TaxesPaid.TotalTaxesPaid,
      ),
      ...result,
    ),
    section(
      'Organisation',
      'संगठन',
      values(
        AssesseeName.SurNameOrOrgName,
        OrgFirmInfo.PAN,
        OrgFirmInfo.StatusOrCompanyType,
        FilingStatus.ResidentialStatus,
        Address.EmailAddress,
        Address.MobileNo,
      ),
      shownWhen(
        isYes(Questions.AsseseeRepFlg),
        values(AssesseeRep.RepName),
        person('PAN and Aadhaar number', 'पैन और आधार संख्या', AssesseeRep.RepPAN, AssesseeRep.RepAadhaar),
      ),
    ),
    section(
      'Return',
      'विवरणी',
      values(Questions.ReturnFurnishedSec, Questions.IncomeTaxSec, FilingStatus.SecExemptionClaimed),
    ),
    section('Submission', 'जमा करना', SummaryChecks.Schedule_IE_I_Check_mandatory, Verifier.Prefill_Rep_PAN),
  ],
});
