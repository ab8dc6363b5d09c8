/*
 * Defines the page for the gains on other assets, with its rules and its check. For each term the
 * consideration less the costs gives a balance, and the deductions listed for new assets reduce
 * it; the short-term side first takes in a disallowed loss and the result on depreciable assets.
 * The rules also total the deductions by section, and there they include those of land sales, so
 * these totals cover more than this page.
 */
import { terms } from '../../../law/year';
import {
  check,
  checks,
  compute,
  equal,
  fails,
  greater,
  line,
  minus,
  notBelowZero,
  notEqual,
  page,
  rowsInList,
  rules,
  rupees,
  statement,
  sum,
  through,
  total,
  warn,
  type Text,
} from '../../define';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import {
  ExemptionUs54,
  SaleofAssetNA as Long,
  SaleofAssetNA_ExemptionOrDednUs54Dtls as ForLong,
  SaleOnOtherAssets as Short,
  SaleOnOtherAssets_ExemptionOrDednUs54Dtls as ForShort,
} from './other-asset-fields';
import {
  considerationOf,
  costsOf,
  hasPageForNonResidents,
  notAboveLoss,
  reinvestedRules,
  sparing,
  unquotedShareRules,
} from './sales';

const { listed, landAndUnlisted, others } = terms.monthsHeld;

/**
 * Shared by the rule on the long-term deductions and the check on the short-term ones, so both say
 * the same.
 */
const tooMuch: Text = [
  'The deduction exceeds the gain. Reduce the amounts for the new assets.',
  'कटौती अभिलाभ से अधिक है। नई आस्तियों की राशियाँ घटाएँ।',
];

/** Returns the deductions that all sales of the year claim under a section. */
const claimed = (section: '54D' | '54G' | '54GA') =>
  total(
    ...[LandHeldBriefly.ExemptionOrDednUs54Dtls, LandHeldLong.ExemptionOrDednUs54Dtls, ForShort, ForLong].map(
      ({ ExemptionAmount, ExemptionSecCode }) => sum(ExemptionAmount, equal(ExemptionSecCode, section)),
    ),
  );

/**
 * The total for section 54EC reads this table alone, while claimed goes through four. The tables
 * for other assets are built from the reinvestments without bonds.
 */
const bonds = LandHeldLong.ExemptionOrDednUs54Dtls;

/**
 * The warning skips zero, since otherwise two lines of 0 would count as the same amount entered
 * twice. The long-term check treats a loss as a gain of 0: with a balance of 300, deductions of
 * 300 pass and 301 fail; with a balance of -500, a deduction of 1 fails already. The totals by
 * section add all four tables: 100 under section 54D for land and 50 for a long-term asset here
 * make 150.
 */
export const otherAssetRules = rules(
  unquotedShareRules(Short),
  unquotedShareRules(Long),
  hasPageForNonResidents(Long.FullValueConsdRecvUnqshr),
  notAboveLoss(Short.LossSec94of7Or94of8, Short.BalanceCG),
  warn(Short.DeemedStcgDeprAssets, {
    when: notEqual(Short.DeemedStcgDeprAssets, 0),
    brokenWhen: equal(Short.DeemedStcgDeprAssets, Short.BalanceCG),
    says: [
      `Line c comes to the same ${rupees(Short.BalanceCG)}. Does it hold other assets? If not, they count twice, and belong only there.`,
      `पंक्ति c में भी ${rupees(Short.BalanceCG)} हैं। क्या उसमें अन्य आस्तियाँ हैं? यदि नहीं, तो वे दो बार गिनी जाती हैं, और केवल वहाँ आती हैं।`,
    ],
  }),
  reinvestedRules(ForShort),
  reinvestedRules(ForLong),
  compute(Short.ExemptionGrandTotal, sum(ForShort.ExemptionAmount)),
  compute(Long.ExemptionGrandTotal, sum(ForLong.ExemptionAmount)),
  check(Long.ExemptionGrandTotal, {
    brokenWhen: greater(Long.ExemptionGrandTotal, notBelowZero(Long.BalanceCG)),
    says: tooMuch,
  }),
  compute(ExemptionUs54.Total54D, claimed('54D')),
  compute(ExemptionUs54.Total54EC, sum(bonds.ExemptionAmount, equal(bonds.ExemptionSecCode, '54EC'))),
  compute(ExemptionUs54.Total54G, claimed('54G')),
  compute(ExemptionUs54.Total54GA, claimed('54GA')),
);

