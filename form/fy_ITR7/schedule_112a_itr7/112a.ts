/*
 * Declares the fields of Schedule 112A: a row for each share or unit sold, and the totals of three
 * columns. The labels refer to columns by number, and several fields stand for column 6, so the
 * position of a field does not give its number.
 */
import { amount, count, entity, oneOf, table, text, type OptionList } from '../../define';

const PLACE = 'ITRForm7.Schedule112A';

/**
 * The dividing day itself belongs to 'Y'. This matches the label of column 9, "before 1 February
 * 2018".
 */
const SHARE_ON_OR_BEFORE: OptionList = {
  name: 'share-on-or-before-58',
  options: [
    ['Y', 'On or before 31 January 2018', '31 जनवरी 2018 को या उससे पहले'],
    ['N', 'After 31 January 2018', '31 जनवरी 2018 के बाद'],
  ],
};

/**
 * Take 100 shares acquired for 5,000 in 2015, worth 120 each on 31 January 2018 and sold at 150.
 * Column 6 is 15,000 and column 11 is 12,000, so column 9 is the lower, 12,000. Column 7 is the
 * higher of 5,000 and 12,000. With expenses of 200, deductions are 12,200 and the balance is
 * 2,800. For shares acquired later column 9 does not apply, and the cost stays 5,000.
 */
export const Schedule112ADtls = table('Schedule112ADtls', `${PLACE}.Schedule112ADtls`, {
  ShareOnOrBefore: oneOf('Share or unit acquired', 'शेयर या यूनिट का अर्जन', SHARE_ON_OR_BEFORE),
  ISINCode: text('ISIN code', 'आईएसआईएन कोड', { length: 125 }),
  Temp_Sel_ShareUnitName: text(
    'Name of the share or unit (choose from the list)',
    'शेयर या यूनिट का नाम (सूची से चुनें)',
    { length: 125 },
  ),
  ShareUnitName: text('Name of the share or unit', 'शेयर या यूनिट का नाम', { length: 125 }),
  NumShares: count('Number of shares or units', 'शेयरों या यूनिटों की संख्या'),
  SalePricePerShare: amount('Sale price per share or unit', 'प्रति शेयर या यूनिट विक्रय मूल्य'),
  TotSaleValue: amount('Full value of consideration (4 x 5)', 'प्रतिफल का पूरा मूल्य (4 × 5)'),
  TotSaleValue_1: amount(
    'Full value of consideration (total sale value)',
    'प्रतिफल का पूरा मूल्य (कुल विक्रय मूल्य)',
  ),
  FullValueConsid: amount('Column 6 of the row', 'पंक्ति का स्तंभ 6'),
  CostWithoutIndexation: amount(
    'Cost of acquisition without indexation (higher of 8 and 9)',
    'सूचकांकन के बिना अर्जन की लागत (8 और 9 में से अधिक)',
  ),
  CostOfAcquisition: amount('Cost of acquisition', 'अर्जन की लागत'),
  LowerOfValueAndSale: amount(
    'If acquired before 1 February 2018: lower of 6 and 11',
    '1 फ़रवरी 2018 से पहले अर्जित हो तो: 6 और 11 में से कम',
  ),
  MarketValuePerShare: amount(
    'Fair market value per share or unit as on 31 January 2018',
    '31 जनवरी 2018 को प्रति शेयर या यूनिट उचित बाज़ार मूल्य',
  ),
  TotMarketValue: amount(
    'Total fair market value as per section 55(2)(ac) (4 x 10)',
    'धारा 55(2)(कग) के अनुसार कुल उचित बाज़ार मूल्य (4 × 10)',
  ),
  ExpOnTransfer: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotDeductions: amount('Total deductions (7 + 12)', 'कुल कटौतियाँ (7 + 12)'),
  Balance: amount('Balance (6 - 13; a loss is below zero)', 'शेष राशि (6 - 13; हानि ऋणात्मक)'),
});

/**
 * Losses count against gains in TotBalance: rows of 2,800 and -800 give 2,000 for Schedule CG.
 */
export const Schedule112A = entity('Schedule112A', PLACE, {
  TotSaleValue: amount('Total of column 6', 'स्तंभ 6 का योग'),
  TotDeductions: amount('Total of column 13', 'स्तंभ 13 का योग'),
  TotBalance: amount(
    'Total of column 14 (to Schedule CG; a loss is below zero)',
    'स्तंभ 14 का योग (अनुसूची सीजी के लिए; हानि ऋणात्मक)',
  ),
});
