/*
 * Works out, for each country and head of income, how much Indian tax falls on the foreign income
 * and how much relief the tax paid abroad brings. The two amounts entered under a head pass
 * through taxedIn, which drops income that bears no tax in India, then through the share of Indian
 * tax, and end in the lower of both taxes. That relief stays in the row, where relief.ts adds it
 * up by country. The checks compare the same rows with the schedules of each head, and the page
 * for adding a country is put together from one block per head, which the edit page reuses.
 */
import {
  all,
  amount,
  any,
  checks,
  compute,
  entity,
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
  type Field,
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

/**
 * IncFromHP stands for all four heads here: fields.ts builds them with one function, so they share
 * a shape.
 */
type Head = typeof IncomeByCountry.IncFromHP;

/**
 * These objects are also the keys of inReturn, and isUntaxed compares them by identity. Pass the
 * fields themselves: a look-up with a copy would give undefined, which the non-null assertions
 * hide from the type checker.
 */
const { IncFromHP, IncFromBusiness, IncCapGain, IncOthSrc, TotalScheduleFSIIncType: Total } = IncomeByCountry;
/**
 * The rules and totals run over this list, so a head left out would get no tax or relief. A head
 * added here needs an entry in inReturn as well.
 */
const heads = [IncFromHP, IncFromBusiness, IncCapGain, IncOthSrc];

/**
 * Adds income and foreign tax, so that a head counts as entered if either is there: no income with
 * tax of 500 gives 500, which is above zero.
 */
const entered = ({ IncFrmOutsideInd, TaxPaidOutsideInd }: Head) => total(IncFrmOutsideInd, TaxPaidOutsideInd);
/**
 * Ties the four choice fields to the amounts under each head. The keys have to match the codes of
 * the option list in fields.ts, and with four heads and four fields there is a field for each.
 */
const chosen = chosenHeads(
  [
    IncomeByCountry.HeadOfIncome,
    IncomeByCountry.HeadOfIncome_1,
    IncomeByCountry.HeadOfIncome_2,
    IncomeByCountry.HeadOfIncome_3,
  ],
  { HP: entered(IncFromHP), BP: entered(IncFromBusiness), CG: entered(IncCapGain), OS: entered(IncOthSrc) },
);

/** The income of each head in Part B2, and whether all of it is taxed. */
const inReturn = new Map([
  [IncFromHP, { income: PartB_TI2.IncomeFromHP, isAllTaxed: isTaxed('house', 'all') }],
  [IncFromBusiness, { income: PartB_TI2.ProfGainNoSpecBus, isAllTaxed: isTaxed('business', 'all') }],
  [IncCapGain, { income: CapGain2.SumofCapGains, isAllTaxed: isTaxed('gains', 'all') }],
  [IncOthSrc, { income: PartB_TI2.TotIncFromOS, isAllTaxed: isTaxed('other', 'all') }],
]);
/**
 * Heads without any tax in India, for which there is no relief: those with no income left, and those that section 13A
 * exempts.
 */
const isUntaxed = (head: Head) =>
  any(
    equal(inReturn.get(head)!.income, 0),
    ...(head === IncFromBusiness ? [] : [greater(PartB_TI2.ExemptionUs13_A, 0)]),
  );
/**
 * Passes the income through unless the return has taxed income and this head bears no tax, in
 * which case it gives 0. With the tick set and an exemption under section 13A above zero, 1,000
 * from house property becomes 0, while 1,000 from business stays unless business income in Part B2
 * is 0. Without the tick, both stay 1,000.
 */
const taxedIn = (head: Head, income: Part) =>
  ifElse(all(isYes(Applies.taxedIncome), isUntaxed(head)), 0, income);
/**
 * Holds sums over all rows, which reliefRules fills and both the comparison and the wording of its
 * warning read. House property has no field here because countryChecks compares it country by
 * country.
 */
export const AllCountries = entity('AllCountries', false, {
  business: amount('Business income from outside India', 'भारत के बाहर से कारबार की आय'),
  gains: amount('Capital gains from outside India', 'भारत के बाहर से पूंजी अभिलाभ'),
  other: amount('Income from other sources outside India', 'भारत के बाहर के अन्य स्रोतों से आय'),
});
/**
 * Heads whose schedules do not show the country, unlike Schedule HP. They are compared with the sum over all countries.
 */
const comparedAsAWhole: [Head, abroad: Field, says: Text][] = [
  [
    IncFromBusiness,
    AllCountries.business,
    [
      `All countries together have ${rupees(AllCountries.business)} of such income, more than Schedule BP taxes. Is the whole difference a loss of other business? If not, delete here what is not taxed in India, and enter the rest there.`,
      `सभी देशों की ऐसी आय मिलाकर ${rupees(AllCountries.business)} है, जो अनुसूची बीपी की कर योग्य आय से अधिक है। क्या पूरा अंतर अन्य कारबार की हानि का है? यदि नहीं, तो जिस आय पर भारत में कर नहीं लगता उसे यहाँ से हटाएँ, और बाकी आय वहाँ भरें।`,
    ],
  ],
  [
    IncCapGain,
    AllCountries.gains,
    [
      `All countries together have ${rupees(AllCountries.gains)} of gains, more than Schedule CG taxes. Is the whole difference losses on other sales? If not, delete here what is not taxed in India, and enter the rest there.`,
      `सभी देशों के अभिलाभ मिलाकर ${rupees(AllCountries.gains)} हैं, जो अनुसूची सीजी के कर योग्य अभिलाभ से अधिक हैं। क्या पूरा अंतर अन्य विक्रयों की हानि का है? यदि नहीं, तो जिस अभिलाभ पर भारत में कर नहीं लगता उसे यहाँ से हटाएँ, और बाकी अभिलाभ वहाँ भरें।`,
    ],
  ],
  [
    IncOthSrc,
    AllCountries.other,
    [
      `All countries together have ${rupees(AllCountries.other)} of such income, more than Schedule OS taxes. Is the whole difference deductions from other income? If not, delete here what is not taxed in India, and enter the rest there.`,
      `सभी देशों की ऐसी आय मिलाकर ${rupees(AllCountries.other)} है, जो अनुसूची ओएस की कर योग्य आय से अधिक है। क्या पूरा अंतर अन्य आय में से हुई कटौतियों का है? यदि नहीं, तो जिस आय पर भारत में कर नहीं लगता उसे यहाँ से हटाएँ, और बाकी आय वहाँ भरें।`,
    ],
  ],
];
/** Whether the income under a head has to be in the schedule of that head. Exempt income is not entered there. */
const belongsInReturn = (head: Head) =>
  all(isYes(Applies.taxedIncome), any(inReturn.get(head)!.isAllTaxed, not(isUntaxed(head))));
/**
 * Income from all countries that bears tax in India, put through the same filter as the single
 * head that goes into taxPayableInIndia beside it. If only one of them were filtered, the share
 * would be taken of a different whole. With 300 of untaxed house property and 100 from other
 * sources, the sum is 100. Parentheses keep each conditional one term of the sum.
 */
const foreignIncome = total(...heads.map((head) => formula`(${taxedIn(head, sum(head.IncFrmOutsideInd))})`));
/**
 * The section under which relief is claimed for this country: as entered in Schedule TR, or else the one that a new row
 * there would propose.
 */
const section90To91 = formula`${firstOf(
  ScheduleTR.ReliefClaimedUsSection,
  equal(ScheduleTR.CountryCode, IncomeByCountry.CountryCode),
)} || ${sectionOfRelief(IncomeByCountry.CountryCode)}`;

/**
 * Heads with neither amount are skipped. With 300 paid abroad and 200 payable in India, relief is
 * 200, and the treaty article is required unless the section is 91. Tax above the income is
 * questioned only where there is income; tax without income goes into TaxWithoutIncome, so 50
 * under a head without income and 20 under one with income give 50. Heads compared as a whole warn
 * in each row that has such income: 400 and 300 from two countries exceed 600 in the return. The
 * row's total income is what was entered, including heads that taxedIn sets to 0.
 */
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
  comparedAsAWhole.flatMap(([head, abroad, says]) => [
    compute(abroad, sum(head.IncFrmOutsideInd)),
    warn(head.IncFrmOutsideInd, {
      when: greater(head.IncFrmOutsideInd, 0),
      brokenWhen: all(belongsInReturn(head), greater(abroad, inReturn.get(head)!.income)),
      says,
      compared: [inReturn.get(head)!.income],
    }),
  ]),
  compute(
    IncomeByCountry.TaxWithoutIncome,
    total(
      ...heads.map(
        ({ TaxPaidOutsideInd, IncFrmOutsideInd }) =>
          formula`(${ifElse(equal(IncFrmOutsideInd, 0), TaxPaidOutsideInd, 0)})`,
      ),
    ),
  ),
  compute(Total.IncFrmOutsideInd, total(...heads.map(({ IncFrmOutsideInd }) => IncFrmOutsideInd))),
  compute(Total.TaxPayableinInd, total(...heads.map(({ TaxPayableinInd }) => TaxPayableinInd))),
);

