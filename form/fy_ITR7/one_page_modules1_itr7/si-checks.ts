/** What the rows of Schedule SI must agree with: the schedules from which they come, and the rates of the Act. */
import {
  all,
  any,
  anyRow,
  checks,
  equal,
  fails,
  formula,
  gainsFreeOfTax,
  greater,
  isNoneOf,
  isOneOf,
  isYes,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  percentOf,
  rounded,
  silent,
  specialRate,
  sum,
  total,
  type CheckOf,
  type CodeOf,
  type Field,
  type Formula,
  type Part,
  type Test,
  type Text,
} from '../../define';
import type { PASSED_THROUGH_SOURCES, SPECIAL_SOURCES } from '../../options/other-sources';
import { SPECIAL_RATES, type SpecialRate } from '../../options/special-rates';
import { Incomes } from '../../schedules';
import { isExemptUs13A } from '../../whole-return';
import { LTCG10Per, LTCG20Per, STCG15Per, STCG30Per } from '../one_page_modules_itr7/cyla';
import { GAIN } from '../schedule_cg_itr7/land';
import { SlumpSaleInLtcg } from '../schedule_cg_itr7/slump-sale-securities';
import { OthersGrossDtls, PTIOthersGrossDtls } from '../schedule_os_itr7/special-rates';
import { SplCodeRateTax as Row } from './si';
import { atTreatyRates, gains, incomes } from './si-sources';

const income = (...codes: SpecialRate[]) => sum(Row.SplRateInc, isOneOf(Row.SectionCode, ...codes));
const tax = (...codes: SpecialRate[]) => sum(Row.SplRateIncTax, isOneOf(Row.SectionCode, ...codes));
const nameOf = (code: SpecialRate): Text => {
  const [, english, hindi] = SPECIAL_RATES.options.find(([own]) => own === code)!;
  return [english, hindi];
};

const taxed = not(isExemptUs13A);

// ---- The income is that of its own schedule

const differs = ([english, hindi]: Text, [place, inHindi]: Text): Text => [
  `${english}: this schedule shows another amount than ${place}. Check the amount there.`,
  `${hindi}: इस अनुसूची की राशि ${inHindi} से अलग है। वहाँ की राशि जाँचें।`,
];
const SCHEDULE_OS: Text = ['Schedule OS', 'अनुसूची ओएस'];
const SCHEDULE_CG: Text = ['Schedule CG', 'अनुसूची सीजी'];
const SCHEDULE_VDA: Text = ['Schedule VDA', 'अनुसूची वीडीए'];

const agrees = (code: SpecialRate, source: Part, place: Text, when: Test = taxed): CheckOf =>
  fails(notEqual(income(code), rounded(source)), differs(nameOf(code), place), { when });

/** Dividends of a foreign institutional investor have a code of their own, and stand with his other income. */
const withDividends = <Code extends string>(code: Code) =>
  code.endsWith('5AD1i') ? [code, `${code}Div` as Code] : [code];

/** Rates that no check by rate tests. */
const isTested = (code: string) => !code.endsWith('FA') && !code.endsWith('5A1aiiaaP');
const ofOtherSources = <Code extends SpecialRate>(
  { SourceDescription, AmtAtSplRate }: { SourceDescription: Field<Code>; AmtAtSplRate: Field },
  code: NoInfer<Code>,
) => {
  const codes = withDividends(code);
  const isOther = notEqual(income(...codes), sum(AmtAtSplRate, isOneOf(SourceDescription, ...codes)));
  return fails(
    isTested(code) ? isOther : any(isOther, notEqual(tax(code), atItsRate(code, income(code)))),
    differs(nameOf(code), SCHEDULE_OS),
    { when: all(taxed, isYes(Incomes.other)) },
  );
};
const from2c = (code: CodeOf<typeof SPECIAL_SOURCES>) => ofOtherSources(OthersGrossDtls, code);
const from2d = (code: CodeOf<typeof PASSED_THROUGH_SOURCES>) => ofOtherSources(PTIOthersGrossDtls, code);

