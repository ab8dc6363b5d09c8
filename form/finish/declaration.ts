import { days } from '../../law/year';
import {
  all,
  any,
  atMost,
  byCode,
  check,
  compute,
  declared,
  en,
  equal,
  formula,
  hi,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  less,
  not,
  note,
  offer,
  page,
  requiredAll,
  rules,
  section,
  shownWhen,
  to,
  today,
  warn,
} from '../define';
import { isPanOf, notInFuture } from '../common-rules';
import { Address } from '../general/contact-fields';
import { AssesseeName, FilingStatus, OrgFirmInfo, FilingQuestions } from '../general/fields';
import { Applies } from '../ticks';
import { savingHints } from '../tax/result-totals';
import { Declaration } from './declaration-fields';
import { outcomeBelow } from './in-short';
import { VERIFIER } from '../options/verifiers';
import { FILING_SECTION } from '../options/sections';

const { assesseeVerName, assesseeVerPAN, Capacity, Place } = Declaration;

/**
 * Whether this is the return of a political party. A party that claims no exemption is recognised by section 139(4B).
 */
const isOfParty = any(
  isYes(Applies.party),
  all(equal(FilingStatus.SecExemptionClaimed, 'NONE'), equal(FilingQuestions.ReturnFurnishedSec, '4B')),
);

export default page('preview_screens_3_itr7/preview_itr7', {
  title: ['Declaration', 'घोषणा'],
  body: [
    section(
      'What is declared',
      'क्या घोषित किया जाता है',
      ...outcomeBelow(AssesseeName.SurNameOrOrgName, OrgFirmInfo.PAN),
      ...savingHints,
    ),
    section(
      'Verification',
      'सत्यापन',
      declared(
        'I declare that to the best of my knowledge and belief this return and its schedules are correct and complete and follow the Income-tax Act, 1961. I make the return in the capacity named below, and I am competent to make and to verify it.',
        'मैं घोषणा करता/करती हूँ कि मेरी जानकारी और विश्वास के अनुसार यह विवरणी और इसकी अनुसूचियाँ सही और पूर्ण हैं तथा आयकर अधिनियम, 1961 के अनुसार हैं। मैं यह विवरणी नीचे बताई हैसियत से दे रहा/रही हूँ और इसे देने तथा सत्यापित करने के लिए सक्षम हूँ।',
      ),
      shownWhen(
        isOfParty,
        note(
          'The return of a party is signed by its chief executive officer, whatever the title. A treasurer signs only if he is that officer (section 140(dd)).',
          'दल की विवरणी पर उसके मुख्य कार्यपालक अधिकारी हस्ताक्षर करते हैं, पदनाम जो भी हो। कोषाध्यक्ष तभी हस्ताक्षर करते हैं जब वे ही वह अधिकारी हों (धारा 140(घघ))।',
        ),
      ),
      Declaration,
    ),
  ],
  leave: {
    next: to('error_list_itr7', 'validated'),
    back: to('Return_Summary_ITR7', 'saved'),
  },
});

/**
 * The capacities in which a person may verify the return (section 140), by the status of the organisation: one letter
 * for each. A party has a special officer for this, and a company whose management the Government has taken over has
 * its principal officer.
 */
const verifiers = ifElse(
  isOfParty,
  'EL',
  byCode(OrgFirmInfo.StatusOrCompanyType, { '4': 'PL', '5': 'TMPL', '6': 'TMPAL', '7': 'DQPAL' }),
);
const mayVerify = formula`String(${verifiers} || ${Capacity}).includes(${Capacity})`;
/**
 * Whether the date of the declaration is too early for this return, and was probably kept from the earlier one. An
 * updated return is possible only after the time for late and revised returns; any other may have the date of the
 * earlier return only if that is today.
 */
const isOfEarlierReturn = any(
  all(
    equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated),
    atMost(Declaration.Date, days.lastForLateAndRevised),
  ),
  all(
    isFilled(FilingStatus.OrigRetFiledDate),
    atMost(Declaration.Date, FilingStatus.OrigRetFiledDate),
    less(Declaration.Date, today),
  ),
);
/**
 * Whether this return may have to be a revised one. Only one return can be filed under section 139(1) or (4) for a
 * year, and corrections are filed as a revised return.
 */