/**
 * Applies to each row. A row without amounts, a repeated country or a non-resident status is an
 * error, while the doubtful cases only warn, since they can be right. House property is compared
 * with the houses of the same country, and their sum is floored at zero: houses with 500 and a
 * loss of 800 come to -300, taken as 0, so 500 entered here raises the question whether a loss
 * explains it. That comparison is made only if belongsInReturn holds, as exempt rent would
 * otherwise be reported as missing from Schedule HP.
 */
export const countryChecks = checks(
  {
    ITRsRepetative_pageLevel_FSI: fails(equal(total(...heads.map(entered)), 0), [
      'Enter the income from this country and its tax. If there was none, remove the country.',
      'इस देश की आय और वहाँ का कर भरें। यदि आय नहीं हुई, तो देश हटाएँ।',
    ]),
    ScheduleFSIDtls_Temp_FSIDup: fails(isRepeated(IncomeByCountry, IncomeByCountry.CountryCode), [
      'This country is already entered. Enter all its income in one row.',
      'यह देश पहले ही भरा गया है। इसकी पूरी आय एक ही पंक्ति में भरें।',
    ]),
    ScheduleFSIDtls_Temp_FSI: fails(equal(FilingStatus.ResidentialStatus, 'NRI'), [
      'Schedule FSI is only for residents. Correct the residential status or remove the countries.',
      'अनुसूची एफएसआई केवल निवासियों के लिए है। आवासीय प्रास्थिति सुधारें या देश हटाएँ।',
    ]),
    ScheduleFSIDtls_pageLevelFSI: warns(greater(IncomeByCountry.TaxWithoutIncome, 0), [
      `${rupees(IncomeByCountry.TaxWithoutIncome)} of tax paid outside India bring no relief, as no income is entered under their head. Is that income exempt in India, or did it come to nothing?`,
      `भारत के बाहर चुकाए गए ${rupees(IncomeByCountry.TaxWithoutIncome)} के कर पर राहत नहीं मिलती, क्योंकि उसके शीर्ष में कोई आय नहीं भरी गई। क्या उस आय पर भारत में छूट है, या वह शून्य रही?`,
    ]),
    PropertyDetails1_pageLevelFSI: warns(
      greater(
        IncFromHP.IncFrmOutsideInd,
        notBelowZero(sum(Houses.IncomeOfHP, equal(Houses.CountryCode, IncomeByCountry.CountryCode))),
      ),
      [
        `${rupees(IncFromHP.IncFrmOutsideInd)} from house property are entered for this country, but Schedule HP taxes less from there, and relief is only for what is taxed. Is the difference the loss of another house there?`,
        `इस देश की गृह संपत्ति से ${rupees(IncFromHP.IncFrmOutsideInd)} भरे गए हैं, पर अनुसूची एचपी में वहाँ की कर योग्य आय इससे कम है, और राहत केवल उसी पर मिलती है। क्या यह अंतर उसी देश के किसी अन्य मकान की हानि है?`,
      ],
      {
        when: belongsInReturn(IncFromHP),
        causes: [
          [
            [
              'Rent before deductions, or exempt rent: enter here only the income that Schedule HP shows',
              'कटौती से पहले का किराया, या छूट प्राप्त किराया: यहाँ केवल वह आय भरें जो अनुसूची एचपी में है',
            ],
            IncFromHP.IncFrmOutsideInd,
          ],
          [
            ['A house that Schedule HP lacks: enter it there', 'अनुसूची एचपी में छूटा मकान: उसे वहाँ भरें'],
            Houses.AnnualLetableValue,
          ],
        ],
      },
    ),
    // Never fails: total income can be lower than the income from abroad, because of losses and application in India.
    ScheduleFSIDtls_pageLevel: silent,
  },
  IncomeByCountry,
);

