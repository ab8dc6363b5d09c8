/*
 * Declares the Schedule CG entries for equity shares or units sold by section, slump sales, bonds
 * or debentures, and assets under the section 112 proviso. Each amount pairs an English label with
 * a Hindi one, and nothing is calculated here: letters such as "a - b iv" in the labels state how
 * one field follows from the others. The fields run in the order of that arithmetic, from
 * consideration through costs to the gain. The equity sales are rows of a table, while the other
 * sales are single records.
 */
import { amount, entity, oneOf, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * Each option gives the code first, then the English and the Hindi label. The two codes match the
 * two totals in EquityMFonSTTTotal, so a further section would need a total there as well.
 */
const SECTION_CODE: OptionList = {
  name: 'section-code-72',
  options: [
    ['1A', 'Section 111A', 'धारा 111क'],
    [
      '5ADiiP',
      'Section 115AD(1)(b)(ii), proviso (foreign institutional investor)',
      'धारा 115कघ(1)(ख)(ii) का परंतुक (विदेशी संस्थागत विनिधानकर्ता)',
    ],
  ],
};

/**
 * One row holds the whole computation for a section. With consideration 500 and costs of 300, 20
 * and 10, TotalDedn is 330 and BalanceCG is 170. The disallowed loss is entered as a positive
 * figure because it is added back: a balance of -80 with 50 disallowed leaves CapgainonAssets at
 * -30. Entered with a minus sign, it would deepen the loss instead.
 */
export const EquityMFonSTT = table('EquityMFonSTT', `${PLACE}.EquityMFonSTT`, {
  SectionCode: oneOf('Section', 'धारा', SECTION_CODE),
  FullConsideration: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  BalanceCG: amount('Balance (a - b iv; a loss is below zero)', 'शेष (a - b iv; हानि ऋणात्मक)'),
  LossSec94of7Or94of8: amount(
    'Loss to be disallowed under section 94(7) or 94(8) (enter positive value only)',
    'धारा 94(7) या 94(8) के अधीन अननुज्ञात की जाने वाली हानि (केवल धनात्मक राशि भरें)',
  ),
  CapgainonAssets: amount(
    'Short-term capital gain on equity shares or units (c + d; a loss is below zero)',
    'इक्विटी शेयरों या यूनिटों पर अल्पकालिक पूंजी अभिलाभ (c + d; हानि ऋणात्मक)',
  ),
});

/**
 * The consideration is the higher of the two fair market values, so 900 and 1,000 give 1,000.
 * NetWorth is marked signed because liabilities can exceed assets; a net worth of -200 then raises
 * the gain to 1,200.
 */
export const SlumpSaleInStcg = entity('SlumpSaleInStcg', `${PLACE}.SlumpSaleInStcg`, {
  FMV11UAEii: amount('Fair market value as per Rule 11UAE(2)', 'नियम 11पकङ(2) के अनुसार उचित बाज़ार मूल्य'),
  FMV11UAEiii: amount('Fair market value as per Rule 11UAE(3)', 'नियम 11पकङ(3) के अनुसार उचित बाज़ार मूल्य'),
  FullConsideration: amount(
    'Full value of consideration (higher of a i and a ii)',
    'प्रतिफल का पूरा मूल्य (a i और a ii में से अधिक)',
  ),
  NetWorth: amount('Net worth of the undertaking or division', 'उपक्रम या प्रभाग की शुद्ध मालियत', {
    signed: true,
  }),
  SlumpBalance: amount(
    'Short-term capital gain from slump sale (a iii - b; a loss is below zero)',
    'स्लंप विक्रय से अल्पकालिक पूंजी अभिलाभ (a iii - b; हानि ऋणात्मक)',
  ),
});

/**
 * Has the same fields as SlumpSaleInStcg but a separate path, so short-term and long-term slump
 * sales are kept apart. A change to the shared arithmetic has to be made in both.
 */
export const SlumpSaleInLtcg = entity('SlumpSaleInLtcg', `${PLACE}.SlumpSaleInLtcg`, {
  FMV11UAEii: amount('Fair market value as per Rule 11UAE(2)', 'नियम 11पकङ(2) के अनुसार उचित बाज़ार मूल्य'),
  FMV11UAEiii: amount('Fair market value as per Rule 11UAE(3)', 'नियम 11पकङ(3) के अनुसार उचित बाज़ार मूल्य'),
  FullConsideration: amount(
    'Full value of consideration (higher of a i and a ii)',
    'प्रतिफल का पूरा मूल्य (a i और a ii में से अधिक)',
  ),
  NetWorth: amount('Net worth of the undertaking or division', 'उपक्रम या प्रभाग की शुद्ध मालियत', {
    signed: true,
  }),
  SlumpBalance: amount(
    'Long-term capital gain from slump sale (a iii - b; a loss is below zero)',
    'स्लंप विक्रय से दीर्घकालिक पूंजी अभिलाभ (a iii - b; हानि ऋणात्मक)',
  ),
});

/**
 * The computation stops at BalanceCG, which is the gain itself: there is no disallowed loss to add
 * back as there is for equity shares. Costs are taken without indexation.
 */
export const SaleofBondsDebntr = entity('SaleofBondsDebntr', `${PLACE}.SaleofBondsDebntr`, {
  FullConsideration: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  BalanceCG: amount(
    'Long-term capital gain on bonds or debentures (a - b iv; a loss is below zero)',
    'बंधपत्रों या डिबेंचरों पर दीर्घकालिक पूंजी अभिलाभ (a - b iv; हानि ऋणात्मक)',
  ),
});

/**
 * Same steps as SaleofBondsDebntr: 800 less costs of 500, 40 and 10 gives 250.
 */
export const Proviso112Applicabledtls = entity(
  'Proviso112Applicabledtls',
  `${PLACE}.Proviso112Applicabledtls`,
  {
    FullConsideration: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
    AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
    ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
    ExpOnTrans: amount(
      'Expenditure wholly and exclusively in connection with transfer',
      'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
    ),
    TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
    BalanceCG: amount(
      'Long-term capital gain on these assets (a - b iv; a loss is below zero)',
      'इन आस्तियों पर दीर्घकालिक पूंजी अभिलाभ (a - b iv; हानि ऋणात्मक)',
    ),
  },
);

/**
 * The constant has its own name because EquityMFonSTT is already exported above for the rows. Both
 * gains are floored at nil, so a result of -40 appears here as 0 while the row keeps the loss.
 */
export const EquityMFonSTTTotal = entity('EquityMFonSTT', PLACE, {
  GAIN111A: amount(
    'Short-term capital gain under section 111A, nil for a loss',
    'धारा 111क के अधीन अल्पकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  GAIN115AD: amount(
    'The same of a foreign institutional investor, nil for a loss',
    'विदेशी संस्थागत विनिधानकर्ता का अल्पकालिक पूंजी अभिलाभ, धारा 115कघ(1)(ख)(ii) का परंतुक (हानि हो तो शून्य)',
  ),
});
