/**
 * Income from abroad is entered in Schedule FA or FSI, and again in the schedule that taxes it. These rules compare the
 * two.
 */
import { calendarYear, days } from '../../law/year';
import {
  all,
  any,
  anyRow,
  check,
  compute,
  en,
  equal,
  fact,
  greater,
  hasRows,
  hi,
  ifElse,
  isFilled,
  isNo,
  not,
  notEqual,
  rules,
  rupees,
  sum,
  total,
  warn,
  type Field,
  type Test,
  type Text,
} from '../define';
import { Wizard } from '../choice/fields';
import { isTaxed } from '../exempt-heads';
import { FilingStatus, OrgFirmInfo } from '../general/fields';
import { wasFormedAbroad } from '../general/shared';
import { ForeignBankDetails } from '../general/table-fields';
import { mustApplyIncome } from '../ticks';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import {
  Abroad,
  earned,
  lacksIncome,
  lacksSales,
  mostTaxed,
  offered,
  sold,
  taxedChecks,
} from '../schedules/foreign-assets/totals';
import { IncomeByCountry } from '../schedules/foreign-income/fields';
import { Houses } from '../schedules/house-property/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { AbroadQuestions } from '../tax/fields';
import { SUB_STATUS } from '../options/assessee';
import { COUNTRY } from '../options/countries';

const { IncOthSrc } = IncomeByCountry;
const { MostTaxed } = Abroad;
const { Abroad_Temp_Earned, Abroad_Temp_Sold } = taxedChecks;

const isResident = notEqual(FilingStatus.ResidentialStatus, 'NRI');
const hasSourceAbroad = any(
  hasRows(IncomeByCountry),
  anyRow(Houses, all(isFilled(Houses.CountryCode), notEqual(Houses.CountryCode, COUNTRY.india))),
);

/**
 * The schedules that tax income from abroad, other than income from property, business and sales, with their texts for
 * the warnings.
 */
const taxedIn: ({ code: string; isCounted: Test; place: Field } & Record<
  'name' | 'holdsAll' | 'orElsewhere' | 'holdsRow',
  Text
>)[] = [
  {
    code: 'AI',
    isCounted: mustApplyIncome,
    place: ScheduleAI.InterestIncome,
    name: ['Schedule AI', 'अनुसूची एआई'],
    holdsAll: [
      'Is all of yours there, in Schedule VC or in Schedule 115BBI?',
      'क्या आपकी ऐसी पूरी आय वहाँ, अनुसूची वीसी में या अनुसूची 115खखझ में है?',
    ],
    orElsewhere: [', or in Schedule 115BBI', ' या अनुसूची 115खखझ में'],
    holdsRow: [
      `Beside line 1, Schedule AI has at most ${rupees(MostTaxed)} of income from abroad. Is this income among that, in line 1 or in Schedule 115BBI?`,
      `पंक्ति 1 के अतिरिक्त अनुसूची एआई में विदेश की आय अधिकतम ${rupees(MostTaxed)} है। क्या यह आय उसमें, पंक्ति 1 में या अनुसूची 115खखझ में है?`,
    ],
  },
  {
    code: 'OS',
    isCounted: isTaxed('other', 'all'),
    place: OtherSources.GrossIncChrgblTaxAtAppRate,
    name: ['Schedule OS', 'अनुसूची ओएस'],
    holdsAll: [
      'Is all of yours there or, if donated, in Schedule VC?',
      'क्या आपकी ऐसी पूरी आय वहाँ या, यदि वह संदान है, अनुसूची वीसी में है?',
    ],
    orElsewhere: ['', ''],
    holdsRow: [
      `Schedule OS has at most ${rupees(MostTaxed)} of income from abroad. Does it hold this income, too?`,
      `अनुसूची ओएस में विदेश की आय अधिकतम ${rupees(MostTaxed)} है। क्या उसमें यह आय भी है?`,
    ],
  },
];

