/*
 * Builds the page for the four tables of connected persons and the rules for their rows. One
 * builder lays out each table, and the rules then ask for the missing entries and compare the
 * founders and trustees with the persons named in Part A.
 */
import { previousYear } from '../../../law/year';
import {
  all,
  hasRows,
  isEmpty,
  isFilled,
  isNamedInPartA,
  not,
  page,
  piece,
  required,
  rowsInEditor,
  rules,
  shownWhen,
  warn,
  type Text,
} from '../../define';
import { AuthorFounderDtls5percent as NamedInPartA } from '../../general/founder-fields';
import {
  AuthorFounderDtlsIfAlive as Founders,
  ContributionHUFDtls as Relatives,
  ContributionUs13_3bDtls as Contributors,
  TrusteeManagerDuringPY as Trustees,
} from './fields';
import { SUBSTANTIAL_CONTRIBUTORS, whoIsMeant } from './shared';

/**
 * The four tables share one set of fields, so the type of one of them fits the others. The
 * enrolment ID is offered only while the Aadhaar number is empty, because one of the two is
 * enough.
 */
const persons = (title: Text, table: typeof Founders) =>
  rowsInEditor(title, table, {
    popUp: true,
    columns: [table.Name, table.Address, table.PAN],
    elements: [
      table.Name,
      table.Address,
      table.PAN,
      table.AadhaarCardNo,
      shownWhen(isEmpty(table.AadhaarCardNo), table.AadhaarEnrolmentId),
    ],
    csv: true,
  });

/**
 * Only founders and trustees are looked up in Part A. The lookup waits until Part A has rows and
 * the name is filled, as otherwise an unfinished return would draw a warning for each person. It
 * only warns, since the same person may be spelled differently there.
 */
export const personRules = rules(
  [Founders, Trustees, Contributors, Relatives].flatMap(({ Name, Address }) => [
    required(Name),
    required(Address),
  ]),
  [Founders, Trustees].map((table) =>
    warn(table.Name, {
      brokenWhen: all(hasRows(NamedInPartA), isFilled(table.Name), not(isNamedInPartA(NamedInPartA, table))),
      says: [
        'Part A does not name this person. Is only the name written otherwise there? If not, add the person there, or delete this row if it is wrong.',
        'भाग क में यह व्यक्ति नहीं है। क्या वहाँ केवल नाम अलग ढंग से लिखा है? यदि नहीं, तो व्यक्ति को वहाँ जोड़ें, या यदि यह पंक्ति गलत है, तो इसे हटाएँ।',
      ],
    }),
  ),
);

/**
 * The note must stay directly before the last two tables, because it speaks of "the next two
 * lists".
 */
export default page('one_page_modules_itr7/schedule_k_itr7', {
  title: ['Persons connected with the organisation', 'संगठन से जुड़े व्यक्ति'],
  review: 'preview_screens_1_itr7/preview_schedule_k_itr7',
  body: [
    piece('personsOfPartA'),
    persons(
      [
        'Authors, founders and settlors who are alive',
        'जीवित रचयिता, संस्थापक और न्यास को संपत्ति देने वाले (व्यवस्थापक)',
      ],
      Founders,
    ),
    persons([`Trustees and managers during ${previousYear}`, `${previousYear} में न्यासी और प्रबंधक`], Trustees),
    whoIsMeant,
    persons(SUBSTANTIAL_CONTRIBUTORS, Contributors),
    persons(
      [
        'Relatives of these persons; of a Hindu undivided family also its members',
        'इन व्यक्तियों के नातेदार; हिंदू अविभक्त कुटुंब के सदस्य भी',
      ],
      Relatives,
    ),
  ],
});
