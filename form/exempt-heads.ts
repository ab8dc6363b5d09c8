import { limits } from '../law/year';
import {
  infoOf,
  all,
  any,
  anyRow,
  atMost,
  equal,
  greater,
  ifElse,
  isFilled,
  isNoneOf,
  isOneOf,
  isYes,
  not,
  note,
  shownWhen,
  sum,
  type Test,
  type Text,
} from './define';
import { FilingStatus } from './general/fields';
import { Section13A } from './schedules/party/fields';
import { ScheduleIEIIIDtls, substantialGrants } from './schedules/institutions/ie-3-fields';
import { ScheduleIE_IV } from './schedules/institutions/ie-4-fields';
import type { Exemption } from './options/sections';
import { Applies } from './ticks';

export type Head = 'house' | 'business' | 'gains' | 'other';

const exempt = 'exempt';
/** Marks a head whose income is exempt, but is entered with the taxed income and then subtracted in Part B2. */
const takenOff = 'takenOff';
/**
 * Marks a head under which only the income of the school or hospital itself is exempt. Other income of the taxpayer is
 * entered and taxed.
 */
const ofInstitutions = 'ofInstitutions';
const allHeads = { house: exempt, business: exempt, gains: exempt, other: exempt } as const;

const notNamed: Text = [
  'Enter only income that the notification does not name.',
  'केवल वह आय भरें जो अधिसूचना में नहीं है।',
];
const notSecuritised: Text = [
  'Enter only income that does not come from securitisation.',
  'केवल वह आय भरें जो प्रतिभूतिकरण से नहीं है।',
];
const notOfVentures: Text = [
  'Enter only income that does not come from investments in venture capital undertakings.',
  'केवल वह आय भरें जो जोखिम पूंजी उपक्रमों में विनिधान से नहीं है।',
];
const notOfExchanges: Text = [
  'Enter only income that is no contribution of an exchange or its members.',
  'केवल वह आय भरें जो किसी एक्सचेंज या उसके सदस्यों का अंशदान नहीं है।',
];

interface Coverage extends Partial<
  Record<Head, typeof exempt | typeof takenOff | typeof ofInstitutions | Text>
> {
  /** Interest on tax refunds, if it is treated differently from the rest of `other`. */
  refundInterest?: typeof exempt;
}

/**
 * Trusts enter all their income in Schedule AI, whatever its head. Only some businesses belong in the schedule for
 * business income.
 */
const inScheduleAI: Coverage = {
  business: [
    'This is for a business that serves none of your objects, but not for school buses, a hospital’s pharmacy or a hall. These belong in Schedule AI. So do a festival and a guest house for pilgrims. An all-year shop or stall that serves your objects belongs here only if it has no books of its own.',
    'यह ऐसे कारबार के लिए है जिससे संगठन का कोई उद्देश्य पूरा नहीं होता, न कि विद्यालय की बसों, अस्पताल की फार्मेसी या हॉल के लिए। ये अनुसूची एआई में आते हैं। उत्सव और तीर्थयात्रियों का अतिथि गृह भी वहीं आते हैं। पूरे वर्ष चलने वाली जो दुकान या स्टॉल संगठन के उद्देश्यों के लिए है, वह यहाँ तभी आता है जब उसकी अलग लेखा बहियाँ न हों।',
  ],
};
const institutions: Coverage = {
  house: ofInstitutions,
  business: ofInstitutions,
  gains: ofInstitutions,
  other: ofInstitutions,
  refundInterest: exempt,
};
const allTaxed = {};
const notified = { house: notNamed, business: notNamed, gains: notNamed, other: notNamed };

/**
 * What each exemption covers, by head of income: `exempt` for all of it, or a note that says which part is taxed and
 * has to be entered. A head that is missing here is taxed.
 */
