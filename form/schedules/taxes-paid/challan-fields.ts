import { assessmentYear, days } from '../../../law/year';
import {
  amount,
  check,
  date,
  en,
  hi,
  isFilled,
  isRepeated,
  less,
  matches,
  requiredAll,
  text,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { notInFuture } from '../../common-rules';
import { BSR_CODE, CHALLAN } from '../../formats';

export const challan = (firstDay: string) => ({
  BSRCode: text('BSR code of the branch', 'शाखा का बीएसआर कोड', { format: BSR_CODE }),
  DateDep: date('Date of deposit', 'जमा करने की तारीख', { from: firstDay, until: 'today' }),
  SrlNoOfChaln: text('Serial number of the challan', 'चालान की क्रम संख्या', { format: CHALLAN }),
  Amt: amount('Amount paid', 'भुगतान की गई राशि', {
    help: [
      `Only if the challan names assessment year ${assessmentYear} and is not for TDS that you deducted.`,
      `केवल यदि चालान पर निर्धारण वर्ष ${assessmentYear} है और वह आपके काटे हुए टीडीएस का नहीं है।`,
    ],
  }),
});

type Payment = Entity & Record<'BSRCode' | 'DateDep' | 'SrlNoOfChaln', Field>;
type Challan = Payment & Record<'Amt', Field>;

/**
 * Checks that a challan is entered only once, in this table or in one of the others. `belongsHere` says which challans
 * this table is for.
 */
export const isPaidOnce = (row: Payment, belongsHere?: Text, ...others: Payment[]) =>
  check(row.SrlNoOfChaln, {
    brokenWhen: isRepeated([row, ...others], row.SrlNoOfChaln, row.BSRCode, row.DateDep),
    says: belongsHere
      ? [
          `This challan is entered twice: another row or table has the same branch, date and serial number. Keep it only once, with the challan’s amount: here if ${belongsHere[0]}, otherwise there.`,
          `यह चालान दो बार भरा गया है: किसी अन्य पंक्ति या तालिका में भी यही शाखा, तारीख और क्रम संख्या है। इसे चालान की राशि के साथ एक ही जगह रखें: यदि ${belongsHere[1]}, तो यहाँ, नहीं तो वहाँ।`,
        ]
      : [
          'This challan is entered twice: another row has the same branch, date and serial number. Keep the one with the amount of the challan, and delete the other.',
          'यह चालान दो बार भरा गया है: एक अन्य पंक्ति में भी यही शाखा, तारीख और क्रम संख्या है। चालान की राशि वाली पंक्ति रखें और दूसरी हटाएँ।',
        ],
  });

export const isPaidForYear = ({ DateDep }: Payment) =>
  check(DateDep, {
    when: isFilled(DateDep),
    brokenWhen: less(DateDep, days.yearBegins),
    says: [
      `Tax for this return is paid from ${en(days.yearBegins)}. An earlier challan belongs to an earlier year.`,
      `इस विवरणी का कर ${hi(days.yearBegins)} से चुकाया जाता है। इससे पहले का चालान पिछले वर्ष का है।`,
    ],
  });

export const challanRules = (row: Challan, belongsHere?: Text, ...others: Payment[]) =>
  [
    requiredAll([row.BSRCode, row.DateDep, row.SrlNoOfChaln, row.Amt]),
    notInFuture(row.DateDep),
    isPaidOnce(row, belongsHere, ...others),
    matches(row.Amt, '.*[1-9].*', { says: ['Enter the amount of the challan.', 'चालान की राशि भरें।'] }),
  ].flat();
