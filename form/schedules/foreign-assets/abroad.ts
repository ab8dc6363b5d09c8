/** Fields and rules that the ten tables of Schedule FA have in common. */
import { calendarYear, days } from '../../../law/year';
import {
  amount,
  check,
  choice,
  date,
  greater,
  inputsOf,
  openWhen,
  optionList,
  requiredAll,
  rupees,
  text,
  warns,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { ZIP_CODE } from '../../formats';
import { COUNTRIES_ABROAD } from '../../options/countries';

export const PLACE = 'ITRForm7.ScheduleFA';

export const country = choice('Country', 'देश', COUNTRIES_ABROAD);
export const zipCode = text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE });
export const words = (english: string, hindi: string) => text(english, hindi, { length: 75 });
/** Returns a text field for addresses or lists of names. */
export const longText = (english: string, hindi: string) => text(english, hindi, { length: 125 });

/** Direct owners paid for the asset, beneficial owners have its benefit (section 139(1), Explanations 4 and 5). */
const OWNERSHIP = optionList('ownershipAbroad', [
  ['D', 'Direct owner', 'प्रत्यक्ष स्वामी'],
  ['BO', 'Beneficial owner', 'हिताधिकारी स्वामी'],
  ['BE', 'Beneficiary', 'हिताधिकारी'],
]);
export const heldAs = choice('Held as', 'किस रूप में धारित', OWNERSHIP);

/**
 * Requires all fields of a row, except the ZIP code, which many countries lack, and fields that depend on other
 * answers.
 */
export const complete = (table: Entity & { ZipCode: Field }, ...dependent: Field[]) =>
  requiredAll(inputsOf(table).filter((field) => ![table.ZipCode, ...dependent].includes(field)));

export const since = (english: string, hindi: string) =>
  date(english, hindi, { until: days.calendarYearEnds });
export const heldInYear = (day: Field) =>
  check(day, {
    brokenWhen: greater(day, days.calendarYearEnds),
    says: [
      `This schedule is about the calendar year ${calendarYear}. What came later belongs in the next return.`,
      `यह अनुसूची कैलेंडर वर्ष ${calendarYear} की है। उसके बाद के ब्यौरे अगली विवरणी में दें।`,
    ],
  });

const SCHEDULES = optionList('schedulesOfForeignIncome', [
  ['AI', 'Schedule AI: aggregate income', 'अनुसूची एआई: समग्र आय'],
  ['HP', 'Schedule HP: house property', 'अनुसूची एचपी: गृह संपत्ति'],
  ['BP', 'Schedule BP: business', 'अनुसूची बीपी: कारबार'],
  ['CG', 'Schedule CG: capital gains', 'अनुसूची सीजी: पूंजी अभिलाभ'],
  ['OS', 'Schedule OS: other sources', 'अनुसूची ओएस: अन्य स्रोत'],
  ['VC', 'Schedule VC: voluntary contributions', 'अनुसूची वीसी: स्वैच्छिक अंशदान'],
  ['VDA', 'Schedule VDA: virtual digital assets', 'अनुसूची वीडीए: आभासी डिजिटल आस्तियाँ'],
]);
export const offeredAmount = amount('Income offered in this return', 'इस विवरणी में कर के लिए प्रस्तुत आय');
const help: Text = [
  'This is asked once income is offered in this return.',
  'यह इस विवरणी में आय प्रस्तुत करने पर पूछा जाता है।',
];
export const offeredIn = choice('Schedule in which it is offered', 'अनुसूची जिसमें वह प्रस्तुत है', SCHEDULES, {
  help,
});
export const offeredAt = text('Its item in that schedule', 'उस अनुसूची में उसकी मद', { length: 20, help });

/** An income from abroad, with the schedule and the amount in which it is taxed. */
export interface Offered {
  income: Field;
  amount: Field;
  schedule: Field;
  item: Field;
}

export const whereOffered = ({ amount, schedule, item }: Offered) => [
  amount,
  openWhen(greater(amount, 0), schedule, item),
];
export const needsItsPlace = ({ amount, schedule, item }: Offered) =>
  requiredAll([schedule, item], greater(amount, 0));
/**
 * Only a warning if more is taxed than was received, because the income is that of the calendar year, but the taxed
 * amount that of the financial year.
 */
export const offersNoMore = ({ income, amount }: Offered) =>
  warns(
    greater(amount, income),
    [
      `${rupees(amount)} are offered in this return, more than the ${rupees(income)} of ${calendarYear}. Are both amounts right?`,
      `इस विवरणी में ${rupees(amount)} प्रस्तुत हैं, जो ${calendarYear} के ${rupees(income)} से अधिक हैं। क्या दोनों राशियाँ सही हैं?`,
    ],
    { at: [amount] },
  );
