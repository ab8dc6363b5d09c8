/*
 * Explains a computed result to the user without computing anything itself: it pairs fields filled
 * in elsewhere with the pages where their figures can be checked. Small builders turn a page and a
 * field into a link object, some with a `when` test, and `links` receives these objects in display
 * order. The list of reasons for a lost exemption comes first and depends on the tests of its own
 * links, while the three lists of figures each depend on one tick in `Applies`. The lists are
 * built once, when the module loads. Conditions are therefore `Test` values, to be joined with
 * `all`, `any` and `not`; a plain `&&` would not look at the user's answers.
 */
import {
  all,
  any,
  equal,
  inWords,
  isYes,
  links,
  not,
  notEqual,
  note,
  shownWhen,
  type Field,
  type Test,
} from '../define';
import { hasExemptInstitutions } from '../exempt-heads';
import { AuditQuestions } from '../general/audit-fields';
import { FilingStatus } from '../general/fields';
import { Applies } from '../ticks';
import { Section13B } from '../schedules/electoral-trust/fields';
import { ScheduleIE_IV } from '../schedules/institutions/ie-4-fields';
import { conditionsOf } from '../schedules/party/condition-checks';
import { Section13A } from '../schedules/party/fields';
import { Additions, Disallowed, Heads, PartB_TI3 } from '../total-income/lost-exemption-fields';
import { ScheduleVC } from '../schedules/contributions/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { Explained } from './summary';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import { PartB_TI, TIDeductions, VoluntaryContributions } from '../total-income/exempt-fields';
import { CapGain2, PartB_TI2 } from '../total-income/taxed-fields';
import { besideAudit } from '../tax/totals';
import { partBTI } from '../whole-return';

/**
 * A link with the figure beside it. It leads to the line of the figure, or to the top of the page if the line is not
 * shown there.
 */
const from = (page: string, shows: Field) => ({ page, shows, text: shows.label, toLine: true }) as const;
/**
 * The test is for any amount other than 0, not for a positive one: a head with 0 gets no link, but
 * a loss of -5000 does. Use `from` where a zero tells the user something too.
 */
const ifAny = (page: string, shows: Field) => ({ ...from(page, shows), when: notEqual(shows, 0) });
/**
 * Depends on the tick and not on the amount, so an exemption that was claimed but comes to 0 still
 * shows. This also lets one total serve several pages: `TotExemptionUs10_23Cto10_47` is passed for
 * three ticks, and each tick brings the link to its own schedule.
 */
const exempt = (applies: Field, page: string, income: Field) => ({
  ...from(page, inWords(income, 'Exempt income', 'छूट प्राप्त आय')),
  when: isYes(applies),
});

/**
 * Returns a field and not a link, so that the caller decides about zero: the lists for B1 and B3
 * wrap it in `from`, the one for B2 in `ifAny`.
 */
const donated = (field: Field) => inWords(field, 'Donations that count as income', 'आय में गिने जाने वाले संदान');
/**
 * Unlike `donated`, this is a finished link without a condition. The page is fixed, but the figure
 * differs: B1 passes its own total, B3 that of the schedule.
 */
const received = (field: Field) =>
  from(
    'schedule_ai_itr7',
    inWords(field, 'Fees, rent, interest and other income', 'शुल्क, किराया, ब्याज और अन्य आय'),
  );
/**
 * Has no `when`, so the closing figure of a list stays even if it is 0.
 */
const taxed = (page: string, income: Field) =>
  from(page, inWords(income, 'Taxed income', 'जिस आय पर कर लगता है'));
/**
 * One object shared by all three lists; a change here changes each of them.
 */
const paid = from('taxes_paid_itr7', TaxesPaid.TotalTaxesPaid);

/** Links to the questions whose answers cost the exemption. */
const costs = (applies: Field, page: string, answers: Field[], when: (answer: Field) => Test) =>
  answers.map((answer) => ({ ...from(page, answer), when: all(isYes(applies), when(answer)) }));
/**
 * Wider than the test in `isTaxed`, which counts only BROKEN: a condition that is DUE is listed
 * here as well.
 */
const isMissing = (condition: Field) => any(equal(condition, 'BROKEN'), equal(condition, 'DUE'));
/**
 * Each entry needs a `when`, because `cameAbout` joins them all to decide whether the note
 * appears. For schools and hospitals the test is `hasExemptInstitutions`, not `hasBrokenClause`:
 * if one state-financed institution has enough grants and another has not, the clause is broken,
 * but no reason is listed, as one exemption remains. The entry for `stateFinanced` has no field,
 * so it links to the page without a figure.
 */
