/** Income from abroad stands in Schedule FA or FSI, and where it is taxed. */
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

const { IncOthSrc } = IncomeByCountry;
const { MostTaxed } = Abroad;
const { Abroad_Temp_Earned, Abroad_Temp_Sold } = taxedChecks;

const isResident = notEqual(FilingStatus.ResidentialStatus, 'NRI');
const hasSourceAbroad = any(
  hasRows(IncomeByCountry),
  anyRow(Houses, all(isFilled(Houses.CountryCode), notEqual(Houses.CountryCode, '91'))),
);

/** Where income from abroad is taxed, beside that of property, business and sales. */
const taxedIn = [
  {
    code: 'AI',
    isCounted: mustApplyIncome,
    place: ScheduleAI.InterestIncome,
    name: ['Schedule AI', 'अनुसूची एआई'],
  },
  {
    code: 'OS',
    isCounted: isTaxed('other', 'all'),
    place: OtherSources.GrossIncChrgblTaxAtAppRate,
    name: ['Schedule OS', 'अनुसूची ओएस'],
  },
];

const salesMissing = (schedule: string, hindi: string): Text => [
  `Tables A2 and A3 have sales of ${rupees(Abroad.Sold)}, ${schedule} less than half of that. Were the others before ${en(days.yearBegins)}? Later ones belong there.`,
  `सारणी A2 और A3 में ${rupees(Abroad.Sold)} के विक्रय हैं, ${hindi} में उसके आधे से भी कम। क्या शेष विक्रय ${hi(days.yearBegins)} से पहले हुए? बाद के विक्रय वहाँ आते हैं।`,
];

export default rules(
  compute(Abroad.Earned, earned),
  compute(Abroad.Sold, sold),
  compute(MostTaxed, mostTaxed),

  taxedIn.flatMap(({ code, isCounted, place, name: [schedule, hindi] }) => [
    /** What Schedule FSI has is in Part B-TI, so it never is more. */
    ...fact(
      [IncOthSrc.IncFrmOutsideInd, place],
      warn(IncOthSrc.IncFrmOutsideInd, {
        when: all(greater(IncOthSrc.IncFrmOutsideInd, 0), isCounted),
        brokenWhen: greater(sum(IncOthSrc.IncFrmOutsideInd), MostTaxed),
        says: [
          `${schedule} has at most ${rupees(MostTaxed)} of such income beside that of the Indian certificates. Does it hold all of yours? Fees belong under “Business or profession” here.`,
          `${hindi} में भारत के प्रमाणपत्रों वाली आय के अतिरिक्त ऐसी आय अधिकतम ${rupees(MostTaxed)} है। क्या आपकी ऐसी पूरी आय वहाँ है? शुल्क यहाँ "कारबार या वृत्ति" में आता है।`,
        ],
      }),
    ),

    /** Interest and dividends of the calendar year. What came before the previous year is taxed there. */
    ...fact(
      [Abroad_Temp_Earned, place],
      warn(Abroad_Temp_Earned, {
        when: isCounted,
        brokenWhen: lacksIncome,
        says: [
          `Tables A1 to A3 have ${rupees(Abroad.Earned)} of interest and dividends of ${calendarYear}, ${schedule} less than half of that from abroad. Does it hold all that came from ${en(days.yearBegins)} on?`,
          `सारणी A1 से A3 में ${calendarYear} के ${rupees(Abroad.Earned)} के ब्याज और लाभांश हैं, ${hindi} में विदेश से उसके आधे से भी कम। क्या ${hi(days.yearBegins)} से मिली पूरी राशि वहाँ है?`,
        ],
      }),
    ),

    /** Income that Schedule FA says is offered in this return: it stands there, whatever the calendar year. */
    ...offered.flatMap((row) =>
      fact(
        [row.amount, place],
        warn(row.amount, {
          when: all(greater(row.amount, 0), equal(row.schedule, code), isCounted),
          brokenWhen: greater(
            total(...offered.map((each) => sum(each.amount, equal(each.schedule, code)))),
            MostTaxed,
          ),
          says: [
            `${schedule} has at most ${rupees(MostTaxed)} of income from abroad. Does it hold this income, too?`,
            `${hindi} में विदेश की आय अधिकतम ${rupees(MostTaxed)} है। क्या उसमें यह आय भी है?`,
          ],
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
          `Schedule HP has less rent from this country than ${rupees(amount)}. Does it hold all of it?`,
          `अनुसूची एचपी में इस देश का किराया ${rupees(amount)} से कम है। क्या पूरा किराया वहाँ है?`,
        ],
      }),
    ),
  ),

  /** Sales. One before the previous year is taxed there. */
  fact(
    [Abroad_Temp_Sold, ScheduleAI.NetConsdrnTrnsfrCapAsst],
    warn(Abroad_Temp_Sold, {
      when: mustApplyIncome,
      brokenWhen: lacksSales,
      says: salesMissing('line 8 of Schedule AI', 'अनुसूची एआई की पंक्ति 8'),
    }),
  ),
  warn(Abroad_Temp_Sold, {
    when: not(mustApplyIncome),
    brokenWhen: lacksSales,
    says: salesMissing('Schedule CG', 'अनुसूची सीजी'),
  }),

  /** Residence of a company. */
  fact(
    [FilingStatus.ResidentialStatus, OrgFirmInfo.SubStatus],
    compute(FilingStatus.ResidentialStatus, ifElse(equal(OrgFirmInfo.SubStatus, '7i'), 'RES'), {
      proposes: true,
      whileTyped: true,
    }),
    wasFormedAbroad,
  ),

  /** Assets and income outside India. An account there may have been opened after the year: then No is right. */
  fact(
    [AbroadQuestions.AssetOutsideIndiaFlg, IncomeByCountry.CountryCode, Houses.CountryCode],
    compute(
      AbroadQuestions.AssetOutsideIndiaFlg,
      ifElse(
        isResident,
        ifElse(
          any(hasSourceAbroad, hasRows(ForeignBankDetails)),
          'Y',
          // Its No covers both years, while a Yes may be about the other one.
          ifElse(isNo(Wizard.schFA_flg), 'N'),
        ),
      ),
      { proposes: true, whileTyped: true },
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
