import { limits } from '../law/year';
import {
  about,
  all,
  any,
  atMost,
  equal,
  greater,
  isFilled,
  isNoneOf,
  isOneOf,
  isYes,
  not,
  note,
  shownWhen,
  sum,
  type CodeOf,
  type Test,
  type Text,
} from './define';
import { FilingStatus } from './fy_ITR7/general1_itr7/fields';
import { Section13A } from './fy_ITR7/la_et_sh_itr7/la';
import { ScheduleIEIIIDtls, substantialGrants } from './fy_ITR7/one_page_modules1_itr7/ie-3';
import { ScheduleIE_IV } from './fy_ITR7/one_page_modules1_itr7/ie-4';
import { EXEMPTIONS } from './options/sections';
import { Applies } from './schedules';

export type Head = 'house' | 'business' | 'gains' | 'other';
type Exemption = CodeOf<typeof EXEMPTIONS>;

const exempt = 'exempt';
/** Exempt, but entered with the rest: Part B2 takes it off again. */
const takenOff = 'takenOff';
const allHeads = { house: exempt, business: exempt, gains: exempt, other: exempt } as const;

const notNamed: Text = ['income that the notification does not name', 'वह आय जो अधिसूचना में नहीं है'];
const notSecuritised: Text = ['income that does not come from securitisation', 'वह आय जो प्रतिभूतिकरण से नहीं है'];
const notOfVentures: Text = [
  'income that does not come from investments in venture capital undertakings',
  'वह आय जो जोखिम पूंजी उपक्रमों में विनिधान से नहीं है',
];
const notContributed: Text = [
  'income other than contributions of the exchange or depository and its members',
  'एक्सचेंज या निक्षेपागार और उसके सदस्यों के अंशदान से भिन्न आय',
];

/**
 * What an exemption covers of the income by heads: a whole head, or all of it but what is named here. A head that is not named is
 * taxed, as all are where nothing is claimed. Trusts have none: what they receive stands in Schedule AI.
 */
const exemptions: [Exemption[], Partial<Record<Head, typeof exempt | typeof takenOff | Text>>][] = [
  // prettier-ignore
  [
    [
      '23AA', '23AAA', '23AAB', '23BB', '23BBA', '23BBE', '23CI', '23CIIIAB', '23CIIIAC', '23CIIIAD', '23CIIIAE',
      '23D', '25', '25A', '26AAB', '26B', '29A', '44', '46A', '46B', '47',
    ],
    allHeads,
  ],
  [
    ['20'],
    {
      ...allHeads,
      business: [
        'supplies outside its own area, other than water and electricity',
        'अपने क्षेत्र से बाहर की आपूर्ति, जल और विद्युत को छोड़कर',
      ],
    },
  ],
  [
    ['21'],
    {
      ...allHeads,
      business: [
        'a business that does not serve its objects or has no books of its own',
        'वह कारबार जो उसके उद्देश्यों का आनुषंगिक नहीं है या जिसकी लेखा बहियाँ अलग नहीं हैं',
      ],
    },
  ],
  [
    ['23A'],
    {
      business: ['income from specific services', 'विशिष्ट सेवाओं की आय'],
      gains: exempt,
      other: ['interest and dividends from its investments', 'अपने विनिधानों के ब्याज और लाभांश'],
    },
  ],
  [
    ['23B'],
    {
      business: [
        'business in anything but khadi and products of village industries',
        'खादी और ग्रामोद्योग के उत्पादों से भिन्न कारबार',
      ],
    },
  ],
  [['24'], { house: exempt, other: exempt }],
  [['23DA'], { business: notSecuritised, gains: notSecuritised, other: notSecuritised }],
  [['23EA', '23EC', '23ED'], { other: notContributed }],
  [
    ['23EE'],
    {
      gains: exempt,
      other: [
        'income other than contributions, penalties and what its investments yield',
        'अंशदान, शास्ति और अपने विनिधानों की आय से भिन्न आय',
      ],
    },
  ],
  [['23FB'], { business: notOfVentures, gains: notOfVentures, other: notOfVentures }],
  [['13A'], { house: takenOff, gains: takenOff, other: takenOff }],
  [['42', '46'], { house: notNamed, business: notNamed, gains: notNamed, other: notNamed }],
];

const { SecExemptionClaimed } = FilingStatus;
const codesOf = (isMeant: (heads: (typeof exemptions)[number][1]) => boolean) =>
  exemptions.flatMap(([codes, heads]) => (isMeant(heads) ? codes : []));

/** Too few grants of the Government, or receipts that are too high, cost the exemption. */
export const hasBrokenClause = any(
  all(
    isYes(Applies.stateFinanced),
    greater(
      sum(ScheduleIEIIIDtls.TotRcptVoluntaryContr, atMost(ScheduleIEIIIDtls.GovtGrants, substantialGrants)),
      0,
    ),
  ),
  all(
    isYes(Applies.smallInstitutions),
    greater(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
  ),
);

/** Whether the clause that is claimed exempts all income of a head. */
export const isExempt = (head: Head): Test =>
  all(isOneOf(SecExemptionClaimed, ...codesOf((heads) => heads[head] === exempt)), not(hasBrokenClause));

const hasHeads = all(isFilled(SecExemptionClaimed), isYes(Applies.taxedIncome));

/** Whether income of a head is entered in its schedule, some of it at least. */
export const isEntered = (head: Head): Test => all(hasHeads, not(isExempt(head)));

/** Whether all income of a head is taxed. One broken condition of section 13A is enough. */
export const isTaxed = (head: Head): Test =>
  all(
    hasHeads,
    any(
      isNoneOf(SecExemptionClaimed, ...codesOf((heads) => head in heads)),
      hasBrokenClause,
      ...about(Section13A).fields.map((condition) => equal(condition, 'BROKEN')),
    ),
  );

/** Tells those whose clause exempts a part of a head what of it they enter; `of` names the head where several are asked for. */
export const whatToEnter = (head: Head, of?: Text) =>
  exemptions.flatMap(([codes, { [head]: what = exempt }]) => {
    if (typeof what === 'string') return [];
    const [start, hindi] = of ? [`${of[0]}: enter`, `${of[1]}: `] : ['Enter', ''];
    return shownWhen(
      isOneOf(SecExemptionClaimed, ...codes),
      note(`${start} only ${what[0]}.`, `${hindi}केवल ${what[1]} भरें।`),
    );
  });
