/*
 * Defines the rows of Schedule 112A, one for each sale or group of sales, and the entity that
 * holds their totals. The day days.oldSharesValued splits the rows into older and newer
 * acquisitions, and appears in the labels and help. costInflation starts with 2001, so the index
 * for 2017 sits at position 16. totalRules in page.ts adds the rows into Schedule112A.
 */
import { costInflation, days } from '../../../law/year';
import { amount, choice, count, en, entity, hi, optionList, table, text } from '../../define';
import { ISIN } from '../../formats';
import { SECURITIES } from '../../options/securities';
import { costOfPreviousOwner } from '../../common-rules';

/**
 * The totals are stored at this path itself and the rows one level below it.
 */
const PLACE = 'ITRForm7.Schedule112A';

/** The cost inflation index of 2017-18, the year up to which old shares were free of tax. */
const indexOf2017 = costInflation[2017 - 2001];

/**
 * The day itself belongs to Y, so N begins with the day after.
 */
const ACQUIRED = optionList('acquired-2018', [
  ['Y', `On or before ${en(days.oldSharesValued)}`, `${hi(days.oldSharesValued)} को या उससे पहले`],
  ['N', `After ${en(days.oldSharesValued)}`, `${hi(days.oldSharesValued)} के बाद`],
]);

/**
 * By their labels the amounts build on one another. With a consideration of 500, a market value of
 * 400 and a cost of 300, the lower of the first two is 400, and the higher of that and the cost is
 * again 400. Expenditure of 10 makes the deductions 410 and the gain 90. TotSaleValue and
 * TotSaleValue_1 carry the same label, so sums should read FullValueConsid, which stands for
 * whichever is in use. The list for finding a security only helps with entry: ISINCode and
 * ShareUnitName are fields of their own.
 */
export const Schedule112ADtls = table('Schedule112ADtls', `${PLACE}.Schedule112ADtls`, {
  ShareOnOrBefore: choice('Acquired', 'अर्जन', ACQUIRED, {
    help: [
      `Shares and units acquired after ${en(days.oldSharesValued)} can be entered in one row. What was bought first is sold first: enter its cost, not an average. ${costOfPreviousOwner[0]}`,
      `${hi(days.oldSharesValued)} के बाद अर्जित शेयर और यूनिट एक ही पंक्ति में रखे जा सकते हैं। जो पहले खरीदा गया, वही पहले बिका माना जाता है: उसकी लागत भरें, औसत नहीं। ${costOfPreviousOwner[1]}`,
    ],
  }),
  Temp_Sel_ShareUnitName: choice('Find by name or ISIN', 'नाम या आईएसआईएन से खोजें', SECURITIES, {
    json: false,
    countedLast: false,
    help: ['What is not in the list can be typed beside it.', 'जो सूची में नहीं है, उसे इसके पास लिखा जा सकता है।'],
  }),
  ISINCode: text('ISIN', 'आईएसआईएन', { format: ISIN }),
  ShareUnitName: text('Share or unit', 'शेयर या यूनिट', { length: 75 }),
  NumShares: count('Number of shares or units', 'शेयरों या यूनिटों की संख्या', { decimals: 4 }),
  SalePricePerShare: amount('Sale price per share or unit', 'प्रति शेयर या यूनिट विक्रय मूल्य', { decimals: 4 }),
  TotSaleValue: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  TotSaleValue_1: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  /** The consideration, whichever of the two fields above it is in. */
  FullValueConsid: amount('Consideration', 'प्रतिफल', { json: false }),
  CostOfAcquisition: amount('Cost of acquisition', 'अर्जन की लागत'),
  MarketValuePerShare: amount(
    `Fair market value per share or unit on ${en(days.oldSharesValued)}`,
    `${hi(days.oldSharesValued)} को प्रति शेयर या यूनिट उचित बाज़ार मूल्य`,
    {
      decimals: 4,
      help: [
        `Enter the highest price of that day. For a unit that was not listed, enter its net asset value. For a share that was listed only later, enter its cost × ${indexOf2017} ÷ the cost inflation index of the year of purchase.`,
        `उस दिन का उच्चतम मूल्य भरें। असूचीबद्ध यूनिट के लिए उसका शुद्ध आस्ति मूल्य भरें। जो शेयर बाद में सूचीबद्ध हुआ, उसके लिए लागत × ${indexOf2017} ÷ क्रय के वर्ष का लागत मुद्रास्फीति सूचकांक भरें।`,
      ],
    },
  ),
  TotMarketValue: amount('Total fair market value', 'कुल उचित बाज़ार मूल्य'),
  LowerOfValueAndSale: amount('Lower of consideration and market value', 'प्रतिफल और बाज़ार मूल्य में से कम'),
  CostWithoutIndexation: amount('Cost without indexation, the higher', 'सूचकांकन के बिना लागत, दोनों में से अधिक'),
  ExpOnTransfer: amount('Expenditure on the transfer', 'अंतरण पर व्यय', {
    help: ['Without securities transaction tax.', 'प्रतिभूति संव्यवहार कर के बिना।'],
  }),
  TotDeductions: amount('Deductions', 'कटौतियाँ'),
  Balance: amount('Gain or loss', 'अभिलाभ या हानि'),
});

/**
 * Two of these keys also occur in the rows, so mind which entity is meant: here they are sums over
 * all sales. TotBalance may be negative, as losses are added in with the gains.
 */
export const Schedule112A = entity('Schedule112A', PLACE, {
  TotSaleValue: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  TotDeductions: amount('Deductions', 'कटौतियाँ'),
  TotBalance: amount(
    'Long-term gain or loss under section 112A',
    'धारा 112क के अधीन दीर्घकालिक अभिलाभ या हानि',
  ),
});