export default rules(
  compute(Abroad.Earned, earned),
  compute(Abroad.Sold, sold),
  compute(MostTaxed, mostTaxed),

  taxedIn.flatMap(({ code, isCounted, place, name: [schedule, hindi], holdsAll, orElsewhere, holdsRow }) => [
    /**
     * Schedule FSI repeats income that another schedule taxes, so a warning is shown if it has more than that schedule.
     */
    ...fact(
      [IncOthSrc.IncFrmOutsideInd, place],
      warn(IncOthSrc.IncFrmOutsideInd, {
        when: all(greater(IncOthSrc.IncFrmOutsideInd, 0), isCounted),
        brokenWhen: greater(sum(IncOthSrc.IncFrmOutsideInd), MostTaxed),
        says: [
          `${schedule} has at most ${rupees(MostTaxed)} of such income beside that of the Indian certificates. ${holdsAll[0]} Fees belong under “Business or profession” here.`,
          `${hindi} में भारत के प्रमाणपत्रों वाली आय के अतिरिक्त ऐसी आय अधिकतम ${rupees(MostTaxed)} है। ${holdsAll[1]} शुल्क यहाँ "कारबार या वृत्ति" में आता है।`,
        ],
      }),
    ),

    /**
     * Warns if interest and dividends from the tables of Schedule FA seem to be missing in the schedule that taxes
     * them. This is no error: the tables cover the calendar year, and what was received before the previous year began
     * is taxed in the earlier return.
     */
    ...fact(
      [Abroad_Temp_Earned, place],
      warn(Abroad_Temp_Earned, {
        when: isCounted,
        brokenWhen: lacksIncome,
        says: [
          `Tables A1 to A3 have ${rupees(Abroad.Earned)} of interest and dividends of ${calendarYear}, ${schedule} less than half of that from abroad. Is all that came from ${en(days.yearBegins)} on there${orElsewhere[0]}?`,
          `सारणी A1 से A3 में ${calendarYear} के ${rupees(Abroad.Earned)} के ब्याज और लाभांश हैं, ${hindi} में विदेश से उसके आधे से भी कम। क्या ${hi(days.yearBegins)} से मिली पूरी राशि वहाँ${orElsewhere[1]} है?`,
        ],
      }),
    ),

    // Schedule FA also says in which schedule each income is taxed. Warns if that schedule has less; this is no error,
    // since Schedule FA covers the calendar year.
    ...offered.flatMap((row) =>
      fact(
        [row.amount, place],
        warn(row.amount, {
          when: all(greater(row.amount, 0), equal(row.schedule, code), isCounted),
          brokenWhen: greater(
            total(...offered.map((each) => sum(each.amount, equal(each.schedule, code)))),
            MostTaxed,
          ),
          says: holdsRow,
        }),
      ),
    ),
  ]),
  offered.flatMap(({ country, amount, schedule }) =>
    fact(
      [amount, Houses.AnnualLetableValue],
      warn(amount, {
        when: equal(schedule, 'HP'),
        brokenWhen: greater(amount, sum(Houses.AnnualLetableValue, equal(Houses.CountryCode, country))),
        says: [
          `By this row ${rupees(amount)} are taxed in Schedule HP, but it has less rent from the row's country. Is the rest arrears, or from another country? If not, enter it there; if it stands in Schedule AI, choose that here.`,
          `इस पंक्ति के ${rupees(amount)} अनुसूची एचपी में कर योग्य हैं, पर वहाँ इसके देश का किराया कम है। क्या अंतर बकाया किराया है, या अन्य देश का? यदि नहीं, तो वहाँ भरें; अनुसूची एआई में हो, तो यहाँ वही चुनें।`,
        ],
      }),
    ),
  ),

  /**
   * Warns of sales abroad without a gain in this return. This is no error, since a sale before the previous year is
   * taxed in the earlier return.
   */
  fact(
    [Abroad_Temp_Sold, ScheduleAI.NetConsdrnTrnsfrCapAsst],
    warn(Abroad_Temp_Sold, {
      when: mustApplyIncome,
      brokenWhen: lacksSales,
      says: [
        `Tables A2 and A3 have sales of ${rupees(Abroad.Sold)}, but line 8 of Schedule AI has no gain. Was each sale before ${en(days.yearBegins)} or without a gain, or is the gain in Schedule 115BBI or VDA?`,
        `सारणी A2 और A3 में ${rupees(Abroad.Sold)} के विक्रय हैं, पर अनुसूची एआई की पंक्ति 8 में कोई अभिलाभ नहीं है। क्या हर विक्रय ${hi(days.yearBegins)} से पहले या बिना अभिलाभ के हुआ, या अभिलाभ अनुसूची 115खखझ या वीडीए में है?`,
      ],
    }),
  ),
  warn(Abroad_Temp_Sold, {
    when: not(mustApplyIncome),
    brokenWhen: lacksSales,
    says: [
      `Tables A2 and A3 have sales of ${rupees(Abroad.Sold)}, Schedule CG less than half of that. Were the others before ${en(days.yearBegins)}? Later ones belong there.`,
      `सारणी A2 और A3 में ${rupees(Abroad.Sold)} के विक्रय हैं, अनुसूची सीजी में उसके आधे से भी कम। क्या शेष विक्रय ${hi(days.yearBegins)} से पहले हुए? बाद के विक्रय वहाँ आते हैं।`,
    ],
  }),

  /**
   * Proposes “resident” for a domestic company. The residence of other bodies depends on other rules, so nothing is
   * proposed for them.
   */
  fact(
    [FilingStatus.ResidentialStatus, OrgFirmInfo.SubStatus],
    compute(
      FilingStatus.ResidentialStatus,
      ifElse(equal(OrgFirmInfo.SubStatus, SUB_STATUS.domesticCompany), 'RES'),
      {
        proposes: true,
        onlyAfterChange: true,
      },
    ),
    wasFormedAbroad,
  ),

  /**
   * Whether there are assets or income outside India is proposed from other entries. With an account abroad the user
   * can still answer No, since it may have been opened only after the year.
   */
  fact(
    [AbroadQuestions.AssetOutsideIndiaFlg, IncomeByCountry.CountryCode, Houses.CountryCode],
    compute(
      AbroadQuestions.AssetOutsideIndiaFlg,
      ifElse(
        isResident,
        ifElse(
          any(hasSourceAbroad, hasRows(ForeignBankDetails)),
          'Y',
          // A No in “Help me choose” covers the calendar year and the previous year, so it is proposed here. A Yes is
          // not, since it may be about the other year.
          ifElse(isNo(Wizard.schFA_flg), 'N'),
        ),
      ),
      { proposes: true, onlyAfterChange: true },
    ),
    check(AbroadQuestions.AssetOutsideIndiaFlg, {
      when: isResident,
      brokenWhen: all(isNo(AbroadQuestions.AssetOutsideIndiaFlg), hasSourceAbroad),
      says: [
        'This return has a house or income outside India: answer Yes.',
        'इस विवरणी में भारत के बाहर का मकान या आय है: "हाँ" चुनें।',
      ],
    }),
  ),
);
