/** Tables A1 to A4: accounts, investments and insurance. */
import { calendarYear, days } from '../../../law/year';
import {
  amount,
  checks,
  choice,
  en,
  equal,
  forRowsOf,
  greater,
  hi,
  isFilled,
  optionList,
  required,
  rules,
  section,
  shown,
  silent,
  table,
  total,
  warns,
} from '../../define';
import { complete, country, heldAs, heldInYear, longText, PLACE, since, words, zipCode } from './abroad';

/**
 * The stored value is the single letter; the two texts are its labels. A letter also appears in
 * AMOUNT_FROM_ABROAD below when totals.ts has to recognise it, so changing one here means changing
 * it there too.
 */
const NATURES = optionList('natureOfForeignAmount', [
  ['I', 'Interest', 'ब्याज'],
  ['D', 'Dividend', 'लाभांश'],
  ['S', 'Proceeds from sale or redemption of financial assets', 'वित्तीय आस्तियों के विक्रय या मोचन से आगम'],
  ['O', 'Other income', 'अन्य आय'],
]);
export const AMOUNT_FROM_ABROAD = { interest: 'I', dividend: 'D', sale: 'S' } as const;

/**
 * This definition and the opening date, peak and closing balance below are used by both the bank
 * table and the custodial table, so a changed label changes in both.
 */
const accountNumber = words('Account number', 'खाता संख्या');
const openedOn = since('Opened on', 'खोलने की तारीख');
const peakBalance = amount(`Peak balance in ${calendarYear}`, `${calendarYear} में अधिकतम शेष`);
/**
 * The date in the label comes from law/year, written out once per language, so moving the schedule
 * to another year needs no edit here.
 */
const closingBalance = amount(
  `Balance on ${en(days.calendarYearEnds)}`,
  `${hi(days.calendarYearEnds)} को शेष`,
);
/**
 * Used for custodians, investments and insurance. Bank accounts have their own label instead,
 * because the form asks there for interest alone.
 */
const received = amount(
  `Gross amount paid or credited in ${calendarYear}`,
  `${calendarYear} में भुगतान या जमा सकल राशि`,
);

/**
 * The string given to shown is the key of the date field that follows, so the two have to be
 * renamed together. IntrstAccured has no nature beside it: totals.ts adds it whole to the earnings
 * from abroad.
 */
export const DetailsForiegnBank = table('DetailsForiegnBank', `${PLACE}.DetailsForiegnBank`, {
  CountryCode: country,
  Bankname: words('Name of the bank', 'बैंक का नाम'),
  AddressOfBank: longText('Address of the bank', 'बैंक का पता'),
  ZipCode: zipCode,
  ForeignAccountNumber: accountNumber,
  OwnerStatus: heldAs,
  DispAccOpenDate: shown('AccOpenDate'),
  AccOpenDate: openedOn,
  PeakBalanceDuringYear: peakBalance,
  ClosingBalance: closingBalance,
  IntrstAccured: amount(
    `Gross interest paid or credited in ${calendarYear}`,
    `${calendarYear} में भुगतान या जमा सकल ब्याज`,
  ),
});

/**
 * A row has one amount and one nature, and totals.ts counts the whole amount under that nature. A
 * row of 500 with D adds 500 to the earnings, the same row with S adds 500 to the sales, and with
 * O it adds to neither.
 */
export const DtlsForeignCustodialAcc = table('DtlsForeignCustodialAcc', `${PLACE}.DtlsForeignCustodialAcc`, {
  CountryCode: country,
  FinancialInstName: words('Name of the financial institution', 'वित्तीय संस्था का नाम'),
  FinancialInstAddress: longText('Address of the institution', 'संस्था का पता'),
  ZipCode: zipCode,
  AccountNumber: accountNumber,
  Status: heldAs,
  DispAccOpenDate: shown('AccOpenDate'),
  AccOpenDate: openedOn,
  PeakBalanceDuringPeriod: peakBalance,
  ClosingBalance: closingBalance,
  NatureOfAmount: choice('Nature of the amount paid or credited', 'भुगतान या जमा राशि की प्रकृति', NATURES),
  GrossAmtPaidCredited: received,
});

