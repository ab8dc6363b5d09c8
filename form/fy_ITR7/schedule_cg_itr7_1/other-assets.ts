/*
 * Declares the Schedule CG entries for assets that have no item of their own, once for short-term
 * and once for long-term gains, together with the deductions claimed against them. Each kind of
 * gain has a record for the computation and a table for the deductions by section. The amount
 * deducted enters the computation as ExemptionGrandTotal, just before the final gain.
 * ExemptionUs54 looks across assets instead and gives totals by section. The labels state the
 * sums; no code here performs them.
 */
import { amount, entity, oneOf, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * Shared by the short-term and long-term tables, so an added section appears in both. Section 54EC
 * is not a choice here; it is in the wider list of summary-deductions.ts.
 */
const EXEMPTION_SEC_CODE: OptionList = {
  name: 'exemption-sec-code-73',
  options: [
    ['54D', 'Section 54D', 'धारा 54घ'],
    ['54G', 'Section 54G', 'धारा 54छ'],
    ['54GA', 'Section 54GA', 'धारा 54छक'],
  ],
};

/**
 * Breaks the short-term deduction down by section. Rows of 20 under 54D and 30 under 54G
 * correspond to an ExemptionGrandTotal of 50 in SaleOnOtherAssets.
 */
export const SaleOnOtherAssets_ExemptionOrDednUs54Dtls = table(
  'SaleOnOtherAssets_ExemptionOrDednUs54Dtls',
  `${PLACE}.SaleOnOtherAssets_ExemptionOrDednUs54Dtls`,
  {
    ExemptionSecCode: oneOf(
      'Section under which the deduction is claimed',
      'कटौती के दावे की धारा',
      EXEMPTION_SEC_CODE,
    ),
    ExemptionAmount: amount('Amount of the deduction', 'कटौती की राशि'),
  },
);

/**
 * The long-term counterpart, which corresponds to ExemptionGrandTotal in SaleofAssetNA. It has its
 * own path so that its rows do not mix with the short-term ones.
 */
export const SaleofAssetNA_ExemptionOrDednUs54Dtls = table(
  'SaleofAssetNA_ExemptionOrDednUs54Dtls',
  `${PLACE}.SaleofAssetNA_ExemptionOrDednUs54Dtls`,
  {
    ExemptionSecCode: oneOf(
      'Section under which the deduction is claimed',
      'कटौती के दावे की धारा',
      EXEMPTION_SEC_CODE,
    ),
    ExemptionAmount: amount('Amount of the deduction', 'कटौती की राशि'),
  },
);

/**
 * The order of the steps matters, because the deduction is taken from the gain after the
 * disallowed loss and the deemed gain are added. With a balance of -80, a disallowed loss of 30
 * and a deemed gain of 250, GainBeforeDedn is 200; a deduction of 120 then leaves 80. The
 * disallowed loss is entered positive because it is added, whereas DeemedStcgDeprAssets is signed
 * because depreciable assets may also produce a loss. GainBeforeDedn is an intermediate figure
 * that is not printed.
 */
export const SaleOnOtherAssets = entity('SaleOnOtherAssets', `${PLACE}.SaleOnOtherAssets`, {
  FullValueConsdRecvUnqshr: amount(
    'Full value of consideration received or receivable in respect of unquoted shares',
    'कोट न किए गए शेयरों के संबंध में प्राप्त या प्राप्य प्रतिफल का पूरा मूल्य',
  ),
  FairMrktValueUnqshr: amount(
    'Fair market value of unquoted shares determined in the prescribed manner',
    'कोट न किए गए शेयरों का विहित रीति से अवधारित उचित बाज़ार मूल्य',
  ),
  FullValueConsdSec50CA: amount(
    'Full value of consideration in respect of unquoted shares as per section 50CA (higher of a and b)',
    'धारा 50गक के अनुसार कोट न किए गए शेयरों के संबंध में प्रतिफल का पूरा मूल्य (a और b में से अधिक)',
  ),
  FullValueConsdOthThanUnqshr: amount(
    'Full value of consideration in respect of assets other than unquoted shares',
    'कोट न किए गए शेयरों से भिन्न आस्तियों के संबंध में प्रतिफल का पूरा मूल्य',
  ),
  FullConsideration: amount('Total (i c + ii)', 'योग (i c + ii)'),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  BalanceCG: amount('Balance (a iii - b iv; a loss is below zero)', 'शेष (a iii - b iv; हानि ऋणात्मक)'),
  LossSec94of7Or94of8: amount(
    'Loss to be disallowed under section 94(7) or 94(8) (securities and units; enter positive value only)',
    'धारा 94(7) या 94(8) के अधीन अननुज्ञात की जाने वाली हानि (प्रतिभूतियाँ और यूनिटें; केवल धनात्मक राशि भरें)',
  ),
  DeemedStcgDeprAssets: amount(
    'Deemed short-term capital gain on depreciable assets (a loss is below zero)',
    'अवक्षयण योग्य आस्तियों पर माना गया अल्पकालिक पूंजी अभिलाभ (हानि ऋणात्मक)',
    { signed: true },
  ),
  GainBeforeDedn: amount(
    'Gain before the deduction (c + d + e, not printed; a loss is below zero)',
    'कटौती से पहले अभिलाभ (c + d + e; हानि ऋणात्मक)',
  ),
  ExemptionGrandTotal: amount('Deduction under section 54D/54G/54GA', 'धारा 54घ, 54छ या 54छक के अधीन कटौती'),
  CapgainonAssets: amount(
    'Short-term capital gain on other assets (c + d + e - f; a loss is below zero)',
    'अन्य आस्तियों पर अल्पकालिक पूंजी अभिलाभ (c + d + e - f; हानि ऋणात्मक)',
  ),
});

/**
 * Unlike the short-term record, cost and improvement are taken with indexation. There is no
 * disallowed loss and no deemed gain, so the deduction follows the balance directly: 270 less 100
 * gives 170. The letters shift as a result: d is the deduction here but the disallowed loss in
 * SaleOnOtherAssets.
 */
export const SaleofAssetNA = entity('SaleofAssetNA', `${PLACE}.SaleofAssetNA`, {
  FullValueConsdRecvUnqshr: amount(
    'Full value of consideration received or receivable in respect of unquoted shares',
    'कोट न किए गए शेयरों के संबंध में प्राप्त या प्राप्य प्रतिफल का पूरा मूल्य',
  ),
  FairMrktValueUnqshr: amount(
    'Fair market value of unquoted shares determined in the prescribed manner',
    'कोट न किए गए शेयरों का विहित रीति से अवधारित उचित बाज़ार मूल्य',
  ),
  FullValueConsdSec50CA: amount(
    'Full value of consideration in respect of unquoted shares as per section 50CA (higher of a and b)',
    'धारा 50गक के अनुसार कोट न किए गए शेयरों के संबंध में प्रतिफल का पूरा मूल्य (a और b में से अधिक)',
  ),
  FullValueConsdOthThanUnqshr: amount(
    'Full value of consideration in respect of assets other than unquoted shares',
    'कोट न किए गए शेयरों से भिन्न आस्तियों के संबंध में प्रतिफल का पूरा मूल्य',
  ),
  FullConsideration: amount('Total (i c + ii)', 'योग (i c + ii)'),
  AquisitCost: amount('Cost of acquisition with indexation', 'सूचकांकन सहित अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement with indexation', 'सूचकांकन सहित सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  BalanceCG: amount('Balance (a iii - b iv; a loss is below zero)', 'शेष (a iii - b iv; हानि ऋणात्मक)'),
  ExemptionGrandTotal: amount('Deduction under section 54D/54G/54GA', 'धारा 54घ, 54छ या 54छक के अधीन कटौती'),
  CapgainonAssets: amount(
    'Long-term capital gain on other assets (c - d; a loss is below zero)',
    'अन्य आस्तियों पर दीर्घकालिक पूंजी अभिलाभ (c - d; हानि ऋणात्मक)',
  ),
});

/**
 * Totals run by section over all assets, so an amount under 54D for a short-term asset and one for
 * a long-term asset belong to the same figure. Section 54EC has a total here although the two
 * tables above do not offer it.
 */
export const ExemptionUs54 = entity('ExemptionUs54', `${PLACE}.ExemptionUs54`, {
  Total54D: amount(
    'Deduction claimed against gains under section 54D, all assets',
    'धारा 54घ के अधीन अभिलाभ में से कटौती का दावा: सभी आस्तियाँ',
  ),
  Total54EC: amount(
    'Deduction claimed against gains under section 54EC, all assets',
    'धारा 54ङग के अधीन अभिलाभ में से कटौती का दावा: सभी आस्तियाँ',
  ),
  Total54G: amount(
    'Deduction claimed against gains under section 54G, all assets',
    'धारा 54छ के अधीन अभिलाभ में से कटौती का दावा: सभी आस्तियाँ',
  ),
  Total54GA: amount(
    'Deduction claimed against gains under section 54GA, all assets',
    'धारा 54छक के अधीन अभिलाभ में से कटौती का दावा: सभी आस्तियाँ',
  ),
});
