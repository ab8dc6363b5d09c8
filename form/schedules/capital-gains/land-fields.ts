/*
 * Declares the tables for sales of land and buildings, one for short-term and one for long-term
 * assets, and the entity with the gains by kind of asset. Both tables are put together from the
 * same groups of fields, so a change to a group reaches both, and land-rules.ts can apply one set
 * of rules to them. The long-term table adds indexed costs, a list of improvements and the bonds
 * of section 54EC. The improvement date is limited by the key SaleofLand_DateOfSale, so that key
 * must be renamed in both places. The gains by kind are filled in gains-by-rate.ts.
 */
import { days } from '../../../law/year';
import {
  amount,
  checkLine,
  choice,
  date,
  en,
  entity,
  hi,
  nested,
  rate,
  shown,
  table,
  text,
  type OptionList,
} from '../../define';
import { AADHAAR, PAN, PIN_CODE, ZIP_CODE } from '../../formats';
import { REINVESTMENTS, REINVESTMENTS_WITHOUT_BONDS } from '../../options/capital-gains';
import { COUNTRIES, COUNTRY } from '../../options/countries';
import { STATES } from '../../options/states';
import { reinvested } from './sales';
import { costOfPreviousOwner } from '../../common-rules';

/**
 * Both tables lie under this path, one level deeper than the deemed gains, which are stored
 * directly in ScheduleCG.
 */
const PLACE = 'ITRForm7.ScheduleCG.Land';

/** The dates of short-term and long-term sales have the same keys. */
const dates = {
  Disp_DateOfPurchase: shown('DateOfPurchase', { key: 'SaleofLand_Disp_DateOfPurchase', sharesKey: true }),
  DateOfPurchase: date('Date of purchase or acquisition', 'क्रय या अर्जन की तारीख', {
    key: 'SaleofLand_DateOfPurchase',
    sharesKey: true,
    until: days.yearEnds,
    help: costOfPreviousOwner,
  }),
  Disp_DateOfSale: shown('DateOfSale', { key: 'SaleofLand_Disp_DateOfSale', sharesKey: true }),
  DateOfSale: date('Date of sale', 'विक्रय की तारीख', {
    key: 'SaleofLand_DateOfSale',
    sharesKey: true,
    until: days.yearEnds,
    limitsOnlyCalendar: true,
  }),
  Temp_DOM: checkLine({ key: 'SaleofLand_Temp_DOM', sharesKey: true }),
};

/**
 * The price and the stamp duty value are entered, and both are required, so a property without
 * such a value needs an explicit 0. The third amount is computed from them in land-rules.ts. The
 * buyers' shares are worked out from the price, not from that third amount.
 */
const consideration = {
  FullConsideration: amount('Consideration received or receivable', 'प्राप्त या प्राप्य प्रतिफल'),
  PropertyValuation: amount('Value for stamp duty of what was sold', 'बेची गई संपत्ति का स्टाम्प शुल्क मूल्य', {
    help: [
      'See the sale deed. If the price was agreed and partly paid by bank on an earlier day, that day’s value. Nil only for property outside India, or taken over by law.',
      'विक्रय विलेख देखें। यदि प्रतिफल किसी पहले दिन तय हुआ और उसका एक भाग तब तक बैंक के माध्यम से मिल चुका था, तो उस दिन का मूल्य। शून्य केवल भारत के बाहर की, या विधि के अधीन अधिगृहीत, संपत्ति के लिए।',
    ],
  }),
  FullConsideration50C: amount('Full value (section 50C)', 'पूरा मूल्य (धारा 50ग)'),
};

/**
 * TotalDedn is the sum of cost and expenditure, not the deduction for a new asset; that one is
 * ExemptionGrandTotal. Balance is the amount before that deduction and may be negative, so
 * land-rules.ts raises it to 0 before it compares the deduction with it.
 */
const expenses = {
  ExpOnTrans: amount('Expenditure on the transfer', 'अंतरण पर व्यय', {
    help: [
      'Wholly and exclusively for this sale, such as brokerage and legal fees. Stamp duty paid when buying belongs to the cost of acquisition.',
      'केवल इस विक्रय के लिए हुआ व्यय, जैसे दलाली और विधिक शुल्क। क्रय के समय चुकाया गया स्टाम्प शुल्क अर्जन की लागत में आता है।',
    ],
  }),
  TotalDedn: amount('Cost and expenditure', 'लागत और व्यय'),
  Balance: amount('Balance', 'शेष'),
};

/**
 * The list of sections is the one thing in which the two tables differ here: the short-term table
 * gets the list without bonds, the long-term table the full one.
 */
const deductions = (sections: OptionList) =>
  nested(['Deduction for a new asset', 'नई आस्ति के लिए कटौती'], reinvested(sections, 'Select'));

/**
 * One and the same group serves both tables. The share starts at 100, so a sale to a single buyer
 * passes the check of the shares without further entry; with a second buyer the first share must
 * be lowered. The country starts as India, which makes the PIN code required until another country
 * is chosen. Neither PAN nor Aadhaar number is required by itself, but land-rules.ts warns if both
 * are empty for a sale of high value.
 */