/**
 * The limit is the gain after lines d and e, and not the balance in line c. With 100 in c, 20 in d
 * and 30 in e, deductions of up to 150 pass. The long-term record has no such lines, so its rule
 * uses the balance itself.
 */
export const otherAssetChecks = checks({
  SaleOnOtherAssets_Temp_Sum: fails(
    greater(Short.ExemptionGrandTotal, notBelowZero(Short.GainBeforeDedn)),
    tooMuch,
  ),
});

/**
 * The order under countedFirst follows the computation for each term: costs, their total, the
 * balance, then the rows of deductions. The check comes last because it compares results of the
 * earlier steps. The subtotal without a letter holds c, d and e together, and line g is what
 * remains of it after f.
 */
export default page('schedule_cg_itr7_1/Schedule_CG_Sale_Of_Assets_7', {
  title: ['Other assets', 'अन्य आस्तियाँ'],
  help: [
    'Everything else: unquoted shares, gold, works of art, machinery, units of other funds. Untaxed gifts and legacies keep the previous owner’s purchase date and cost. Assets depreciated for tax are always short-term.',
    'जिनका अपना स्थान नहीं है: कोट न किए गए शेयर, सोना, कलाकृतियाँ, मशीनरी, अन्य निधियों की यूनिटें। बिना कर के मिला उपहार या वसीयत: पिछले स्वामी की अवधि और लागत। जिन आस्तियों पर विवरणी में अवक्षयण का दावा हुआ: सदा अल्पकालिक।',
  ],
  edit: 'schedule_cg_itr7_1/Sch_CG_Sale_Of_Assets_edt_7',
  countedFirst: [
    Short.AquisitCost,
    Short.ImproveCost,
    Short.ExpOnTrans,
    Short.TotalDedn,
    Short.BalanceCG,
    ForShort,
    Long.FullConsideration,
    Long.AquisitCost,
    Long.ImproveCost,
    Long.ExpOnTrans,
    Long.TotalDedn,
    Long.BalanceCG,
    Long.CapgainonAssets,
    ForLong,
    otherAssetChecks,
  ],
  body: [
    statement(
      `Short-term: held for up to ${others} months, unquoted shares ${landAndUnlisted}, listed securities ${listed}`,
      `अल्पकालिक: ${others} महीने तक धारित, कोट न किए गए शेयर ${landAndUnlisted} महीने तक, सूचीबद्ध प्रतिभूतियाँ ${listed} महीने तक`,
      through(
        sparing(Short.GainBeforeDedn),
        line(
          'A6 g',
          Short.CapgainonAssets,
          line(
            '',
            Short.GainBeforeDedn,
            line('c', Short.BalanceCG, considerationOf(Short), costsOf(Short)),
            line('d', Short.LossSec94of7Or94of8),
            line('e', Short.DeemedStcgDeprAssets),
          ),
          minus('f', Short.ExemptionGrandTotal),
        ),
      ),
    ),
    rowsInList(
      ['Deductions from the short-term gain, for new assets', 'अल्पकालिक अभिलाभ से कटौतियाँ, नई आस्तियों के लिए'],
      ForShort,
    ),
    statement(
      'Long-term: held for longer',
      'दीर्घकालिक: अधिक समय तक धारित',
      through(
        sparing(Long.BalanceCG),
        line(
          'B9 e',
          Long.CapgainonAssets,
          line('c', Long.BalanceCG, considerationOf(Long), costsOf(Long)),
          minus('d', Long.ExemptionGrandTotal),
        ),
      ),
    ),
    rowsInList(
      ['Deductions from the long-term gain, for new assets', 'दीर्घकालिक अभिलाभ से कटौतियाँ, नई आस्तियों के लिए'],
      ForLong,
    ),
    otherAssetChecks,
  ],
});