/**
 * Builds the block of one head and hands it to chosen.under with the head's code. Code and head
 * must be the pair given to chosenHeads. Since all heads have the same type, the type checker
 * would accept HP with the fields of capital gains.
 */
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

/**
 * The edit page imports these four blocks one by one and arranges them in its own order.
 */
export const house = under('HP', ['House property', 'गृह संपत्ति'], IncFromHP);
export const business = under('BP', ['Business or profession', 'कारबार या वृत्ति'], IncFromBusiness);
export const gains = under('CG', ['Capital gains', 'पूंजी अभिलाभ'], IncCapGain);
export const otherSources = under('OS', ['Other sources', 'अन्य स्रोत'], IncOthSrc);

/**
 * Frames the blocks with the first choice of a head above them and the other choices below, then
 * adds the checks. Callers decide the order but should pass all four blocks: reliefRules
 * calculates each head whether or not its fields are on the page.
 */
export const country = (...incomes: Element[]) => [
  section('Country', 'देश', IncomeByCountry.CountryCode, IncomeByCountry.TaxIdentificationNo, chosen.first),
  ...incomes,
  chosen.others,
  countryChecks,
];

/**
 * Business comes last here, and first on the edit page, which also takes its title from this page.
 */
export default page('schedule_fsi_itr7/add_fsi_itr7', {
  title: ['Income from a country', 'किसी देश से आय'],
  row: IncomeByCountry,
  body: country(house, gains, otherSources, business),
});