/**
 * Income and sale proceeds have separate columns here, so no nature is asked. In totals.ts
 * TotGrossAmtPaidCredited goes into the earnings and TotGrossProceeds into the sales; an amount
 * entered in the wrong column lands in the wrong comparison.
 */
export const DtlsForeignEquityDebtInterest = table(
  'DtlsForeignEquityDebtInterest',
  `${PLACE}.DtlsForeignEquityDebtInterest`,
  {
    CountryCode: country,
    NameOfEntity: words('Name of the entity', 'इकाई का नाम'),
    AddressOfEntity: longText('Address of the entity', 'इकाई का पता'),
    ZipCode: zipCode,
    NatureOfEntity: words('Nature of the entity', 'इकाई की प्रकृति'),
    InterestAcquiringDate: since('Acquired on', 'अर्जन की तारीख'),
    InitialValOfInvstmnt: amount('Value when acquired', 'अर्जन के समय मूल्य'),
    PeakBalanceDuringPeriod: amount(`Peak value in ${calendarYear}`, `${calendarYear} में अधिकतम मूल्य`),
    ClosingBalance: amount(`Value on ${en(days.calendarYearEnds)}`, `${hi(days.calendarYearEnds)} को मूल्य`),
    TotGrossAmtPaidCredited: received,
    TotGrossProceeds: amount(
      `Proceeds from sale or redemption in ${calendarYear}`,
      `${calendarYear} में विक्रय या मोचन से आगम`,
    ),
  },
);

/**
 * Neither amount of this table is read by totals.ts. They matter to insuranceCheck below, and the
 * cash value is also a column in the list of page.ts.
 */
export const DtlsForeignCashValueInsurance = table(
  'DtlsForeignCashValueInsurance',
  `${PLACE}.DtlsForeignCashValueInsurance`,
  {
    CountryCode: country,
    FinancialInstName: words('Name of the insurer', 'बीमाकर्ता का नाम'),
    FinancialInstAddress: longText('Address of the insurer', 'बीमाकर्ता का पता'),
    ZipCode: zipCode,
    ContractDate: since('Date of the contract', 'संविदा की तारीख'),
    CashValOrSurrenderVal: amount('Cash or surrender value', 'नकद मूल्य या अभ्यर्पण मूल्य'),
    TotGrossAmtPaidCredited: received,
  },
);

/**
 * Short names for the same four objects, used in the rest of this module. Other modules import the
 * long names and often rename them in the same way.
 */
const Bank = DetailsForiegnBank;
const Custodian = DtlsForeignCustodialAcc;
const Investment = DtlsForeignEquityDebtInterest;
const Insurance = DtlsForeignCashValueInsurance;

// The balance of 31 December may be higher than the peak balance, because each amount is converted at the exchange rate
// of its own day. So these checks never fail.
export const bankCheck = checks({ DetailsForiegnBank_Temp_for_Foreign_Bank: silent }, Bank);
/**
 * Silent for the same reason as the bank check. It still has to exist, because asset.ts pairs this
 * table with a check when it builds the messages of a row.
 */
export const custodianCheck = checks(
  { DtlsForeignCustodialAcc_Temp_for_DtlsForeignCustodialAcc: silent },
  Custodian,
);
export const investmentCheck = checks(
  { DtlsForeignEquityDebtInterest_Temp_for_DtlsForeignEquityDebtInterest: silent },
  Investment,
);
/**
 * The two amounts are added and the warning comes when the total is 0: 0 and 0 warns, 0 and 5000
 * does not. The condition on the insurer's name keeps a row quiet until someone has begun to fill
 * it in. It warns and asks instead of refusing, since a contract may really have neither.
 */