const lostBy = [
  ...costs(
    Applies.lostExemption,
    'parta_general2_itr7',
    [AuditQuestions.SubClauseiiSec12AViolateFlag, ...besideAudit],
    isYes,
  ),
  ...costs(Applies.party, 'schedule_la_itr7', conditionsOf(Section13A), isMissing),
  ...costs(Applies.electoralTrust, 'schedule_et_itr7', conditionsOf(Section13B), isMissing),
  ...costs(Applies.smallInstitutions, 'schedule_ie_4_itr7', [ScheduleIE_IV.SumGrossAnnualReceipts], () =>
    not(hasExemptInstitutions),
  ),
  { page: 'schedule_ie_3_itr7', when: all(isYes(Applies.stateFinanced), not(hasExemptInstitutions)) },
  ...costs(Applies.taxedIncome, 'part_a_general1_itr7', [FilingStatus.SecExemptionClaimed], (claimed) =>
    equal(claimed, 'NONE'),
  ),
];

/**
 * Links to the figures from which the result was computed, one list for each of Parts B1, B2 and B3. A user who knows
 * the books can find mistakes here that no rule can detect.
 */
export const cameAbout = [
  shownWhen(
    any(...lostBy.map(({ when }) => when)),
    note(
      'The income of the year is taxed without an exemption, because of this:',
      'वर्ष की आय पर छूट के बिना कर लगता है, क्योंकि:',
    ),
    links(...lostBy),
  ),
  shownWhen(
    isYes(Applies.exemptIncome),
    links(
      from('schedule_vc_itr7', donated(VoluntaryContributions.TotIncFromVC)),
      received(PartB_TI.AggregateIncomeUs1112),
      from(
        'schedule_A_itr7',
        inWords(TIDeductions.AmtAppliedtForCharitablePurpose, 'Spent out of this income', 'इस आय में से खर्च'),
      ),
      ifAny(
        'schedule_j_itr7',
        inWords(TIDeductions.AmtAppForCharitablePurposeRepayment, 'Loans repaid', 'चुकाए गए ऋण'),
      ),
      ifAny(
        'schedule_j_itr7',
        inWords(
          TIDeductions.AmtAppliedSpecifiedMode,
          'Put back into the corpus',
          'कॉर्पस में वापस डाली गई राशि',
        ),
      ),
      ifAny(
        'partb_ti_itr7',
        inWords(
          TIDeductions.AmtDeemedForCharitable,
          'To be spent later (Form 9A)',
          'बाद में खर्च होगी (प्रपत्र 9क)',
        ),
      ),
      from(
        'partb_ti_itr7',
        inWords(TIDeductions.AmtAccumulatedForCharitable, 'Set apart', 'अलग रखी गई राशि'),
      ),
      ifAny(
        'partb_ti_itr7',
        inWords(TIDeductions.AmtFulfilledUs11_2, 'Accumulated (Form 10)', 'संचित (प्रपत्र 10)'),
      ),
      ifAny('partb_ti_itr7', Explained.OtherTaxed),
      taxed('partb_ti_itr7', partBTI.B1.totalIncome),
      paid,
    ),
  ),
  shownWhen(
    isYes(Applies.taxedIncome),
    links(
      ifAny('schedule_vc_itr7', donated(PartB_TI2.VoluntaryContributions)),
      ifAny('Schedule_House_Property_ITR7', PartB_TI2.IncomeFromHP),
      ifAny('schedule_BP_itr7', PartB_TI2.ProfGainNoSpecBus),
      ifAny('Schedule_CG_Home_Screen_itr7', CapGain2.SumofCapGains),
      ifAny('Schedule_OS_ITR7', PartB_TI2.TotIncFromOS),
      exempt(Applies.party, 'schedule_la_itr7', PartB_TI2.ExemptionUs13_A),
      exempt(Applies.electoralTrust, 'schedule_et_itr7', PartB_TI2.ExemptionUs13_B),
      exempt(Applies.outright, 'schedule_ie_1_itr7', PartB_TI2.TotExemptionUs10_21to29),
      exempt(Applies.associations, 'schedule_ie_2_itr7', PartB_TI2.TotExemptionUs10_23Cto10_47),
      exempt(Applies.stateFinanced, 'schedule_ie_3_itr7', PartB_TI2.TotExemptionUs10_23Cto10_47),
      exempt(Applies.smallInstitutions, 'schedule_ie_4_itr7', PartB_TI2.TotExemptionUs10_23Cto10_47),
      taxed('partb_ti_B2_itr7', partBTI.B2.totalIncome),
      paid,
    ),
  ),
  shownWhen(
    isYes(Applies.lostExemption),
    links(
      from('schedule_vc_itr7', donated(ScheduleVC.TotalContribution)),
      received(ScheduleAI.TotalofAggregateIncomes),
      from('partb_ti_B3_itr7', inWords(PartB_TI3.TotExpIncrdInInd, 'Spent on the objects', 'उद्देश्यों पर खर्च')),
      ifAny('partb_ti_B3_itr7', Disallowed.TotExpToBeDisallowed),
      ifAny('partb_ti_B3_itr7', Additions.TotAdditions),
      ifAny('partb_ti_B3_itr7', Heads.TotIncNotPart7And11Abv),
      taxed('partb_ti_B3_itr7', partBTI.B3.totalIncome),
      paid,
    ),
  ),
];
