import { amount, entity, less, rupees, warn, type Entity, type Field, type Test } from '../define';
import { Address } from '../general/contact-fields';
import { AssesseeName, OrgFirmInfo } from '../general/fields';
import { AddtnlBankDetails } from '../general/table-fields';
import { TaxPayment } from '../schedules/taxes-paid/fields';
import { Collectors } from '../schedules/taxes-paid/tcs-fields';
import { Payers, Deductors } from '../schedules/taxes-paid/tds-fields';

/** The path of a value in the file, and the field that it fills in. */
type Values = [place: string, field: Field][];

export interface Prefill {
  identity: { form: string; year: string; pan: string };
  banks: string[];
  values: Values;
  abroad: { country: string; values: Values };
  tables: { table: Entity; from: string; values: Values }[];
}

/**
 * Totals of the pre-filled data: the interest is a default in its schedule, the taxes are compared with those entered.
 */
export const Prefilled = entity('Prefilled', false, {
  RefundInterest: amount('Interest on income-tax refunds', 'आयकर प्रतिदाय पर ब्याज', {
    fixed: true,
    forFilling: true,
  }),
  Challans: amount('Taxes paid, by the pre-filled data', 'भुगतान किए गए कर, पहले से भरे डेटा के अनुसार'),
  Deducted: amount('Tax deducted, by the pre-filled data', 'काटा गया कर, पहले से भरे डेटा के अनुसार'),
  Collected: amount('Tax collected, by the pre-filled data', 'संगृहीत कर, पहले से भरे डेटा के अनुसार'),
});

/** Warns if an income field is less than the pre-filled interest on refunds, which it has to include. */
export const holdsRefundInterest = (income: Field, when?: Test) =>
  warn(income, {
    when,
    brokenWhen: less(income, Prefilled.RefundInterest),
    says: [
      `The portal shows ${rupees(Prefilled.RefundInterest)} of interest on income-tax refunds, more than stands here. That interest is income, and belongs here in full. Do the refund orders show less, or did an earlier year's return tax a part of it?`,
      `पोर्टल के अनुसार आयकर प्रतिदाय पर ${rupees(Prefilled.RefundInterest)} ब्याज मिला, जो यहाँ भरी राशि से अधिक है। यह ब्याज आय है, और पूरा यहाँ आता है। क्या प्रतिदाय के आदेशों में ब्याज इससे कम है, या उसके एक भाग पर किसी पिछले वर्ष की विवरणी में कर लग चुका है?`,
    ],
  });

/**
 * The paths of all values that are imported from a file of pre-filled data; scenarios/imports/README.md shows such a
 * file. If another version of the file uses other names, they are changed only here.
 */
export const prefill = {
  identity: { form: 'formName', year: 'assessmentYear', pan: 'personalInfo.pan' },

  /** Lists of bank accounts that are merged into the first one, without duplicates. */
  banks: ['bankDetails.accounts', 'bankDetails.refundAccounts'],

  values: [
    ['personalInfo.pan', OrgFirmInfo.PAN],
    ['personalInfo.name', AssesseeName.SurNameOrOrgName],
    ['personalInfo.address.email', Address.EmailAddress],
    ['personalInfo.address.mobileCountryCode', Address.CountryCodeMobile],
    ['personalInfo.address.mobileNo', Address.MobileNo],
    ['personalInfo.address.countryCode', Address.CountryCode],
    ['personalInfo.address.stateCode', Address.StateCode],
    ['personalInfo.address.pinCode', Address.PinCode],
    ['personalInfo.address.city', Address.CityOrTownOrDistrict],
    ['personalInfo.address.locality', Address.LocalityOrArea],
    ['personalInfo.address.road', Address.RoadOrStreet],
    ['personalInfo.address.building', Address.ResidenceName],
    ['personalInfo.address.flat', Address.ResidenceNo],
  ],

  /** Fields used instead of those above for an address outside India. */
  abroad: {
    country: 'personalInfo.address.countryCode',
    values: [
      ['personalInfo.address.pinCode', Address.ZipCode],
      ['personalInfo.address.locality', Address.Foreign_Area],
    ],
  },

  tables: [
    {
      table: AddtnlBankDetails,
      from: 'bankDetails.accounts',
      values: [
        ['ifscCode', AddtnlBankDetails.IFSCCode],
        ['bankName', AddtnlBankDetails.BankName],
        ['bankAccountNo', AddtnlBankDetails.BankAccountNo],
        ['accountType', AddtnlBankDetails.AccountType],
        ['useForRefund', AddtnlBankDetails.UseForRefund],
      ],
    },
    {
      table: TaxPayment,
      from: 'form26as.taxPayments',
      values: [
        ['bsrCode', TaxPayment.BSRCode],
        ['dateOfDeposit', TaxPayment.DateDep],
        ['challanNo', TaxPayment.SrlNoOfChaln],
        ['amount', TaxPayment.Amt],
      ],
    },
    // By default the taxpayer claims all tax that others deducted or collected.
    {
      table: Deductors,
      from: 'form26as.tds',
      values: [
        ['tan', Deductors.TANOfDeductor],
        ['receipt', Deductors.GrossAmount],
        ['tax', Deductors.TaxDeductedOwnHands],
        ['tax', Deductors.TaxClaimedOwnHands],
      ],
    },
    {
      table: Payers,
      from: 'form26as.tdsByPan',
      values: [
        ['pan', Payers.PANOfBuyerTenant],
        ['receipt', Payers.GrossAmount],
        ['tax', Payers.TaxDeductedOwnHands],
        ['tax', Payers.TaxClaimedOwnHands],
      ],
    },
    {
      table: Collectors,
      from: 'form26as.tcs',
      values: [
        ['tan', Collectors.TANOfDeductor],
        ['tax', Collectors.TaxCollectedOwnHands],
        ['tax', Collectors.TaxClaimedOwnHands],
      ],
    },
  ],
} satisfies Prefill;
