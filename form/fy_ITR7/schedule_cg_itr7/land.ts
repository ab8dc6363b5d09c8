/*
 * Declares the records for sales of land and buildings: one table for short-term sales, one for
 * long-term sales, an entity with gains by schedule item and an entity with the dates of a sale.
 * Only fields, labels and formats are set here; the sums appear in the labels, and no code here
 * works them out. The two tables run in parallel and differ where the long-term side needs
 * indexation and one more deduction section. The page of the year's gains lists both tables under
 * A1 and B1.
 */
import {
  amount,
  choice,
  date,
  entity,
  nested,
  oneOf,
  rate,
  shown,
  table,
  text,
  type OptionList,
} from '../../define';
import { AADHAAR, PAN, PIN_CODE, ZIP_CODE } from '../../formats';
import { COUNTRIES } from '../../options/countries';
import { STATES } from '../../options/states';

/**
 * Prefix of the path of each table and entity below; a change here moves them all together.
 */
const PLACE = 'ITRForm7.ScheduleCG.Land';

/**
 * Sections offered for a short-term sale. 54EC is left out because that deduction is for long-term
 * gains only. Each option is the stored code, then the English and the Hindi wording.
 */
const EXEMPTION_SEC_CODE: OptionList = {
  name: 'exemption-sec-code-71',
  options: [
    ['54D', 'Section 54D', 'धारा 54घ'],
    ['54G', 'Section 54G', 'धारा 54छ'],
    ['54GA', 'Section 54GA', 'धारा 54छक'],
  ],
};

/**
 * The long-term list: the three sections above plus 54EC. It has a name of its own, so the two
 * lists stay apart.
 */
const EXEMPTION_SEC_CODE_2: OptionList = {
  name: 'exemption-sec-code-2-71',
  options: [
    ['54D', 'Section 54D', 'धारा 54घ'],
    ['54EC', 'Section 54EC', 'धारा 54ङग'],
    ['54G', 'Section 54G', 'धारा 54छ'],
    ['54GA', 'Section 54GA', 'धारा 54छक'],
  ],
};

/**
 * The labels give the chain from price to gain. With 1,000,000 adopted under section 50C (a iii)
 * and costs of 600,000, 50,000 and 20,000, TotalDedn (b iv) is 670,000 and Balance (c) is 330,000;
 * a deduction (d) of 100,000 leaves CapgainonAssets at 230,000. Balance and gain may be negative,
 * so do not cut them off at zero. The nested groups hold the deduction by section and the buyer
 * with the property's address. DispNewStateCode is tied to its partner by the string
 * New_StateCode, so rename both together.
 */
export const SaleofLandBuildStcgType = table('SaleofLandBuildStcgType', `${PLACE}.SaleofLandBuildStcgType`, {
  FullConsideration: amount(
    'Full value of consideration received or receivable',
    'प्राप्त या प्राप्य प्रतिफल का पूरा मूल्य',
  ),
  PropertyValuation: amount(
    'Value of property as per stamp valuation authority',
    'स्टाम्प मूल्यांकन प्राधिकारी के अनुसार संपत्ति का मूल्य',
  ),
  FullConsideration50C: amount(
    'Full value of consideration adopted as per section 50C',
    'धारा 50ग के अनुसार प्रतिफल का पूरा मूल्य',
  ),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  Balance: amount('Balance (a iii - b iv; a loss is below zero)', 'शेष (a iii - b iv; हानि ऋणात्मक)'),
  ExemptionGrandTotal: amount('Deduction under section 54D/54G/54GA', 'धारा 54घ, 54छ या 54छक के अधीन कटौती'),
  CapgainonAssets: amount(
    'Short-term capital gain on this property (c - d; a loss is below zero)',
    'इस संपत्ति पर अल्पकालिक पूंजी अभिलाभ (c - d; हानि ऋणात्मक)',
  ),
  ExemptionOrDednUs54Dtls: nested(['', ''], {
    ExemptionSecCode: oneOf(
      'Section under which the deduction is claimed',
      'कटौती के दावे की धारा',
      EXEMPTION_SEC_CODE,
    ),
    ExemptionAmount: amount('Amount of the deduction', 'कटौती की राशि'),
  }),
  TrnsfImmblPrprtyDtls: nested(['', ''], {
    NameOfBuyer: text('Name of buyer', 'क्रेता का नाम', { length: 125 }),
    PANofBuyer: text('PAN of buyer', 'क्रेता का पैन', { format: PAN }),
    AadhaarOfBuyer: text('Aadhaar number of buyer', 'क्रेता की आधार संख्या', { format: AADHAAR }),
    PercentageShare: rate('Percentage share', 'हिस्से का प्रतिशत'),
    Amount: amount('Amount', 'राशि'),
    AddressOfProperty: text('Address of property', 'संपत्ति का पता', { length: 125 }),
    CountryCode: choice('Country', 'देश', COUNTRIES),
    PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    New_StateCode: choice('State', 'राज्य', STATES),
    DispNewStateCode: shown('New_StateCode'),
  }),
});

