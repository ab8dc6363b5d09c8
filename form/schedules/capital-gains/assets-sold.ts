/*
 * Lays out the page of the year's gains and decides which of its sections show. Sales kept in
 * lists come first, then the assets with one record, figures from other pages, income, losses and
 * deductions, and last the split by period and the summary checks. The fields, rules and
 * conditions come from the neighbouring modules; this one only arranges them and joins their
 * conditions. The split by period is offered once there is a gain to split.
 */
import {
  infoOf,
  any,
  folded,
  fromItsPage,
  links,
  not,
  page,
  section,
  shownWhen,
  type Field,
  type Text,
} from '../../define';
import { NRISecur115AD as OfInvestors } from './non-resident-fields';
import { hasGainsToSplit, isSplit } from './by-period';
import { LongTermGains } from './deemed-and-pass-through-fields';
import { DeducClaimDtlsUs54D, DeducClaimInfo } from './deduction-fields';
import { lists } from './lists';
import { single } from './page';
import { Proviso112Applicabledtls as Listed } from './security-fields';
import { hasMissingDetails, summaryChecks } from './summary-checks';
import { InLtcg10Per, InLtcg20Per } from './set-off-fields';
import { deductions, given, income, setOffOfLosses } from './shared';

/** Kinds of assets that have one record for all sales of the year. */
const others = Object.values(single).map(([, change]) => change);

/**
 * Takes the heading first and the fields second. The same fields form the condition and the
 * content, so a field added to a group also takes part in deciding whether the group shows.
 */
const part =
  (...[english, hindi]: Text) =>
  (...fields: Field[]) =>
    shownWhen(given(...fields), section(english, hindi, ...fields.map(fromItsPage)));

/** Fields of other pages that this page shows again under “Taken from other pages”. */
const ofListed = [Listed.AquisitCost, Listed.ImproveCost, Listed.ExpOnTrans];
const ofInvestors = [
  OfInvestors.FairMrktValueUnqshr,
  OfInvestors.FullValueConsdSec50CA,
  OfInvestors.AquisitCost,
  OfInvestors.ImproveCost,
  OfInvestors.ExpOnTrans,
];
/**
 * TotalLTCG is counted by the page but has no line in the groups below, whereas
 * PassThrIncNatureLTCG is both counted and shown.
 */
const { PassThrIncNatureLTCG, TotalLTCG } = LongTermGains;
const fromOtherPages = [
  part('Listed securities', 'सूचीबद्ध प्रतिभूतियाँ')(...ofListed),
  part('Foreign institutional investor', 'विदेशी संस्थागत विनिधानकर्ता')(...ofInvestors),
  part('Pass-through gains', 'पास-थ्रू अभिलाभ')(PassThrIncNatureLTCG),
];

/**
 * The slice leaves the last field of the summary checks out of countedFirst, so the order of those
 * checks matters. Every record in `others` must have a `when`, because the section of other gains
 * joins them all. The folded section has its own condition, built partly from totals; a new group
 * inside it needs a field there too, or it stays hidden when it alone is filled. The two links for
 * periods have opposite conditions, so one of them applies at a time.
 */
export default page('schedule_cg_itr7/capital_assets_sold_itr7', {
  title: ['Gains of the year', 'वर्ष के अभिलाभ'],
  countedFirst: [
    ...ofListed,
    ...ofInvestors,
    PassThrIncNatureLTCG,
    TotalLTCG,
    DeducClaimInfo.TotDeductClaim,
    InLtcg10Per.CurrYearIncome,
    InLtcg20Per.CurrYearIncome,
    ...infoOf(summaryChecks).fields.slice(0, -1),
  ],
  body: [
    ...lists,
    shownWhen(
      any(...others.map(({ when }) => when!)),
      section('Other gains', 'अन्य अभिलाभ', links(...others)),
    ),
    shownWhen(
      given(Listed.TotalDedn, OfInvestors.FullConsideration, OfInvestors.TotalDedn, PassThrIncNatureLTCG),
      folded(section('Taken from other pages', 'अन्य पृष्ठों से', ...fromOtherPages)),
    ),
    income,
    setOffOfLosses,
    deductions,
    shownWhen(
      hasGainsToSplit,
      section(
        'When the gains arose',
        'अभिलाभ कब प्राप्त हुए',
        links(
          { page: 'accrual_receipt_of_CG_7', when: not(isSplit) },
          { page: 'edit_accrual_receipt_of_CG_7', when: isSplit },
        ),
      ),
    ),
    shownWhen(
      hasMissingDetails,
      section(
        'Deductions',
        'कटौतियाँ',
        links({ page: 'cg_deduction_info_add_page_7', adds: DeducClaimDtlsUs54D }),
      ),
    ),
    summaryChecks,
  ],
});