const buyers = nested(['Buyers', 'क्रेता'], {
  NameOfBuyer: text('Name of the buyer', 'क्रेता का नाम', { length: 125 }),
  PANofBuyer: text('PAN of the buyer', 'क्रेता का पैन', { format: PAN }),
  AadhaarOfBuyer: text('Aadhaar number of the buyer', 'क्रेता की आधार संख्या', { format: AADHAAR }),
  PercentageShare: rate('Share in per cent', 'हिस्सा (प्रतिशत)', { initial: 100 }),
  Amount: amount('Amount', 'राशि'),
  AddressOfProperty: text('Address of the property', 'संपत्ति का पता', { length: 125 }),
  CountryCode: choice('Country', 'देश', COUNTRIES, { initial: COUNTRY.india }),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  New_StateCode: choice('State', 'राज्य', STATES),
  DispNewStateCode: shown('New_StateCode'),
});

/**
 * The costs here are plain amounts, and ImproveCost is a single entry. In the long-term table the
 * same key holds the sum of the indexed improvements, so code that handles both tables must not
 * take it for the same figure. ofAllBuyers carries the sum of the buyers' amounts, so that it can
 * be compared with the price and quoted in the warning; it is marked json: false.
 */
export const LandHeldBriefly = table('SaleofLandBuildStcgType', `${PLACE}.SaleofLandBuildStcgType`, {
  ...dates,
  ...consideration,
  AquisitCost: amount('Cost of acquisition of what was sold', 'बेची गई संपत्ति के अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement', 'सुधार की लागत'),
  ...expenses,
  ExemptionGrandTotal: amount(
    'Deduction under sections 54D, 54G and 54GA',
    'धारा 54घ, 54छ और 54छक के अधीन कटौती',
  ),
  CapgainonAssets: amount('Short-term capital gain', 'अल्पकालिक पूंजी अभिलाभ'),
  ExemptionOrDednUs54Dtls: deductions(REINVESTMENTS_WITHOUT_BONDS),
  TrnsfImmblPrprtyDtls: buyers,
  ofAllBuyers: amount('Amounts of all buyers', 'सभी क्रेताओं की राशियाँ', { json: false }),
});

/** The costs of long-term assets are indexed (second proviso to section 48). */
export const LandHeldLong = table('SaleofLandBuildLtcgType', `${PLACE}.SaleofLandBuildLtcgType`, {
  ...dates,
  ...consideration,
  AquisitCost: amount('Cost of acquisition of what was sold', 'बेची गई संपत्ति के अर्जन की लागत', {
    help: [
      `Enter a building put up later under “Improvements”. Acquired before ${en(days.oldAssetsValued)}: the market value of that day may be entered, up to its value for stamp duty.`,
      `बाद में बना भवन "सुधार" में भरें। ${hi(days.oldAssetsValued)} से पहले अर्जित: उस दिन का बाज़ार मूल्य भरा जा सकता है, स्टाम्प शुल्क के मूल्य तक।`,
    ],
  }),
  AquisitCostIndex: amount('Indexed cost of acquisition', 'अर्जन की सूचकांकित लागत'),
  ImproveCost: amount('Indexed cost of improvement', 'सुधार की सूचकांकित लागत'),
  ...expenses,
  ExemptionGrandTotal: amount(
    'Deduction under sections 54D, 54EC, 54G and 54GA',
    'धारा 54घ, 54ङग, 54छ और 54छक के अधीन कटौती',
  ),
  CapgainonAssets: amount('Long-term capital gain', 'दीर्घकालिक पूंजी अभिलाभ'),
  CostOfImprovementsDtls: nested(['Improvements', 'सुधार'], {
    ImproveCost: amount('Cost', 'लागत'),
    ImproveDate: date('Date', 'तारीख', { until: 'SaleofLand_DateOfSale' }),
    CostOfImpIndex: amount('Indexed cost', 'सूचकांकित लागत'),
  }),
  ExemptionOrDednUs54Dtls: deductions(REINVESTMENTS),
  TrnsfImmblPrprtyDtls: buyers,
  ofAllBuyers: amount('Amounts of all buyers', 'सभी क्रेताओं की राशियाँ', { json: false }),
});

/** The gain of each kind of asset, with 0 for a loss. Treaty rates and Schedule SI are computed from these gains. */
export const GAIN = entity('GAIN', false, {
  A1e: amount('Short-term gain on land and buildings', 'भूमि और भवन पर अल्पकालिक अभिलाभ'),
  B1e: amount('Long-term gain on land and buildings', 'भूमि और भवन पर दीर्घकालिक अभिलाभ'),
  B4: amount(
    'Long-term gain on listed securities and zero coupon bonds',
    'सूचीबद्ध प्रतिभूतियों और शून्य कूपन बंधपत्रों पर दीर्घकालिक अभिलाभ',
  ),
  B7US: amount('Long-term gain on unlisted securities', 'असूचीबद्ध प्रतिभूतियों पर दीर्घकालिक अभिलाभ'),
  B7URS: amount(
    'Long-term gain of an overseas fund on units bought in foreign currency',
    'विदेशी मुद्रा में क्रय की गई यूनिटों पर विदेशी निधि का दीर्घकालिक अभिलाभ',
  ),
  B7GDR: amount(
    'Long-term gain on bonds or Global Depository Receipts bought in foreign currency',
    'विदेशी मुद्रा में क्रय किए गए बंधपत्रों या वैश्विक निक्षेपागार रसीदों पर दीर्घकालिक अभिलाभ',
  ),
  B7FII: amount(
    'Long-term gain on securities of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियों पर दीर्घकालिक अभिलाभ',
  ),
  B8c: amount(
    'Long-term gain of a foreign institutional investor under section 112A',
    'धारा 112क के अधीन विदेशी संस्थागत विनिधानकर्ता का दीर्घकालिक अभिलाभ',
  ),
});
