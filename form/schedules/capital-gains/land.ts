/*
 * Builds the page for one sale of land or a building, which is kept in either the short-term or
 * the long-term table. The dates come first; the conditions under moves compare them with the
 * holding period and send the row to the other table when it no longer fits. Each table then has
 * its own block of gain, deductions, buyers and checks, which stays hidden until both dates are
 * filled. The helpers for consideration, buyers and deducted tax serve both blocks.
 */
import { limits } from '../../../law/year';
import {
  all,
  atLeast,
  uncounted,
  countedLast,
  equal,
  forRowsOf,
  isFilled,
  line,
  lookUp,
  minus,
  not,
  notEqual,
  note,
  page,
  rowsInEditor,
  rowsInList,
  section,
  shownWhen,
  statement,
  through,
  type Element,
  type Field,
  type Text,
} from '../../define';
import { Certified } from '../taxes-paid/certified-checks';
import { costsOf, sparing } from './sales';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import { isHeldLong, isHeldShort, longTermChecks, shortTermChecks } from './land-rules';
import { COUNTRY } from '../../options/countries';

/**
 * The helpers below take either table, so a field they read must exist in both, or the code does
 * not compile.
 */
type Sale = typeof LandHeldBriefly | typeof LandHeldLong;

const DEDUCTIONS: Text = ['Deductions for new assets', 'नई आस्तियों के लिए कटौतियाँ'];

/**
 * Line a iii shows its own field, and the price and the valuation stand under it as uncounted
 * because it is not their sum. With a price of 50 and a valuation of 60, counting both would
 * suggest 110.
 */
const considerationOf = ({ FullConsideration, PropertyValuation, FullConsideration50C }: Sale) =>
  line(
    'a iii',
    FullConsideration50C,
    uncounted('a i', FullConsideration),
    uncounted('a ii', PropertyValuation),
  );

const buyersOf = ({ TrnsfImmblPrprtyDtls: buyer }: Sale): Element => {
  // An empty country does not count as abroad, so a new row asks for the PIN code until another
  // country is chosen. The PIN code and the ZIP code depend on opposite conditions, so one of them
  // is shown and not both.
  const isAbroad = all(isFilled(buyer.CountryCode), notEqual(buyer.CountryCode, COUNTRY.india));
  return rowsInEditor(['Buyers and property', 'क्रेता और संपत्ति'], buyer, {
    columns: [buyer.NameOfBuyer, buyer.PANofBuyer, buyer.PercentageShare, buyer.Amount],
    elements: [
      buyer.NameOfBuyer,
      buyer.PANofBuyer,
      buyer.AadhaarOfBuyer,
      buyer.PercentageShare,
      buyer.Amount,
      buyer.AddressOfProperty,
      buyer.CountryCode,
      shownWhen(
        not(isAbroad),
        lookUp(buyer.PinCode, 'loadpincodeData', { state: [buyer.New_StateCode, buyer.DispNewStateCode] }),
      ),
      shownWhen(isAbroad, buyer.ZipCode),
      buyer.New_StateCode,
    ],
  });
};

/**
 * Asks for the certificate of the buyer, who deducts tax from a high price (section 194-IA). Each of several buyers
 * deducts tax from his own share.
 */
const deductedFrom = ({ FullConsideration }: Sale) =>
  shownWhen(
    all(atLeast(FullConsideration, limits.propertyWithTaxDeducted), equal(Certified.gains, 0)),
    note(
      'If the buyer has deducted tax from the price, enter his certificate under “Taxes paid”. Form 16A and Form 16B have a list each there.',
      'यदि क्रेता ने मूल्य से कर काटा है, तो उसका प्रमाणपत्र "भुगतान किए गए कर" में भरें। वहाँ प्रपत्र 16क और प्रपत्र 16ख की अलग-अलग सूचियाँ हैं।',
    ),
  );

/**
 * The length of holding needs both dates, so one date alone shows no gain.
 */
const areDatesGiven = ({ DateOfPurchase, DateOfSale }: Sale) =>
  all(isFilled(DateOfPurchase), isFilled(DateOfSale));

