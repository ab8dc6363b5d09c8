import type { FormData } from '../../../engine/context';
import { isGiven } from '../../../engine/form-data';
import { getNumber, sumOf } from '../../../engine/numbers';
import { rowsOf } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { formatAmount } from '../../return-page/page/amount';
import type { NotTaken } from './prefill';
import { REFUND_INTEREST } from './prefill-derived';

const rupees = (amount: unknown) => `₹ ${formatAmount(amount)}`;

/** The pre-filled data that are now in the return, as pairs of a title and a text. The name is not among them. */
export function prefilledItems(data: FormData): [title: string, text: string][] {
  const joined = (...keys: string[]) =>
    keys
      .map((key) => data[key])
      .filter(isGiven)
      .join(', ');
  const banks = rowsOf(data, 'AddtnlBankDetails');
  const tax = (...columns: [table: string, name: string][]) => {
    const taxes = columns.flatMap(([table, name]) =>
      rowsOf(data, table).map((row) => row[`${table}_${name}`]),
    );
    return taxes.length > 0 ? rupees(sumOf(taxes.map(getNumber))) : '';
  };
  const address =
    'ResidenceNo ResidenceName RoadOrStreet LocalityOrArea Foreign_Area CityOrTownOrDistrict PinCode ZipCode';
  const came: [string, string][] = [
    ['Address', joined(...address.split(' ').map((name) => `Address_${name}`))],
    ['Contact', joined('Address_EmailAddress', 'Address_MobileNo')],
    ['Bank accounts', banks.map((row) => row.AddtnlBankDetails_BankAccountNo).join(', ')],
    ['Taxes paid', tax(['TaxPayment', 'Amt'])],
    [
      'Tax deducted at source',
      tax(['TDSOthThanSalaryDtls', 'TaxClaimedOwnHands'], ['TDS3onOthThanSalDtls', 'TaxClaimedOwnHands']),
    ],
    ['Tax collected at source', tax(['TCSSalaryDtls', 'TaxClaimedOwnHands'])],
    ['Interest on refunds', data.Prefilled_RefundInterest ? rupees(data.Prefilled_RefundInterest) : ''],
  ];
  return came.filter(([, text]) => text);
}

/**
 * The names that the user sees for the data of a file, by the beginning of their path in it. The first match is used.
 */
const NAMES = [
  ['form26as.taxPayments', 'details of taxes paid'],
  ['form26as.tds', 'details of tax deducted at source'],
  ['form26as.tcs', 'details of tax collected at source'],
  ['form26as', 'other parts of Form 26AS'],
  ['bankDetails', 'details of bank accounts'],
  ['personalInfo', 'details of the organisation'],
  [REFUND_INTEREST, 'interest on income-tax refunds'],
  ['', 'other data'],
] as const;

/** The names of the pre-filled data that the user has to enter himself, without repetitions. */
export function namesOfNotTaken(left: NotTaken[]): string[] {
  const names = left.map(({ place, text }) => {
    const name = t(NAMES.find(([beginning]) => place.startsWith(beginning))![1]);
    return text === undefined ? name : `${name} “${text}”`;
  });
  return [...new Set(names)];
}
