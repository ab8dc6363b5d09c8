/*
 * Defines the short-term and the long-term record for assets that have no kind of their own, a
 * table of deductions for each, and the totals claimed by section. Both records start from the
 * same block of consideration and costs, and the rows of each table add up to the
 * ExemptionGrandTotal of its record. The totals by section are created with false where the others
 * have a path in the return. The help on indexed cost reads the first and the last entry of
 * costInflation, so that list must run from the oldest year to the latest.
 */
import { costInflation, days, indexByYear } from '../../../law/year';
import { amount, en, entity, hi, table } from '../../define';
import { REINVESTMENTS_WITHOUT_BONDS } from '../../options/capital-gains';
import { costs, disallowedLoss, reinvested, unquotedShares } from './sales';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * This block must be spread before the fields of a record. SaleofAssetNA defines AquisitCost and
 * ImproveCost again as indexed costs, and in an object the later key wins; spread after them, the
 * block would bring back the plain costs. A replaced key keeps the position it had in the block.
 */
const consideration = {
  ...unquotedShares,
  FullValueConsdOthThanUnqshr: amount('Received for other assets', 'अन्य आस्तियों के लिए प्राप्त'),
  ...costs,
};

/** Short-term gains on other assets (item A6). */
export const SaleOnOtherAssets = entity('SaleOnOtherAssets', `${PLACE}.SaleOnOtherAssets`, {
  ...consideration,
  BalanceCG: amount('Balance', 'शेष'),
  LossSec94of7Or94of8: disallowedLoss,
  DeemedStcgDeprAssets: amount(
    'Short-term gain or loss on depreciable assets (section 50)',
    'अवक्षयण योग्य आस्तियों पर अल्पकालिक अभिलाभ या हानि (धारा 50)',
    {
      signed: true,
      help: [
        'Only on assets depreciated in tax returns and not entered in a and b. While their block has other assets, count only the price above its whole written-down value for tax.',
        'केवल उन आस्तियों पर जिन पर विवरणी में अवक्षयण का दावा हुआ और जो a और b में नहीं हैं। जब तक उनके ब्लॉक में अन्य आस्तियाँ हैं, विक्रय मूल्य का केवल वह भाग गिनें जो कर के लिए पूरे ब्लॉक के अवलिखित मूल्य से अधिक है।',
      ],
    },
  ),
  GainBeforeDedn: amount('Gain before the deduction', 'कटौती से पहले अभिलाभ', { json: false }),
  ExemptionGrandTotal: amount(
    'Deduction under sections 54D, 54G and 54GA',
    'धारा 54घ, 54छ और 54छक के अधीन कटौती',
  ),
  CapgainonAssets: amount('Short-term capital gain', 'अल्पकालिक पूंजी अभिलाभ'),
});

/** Long-term gains on other assets (item B9). */
export const SaleofAssetNA = entity('SaleofAssetNA', `${PLACE}.SaleofAssetNA`, {
  ...consideration,
  AquisitCost: amount('Indexed cost of acquisition', 'अर्जन की सूचकांकित लागत', {
    help: [
      `The cost × ${costInflation.at(-1)} ÷ the cost inflation index of the year of purchase. Acquired before ${en(days.oldAssetsValued)}: the cost or the market value of that day, the higher, × ${costInflation.at(-1)} ÷ ${costInflation[0]}. Not indexed: units under section 112A, bonds and debentures other than capital indexed and sovereign gold bonds. Cost inflation index: ${indexByYear}.`,
      `लागत × ${costInflation.at(-1)} ÷ क्रय के वर्ष का लागत मुद्रास्फीति सूचकांक। ${hi(days.oldAssetsValued)} से पहले अर्जित: लागत या उस दिन का बाज़ार मूल्य, जो भी अधिक हो, × ${costInflation.at(-1)} ÷ ${costInflation[0]}। सूचकांकन नहीं: धारा 112क की यूनिटें, और पूंजी सूचकांकित तथा सॉवरेन स्वर्ण बंधपत्रों से भिन्न बंधपत्र और डिबेंचर। लागत मुद्रास्फीति सूचकांक: ${indexByYear}।`,
    ],
  }),
  ImproveCost: amount('Indexed cost of improvement', 'सुधार की सूचकांकित लागत'),
  BalanceCG: amount('Balance', 'शेष'),
  ExemptionGrandTotal: amount(
    'Deduction under sections 54D, 54G and 54GA',
    'धारा 54घ, 54छ और 54छक के अधीन कटौती',
  ),
  CapgainonAssets: amount('Long-term capital gain', 'दीर्घकालिक पूंजी अभिलाभ'),
});

/**
 * The name serves both as the name of the table and as the last part of its path, so the two
 * cannot drift apart.
 */
const deductions = (name: string) => table(name, `${PLACE}.${name}`, reinvested(REINVESTMENTS_WITHOUT_BONDS));

/**
 * Its amounts add up to line f of item A6, which may not exceed the gain before the deduction.
 */
export const SaleOnOtherAssets_ExemptionOrDednUs54Dtls = deductions(
  'SaleOnOtherAssets_ExemptionOrDednUs54Dtls',
);
/**
 * Its amounts add up to line d of item B9, which is checked against the long-term balance.
 */
export const SaleofAssetNA_ExemptionOrDednUs54Dtls = deductions('SaleofAssetNA_ExemptionOrDednUs54Dtls');

/** Deductions claimed against the gains of all assets, compared with the details of the new assets. */
export const ExemptionUs54 = entity('ExemptionUs54', false, {
  Total54D: amount('Claimed under section 54D', 'धारा 54घ के अधीन दावा'),
  Total54EC: amount('Claimed under section 54EC', 'धारा 54ङग के अधीन दावा'),
  Total54G: amount('Claimed under section 54G', 'धारा 54छ के अधीन दावा'),
  Total54GA: amount('Claimed under section 54GA', 'धारा 54छक के अधीन दावा'),
});