// ---- Gains are what the losses of the year leave of them

const within = (code: keyof typeof gains): CheckOf =>
  fails(greater(income(code), gains[code]), differs(nameOf(code), SCHEDULE_CG));

/** All gains of one rate together. */
const leftAt = (rate: typeof LTCG10Per, ...codes: SpecialRate[]): CheckOf =>
  fails(
    notEqual(income(...codes), rate.IncOfCurYrAfterSetOff),
    differs(rate.IncOfCurYrAfterSetOff.label, ['Schedule CYLA', 'अनुसूची सीवाईएलए']),
    { when: taxed },
  );

/** Gains under section 112A come before others of their rate: none of what is free of tax is wasted. */
const comesFirst = (first: SpecialRate, source: Formula, ...codes: SpecialRate[]): CheckOf =>
  fails(notEqual(income(...codes), source), differs(nameOf(first), SCHEDULE_CG), { when: taxed });

const isThere = (gain: Field): CheckOf =>
  fails(
    all(
      greater(gain, 0),
      greater(LTCG20Per.IncOfCurYrAfterSetOff, gains.PTI_LTCG20P),
      equal(income('21'), 0),
    ),
    differs(gain.label, SCHEDULE_CG),
    { when: taxed },
  );

// ---- The tax is the income at the rate of its section

const atItsRate = (code: SpecialRate, amount: Part) => rounded(percentOf(specialRate(code), amount));

const isTaxedAs = (codes: SpecialRate[], asked: Part, when?: Test): CheckOf => {
  const [english, hindi] = nameOf(codes[0]);
  return fails(
    notEqual(tax(...codes), asked),
    [
      `${english}: the tax is not that of its rate. Leave this page and open it again, so that it is worked out again.`,
      `${hindi}: कर उसकी दर के अनुसार नहीं है। यह पृष्ठ छोड़कर फिर खोलें, ताकि संगणना नई हो।`,
    ],
    { when },
  );
};
const ownRate = (code: SpecialRate) => isTaxedAs([code], atItsRate(code, income(code)));

/** What gains that come before leave of the amount free of tax is free here. */
const above112A = (code: SpecialRate, ...before: SpecialRate[]) => {
  const free =
    before.length > 0 ? notBelowZero(formula`${gainsFreeOfTax} - ${income(...before)}`) : gainsFreeOfTax;
  return isTaxedAs([code], atItsRate(code, notBelowZero(formula`${income(code)} - ${free}`)));
};

/** The numbers of the form for rows whose tax is tested one by one. */
const BY_NUMBER: [number: string, code: SpecialRate, check?: CheckOf][] = [
  ['1', '1A'],
  ['10', '5ADiiiP', above112A('5ADiiiP', '2A')],
  ['11', '21'],
  [
    '12',
    'DTAA_STCG',
    isTaxedAs(
      ['DTAA_STCG', 'DTAA_LTCG'],
      total(rounded(atTreatyRates.DTAA_STCG.tax), rounded(atTreatyRates.DTAA_LTCG.tax)),
    ),
  ],
  ['13115BB', '5BB'],
  ['14', '5BBJ'],
  ['15', 'DTAA_OS', isTaxedAs(['DTAA_OS'], rounded(atTreatyRates.DTAA_OS.tax), taxed)],
  ['16', 'PTI_STCG15P'],
  ['18', 'PTI_LTCG10P112A', above112A('PTI_LTCG10P112A', '2A', '5ADiiiP')],
  ['19', 'PTI_LTCG10P'],
  ['20', 'PTI_LTCG20P'],
  ['3', '5ADii'],
  ['4', '22'],
  ['5', '21ciii'],
  ['6', '5AB1b'],
  ['7', '5AC1c'],
  ['8', '5ADiii'],
  ['9', '2A', above112A('2A')],
];

