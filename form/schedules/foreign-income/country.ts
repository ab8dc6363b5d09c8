import {
  all,
  any,
  checks,
  compute,
  equal,
  fails,
  firstOf,
  formula,
  greater,
  ifElse,
  isRepeated,
  isYes,
  line,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  page,
  required,
  rules,
  rupees,
  section,
  sectionOfRelief,
  silent,
  statement,
  sum,
  taxPayableInIndia,
  textOf,
  total,
  warn,
  warns,
  type Element,
  type Part,
  type Text,
} from '../../define';
import { chosenHeads } from '../../chosen-heads';
import { isTaxed } from '../../exempt-heads';
import { Applies } from '../../ticks';
import { totalIncome } from '../../whole-return';
import { FilingStatus } from '../../general/fields';
import { ScheduleTR } from './relief-fields';
import { Houses } from '../house-property/fields';
import { CapGain2, PartB_TI2 } from '../../total-income/taxed-fields';
import { ComputationOfTaxLiability } from '../../tax/fields';
import { IncomeByCountry } from './fields';

type Head = typeof IncomeByCountry.IncFromHP;

const { IncFromHP, IncFromBusiness, IncCapGain, IncOthSrc, TotalScheduleFSIIncType: Total } = IncomeByCountry;
const heads = [IncFromHP, IncFromBusiness, IncCapGain, IncOthSrc];

const entered = ({ IncFrmOutsideInd, TaxPaidOutsideInd }: Head) => total(IncFrmOutsideInd, TaxPaidOutsideInd);
const chosen = chosenHeads(
  [
    IncomeByCountry.HeadOfIncome,
    IncomeByCountry.HeadOfIncome_1,
    IncomeByCountry.HeadOfIncome_2,
    IncomeByCountry.HeadOfIncome_3,
  ],
  { HP: entered(IncFromHP), BP: entered(IncFromBusiness), CG: entered(IncCapGain), OS: entered(IncOthSrc) },
);

/** What Part B2 has of each head, and whether all of it is taxed. */
const inReturn = new Map([
  [IncFromHP, { income: PartB_TI2.IncomeFromHP, isAllTaxed: isTaxed('house', 'all') }],
  [IncFromBusiness, { income: PartB_TI2.ProfGainNoSpecBus, isAllTaxed: isTaxed('business', 'all') }],
  [IncCapGain, { income: CapGain2.SumofCapGains, isAllTaxed: isTaxed('gains', 'all') }],
  [IncOthSrc, { income: PartB_TI2.TotIncFromOS, isAllTaxed: isTaxed('other', 'all') }],
]);
/** No relief where India taxes nothing: heads that came to nothing there, and what section 13A exempts. */
const isUntaxed = (head: Head) =>
  any(
    equal(inReturn.get(head)!.income, 0),
    ...(head === IncFromBusiness ? [] : [greater(PartB_TI2.ExemptionUs13_A, 0)]),
  );
const taxedIn = (head: Head, income: Part) =>
  ifElse(all(isYes(Applies.taxedIncome), isUntaxed(head)), 0, income);
/** Heads whose schedules tell no country, as Schedule HP does. */
const comparedAsAWhole: [Head, ...schedule: Text][] = [
  [IncFromBusiness, 'Schedule BP', 'अनुसूची बीपी'],
  [IncCapGain, 'Schedule CG', 'अनुसूची सीजी'],
  [IncOthSrc, 'Schedule OS', 'अनुसूची ओएस'],
];
/** What an exemption covers stands in no schedule of a head. */
const belongsInReturn = (head: Head) =>
  all(isYes(Applies.taxedIncome), any(inReturn.get(head)!.isAllTaxed, not(isUntaxed(head))));
const exceedsReturn = (head: Head) =>
  all(belongsInReturn(head), greater(sum(head.IncFrmOutsideInd), inReturn.get(head)!.income));
const foreignIncome = total(...heads.map((head) => formula`(${taxedIn(head, sum(head.IncFrmOutsideInd))})`));
/** As Schedule TR has it, or as a new country starts there. */
const section90To91 = formula`${firstOf(
  ScheduleTR.ReliefClaimedUsSection,
  equal(ScheduleTR.CountryCode, IncomeByCountry.CountryCode),
)} || ${sectionOfRelief(IncomeByCountry.CountryCode)}`;

export const reliefRules = rules(
  required(IncomeByCountry.CountryCode),
  compute(IncomeByCountry.CountryName, textOf(IncomeByCountry.CountryCode)),
  required(IncomeByCountry.TaxIdentificationNo),
  chosen.rules,
  heads.flatMap((head) => [
    compute(
      head.TaxPayableinInd,
      taxPayableInIndia(taxedIn(head, head.IncFrmOutsideInd), {
        grossTax: ComputationOfTaxLiability.GrossTaxLiability,
        totalIncome,
        foreignIncome,
      }),
      { when: greater(entered(head), 0) },
    ),
    compute(head.TaxReliefinInd, lowerOf(head.TaxPaidOutsideInd, head.TaxPayableinInd), {
      when: greater(entered(head), 0),
    }),
    required(head.DTAAReliefUs90or90A, {
      when: all(greater(head.TaxReliefinInd, 0), notEqual(section90To91, '91')),
    }),
    warn(head.TaxPaidOutsideInd, {
      when: greater(head.IncFrmOutsideInd, 0),
      brokenWhen: greater(head.TaxPaidOutsideInd, head.IncFrmOutsideInd),
      says: [
        `This tax is more than the income, ${rupees(head.IncFrmOutsideInd)}. Are both amounts right?`,
        `यह कर ${rupees(head.IncFrmOutsideInd)} की आय से अधिक है। क्या दोनों राशियाँ सही हैं?`,
      ],
    }),
  ]),
  comparedAsAWhole.map(([head, schedule, hindi]) =>
    warn(head.IncFrmOutsideInd, {
      when: greater(head.IncFrmOutsideInd, 0),
      brokenWhen: exceedsReturn(head),
      says: [
        `All countries together have more such income than ${schedule} shows. Does it hold these ${rupees(head.IncFrmOutsideInd)}?`,
        `सभी देशों की ऐसी आय मिलाकर ${hindi} की आय से अधिक है। क्या उसमें ये ${rupees(head.IncFrmOutsideInd)} हैं?`,
      ],
    }),
  ),
  compute(Total.IncFrmOutsideInd, total(...heads.map(({ IncFrmOutsideInd }) => IncFrmOutsideInd))),
  compute(Total.TaxPayableinInd, total(...heads.map(({ TaxPayableinInd }) => TaxPayableinInd))),
);

