/** The residence of a person by section 6 of the Income-tax Act, with one test on each page. */
import { persons, previousYear } from '../../../law/year';
import { all, answer, en, hi, notEqual, notes, question } from '../../define';

const status = question(
  'Pre2',
  [`Where were you resident in ${previousYear}?`, `${previousYear} में आप कहाँ के निवासी थे?`],
  [
    answer('ROR', ['Resident in India', 'भारत के निवासी'], 'pre2topre10', 'Pre10'),
    answer(
      'RNOR',
      ['Resident, but not ordinarily resident', 'निवासी, किंतु मामूली तौर पर निवासी नहीं'],
      'pre2norpre10',
      'Pre10',
    ),
    answer('NR', ['Non-resident', 'अनिवासी'], 'pre2nrpre10', 'Pre10'),
    answer('ASK', ['I do not know', 'मुझे नहीं पता'], 'pre2topre3', 'Pre3'),
  ],
);

/**
 * The three ranges must meet without gap or overlap, so the middle one ends at daysOfResident - 1:
 * with a limit of 182 it ends at 181, and 182 belongs to the last answer. Too few days lead out to
 * Pre10, enough days make the person resident and lead to Pre5, and the middle range needs the
 * citizenship first, because the exceptions for people who leave or visit depend on it. The labels
 * follow the constants, but the codes such as 182M are fixed text.
 */
const days = question(
  'Pre3',
  [`How many days were you in India in ${previousYear}?`, `${previousYear} में आप कितने दिन भारत में थे?`],
  [
    answer(
      'L60',
      [`Fewer than ${persons.daysAfterEarlierStay}`, `${persons.daysAfterEarlierStay} से कम`],
      'L60pre10',
      'Pre10',
      'Pre3_label_1518',
    ),
    answer(
      '60T0181',
      [
        `${persons.daysAfterEarlierStay} to ${persons.daysOfResident - 1}`,
        `${persons.daysAfterEarlierStay} से ${persons.daysOfResident - 1}`,
      ],
      'Pre360To181Pre7',
      'Pre7',
      'Pre3_label_1518',
    ),
    answer(
      '182M',
      [`${persons.daysOfResident} or more`, `${persons.daysOfResident} या अधिक`],
      'Pre3182Pre5',
      'Pre5',
      'Pre3_label_1518',
    ),
  ],
  {
    before: notes([
      'The stamps in your passport show on which days you were in India. Indian seafarers leave out the days from joining a ship that sails abroad to signing off (rule 126).',
      'आप किन दिनों भारत में थे, यह आपके पासपोर्ट की मुहरों से पता चलता है। भारतीय नाविक विदेश जाने वाले पोत पर चढ़ने से उतरने तक के दिन न गिनें (नियम 126)।',
    ]),
    help: ['The day of arrival and the day of departure count too.', 'आगमन और प्रस्थान के दिन भी गिने जाते हैं।'],
  },
);

/**
 * Reached only with a stay in the middle range of Pre3, when no exception applies: from Pre7 for
 * citizens of another country and from Pre9 for those who did not come on a visit. Yes completes
 * the second way to become resident and leads to Pre5; No leaves the person non-resident.
 */
const daysBefore = question(
  'Pre4',
  [
    `Were you in India for ${persons.daysOfEarlierStay} days or more in the four years before ${previousYear}?`,
    `क्या आप ${previousYear} से पहले के चार वर्षों में ${persons.daysOfEarlierStay} दिन या अधिक भारत में थे?`,
  ],
  [answer('N', ['No', 'नहीं'], 'pre10', 'Pre10'), answer('Y', ['Yes', 'हाँ'], 'pre5page', 'Pre5')],
);

/**
 * From here on the person is resident, and the question is whether ordinarily so. Too few days in
 * the seven years decide against it, so Pre6 is skipped and PRE6 gets no answer on this path.
 */
const sevenYears = question(
  'Pre5',
  [
    `How many days were you in India in the seven years before ${previousYear}?`,
    `${previousYear} से पहले के सात वर्षों में आप कितने दिन भारत में थे?`,
  ],
  [
    answer(
      'L730',
      [`Fewer than ${persons.daysOfOrdinaryResident}`, `${persons.daysOfOrdinaryResident} से कम`],
      'l730pre10',
      'Pre10',
      'Pre5_label_938',
    ),
    answer(
      'M730',
      [`${persons.daysOfOrdinaryResident} or more`, `${persons.daysOfOrdinaryResident} या अधिक`],
      'Pre5m730Pre6',
      'Pre6',
    ),
  ],
);

/**
 * Both answers lead to Pre10; the difference lies only in the recorded PRE6. Its Y is the one
 * outcome of the tests that counts as ordinarily resident, and it can be reached only after enough
 * days on Pre5, so both conditions hold together.
 */
const tenYears = question(
  'Pre6',
  [
    `Were you resident in India in at least two of the ten years before ${previousYear}?`,
    `क्या आप ${previousYear} से पहले के दस वर्षों में से कम से कम दो में भारत के निवासी थे?`,
  ],
  [answer('Y', ['Yes', 'हाँ'], 'pagep10', 'Pre10'), answer('N', ['No', 'नहीं'], 'pagepre10', 'Pre10')],
);

/**
 * Decides which exceptions are asked about. Citizens of India may have left for work or come on a
 * visit, so they start at Pre8; persons of Indian origin can only have the exception for visits
 * and start at Pre9; others have neither and go to the four-year test on Pre4.
 */
