/*
 * Brings deposits that were not used in time back into the gains of this year, with a page to
 * enter them and rules to total them. The same pattern runs once for each term: a question opens a
 * table of deposits, the unused amounts are summed, and other deemed amounts are added.
 * gains-by-rate.ts then reads the two totals.
 */
import {
  check,
  compute,
  equal,
  formula,
  greater,
  hasRows,
  ifElse,
  not,
  ownRow,
  page,
  required,
  rowsInEditor,
  rules,
  section,
  shownWhen,
  sum,
  type Field,
  type Text,
} from '../../define';
import {
  LongTermGains,
  LongTermCapGain_UnutilizedCgPrvYrDtls as LongUnused,
  GainQuestions,
  ShortTermGains,
  ShortTermCapGain_UnutilizedCgPrvYrDtls as ShortUnused,
} from './deemed-and-pass-through-fields';

/**
 * Taken from the short-term table, but fits the long-term one too, since both come from the same
 * function.
 */
type Unused = typeof ShortUnused;

/**
 * Rows count only while the answer is Y, so rows left over after a change to N drop out of the
 * total. With unused amounts of 30,000 and 20,000 and other deemed amounts of 5,000, the total is
 * 55,000 for Y and 5,000 for N or X. The year of the new asset is required only if something was
 * spent, because a wholly unspent deposit may have no new asset.
 */
const deemedRules = (question: Field, unused: Unused, other: Field, total: Field) => [
  check(question, {
    when: equal(question, 'Y'),
    brokenWhen: not(hasRows(unused)),
    says: [
      'Enter the deposit below. Answer No only if there was none.',
      'नीचे जमा राशि भरें। "नहीं" तभी चुनें, जब कोई जमा न थी।',
    ],
  }),
  required(unused.YearOfTransfer),
  required(unused.SectionClaimed),
  required(unused.YearOfNewAsset, { when: greater(unused.AmtUsed, 0) }),
  required(unused.AmtNotUsed),
  compute(total, formula`${ifElse(equal(question, 'Y'), sum(unused.AmtNotUsed), 0)} + ${other}`),
];

/**
 * The four arguments of a call must belong to the same term. Their types are alike for both terms,
 * so a type check wouldn't notice a mix-up.
 */
export const deemedGainRules = rules(
  deemedRules(
    GainQuestions.UnutilizedStcgFlag,
    ShortUnused,
    ShortTermGains.AmtDeemedStcg,
    ShortTermGains.TotalAmtDeemedStcg,
  ),
  deemedRules(
    GainQuestions.UnutilizedLtcgFlag,
    LongUnused,
    LongTermGains.AmtDeemedLtcg,
    LongTermGains.TotalAmtDeemedLtcg,
  ),
);

const DEPOSITS: Text = ['Deposits of that year', 'उस वर्ष की जमा राशियाँ'];

/**
 * The table is shown under the same condition under which deemedRules counts its rows, so hidden
 * rows never add to the gain. Change both together. The column of unused amounts has a total, as
 * that sum goes into the deemed gain.
 */
const deposits = (question: Field, unused: Unused) =>
  shownWhen(
    equal(question, 'Y'),
    rowsInEditor(DEPOSITS, unused, {
      popUp: true,
      columns: [unused.SectionClaimed, unused.AmtUsed, unused.AmtNotUsed],
      totals: [unused.AmtNotUsed],
    }),
  );

/**
 * In both sections the question stands before the table that it opens, and the computed total
 * comes last.
 */
export default page('schedule_cg_itr7_2/cg_amnt_deemed_add_page_7', {
  title: ['Deemed gains', 'माने गए अभिलाभ'],
  help: [
    'A gain that was exempt earlier for a new asset, and was not spent on it in the time that ended this year, is a gain of this year.',
    'पहले नई आस्ति के लिए जिस अभिलाभ पर छूट मिली, और जो इस वर्ष समाप्त हुए समय में उस पर व्यय नहीं हुआ, वह इस वर्ष का अभिलाभ है।',
  ],
  edit: 'schedule_cg_itr7_2/edit_cg_amnt_demd_page_7',
  body: [
    section(
      'Short-term',
      'अल्पकालिक',
      ownRow(GainQuestions.UnutilizedStcgFlag),
      deposits(GainQuestions.UnutilizedStcgFlag, ShortUnused),
      ShortTermGains.AmtDeemedStcg,
      ShortTermGains.TotalAmtDeemedStcg,
    ),
    section(
      'Long-term',
      'दीर्घकालिक',
      ownRow(GainQuestions.UnutilizedLtcgFlag),
      deposits(GainQuestions.UnutilizedLtcgFlag, LongUnused),
      LongTermGains.AmtDeemedLtcg,
      LongTermGains.TotalAmtDeemedLtcg,
    ),
  ],
});