export const insuranceCheck = checks(
  {
    DtlsForeignCashValueInsurance_Temp_for_DtlsForeignCashValueInsurance: warns(
      equal(total(Insurance.CashValOrSurrenderVal, Insurance.TotGrossAmtPaidCredited), 0),
      [
        'This contract has neither a value nor a payment. Is that right?',
        'इस संविदा का न मूल्य है, न कोई भुगतान। क्या यह सही है?',
      ],
      { when: isFilled(Insurance.FinancialInstName) },
    ),
  },
  Insurance,
);

/**
 * Every table gets a completeness rule and a rule on the date from which the thing was held.
 * NatureOfAmount is handed to complete separately because it has a condition of its own: an amount
 * of 0 does not call for a nature, an amount of 1 does. Without that rule a paid amount could stay
 * without a letter, and totals.ts could count it neither as earnings nor as sales.
 */
export const accountRules = rules(
  complete(Bank),
  heldInYear(Bank.AccOpenDate),
  complete(Custodian, Custodian.NatureOfAmount),
  heldInYear(Custodian.AccOpenDate),
  required(Custodian.NatureOfAmount, { when: greater(Custodian.GrossAmtPaidCredited, 0) }),
  complete(Investment),
  heldInYear(Investment.InterestAcquiringDate),
  complete(Insurance),
  heldInYear(Insurance.ContractDate),
);

/**
 * The input fields, one group per table, which asset.ts spreads into the body of its page.
 * forRowsOf ties a group to its table, so one page can carry the fields of different tables side
 * by side. A column added to a table above also has to be listed here to get its place in the
 * form.
 */
export const accounts = [
  forRowsOf(
    Bank,
    section('Bank', 'बैंक', Bank.CountryCode, Bank.Bankname, Bank.AddressOfBank, Bank.ZipCode),
    section(
      'Account',
      'खाता',
      Bank.ForeignAccountNumber,
      Bank.OwnerStatus,
      Bank.DispAccOpenDate,
      Bank.AccOpenDate,
      Bank.PeakBalanceDuringYear,
      Bank.ClosingBalance,
      Bank.IntrstAccured,
    ),
  ),
  forRowsOf(
    Custodian,
    section(
      'Financial institution',
      'वित्तीय संस्था',
      Custodian.CountryCode,
      Custodian.FinancialInstName,
      Custodian.FinancialInstAddress,
      Custodian.ZipCode,
    ),
    section(
      'Account',
      'खाता',
      Custodian.AccountNumber,
      Custodian.Status,
      Custodian.DispAccOpenDate,
      Custodian.AccOpenDate,
      Custodian.PeakBalanceDuringPeriod,
      Custodian.ClosingBalance,
      Custodian.NatureOfAmount,
      Custodian.GrossAmtPaidCredited,
    ),
  ),
  forRowsOf(
    Investment,
    section(
      'Entity',
      'इकाई',
      Investment.CountryCode,
      Investment.NameOfEntity,
      Investment.AddressOfEntity,
      Investment.ZipCode,
      Investment.NatureOfEntity,
    ),
    section(
      'Shares, units or debt',
      'शेयर, यूनिट या ऋण',
      Investment.InterestAcquiringDate,
      Investment.InitialValOfInvstmnt,
      Investment.PeakBalanceDuringPeriod,
      Investment.ClosingBalance,
      Investment.TotGrossAmtPaidCredited,
      Investment.TotGrossProceeds,
    ),
  ),
  forRowsOf(
    Insurance,
    section(
      'Insurance contract',
      'बीमा संविदा',
      Insurance.CountryCode,
      Insurance.FinancialInstName,
      Insurance.FinancialInstAddress,
      Insurance.ZipCode,
      Insurance.ContractDate,
      Insurance.CashValOrSurrenderVal,
      Insurance.TotGrossAmtPaidCredited,
    ),
  ),
];