const exemptions: Record<Exemption, Coverage> = {
  '11': inScheduleAI,
  '13A': { house: takenOff, gains: takenOff, other: takenOff },
  '13B': allTaxed,
  '23CIV': inScheduleAI,
  '23CV': inScheduleAI,
  '23CVI': inScheduleAI,
  '23CVIA': inScheduleAI,
  '23CIIIAB': institutions,
  '23CIIIAC': institutions,
  '23CIIIAD': institutions,
  '23CIIIAE': institutions,
  '23CI': allHeads,
  '20': {
    ...allHeads,
    business: [
      'Enter only supplies outside its own area, other than water and electricity.',
      'केवल अपने क्षेत्र से बाहर की आपूर्ति भरें, जल और विद्युत को छोड़कर।',
    ],
  },
  '21': {
    ...allHeads,
    business: [
      'Enter only a business that does not serve its objects or has no books of its own.',
      'केवल वह कारबार भरें जो उसके उद्देश्यों का आनुषंगिक नहीं है या जिसकी लेखा बहियाँ अलग नहीं हैं।',
    ],
  },
  '22B': allTaxed,
  '23A': {
    business: [
      'Enter only income from specific services, such as a guest house, advertisements in its journal, or stalls and delegates’ fees at a conference.',
      'केवल विशिष्ट सेवाओं की आय भरें, जैसे अतिथि गृह, पत्रिका के विज्ञापन, या सम्मेलन के स्टॉल और प्रतिनिधि शुल्क।',
    ],
    gains: exempt,
    other: [
      'Enter only interest and dividends from its investments.',
      'केवल अपने विनिधानों के ब्याज और लाभांश भरें।',
    ],
    refundInterest: exempt,
  },
  '23AA': allHeads,
  '23AAA': allHeads,
  '23AAB': allHeads,
  '23B': {
    business: [
      'Enter only business in anything but khadi and products of village industries.',
      'केवल वह कारबार भरें जो खादी या ग्रामोद्योग के उत्पादों का नहीं है।',
    ],
  },
  '23BB': allHeads,
  '23BBA': allHeads,
  '23BBE': allHeads,
  '23D': allHeads,
  '23DA': { business: notSecuritised, gains: notSecuritised, other: notSecuritised },
  '23EA': { other: notOfExchanges },
  '23EB': allTaxed,
  '23EC': { other: notOfExchanges },
  '23ED': {
    other: [
      'Enter only income that is no contribution of a depository.',
      'केवल वह आय भरें जो किसी निक्षेपागार का अंशदान नहीं है।',
    ],
  },
  '23EE': {
    gains: exempt,
    other: [
      'Enter only income that is no contribution or penalty and does not come from its investments.',
      'केवल वह आय भरें जो अंशदान, शास्ति या अपने विनिधानों से नहीं है।',
    ],
  },
  '23FB': { business: notOfVentures, gains: notOfVentures, other: notOfVentures },
  '24': { house: exempt, other: exempt },
  '25': allHeads,
  '25A': allHeads,
  '26AAB': allHeads,
  '26B': allHeads,
  '29A': allHeads,
  '42': notified,
  '44': allHeads,
  '46': notified,
  '46A': allHeads,
  '46B': allHeads,
  '47': allHeads,
  NONE: allTaxed,
};

const { SecExemptionClaimed } = FilingStatus;
const clauses = Object.entries(exemptions) as [Exemption, Coverage][];
const codesOf = (isMeant: (heads: Coverage) => boolean) =>
  clauses.flatMap(([code, heads]) => (isMeant(heads) ? code : []));

