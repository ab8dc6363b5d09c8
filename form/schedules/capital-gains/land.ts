import {
  all,
  beside,
  equal,
  forRowsOf,
  isFilled,
  line,
  lookUp,
  minus,
  notEqual,
  page,
  rowsInEditor,
  rowsInList,
  section,
  shownWhen,
  statement,
  through,
  type Element,
  type Text,
} from '../../define';
import { costsOf, sparing } from './sales';
import { SaleofLandBuildLtcgType as Long, SaleofLandBuildStcgType as Short } from './land-fields';
import { isHeldLong, isHeldShort, longTermChecks, shortTermChecks } from './land-rules';

type Sale = typeof Short | typeof Long;

const DEDUCTIONS: Text = ['Deductions for new assets', 'नई आस्तियों के लिए कटौतियाँ'];

const considerationOf = ({ FullConsideration, PropertyValuation, FullConsideration50C }: Sale) =>
  line('a iii', FullConsideration50C, beside('a i', FullConsideration), beside('a ii', PropertyValuation));

const buyersOf = ({ TrnsfImmblPrprtyDtls: buyer }: Sale): Element =>
  rowsInEditor(['Buyers and property', 'क्रेता और संपत्ति'], buyer, {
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
        equal(buyer.CountryCode, '91'),
        lookUp(buyer.PinCode, 'loadpincodeData', { state: [buyer.New_StateCode, buyer.DispNewStateCode] }),
      ),
      shownWhen(notEqual(buyer.CountryCode, '91'), buyer.ZipCode),
      buyer.New_StateCode,
    ],
  });

const areDatesGiven = ({ DateOfPurchase, DateOfSale }: Sale) =>
  all(isFilled(DateOfPurchase), isFilled(DateOfSale));

const shortTerm = shownWhen(
  areDatesGiven(Short),
  statement(
    'Short-term gain',
    'अल्पकालिक अभिलाभ',
    through(
      sparing(Short.Balance),
      line(
        'A1 e',
        Short.CapgainonAssets,
        line('c', Short.Balance, considerationOf(Short), costsOf(Short)),
        minus('d', Short.ExemptionGrandTotal),
      ),
    ),
  ),
  rowsInList(DEDUCTIONS, Short.ExemptionOrDednUs54Dtls),
  shortTermChecks.VF_CG_TempFields_Percentage_ST,
  buyersOf(Short),
  shortTermChecks.CG_Preview_Temp_STCGshare,
);

const longTerm = shownWhen(
  areDatesGiven(Long),
  statement(
    'Long-term gain',
    'दीर्घकालिक अभिलाभ',
    through(
      sparing(Long.Balance),
      line(
        'B1 e',
        Long.CapgainonAssets,
        line(
          'c',
          Long.Balance,
          considerationOf(Long),
          minus(
            'b iv',
            Long.TotalDedn,
            line('b i', Long.AquisitCostIndex, beside('', Long.AquisitCost)),
            line('b ii', Long.ImproveCost),
            line('b iii', Long.ExpOnTrans),
          ),
        ),
        minus('d', Long.ExemptionGrandTotal),
      ),
    ),
  ),
  rowsInList(['Improvements', 'सुधार'], Long.CostOfImprovementsDtls),
  rowsInList(DEDUCTIONS, Long.ExemptionOrDednUs54Dtls),
  longTermChecks.VF_CG_TempFields_Percentage_LT,
  buyersOf(Long),
  longTermChecks.CG_Preview_Temp_LTCGshare,
);

export default page('schedule_cg_itr7/Schedule_CG_Long_Term_itr7', {
  title: ['Sale of land or building', 'भूमि या भवन का विक्रय'],
  help: [
    'A building on which depreciation was claimed belongs under "Other assets": its gain is short-term, however long it was held.',
    'जिस भवन पर अवक्षयण का दावा किया गया, वह "अन्य आस्तियाँ" में आता है: वह कितने ही समय तक धारित रहा हो, उसका अभिलाभ अल्पकालिक है।',
  ],
  edit: 'schedule_cg_itr7/Edit_Long_Term_itr7',
  row: [Short, Long],
  moves: [
    { from: Short, to: Long, when: isHeldLong(Short) },
    { from: Long, to: Short, when: isHeldShort(Long) },
  ],
  inParts: { whole: Short.ImproveCost, part: Long.CostOfImprovementsDtls.ImproveCost },
  body: [
    section(
      'How long was it held?',
      'कितने समय तक धारण की गई?',
      Short.Disp_DateOfPurchase,
      Short.DateOfPurchase,
      Short.Disp_DateOfSale,
      Short.DateOfSale,
      Short.Temp_DOM,
    ),
    forRowsOf(Short, shortTerm),
    forRowsOf(Long, longTerm),
  ],
});
