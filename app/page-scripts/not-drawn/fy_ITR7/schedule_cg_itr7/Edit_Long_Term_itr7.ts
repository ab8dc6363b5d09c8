import { monthsThrough } from '../../../../../engine/date-reader';
import { guarded } from '../../../../../engine/members';
import { getNumber } from '../../../../../engine/numbers';
import { all, among, fieldsIn, inside, keyOf, setShown, setText } from '../../../../behaviour/elements';
import { onChangeIn } from '../../changes';

const INDIA = '91';
const ABROAD = '99';

interface DatePickerOptions {
  startDate?: Date;
  endDate?: Date;
}

/**
 * The dates that the picker offers: from the current date on if that is in the financial year, or else the whole year.
 */
function returnStartDate(_src: unknown, _target: unknown, options: DatePickerOptions, currentDate: Date) {
  const [first, last] = ['ITR1_financialYearStartDate', 'ITR_financialYearEndDate'].map((name) =>
    window.DateUtils.getDateInstance(window.formData[`ITR_AllConstants_${name}`], 'dd/mm/yyyy')!,
  );
  const day = new Date(currentDate).setHours(0, 0, 0, 0);
  const isInYear = first.getTime() <= day && day <= last.getTime();
  return Object.assign(options, isInYear ? { startDate: currentDate } : { startDate: first, endDate: last });
}

const atLeastZero = (count: number) => Math.max(0, count) || 0;

/**
 * The months and days between two dates: 1 month and 3 days from 15 May to 17 June. `DateUtils` counts them
 * differently.
 */
const monthAndDateDifference = guarded({ months: 0, days: 0 }, (start: Date, end: Date) => ({
  months: atLeastZero(monthsThrough(start, end) - 1),
  days: atLeastZero(end.getDate() - start.getDate() + 1),
}));

const showHideRepititiveLabel = guarded(undefined, () => {
  const tables = all('.table').filter((table) => table.checkVisibility());
  for (const row of inside(tables, 'tbody tr')) {
    const isIndian = !!inside(row, '.countryLabel')[0]?.textContent?.includes(INDIA);
    setShown(inside(row, '.labelIndia'), isIndian);
    setShown(inside(row, '.labelForeign'), !isIndian);
  }
});

/** The gain after the deduction for new farm land. A loss is not changed. */
function SCGOnImmovableProperty(field: Element, balance: unknown, dus54B: unknown) {
  const gain = getNumber(balance);
  const left = gain > 0 ? Math.max(0, gain - getNumber(dus54B)) : gain;
  window.FormHandlerUtils.setAnInputValue(field, left);
  window.setLocalFormData(keyOf(field), left);
}

/** Asks for PIN code and state if the address is in India, and for a ZIP code if it is abroad. */
const showAddressFor = guarded(undefined, (country: HTMLSelectElement | HTMLInputElement) => {
  const { clearFormElements, setAnInputValue } = window.FormHandlerUtils;
  const part = (name: string) => inside(country.closest('.country_details_div'), `.${name}`);
  const isChosen = country.value !== 'select' && country.value !== '';
  const isAbroad = isChosen && country.value !== INDIA;
  const open = (name: string, shown: boolean) => {
    setShown(part(name), shown);
    if (!shown) clearFormElements(part(name));
  };
  if (isChosen) {
    open('pincode_div', !isAbroad);
    open('zipcode_div', isAbroad);
    open('textbox_for_foreign', isAbroad);
  }
  open('dropdown_for_india_div', !isAbroad);
  if (!isChosen) clearFormElements(part('dropdown_for_india_div'));
  setShown(part('show_otherthan_india'), isAbroad);
  const states = fieldsIn(part('show_otherthan_india')) as HTMLInputElement[];
  if (isAbroad) setAnInputValue(states, ABROAD);
  else clearFormElements(states.filter(({ value }) => value.startsWith(ABROAD)));
  window.grey(part('show_otherthan_india'), isAbroad, 'input, select');
  if (isAbroad)
    among(part('show_otherthan_india'), 'input').forEach((state) => setText(state, `${ABROAD}-Foreign`));
});

export default function () {
  onChangeIn('.country_details_div [valpr*="Country"]', showAddressFor);
  return { returnStartDate, monthAndDateDifference, showHideRepititiveLabel, SCGOnImmovableProperty };
}
