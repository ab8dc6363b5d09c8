/*
 * Declares the Schedule CG entries for securities of non-residents and foreign institutional
 * investors. Two of them, NRIOnSec112and115Dtls and NRISecur115AD, walk from consideration through
 * costs to a balance. The other two, NRIProvisoSec48 and ProvisoSec115AD, take gains that are
 * already worked out. The arithmetic is stated in the labels and is not carried out here. The
 * 115AD entities are used by the page Sch_CG_Securities_By_FII_7 as its short-term and long-term
 * parts.
 */
import { amount, choice, entity, table, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * Each code stands for one section under which the long-term gain is charged. Rows of
 * NRIOnSec112and115Dtls are told apart by it, so changing a code changes what an existing row
 * refers to.
 */
const KIND: OptionList = {
  name: 'kind-74',
  options: [
    ['US', 'Unlisted securities, section 112(1)(c)', 'असूचीबद्ध प्रतिभूतियाँ, धारा 112(1)(ग)'],
    ['URS', 'Units referred to in section 115AB', 'धारा 115कख में निर्दिष्ट यूनिटें'],
    [
      'GDR',
      'Bonds or Global Depository Receipts, section 115AC',
      'बंधपत्र या वैश्विक निक्षेपागार रसीदें, धारा 115कग',
    ],
    [
      'FII',
      'Securities of a foreign institutional investor, section 115AD',
      'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियाँ, धारा 115कघ',
    ],
  ],
};

/**
 * Unquoted shares count at the higher of price and fair market value: 400 received against a value
 * of 450 gives 450 under section 50CA. Other securities of 150 bring FullConsideration to 600, and
 * costs of 300, 20 and 10 leave a BalanceCG of 270. The costs are taken without indexation.
 */
export const NRIOnSec112and115Dtls = table('NRIOnSec112and115Dtls', `${PLACE}.NRIOnSec112and115Dtls`, {
  Kind: choice('Kind of security', 'प्रतिभूति का प्रकार', KIND),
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
    'Full value of consideration in respect of securities other than unquoted shares',
    'कोट न किए गए शेयरों से भिन्न प्रतिभूतियों के संबंध में प्रतिफल का पूरा मूल्य',
  ),
  FullConsideration: amount('Total (i c + ii)', 'योग (i c + ii)'),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  BalanceCG: amount(
    'Long-term capital gain on these securities (a iii - b iv; a loss is below zero)',
    'इन प्रतिभूतियों पर दीर्घकालिक पूंजी अभिलाभ (a iii - b iv; हानि ऋणात्मक)',
  ),
});

/**
 * These are finished gains, not the parts of a computation, and each is marked signed so that a
 * loss can be entered below zero. Short-term gains are split by whether securities transaction tax
 * was paid; the long-term figure has no such split.
 */
export const NRIProvisoSec48 = entity('NRIProvisoSec48', `${PLACE}.NRIProvisoSec48`, {
  StcgSttPaid: amount(
    'Short-term capital gain on transactions on which securities transaction tax is paid',
    'ऐसे संव्यवहारों पर अल्पकालिक पूंजी अभिलाभ जिन पर प्रतिभूति संव्यवहार कर का भुगतान किया गया',
    { signed: true },
  ),
  StcgSttNotPaid: amount(
    'Short-term capital gain on transactions on which securities transaction tax is not paid',
    'ऐसे संव्यवहारों पर अल्पकालिक पूंजी अभिलाभ जिन पर प्रतिभूति संव्यवहार कर का भुगतान नहीं किया गया',
    { signed: true },
  ),
  BalanceCG: amount(
    'Long-term capital gain computed without indexation benefit',
    'सूचकांकन के बिना संगणित दीर्घकालिक पूंजी अभिलाभ',
    { signed: true },
  ),
});

/**
 * Starts with the same steps as NRIOnSec112and115Dtls, then adds back a disallowed loss: a balance
 * of -100 with 60 disallowed gives CapgainonAssets of -40. The investor page hands the whole
 * entity to unquotedShareRules, considerationOf and costsOf, so the field names are a contract
 * with those helpers.
 */
export const NRISecur115AD = entity('NRISecur115AD', `${PLACE}.NRISecur115AD`, {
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
    'Full value of consideration in respect of securities other than unquoted shares',
    'कोट न किए गए शेयरों से भिन्न प्रतिभूतियों के संबंध में प्रतिफल का पूरा मूल्य',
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
    'Loss to be disallowed under section 94(7) or 94(8) (enter positive value only)',
    'धारा 94(7) या 94(8) के अधीन अननुज्ञात की जाने वाली हानि (केवल धनात्मक राशि भरें)',
  ),
  CapgainonAssets: amount(
    'Short-term capital gain on these securities (c + d; a loss is below zero)',
    'इन प्रतिभूतियों पर अल्पकालिक पूंजी अभिलाभ (c + d; हानि ऋणात्मक)',
  ),
});

/**
 * A single signed figure, since the gain is worked out elsewhere by the filer. The label warns
 * that it is not entered in Schedule 112A, which keeps the same gain from being reported twice.
 */
export const ProvisoSec115AD = entity('ProvisoSec115AD', `${PLACE}.ProvisoSec115AD`, {
  BalanceCG: amount(
    'Long-term capital gain under section 112A of a foreign institutional investor (not entered in Schedule 112A)',
    'विदेशी संस्थागत विनिधानकर्ता का धारा 112क के अधीन दीर्घकालिक पूंजी अभिलाभ (अनुसूची 112क में न भरा गया)',
    { signed: true },
  ),
});