const mayBeRevised = all(
  isOneOf(FilingQuestions.IncomeTaxSec, FILING_SECTION.inTime, FILING_SECTION.late),
  atMost(today, days.lastForLateAndRevised),
);

export const declarationRules = rules(
  requiredAll([assesseeVerName, Declaration.fatherName, Capacity, assesseeVerPAN, Place, Declaration.Date]),
  offer(Capacity, mayVerify),
  check(Capacity, {
    when: isFilled(Capacity),
    brokenWhen: formula`!${mayVerify}`,
    says: [
      'In this capacity nobody can verify the return of such an organisation (section 140). Choose another one.',
      'इस हैसियत से ऐसे संगठन की विवरणी सत्यापित नहीं हो सकती (धारा 140)। दूसरी हैसियत चुनें।',
    ],
  }),
  check(Capacity, {
    when: equal(Capacity, VERIFIER.representative),
    brokenWhen: equal(FilingQuestions.AsseseeRepFlg, 'N'),
    says: [
      '“General information” says that no representative assessee furnishes the return. Choose another capacity, or name the representative there.',
      '"सामान्य जानकारी" के अनुसार विवरणी कोई प्रतिनिधि निर्धारिती नहीं दे रहा है। दूसरी हैसियत चुनें, या वहाँ प्रतिनिधि का नाम भरें।',
    ],
  }),
  isPanOf('individual', assesseeVerPAN),
  notInFuture(Declaration.Date),
  // Interest and the late fee depend on this date, so a wrong year would remove them.
  check(Declaration.Date, {
    when: isFilled(Declaration.Date),
    brokenWhen: less(Declaration.Date, days.assessmentBegins),
    says: [
      `This return can be verified from ${en(days.assessmentBegins)} on. Correct the date.`,
      `यह विवरणी ${hi(days.assessmentBegins)} से ही सत्यापित हो सकती है। तारीख सुधारें।`,
    ],
  }),
  check(Declaration.Date, {
    when: isFilled(Declaration.Date),
    brokenWhen: isOfEarlierReturn,
    says: [
      'This day is too early for this return: it is signed on the day on which it is filed. Enter that day.',
      'यह तारीख इस विवरणी के लिए बहुत पहले की है: इस पर हस्ताक्षर उसी दिन होते हैं जिस दिन वह दाखिल हो। वह तारीख भरें।',
    ],
  }),
  warn(Declaration.Date, {
    when: all(mayBeRevised, isFilled(Declaration.Date)),
    brokenWhen: less(Declaration.Date, today),
    says: [
      'Interest and late fee are computed up to this day. For filing today, enter today’s date; to correct a return that has been filed, choose section 139(5) under “General information”. Was the return filed on this day?',
      'ब्याज और विलंब शुल्क इसी दिन तक गिने गए हैं। विवरणी आज दाखिल करनी हो, तो आज की तारीख भरें; दाखिल हो चुकी विवरणी सुधारनी हो, तो "सामान्य जानकारी" में धारा 139(5) चुनें। क्या विवरणी इसी दिन दाखिल हुई?',
    ],
  }),
  warn(Declaration.Date, {
    when: all(not(mayBeRevised), isFilled(Declaration.Date), not(isOfEarlierReturn)),
    brokenWhen: less(Declaration.Date, today),
    says: [
      'Interest and late fee are computed up to this day. For a return that is filed or changed today, enter today’s date. Was this return filed on this day?',
      'ब्याज और विलंब शुल्क इसी दिन तक गिने गए हैं। विवरणी आज दाखिल हो रही हो या बदली जा रही हो, तो आज की तारीख भरें। क्या यह विवरणी इसी दिन दाखिल हुई?',
    ],
  }),
  compute(Place, formula`${Address.CityOrTownOrDistrict}`, { proposes: true }),
);