const shortTerm = shownWhen(
  areDatesGiven(LandHeldBriefly),
  statement(
    'Short-term gain',
    'अल्पकालिक अभिलाभ',
    through(
      sparing(LandHeldBriefly.Balance),
      line(
        'A1 e',
        LandHeldBriefly.CapgainonAssets,
        line('c', LandHeldBriefly.Balance, considerationOf(LandHeldBriefly), costsOf(LandHeldBriefly)),
        minus('d', LandHeldBriefly.ExemptionGrandTotal),
      ),
    ),
  ),
  rowsInList(DEDUCTIONS, LandHeldBriefly.ExemptionOrDednUs54Dtls, {
    countedBefore: LandHeldBriefly.CapgainonAssets,
  }),
  shortTermChecks.VF_CG_TempFields_Percentage_ST,
  buyersOf(LandHeldBriefly),
  deductedFrom(LandHeldBriefly),
  ...countedLast(shortTermChecks.CG_Preview_Temp_STCGshare),
);

/**
 * Unlike the short-term block, this one spells out its costs, since b i is the indexed cost and
 * the original cost beneath it must not be deducted again. With a consideration of 100, an indexed
 * cost of 40, improvements of 10 and expenses of 5, b iv is 55 and c is 45; deductions of 20 leave
 * 25 in line e.
 */
const longTerm = shownWhen(
  areDatesGiven(LandHeldLong),
  statement(
    'Long-term gain',
    'दीर्घकालिक अभिलाभ',
    through(
      sparing(LandHeldLong.Balance),
      line(
        'B1 e',
        LandHeldLong.CapgainonAssets,
        line(
          'c',
          LandHeldLong.Balance,
          considerationOf(LandHeldLong),
          minus(
            'b iv',
            LandHeldLong.TotalDedn,
            line('b i', LandHeldLong.AquisitCostIndex, uncounted('', LandHeldLong.AquisitCost)),
            line('b ii', LandHeldLong.ImproveCost),
            line('b iii', LandHeldLong.ExpOnTrans),
          ),
        ),
        minus('d', LandHeldLong.ExemptionGrandTotal),
      ),
    ),
  ),
  rowsInList(['Improvements (not repairs)', 'सुधार (मरम्मत नहीं)'], LandHeldLong.CostOfImprovementsDtls, {
    countedBefore: LandHeldLong.ExpOnTrans,
  }),
  rowsInList(DEDUCTIONS, LandHeldLong.ExemptionOrDednUs54Dtls, {
    countedBefore: LandHeldLong.CapgainonAssets,
  }),
  longTermChecks.VF_CG_TempFields_Percentage_LT,
  buyersOf(LandHeldLong),
  deductedFrom(LandHeldLong),
  ...countedLast(longTermChecks.CG_Preview_Temp_LTCGshare),
);

/**
 * The caller chooses the dates and their order; the section ends with a field of the short-term
 * table in any case.
 */
export const holding = (...dates: Field[]) =>
  section('How long was it held?', 'कितने समय तक धारण की गई?', ...dates, LandHeldBriefly.Temp_DOM);

/**
 * The two conditions under moves must exclude each other, or a row would go back and forth.
 * inParts pairs the single improvement cost of a short-term sale with the improvement rows of a
 * long-term one, as the two tables keep that cost in different shapes.
 */
export default page('schedule_cg_itr7/Schedule_CG_Long_Term_itr7', {
  title: ['Sale of land or building', 'भूमि या भवन का विक्रय'],
  help: [
    'If a tax return claimed depreciation on the building, enter it under “Other assets”: its gain is short-term. Depreciation only in the books does not count. The land belongs here.',
    'यदि किसी विवरणी में भवन पर अवक्षयण का दावा किया गया, तो उसे "अन्य आस्तियाँ" में भरें: उसका अभिलाभ अल्पकालिक है। केवल लेखा बहियों का अवक्षयण नहीं गिना जाता। भूमि यहीं आती है।',
  ],
  row: [LandHeldBriefly, LandHeldLong],
  moves: [
    { from: LandHeldBriefly, to: LandHeldLong, when: isHeldLong(LandHeldBriefly) },
    { from: LandHeldLong, to: LandHeldBriefly, when: isHeldShort(LandHeldLong) },
  ],
  inParts: { whole: LandHeldBriefly.ImproveCost, part: LandHeldLong.CostOfImprovementsDtls.ImproveCost },
  body: [
    holding(
      LandHeldBriefly.Disp_DateOfPurchase,
      LandHeldBriefly.DateOfPurchase,
      LandHeldBriefly.Disp_DateOfSale,
      LandHeldBriefly.DateOfSale,
    ),
    forRowsOf(LandHeldBriefly, shortTerm),
    forRowsOf(LandHeldLong, longTerm),
  ],
});