/**
 * Same chain as the short-term table, with indexation added. Two acquisition costs stand side by
 * side, with and without indexation, while the total has only three terms, so they must not both
 * be added. ImproveCost occurs twice with different meanings: at the top level it includes
 * indexation, inside CostOfImprovementsDtls it does not, and there CostOfImpIndex is the indexed
 * figure. For an improvement of 100,000 indexed to 150,000, the nested ImproveCost is 100,000 and
 * the indexed figure 150,000. Choose the field by its level, not by its name.
 */
export const SaleofLandBuildLtcgType = table('SaleofLandBuildLtcgType', `${PLACE}.SaleofLandBuildLtcgType`, {
  FullConsideration: amount(
    'Full value of consideration received or receivable',
    'प्राप्त या प्राप्य प्रतिफल का पूरा मूल्य',
  ),
  PropertyValuation: amount(
    'Value of property as per stamp valuation authority',
    'स्टाम्प मूल्यांकन प्राधिकारी के अनुसार संपत्ति का मूल्य',
  ),
  FullConsideration50C: amount(
    'Full value of consideration adopted as per section 50C',
    'धारा 50ग के अनुसार प्रतिफल का पूरा मूल्य',
  ),
  AquisitCost: amount('Cost of acquisition without indexation', 'सूचकांकन के बिना अर्जन की लागत'),
  AquisitCostIndex: amount('Cost of acquisition with indexation', 'सूचकांकन सहित अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement with indexation', 'सूचकांकन सहित सुधार की लागत'),
  ExpOnTrans: amount(
    'Expenditure wholly and exclusively in connection with transfer',
    'अंतरण के संबंध में पूर्णतः और अनन्यतः किया गया व्यय',
  ),
  TotalDedn: amount('Total (b i + b ii + b iii)', 'योग (b i + b ii + b iii)'),
  Balance: amount('Balance (a iii - b iv; a loss is below zero)', 'शेष (a iii - b iv; हानि ऋणात्मक)'),
  ExemptionGrandTotal: amount(
    'Deduction under section 54D/54EC/54G/54GA',
    'धारा 54घ, 54ङग, 54छ या 54छक के अधीन कटौती',
  ),
  CapgainonAssets: amount(
    'Long-term capital gain on this property (c - d; a loss is below zero)',
    'इस संपत्ति पर दीर्घकालिक पूंजी अभिलाभ (c - d; हानि ऋणात्मक)',
  ),
  CostOfImprovementsDtls: nested(['', ''], {
    ImproveCost: amount('Cost of improvement without indexation', 'सूचकांकन के बिना सुधार की लागत'),
    ImproveDate: date('Date of improvement', 'सुधार की तारीख'),
    CostOfImpIndex: amount('Cost of improvement with indexation', 'सूचकांकन सहित सुधार की लागत'),
  }),
  ExemptionOrDednUs54Dtls: nested(['', ''], {
    ExemptionSecCode: choice(
      'Section under which the deduction is claimed',
      'कटौती के दावे की धारा',
      EXEMPTION_SEC_CODE_2,
    ),
    ExemptionAmount: amount('Amount of the deduction', 'कटौती की राशि'),
  }),
  TrnsfImmblPrprtyDtls: nested(['', ''], {
    NameOfBuyer: text('Name of buyer', 'क्रेता का नाम', { length: 125 }),
    PANofBuyer: text('PAN of buyer', 'क्रेता का पैन', { format: PAN }),
    AadhaarOfBuyer: text('Aadhaar number of buyer', 'क्रेता की आधार संख्या', { format: AADHAAR }),
    PercentageShare: rate('Percentage share', 'हिस्से का प्रतिशत'),
    Amount: amount('Amount', 'राशि'),
    AddressOfProperty: text('Address of property', 'संपत्ति का पता', { length: 125 }),
    CountryCode: choice('Country', 'देश', COUNTRIES),
    PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    New_StateCode: choice('State', 'राज्य', STATES),
    DispNewStateCode: shown('New_StateCode'),
  }),
});