export const countryChecks = checks(
  {
    ITRsRepetative_pageLevel_FSI: fails(equal(total(...heads.map(entered)), 0), [
      'Neither income nor tax is entered for this country. Enter the amounts or remove the country.',
      'इस देश के लिए न आय भरी गई है, न कर। राशियाँ भरें या यह देश हटाएँ।',
    ]),
    ScheduleFSIDtls_Temp_FSIDup: fails(isRepeated(IncomeByCountry, IncomeByCountry.CountryCode), [
      'This country is already entered. Enter all its income in one row.',
      'यह देश पहले ही भरा गया है। इसकी पूरी आय एक ही पंक्ति में भरें।',
    ]),
    ScheduleFSIDtls_Temp_FSI: fails(equal(FilingStatus.ResidentialStatus, 'NRI'), [
      'Schedule FSI is only for residents. Correct the residential status or remove the countries.',
      'अनुसूची एफएसआई केवल निवासियों के लिए है। आवासीय प्रास्थिति सुधारें या देश हटाएँ।',
    ]),
    ScheduleFSIDtls_pageLevelFSI: warns(
      any(
        ...heads.map(({ TaxPaidOutsideInd, IncFrmOutsideInd }) =>
          all(greater(TaxPaidOutsideInd, 0), equal(IncFrmOutsideInd, 0)),
        ),
      ),
      [
        'Tax paid outside India is entered under a head that has no income from outside India. Is that right?',
        'ऐसे शीर्ष में भारत के बाहर चुकाया गया कर भरा गया है जिसमें भारत के बाहर से कोई आय नहीं है। क्या यह सही है?',
      ],
    ),
    PropertyDetails1_pageLevelFSI: warns(
      greater(
        IncFromHP.IncFrmOutsideInd,
        notBelowZero(sum(Houses.IncomeOfHP, equal(Houses.CountryCode, IncomeByCountry.CountryCode))),
      ),
      [
        `${rupees(IncFromHP.IncFrmOutsideInd)} from house property are entered for this country, and Schedule HP has less from there. Does it hold all property of that country?`,
        `इस देश के लिए गृह संपत्ति से ${rupees(IncFromHP.IncFrmOutsideInd)} भरे गए हैं, पर अनुसूची एचपी में वहाँ से इससे कम है। क्या उस देश की सभी संपत्तियाँ वहाँ हैं?`,
      ],
      { when: belongsInReturn(IncFromHP) },
    ),
    // Losses and application in India can leave less total income than comes from abroad.
    ScheduleFSIDtls_pageLevel: silent,
  },
  IncomeByCountry,
);

const under = (code: 'HP' | 'BP' | 'CG' | 'OS', [english, hindi]: Text, head: Head) =>
  chosen.under(
    code,
    statement(
      english,
      hindi,
      line('', head.IncFrmOutsideInd, ['Income from outside India', 'भारत के बाहर से आय']),
      line('', head.TaxPaidOutsideInd, [
        'Tax paid outside India, no more than the tax treaty allows',
        'भारत के बाहर भुगतान किया गया कर, कर संधि की सीमा तक',
      ]),
      line('', head.TaxPayableinInd, ['Tax payable in India', 'भारत में देय कर']),
      line('', head.DTAAReliefUs90or90A, ['Article of the tax treaty', 'कर संधि का अनुच्छेद']),
      line('', head.TaxReliefinInd, [
        'Tax relief in India, the lower of both taxes',
        'भारत में कर राहत, दोनों करों में से कम',
      ]),
    ),
  );

export const house = under('HP', ['House property', 'गृह संपत्ति'], IncFromHP);
export const business = under('BP', ['Business or profession', 'कारबार या वृत्ति'], IncFromBusiness);
export const gains = under('CG', ['Capital gains', 'पूंजी अभिलाभ'], IncCapGain);
export const otherSources = under('OS', ['Other sources', 'अन्य स्रोत'], IncOthSrc);

export const country = (...incomes: Element[]) => [
  section('Country', 'देश', IncomeByCountry.CountryCode, IncomeByCountry.TaxIdentificationNo, chosen.first),
  ...incomes,
  chosen.others,
  countryChecks,
];

export default page('schedule_fsi_itr7/add_fsi_itr7', {
  title: ['Income from a country', 'किसी देश से आय'],
  row: IncomeByCountry,
  body: country(house, gains, otherSources, business),
});