const citizen = question(
  'Pre7',
  ['What is your citizenship?', 'आपकी नागरिकता क्या है?'],
  [
    answer('IC', ['Citizen of India', 'भारत के नागरिक'], 'IndCitprepre8', 'Pre8'),
    answer(
      'POIO',
      [
        'Person of Indian origin: you, a parent or a grandparent were born in undivided India',
        'भारतीय मूल के व्यक्ति: आप, माता-पिता या दादा-दादी, नाना-नानी में से कोई अविभाजित भारत में जन्मा था',
      ],
      'PerIndOripre9',
      'Pre9',
    ),
    answer('FC', ['Citizen of another country', 'किसी अन्य देश के नागरिक'], 'FCiti_pre4', 'Pre4'),
  ],
);

/**
 * Both kinds of Yes end the tests, because this page is reached only with fewer days than
 * daysOfResident, which is the limit that applies to people who leave for work. No does not make
 * the person resident yet: a citizen may still be a visitor, which Pre9 asks.
 */
const leftIndia = question(
  'Pre8',
  [`Did you leave India in ${previousYear} to work?`, `क्या आप ${previousYear} में काम के लिए भारत से बाहर गए?`],
  [
    answer(
      'YINDSHIP',
      ['Yes, in the crew of an Indian ship', 'हाँ, भारतीय पोत के कर्मीदल में'],
      'yespre10',
      'Pre10',
    ),
    answer(
      'YOUTINDSHIP',
      ['Yes, for employment outside India', 'हाँ, भारत के बाहर नियोजन के लिए'],
      'yes_pre10',
      'Pre10',
    ),
    answer('N', ['No', 'नहीं'], 'nopre9', 'Pre9'),
  ],
  {
    before: notes(
      [
        `If you left India to work, you are resident only from ${persons.daysOfResident} days in India on (section 6(1), Explanation 1).`,
        `काम के लिए भारत से जाने वाला ${persons.daysOfResident} या अधिक दिन भारत में रहने पर ही निवासी होता है (धारा 6(1), स्पष्टीकरण 1)।`,
      ],
      [
        'For Indian seafarers, the days from joining a ship that sails abroad to signing off do not count as days in India (rule 126).',
        'भारतीय नाविकों के लिए, विदेश जाने वाले पोत पर चढ़ने से उतरने तक के दिन भारत के दिन नहीं गिने जाते (नियम 126)।',
      ],
      [
        'Employment outside India includes a business or profession of your own there.',
        'भारत के बाहर नियोजन में वहाँ आपका अपना कारबार या वृत्ति भी शामिल है।',
      ],
      ['A holiday or a business trip does not count.', 'छुट्टी या कारबार की यात्रा ऐसा प्रस्थान नहीं है।'],
    ),
    help: ['If you left in an earlier year, answer No.', 'यदि आप पहले के किसी वर्ष में गए थे, तो "नहीं" चुनें।'],
  },
);

/**
 * Yes goes to Pre10 past Pre6, so the person counts as not ordinarily resident or non-resident.
 * Both bar the simple forms, so the page need not ask for the income or the exact days. For
 * example, a citizen with 130 days here who did not leave for work takes Pre3, Pre7, Pre8 and
 * Pre9, and the result is the same above and below the income limit.
 */
const visitor = question(
  'Pre9',
  ['Do you live abroad and only came on a visit?', 'क्या आप विदेश में रहते हैं और केवल भारत की यात्रा पर आए थे?'],
  [answer('Y', ['Yes', 'हाँ'], 'page10pre', 'Pre10'), answer('N', ['No', 'नहीं'], 'page4pre', 'Pre4')],
  {
    before: notes(
      [
        'A visit is a stay in India of somebody whose home is abroad.',
        'यात्रा का अर्थ है विदेश में रहने वाले का भारत में कुछ समय का प्रवास।',
      ],
      [
        `By visits, citizens of India and persons of Indian origin become resident only from ${persons.daysOfResident} days on.`,
        `भारत की यात्रा पर आने वाले भारत के नागरिक और भारतीय मूल के व्यक्ति ${persons.daysOfResident} दिन पर ही निवासी होते हैं।`,
      ],
      [
        `If their income other than from foreign sources is above ${en(persons.incomeOfVisitor)}, ${persons.daysOfVisitor} days can be enough.`,
        `यदि विदेशी स्रोतों से भिन्न उनकी आय ${hi(persons.incomeOfVisitor)} से अधिक है, तो ${persons.daysOfVisitor} दिन भी पर्याप्त हो सकते हैं।`,
      ],
      [
        'With such an income answer Yes, too: you are then at most not ordinarily resident (section 6(6)(c)).',
        'ऐसी आय होने पर भी "हाँ" चुनें: तब आप अधिक से अधिक "मामूली तौर पर निवासी नहीं" हैं (धारा 6(6)(ग))।',
      ],
    ),
    help: ['If you came back to stay, answer No.', 'यदि आप रहने के लिए लौट आए, तो "नहीं" चुनें।'],
  },
);

/** Whether the person is a non-resident or not ordinarily resident, and therefore can't use the simple forms. */
export const isNotOrdinarilyResident = all(
  notEqual(status.asked.PRE2, 'ROR'),
  notEqual(tenYears.asked.PRE6, 'Y'),
);

/**
 * Sorted by page number, which is not the order in which a user meets them. A citizen of another
 * country in the middle range of days goes through Pre2, Pre3 and Pre7, and then back to Pre4,
 * Pre5 and Pre6.
 */
const questions = [status, days, daysBefore, sevenYears, tenYears, citizen, leftIndia, visitor];
/**
 * The answer fields and the pages are exported apart, in the same order, from the one list above.
 */
export const asked = questions.map(({ asked }) => asked);
export default questions.map(({ page }) => page);