/**
 * Gains keyed by schedule item. By their labels the two property figures carry no floor, while the
 * securities figures are nil for a loss: a result of -40,000 is held as 0, and one of 40,000 stays
 * as it is. A floored figure cannot tell a loss from no gain at all, so a loss has to be read from
 * somewhere else.
 */
export const GAIN = entity('GAIN', `${PLACE}.GAIN`, {
  A1e: amount('Short-term capital gains on immovable property', 'स्थावर संपत्ति पर अल्पकालिक पूंजी अभिलाभ'),
  B1e: amount('Long-term capital gains on immovable property', 'स्थावर संपत्ति पर दीर्घकालिक पूंजी अभिलाभ'),
  B4: amount(
    'The same, nil for a loss',
    'सूचीबद्ध प्रतिभूतियों और शून्य कूपन बंधपत्रों पर दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  B7US: amount(
    'Long-term capital gain on unlisted securities, nil for a loss',
    'असूचीबद्ध प्रतिभूतियों पर दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  B7URS: amount(
    'Long-term capital gain on units bought in foreign currency by an overseas fund, nil for a loss',
    'विदेशी निधि द्वारा विदेशी मुद्रा में क्रय की गई यूनिटों पर दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  B7GDR: amount(
    'Long-term capital gain on bonds or Global Depository Receipts bought in foreign currency, nil for a loss',
    'विदेशी मुद्रा में क्रय किए गए बंधपत्रों या वैश्विक निक्षेपागार रसीदों पर दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  B7FII: amount(
    'Long-term capital gain on securities of a foreign institutional investor, nil for a loss',
    'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियों पर दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
  B8c: amount(
    'The same, nil for a loss',
    'विदेशी संस्थागत विनिधानकर्ता का धारा 112क के अधीन दीर्घकालिक पूंजी अभिलाभ (हानि हो तो शून्य)',
  ),
});

/**
 * A single record, not a table. Each date has a Disp_ companion that refers to it by name in a
 * string, which the compiler may not follow on a rename. Change the key and the string together.
 */
export const SaleofLand = entity('SaleofLand', `${PLACE}.SaleofLand`, {
  Disp_DateOfPurchase: shown('DateOfPurchase'),
  DateOfPurchase: date('Date of purchase or acquisition', 'क्रय या अर्जन की तारीख'),
  Disp_DateOfSale: shown('DateOfSale'),
  DateOfSale: date('Date of sale', 'विक्रय की तारीख'),
  Term: amount('S short-term, L long-term', 'S अल्पकालिक, L दीर्घकालिक'),
});