const withoutEnoughGrants = sum(
  ScheduleIEIIIDtls.TotRcptVoluntaryContr,
  atMost(ScheduleIEIIIDtls.GovtGrants, substantialGrants),
);
/** Whether the exemption is lost because Government grants are too low or receipts too high. */
export const hasBrokenClause = any(
  all(isYes(Applies.stateFinanced), greater(withoutEnoughGrants, 0)),
  all(
    isYes(Applies.smallInstitutions),
    greater(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
  ),
);

/** The receipts that are taxed if schools or hospitals do not meet a condition of their exemption. */
export const receiptsWithoutExemption = ifElse(
  isYes(Applies.stateFinanced),
  withoutEnoughGrants,
  ScheduleIE_IV.SumGrossAnnualReceipts,
);

const exempts = (isMeant: (heads: Coverage) => boolean): Test =>
  all(isOneOf(SecExemptionClaimed, ...codesOf(isMeant)), not(hasBrokenClause));

/** Whether the claimed exemption covers all income of a head. */
export const isExempt = (head: Head) => exempts((heads) => heads[head] === exempt);
/** Whether interest, dividends and rent are taxed, because the claimed exemption does not cover them. */
export const isInterestTaxed = isOneOf(
  SecExemptionClaimed,
  'NONE',
  '13B',
  '23A',
  '23B',
  '23EA',
  '23EC',
  '23ED',
);
export const isRefundInterestExempt = exempts(
  ({ other, refundInterest = other }) => refundInterest === exempt,
);

/** Whether the exemption covers only the taxpayer's schools and hospitals. Any other income is taxed under its head. */
export const exemptsInstitutions = any(isYes(Applies.stateFinanced), isYes(Applies.smallInstitutions));
/**
 * Whether at least one institution has enough grants. Each is assessed separately, so that one is exempt even if the
 * others are not.
 */
const hasEnoughGrants = anyRow(ScheduleIEIIIDtls, greater(ScheduleIEIIIDtls.GovtGrants, substantialGrants));
export const hasExemptInstitutions = all(
  exemptsInstitutions,
  any(not(hasBrokenClause), all(isYes(Applies.stateFinanced), hasEnoughGrants)),
);
export const noteOnInterest = shownWhen(
  hasExemptInstitutions,
  note(
    'Line 1b: not the interest of an exempt school or hospital, but that of a taxed one. Interest on the organisation’s own deposits and accounts belongs here only if it does more than run schools or hospitals.',
    'पंक्ति 1b: छूट प्राप्त विद्यालय या अस्पताल का ब्याज नहीं, पर उसका ब्याज जिस पर कर लगता है। संगठन की अपनी जमा राशियों और खातों का ब्याज यहाँ तभी आता है, जब वह विद्यालय या अस्पताल चलाने के अतिरिक्त कुछ और भी करता है।',
  ),
);
export const noteOnInstitutions = shownWhen(
  hasExemptInstitutions,
  note(
    'Enter only other income than that of the exempt institutions: all that stands here is taxed.',
    'छूट प्राप्त संस्थाओं की आय छोड़कर केवल अन्य आय भरें: यहाँ भरी गई पूरी आय पर कर लगता है।',
  ),
);

const hasHeads = all(isFilled(SecExemptionClaimed), isYes(Applies.taxedIncome));

/** Whether at least some income of a head is entered in its schedule. */
export const isEntered = (head: Head): Test => all(hasHeads, not(isExempt(head)));

/**
 * Whether all income of a head is taxed ('all'), or at least some of it ('any'). For a political party, one broken
 * condition of section 13A is enough to make all of it taxable.
 */
export const isTaxed = (head: Head, howMuch: 'all' | 'any'): Test => {
  const isSpared = ({ [head]: what }: Coverage) =>
    howMuch === 'all' ? what !== undefined : what === exempt || what === takenOff;
  return all(
    hasHeads,
    any(
      isNoneOf(SecExemptionClaimed, ...codesOf(isSpared)),
      hasBrokenClause,
      ...infoOf(Section13A)
        .fields.filter(({ kind }) => kind === 'oneOf')
        .map((condition) => equal(condition, 'BROKEN')),
    ),
  );
};

/**
 * Notes on which income of a head to enter, for exemptions that cover only part of it. `of` is the name of the head,
 * for lists with several heads.
 */
export const whatToEnter = (head: Head, of?: Text) =>
  clauses.flatMap(([code, { [head]: what = exempt }]) => {
    if (typeof what === 'string') return [];
    const [english, hindi] = what;
    return shownWhen(
      equal(SecExemptionClaimed, code),
      of ? note(`${of[0]}: ${english}`, `${of[1]}: ${hindi}`) : note(english, hindi),
    );
  });

/** A note that income of a fully exempt head must not be entered, as it would be taxed. */
export const nothingToEnter = (head: Head) =>
  shownWhen(
    isExempt(head),
    note(
      'The exemption that is claimed covers all such income: enter none of it here, unless it is from before or after the time of the exemption.',
      'जिस छूट का दावा है वह ऐसी पूरी आय पर है: उसे यहाँ न भरें, जब तक वह छूट की अवधि से पहले या बाद की न हो।',
    ),
  );

const heads: Record<Head, [name: Text, example: Text]> = {
  house: [
    ['House property', 'गृह संपत्ति'],
    ['rent', 'किराया'],
  ],
  business: [
    ['Business', 'कारबार'],
    ['a magazine with advertisements', 'विज्ञापनों वाली पत्रिका'],
  ],
  gains: [
    ['Capital gains', 'पूंजी अभिलाभ'],
    ['on land or shares', 'भूमि या शेयरों पर'],
  ],
  other: [
    ['Other sources', 'अन्य स्रोत'],
    ['interest', 'ब्याज'],
  ],
};
const named = Object.entries(heads) as [Head, (typeof heads)[Head]][];

/**
 * A list of the income that the claimed exemption does not cover, for taxpayers who enter their exempt income in a
 * separate schedule.
 */
export const whatIsTaxed = shownWhen(
  any(...named.map(([head]) => isTaxed(head, 'any'))),
  note(
    'The exemption that is claimed does not cover the following income. It is taxed, and entered in the schedules of its heads:',
    'जिस छूट का दावा है वह नीचे दी गई आय पर नहीं है। उस पर कर लगता है, और वह अपने शीर्षों की अनुसूचियों में भरी जाती है:',
  ),
  ...named.flatMap(([head, [name, example]]) => [
    shownWhen(
      isTaxed(head, 'all'),
      note(`${name[0]}, such as ${example[0]}`, `${name[1]}, जैसे ${example[1]}`),
    ),
    ...whatToEnter(head, name),
  ]),
);