/** All other rows at a rate. That of a treaty is an average, which may be any. */
const allAt = (rate: number) =>
  fails(
    anyRow(
      Row,
      all(
        equal(Row.SplRate, rate),
        isNoneOf(Row.SectionCode, 'DTAA_LTCG', ...BY_NUMBER.map(([, code]) => code)),
        notEqual(Row.SplRateIncTax, rounded(percentOf(Row.SplRate, Row.SplRateInc))),
      ),
    ),
    [
      `The tax of a row at ${rate}% is not ${rate}% of its amount. Leave this page and open it again, so that it is worked out again.`,
      `${rate} % की एक पंक्ति का कर उसकी राशि का ${rate} % नहीं है। यह पृष्ठ छोड़कर फिर खोलें, ताकि संगणना नई हो।`,
    ],
  );

const each = <Of extends string | number>(
  codes: Of[],
  key: (code: Of) => string,
  check: (code: Of) => CheckOf,
) => Object.fromEntries(codes.map((code) => [key(code), check(code)]));
const ofSection = (code: string) => `SplCodeRateTax_Temp_${code}`;

export const specialRateChecks = checks({
  SplCodeRateTax_Temp_LTCG10_Result1: leftAt(
    LTCG10Per,
    '22',
    '21ciii',
    '5AB1b',
    '5AC1c',
    '5ADiii',
    '2A',
    '5ADiiiP',
    'PTI_LTCG10P112A',
    'PTI_LTCG10P',
  ),
  SplCodeRateTax_Temp_LTCG10_Result2: within('PTI_LTCG10P'),
  SplCodeRateTax_Temp_LTCG10_Result3: within('21ciii'),
  SplCodeRateTax_Temp_LTCG10_Result4: within('5AB1b'),
  SplCodeRateTax_Temp_LTCG10_Result5: within('5AC1c'),
  SplCodeRateTax_Temp_LTCG10_Result6: within('5ADiii'),
  // Who has such gains is asked in Schedule CG.
  SplCodeRateTax_Temp_LTCG10_Result7: silent,
  SplCodeRateTax_Temp_LTCG10_Result8: silent,
  SplCodeRateTax_Temp_STCG15_Result1: leftAt(STCG15Per, '1A', '5ADiiP', 'PTI_STCG15P'),
  SplCodeRateTax_Temp_STCG15_Result2: within('5ADiiP'),
  SplRateInc_Temp_IncChrSplRate_5A1aiiaaP: from2c('5A1aiiaaP'),
  SplRateInc_Temp_IncChrSplRate_PTI_5A1aiiaaP: from2d('PTI_5A1aiiaaP'),
  SplCodeRateTax_Temp_STCG30_Result1: leftAt(STCG30Per, '5ADii', 'PTI_STCG30P'),
  SplCodeRateTax_Temp_LTCG20_Result1: leftAt(LTCG20Per, '21', 'PTI_LTCG20P'),
  Temp_CG_Temp_B112: within('22'),
  Temp_CG_Temp_A5e: within('5ADii'),
  Temp_CG_Temp_B1e: isThere(GAIN.B1e),
  Temp_CG_Temp_B2e: isThere(SlumpSaleInLtcg.SlumpBalance),
  Temp_CG_Temp_B5c: within('2A'),
  Temp_CG_Temp_B8c: within('5ADiiiP'),
  // Below each of these is compared with Schedule OS; what was passed through is typed there and not here.
  ...each(
    // prettier-ignore
    ['5A1ai', '5A1aii', '5A1aiia', '5A1aiiaa', '5A1aiiab', '5A1aiiac', '5A1aiii', '5A1bA', '5AC1ab', '5AD1i', '5AD1iP', '5BBA', '5BBC'],
    (code) => `SplRateInc_TempPTI_${code}`,
    () => silent,
  ),
  ...Object.fromEntries(
    BY_NUMBER.map(([number, code, check]) => [
      `SplCodeRateTax_Temp_IncChrSplRate${number}`,
      check ?? ownRate(code),
    ]),
  ),
  ...each([10, 15, 1, 20, 30, 5, 60], (rate) => `SplCodeRateTax_Temp_SplRate${rate}Percent`, allAt),
  SplCodeRateTax_Temp_5BB: agrees('5BB', incomes['5BB'], SCHEDULE_OS),
  // Sections 115BBD and 115BBDA have ended: no row has their codes.
  SplCodeRateTax_Temp_5BBDA: silent,
  ...each(
    ['5A1ai', '5A1aii', 'FA', '5A1aiia', '5A1aiiaa', '5A1aiii', '5A1bA', '5AB1a', '5BBA'],
    ofSection,
    from2c,
  ),
  SplCodeRateTax_Temp_5BBD: silent,
  ...each(['5AD1i', '5AD1ip', '5AC1ab', '5A1aiiab', '5A1aiiac'], ofSection, from2c),
  // A second code for what a business trust distributes, which this return does not offer.
  SplCodeRateTax_Temp_5A1aiiaci: silent,
  ...each(
    ['PTI_5A1ai', 'PTI_5A1aii', 'PTI_5A1aiia', 'PTI_5A1aiiaa', 'PTI_5A1aiiab', 'PTI_5A1aiiac'],
    ofSection,
    from2d,
  ),
  SplCodeRateTax_Temp_PTI_5A1aiiaci: silent,
  ...each(
    ['PTI_5A1aiii', 'PTI_FA', 'PTI_5A1bA', 'PTI_5AC1ab', 'PTI_5AD1i', 'PTI_5AD1ip', 'PTI_5BBA'],
    ofSection,
    from2d,
  ),
  SplCodeRateTax_Temp_PTI_5BBD: silent,
  SplCodeRateTax_Temp_PTI_5BBDA: silent,
  SplCodeRateTax_Temp_PTI_5AB1a: from2d('PTI_5AB1a'),
  SplCodeRateTax_Temp_5BBC: agrees('5BBC', incomes['5BBC'], ['Schedule VC', 'अनुसूची वीसी']),
  SplCodeRateTax_Temp_5AC1abD: from2c('5AC1abD'),
  // Nobody passes donations through.
  SplCodeRateTax_Temp_PTI_5BBC: silent,
  SplCodeRateTax_Temp_PTI_5AC1abD: from2d('PTI_5AC1abD'),
  SplCodeRateTax_Temp_5BBH_BP: agrees('5BBH_BP', incomes['5BBH_BP'], SCHEDULE_VDA, formula`true`),
  SplCodeRateTax_Temp_5BBH_CG: agrees('5BBH_CG', incomes['5BBH_CG'], SCHEDULE_VDA),
  SplCodeRateTax_Temp_5BBJ: agrees('5BBJ', incomes['5BBJ'], SCHEDULE_OS),
  SplCodeRateTax_Temp_5A1aA: from2c('5A1aA'),
  SplCodeRateTax_Temp_PTI_5A1aA: from2d('PTI_5A1aA'),
  SI_upload_Temp_SI_PTI_LTCG10P112A_Inc: comesFirst(
    'PTI_LTCG10P112A',
    lowerOf(
      gains.PTI_LTCG10P112A,
      notBelowZero(formula`${LTCG10Per.IncOfCurYrAfterSetOff} - ${income('2A', '5ADiiiP')}`),
    ),
    'PTI_LTCG10P112A',
  ),
  SI_upload_Temp_SI_5ADiiiP_2A_Inc: comesFirst(
    '2A',
    lowerOf(total(gains['2A'], gains['5ADiiiP']), LTCG10Per.IncOfCurYrAfterSetOff),
    '2A',
    '5ADiiiP',
  ),
});
