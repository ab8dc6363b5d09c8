/*
 * Declares the ten tables of the foreign assets schedule: accounts and holdings first, then
 * interests, property and other assets, then signing authority, trusts and other income. Nearly
 * the same questions recur from table to table, but the keys differ, so a key seen in one table
 * can't be assumed in the next. The tables on accounts, holdings and insurance report balances or
 * values and gross receipts. The later ones also say how much income is offered in this return,
 * and in which schedule and item.
 */
import { amount, choice, date, shown, table, text, yesNo, type OptionList } from '../../define';
import { ZIP_CODE } from '../../formats';
import { COUNTRIES } from '../../options/countries';

/**
 * Each table adds its own name to this prefix, so the table name and the last step of its path
 * have to be changed together.
 */
const PLACE = 'ITRForm7.ScheduleFA';

/**
 * An option is its stored code, then the English and the Hindi label. Only the custodial account
 * table uses this list, to say what its gross amount consists of.
 */
const NATURE_OF_AMOUNT: OptionList = {
  name: 'nature-of-amount-93',
  options: [
    ['I', 'Interest', 'ब्याज'],
    ['D', 'Dividend', 'लाभांश'],
    ['S', 'Proceeds from sale or redemption of financial assets', 'वित्तीय आस्तियों के विक्रय या मोचन से आगम'],
    ['O', 'Other income', 'अन्य आय'],
  ],
};

/**
 * The peak is keyed PeakBalanceDuringYear here but PeakBalanceDuringPeriod in the next two tables.
 * Since the page asks for the peak at the rate of its day and the closing balance at that of 31
 * December, the closing figure in rupees can exceed the peak: 1,000 units at 80 give 80,000, while
 * 990 units at 83 give 82,170. DispAccOpenDate refers to AccOpenDate by its key, so renaming one
 * means changing the other.
 */
export const DetailsForiegnBank = table('DetailsForiegnBank', `${PLACE}.DetailsForiegnBank`, {
  CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
  Bankname: amount('Name of financial institution', 'वित्तीय संस्था का नाम'),
  AddressOfBank: text('Address of financial institution', 'वित्तीय संस्था का पता', { length: 125 }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  ForeignAccountNumber: text('Account number', 'खाता संख्या', { length: 125 }),
  OwnerStatus: text('Status', 'प्रास्थिति', { length: 125 }),
  DispAccOpenDate: shown('AccOpenDate'),
  AccOpenDate: date('Account opening date', 'खाता खोलने की तारीख'),
  PeakBalanceDuringYear: amount('Peak balance during the period', 'अवधि में अधिकतम शेष'),
  ClosingBalance: amount('Closing balance', 'अंतिम शेष'),
  IntrstAccured: amount(
    'Gross interest paid/credited to the account during the period',
    'अवधि में भुगतान किया गया या खाते में जमा सकल ब्याज',
  ),
});

/**
 * Unlike the bank table, which reports interest alone, this one takes a gross amount of several
 * kinds, so NatureOfAmount has to be read together with GrossAmtPaidCredited. The institution and
 * account number also have other keys here: FinancialInstName and AccountNumber instead of
 * Bankname and ForeignAccountNumber.
 */
export const DtlsForeignCustodialAcc = table('DtlsForeignCustodialAcc', `${PLACE}.DtlsForeignCustodialAcc`, {
  CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
  FinancialInstName: text('Name of financial institution', 'वित्तीय संस्था का नाम', { length: 125 }),
  FinancialInstAddress: text('Address of financial institution', 'वित्तीय संस्था का पता', { length: 125 }),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  AccountNumber: text('Account number', 'खाता संख्या', { length: 125 }),
  Status: text('Status', 'प्रास्थिति', { length: 125 }),
  DispAccOpenDate: shown('AccOpenDate'),
  AccOpenDate: date('Account opening date', 'खाता खोलने की तारीख'),
  PeakBalanceDuringPeriod: amount('Peak balance during the period', 'अवधि में अधिकतम शेष'),
  ClosingBalance: amount('Closing balance', 'अंतिम शेष'),
  NatureOfAmount: choice('Nature of the amount', 'राशि की प्रकृति', NATURE_OF_AMOUNT),
  GrossAmtPaidCredited: amount(
    'Gross amount paid/credited to the account during the period',
    'अवधि में भुगतान की गई या खाते में जमा सकल राशि',
  ),
});

/**
 * The two balance keys hold the value of an investment here, not money in an account. Receipts are
 * kept apart: what the holding paid goes in TotGrossAmtPaidCredited, and what its sale or
 * redemption brought goes in TotGrossProceeds. A dividend of 5,000 and a sale for 60,000 are
 * therefore two entries, not one of 65,000.
 */
export const DtlsForeignEquityDebtInterest = table(
  'DtlsForeignEquityDebtInterest',
  `${PLACE}.DtlsForeignEquityDebtInterest`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    NameOfEntity: text('Name of entity', 'इकाई का नाम', { length: 125 }),
    AddressOfEntity: text('Address of entity', 'इकाई का पता', { length: 125 }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    NatureOfEntity: text('Nature of entity', 'इकाई की प्रकृति', { length: 125 }),
    InterestAcquiringDate: date('Date of acquiring the interest', 'हित के अर्जन की तारीख'),
    InitialValOfInvstmnt: amount('Initial value of the investment', 'विनिधान का आरंभिक मूल्य'),
    PeakBalanceDuringPeriod: amount(
      'Peak value of investment during the period',
      'अवधि में विनिधान का अधिकतम मूल्य',
    ),
    ClosingBalance: amount('Closing value', 'विनिधान का अंतिम मूल्य'),
    TotGrossAmtPaidCredited: amount(
      'Total gross amount paid/credited with respect to the holding during the period',
      'अवधि में धारित हित के संबंध में भुगतान की गई या जमा कुल सकल राशि',
    ),
    TotGrossProceeds: amount(
      'Total gross proceeds from sale or redemption of investment during the period',
      'अवधि में विनिधान के विक्रय या मोचन से कुल सकल आगम',
    ),
  },
);

/**
 * A contract has one value, cash or surrender, instead of a peak and a closing balance.
 * TotGrossAmtPaidCredited is also a key of the equity and debt table, where it concerns a holding,
 * so the table must be known before the figure is read.
 */
export const DtlsForeignCashValueInsurance = table(
  'DtlsForeignCashValueInsurance',
  `${PLACE}.DtlsForeignCashValueInsurance`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    FinancialInstName: text(
      'Name of financial institution in which insurance contract held',
      'बीमा संविदा वाली वित्तीय संस्था का नाम',
      { length: 125 },
    ),
    FinancialInstAddress: text('Address of financial institution', 'वित्तीय संस्था का पता', { length: 125 }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    ContractDate: date('Date of contract', 'संविदा की तारीख'),
    CashValOrSurrenderVal: amount(
      'The cash value or surrender value of the contract',
      'संविदा का नकद मूल्य या अभ्यर्पण मूल्य',
    ),
    TotGrossAmtPaidCredited: amount(
      'Total gross amount paid/credited with respect to the contract during the period',
      'अवधि में संविदा के संबंध में भुगतान की गई या जमा कुल सकल राशि',
    ),
  },
);

/**
 * IncFromInt is what accrued, and IncTaxAmt is the part that is taxable and offered in this
 * return: 50,000 may accrue while 30,000 is offered. IncTaxSch and IncTaxSchNo then point to the
 * schedule and item where that part appears. The investment is given at cost, so it can't be
 * compared with the peak values of the earlier tables.
 */
export const DetailsFinancialInterest = table(
  'DetailsFinancialInterest',
  `${PLACE}.DetailsFinancialInterest`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    NatureOfEntity: text('Nature of entity', 'इकाई की प्रकृति', { length: 125 }),
    NameOfEntity: text('Name of the entity', 'इकाई का नाम', { length: 125 }),
    AddressOfEntity: text('Address of the entity', 'इकाई का पता', { length: 125 }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    NatureOfInt: text(
      'Nature of interest: direct, beneficial owner, beneficiary',
      'हित की प्रकृति: प्रत्यक्ष स्वामी, हिताधिकारी स्वामी या हिताधिकारी',
      { length: 125 },
    ),
    DateHeld: date('Date since held', 'वह तारीख जिससे हित धारित है'),
    TotalInvestment: amount('Total investment (at cost)', 'कुल विनिधान (लागत पर)'),
    IncFromInt: amount('Income accrued from such interest', 'हित से प्रोद्भूत आय'),
    NatureOfInc: amount('Nature of income', 'आय की प्रकृति'),
    IncTaxAmt: amount(
      'Income taxable and offered in this return: amount',
      'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
    ),
    IncTaxSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
    IncTaxSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
  },
);

/**
 * A property is identified by its address alone, as there is no name field. The income is keyed
 * IncDrvProperty, while the three fields on the income offered have the same keys as in the table
 * of financial interests.
 */
export const DetailsImmovableProperty = table(
  'DetailsImmovableProperty',
  `${PLACE}.DetailsImmovableProperty`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    AddressOfProperty: text('Address of the property', 'संपत्ति का पता', { length: 125 }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    Ownership: text(
      'Ownership: direct, beneficial owner, beneficiary',
      'स्वामित्व: प्रत्यक्ष स्वामी, हिताधिकारी स्वामी या हिताधिकारी',
      { length: 125 },
    ),
    DateOfAcq: date('Date of acquisition', 'अर्जन की तारीख'),
    TotalInvestment: amount('Total investment (at cost)', 'कुल विनिधान (लागत पर)'),
    IncDrvProperty: amount('Income derived from the property', 'संपत्ति से व्युत्पन्न आय'),
    NatureOfInc: amount('Nature of income', 'आय की प्रकृति'),
    IncTaxAmt: amount(
      'Income taxable and offered in this return: amount',
      'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
    ),
    IncTaxSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
    IncTaxSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
  },
);

/**
 * This table has a ZIP code but no address, so the asset is described by NatureOfAsset and its
 * country. Its income is keyed IncDrvAsset; apart from that, it follows the property table from
 * Ownership onwards.
 */
export const DetailsOthAssets = table('DetailsOthAssets', `${PLACE}.DetailsOthAssets`, {
  CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
  ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
  NatureOfAsset: text('Nature of asset', 'आस्ति की प्रकृति', { length: 125 }),
  Ownership: text(
    'Ownership: direct, beneficial owner, beneficiary',
    'स्वामित्व: प्रत्यक्ष स्वामी, हिताधिकारी स्वामी या हिताधिकारी',
    { length: 125 },
  ),
  DateOfAcq: date('Date of acquisition', 'अर्जन की तारीख'),
  TotalInvestment: amount('Total investment (at cost)', 'कुल विनिधान (लागत पर)'),
  IncDrvAsset: amount('Income derived from the asset', 'आस्ति से व्युत्पन्न आय'),
  NatureOfInc: amount('Nature of income', 'आय की प्रकृति'),
  IncTaxAmt: amount(
    'Income taxable and offered in this return: amount',
    'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
  ),
  IncTaxSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
  IncTaxSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
});

/**
 * The (7) in the label of IncAccuredInAcc means IncAccuredTaxFlag: the income is asked for only if
 * the answer there is yes. The key passed to yesNo repeats the name of the field, so the two have
 * to be renamed together. From here on, the fields on the income offered begin with IncOffered
 * instead of IncTax, and code that handles the schedule as a whole must know both forms.
 */
export const DetailsOfAccntsHvngSigningAuth = table(
  'DetailsOfAccntsHvngSigningAuth',
  `${PLACE}.DetailsOfAccntsHvngSigningAuth`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    NameOfInstitution: text(
      'Name of the institution in which the account is held',
      'उस संस्था का नाम जिसमें खाता है',
      { length: 125 },
    ),
    AddressOfInstitution: text('Address of the institution', 'संस्था का पता', { length: 125 }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    NameMentionedInAccnt: text('Name of the account holder', 'खाताधारक का नाम', { length: 125 }),
    InstitutionAccountNumber: text('Account number', 'खाता संख्या', { length: 125 }),
    PeakBalanceOrInvestment: amount('Peak balance/investment during the year', 'वर्ष में अधिकतम शेष या विनिधान'),
    IncAccuredTaxFlag: yesNo(
      'Whether income accrued is taxable in your hands?',
      'क्या प्रोद्भूत आय संगठन के हाथों में कर योग्य है?',
      { key: 'IncAccuredTaxFlag' },
    ),
    IncAccuredInAcc: amount(
      'If (7) is yes, income accrued in the account',
      'यदि (7) हाँ है, तो खाते में प्रोद्भूत आय',
    ),
    IncOfferedAmt: amount(
      'Income taxable and offered in this return: amount',
      'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
    ),
    IncOfferedSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
    IncOfferedSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
  },
);

/**
 * The same condition is numbered (8) here, and it means IncDrvTaxFlag; column numbers hold only
 * within their own table. The other trustees, the settlor and the beneficiaries each have one name
 * field and one address field, so several people share a single text of length 125. DispDateHeld
 * refers to DateHeld by its key.
 */
export const DetailsOfTrustOutIndiaTrustee = table(
  'DetailsOfTrustOutIndiaTrustee',
  `${PLACE}.DetailsOfTrustOutIndiaTrustee`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    NameOfTrust: text('Name of the trust', 'न्यास का नाम', { length: 125 }),
    AddressOfTrust: text('Address of the trust', 'न्यास का पता', { length: 125 }),
    NameOfOtherTrustees: text('Name of trustees', 'न्यासियों के नाम', { length: 125 }),
    AddressOfOtherTrustees: text('Address of trustees', 'न्यासियों के पते', { length: 125 }),
    NameOfSettlor: text('Name of settlor', 'व्यवस्थापक का नाम', { length: 125 }),
    AddressOfSettlor: text('Address of settlor', 'व्यवस्थापक का पता', { length: 125 }),
    NameOfBeneficiaries: text('Name of beneficiaries', 'हिताधिकारियों के नाम', { length: 125 }),
    AddressOfBeneficiaries: text('Address of beneficiaries', 'हिताधिकारियों के पते', { length: 125 }),
    DispDateHeld: shown('DateHeld'),
    DateHeld: date('Date since position held', 'वह तारीख जिससे पद धारित है'),
    IncDrvTaxFlag: yesNo(
      'Whether income derived is taxable in your hands?',
      'क्या व्युत्पन्न आय संगठन के हाथों में कर योग्य है?',
      { key: 'IncDrvTaxFlag' },
    ),
    IncDrvFromTrust: amount(
      'If (8) is yes, income derived from the trust',
      'यदि (8) हाँ है, तो न्यास से व्युत्पन्न आय',
    ),
    IncOfferedAmt: amount(
      'Income taxable and offered in this return: amount',
      'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
    ),
    IncOfferedSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
    IncOfferedSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
  },
);

/**
 * IncDerived is asked for whatever the answer to the flag, unlike in the two tables above, where
 * the income depends on a yes. If 40,000 is derived but not taxable, the 40,000 is still entered.
 * The flag is keyed New_IncDrvTaxFlag, with a prefix that the trust table's flag lacks.
 */
export const DetailsOfOthSourcesIncOutsideIndia = table(
  'DetailsOfOthSourcesIncOutsideIndia',
  `${PLACE}.DetailsOfOthSourcesIncOutsideIndia`,
  {
    CountryCode: choice('Country name and code', 'देश का नाम और कोड', COUNTRIES),
    NameOfPerson: text('Name of the person from whom derived', 'उस व्यक्ति का नाम जिससे आय व्युत्पन्न हुई', {
      length: 125,
    }),
    AddressOfPerson: text('Address of the person from whom derived', 'उस व्यक्ति का पता जिससे आय व्युत्पन्न हुई', {
      length: 125,
    }),
    ZipCode: text('ZIP code', 'ज़िप कोड', { format: ZIP_CODE }),
    IncDerived: amount('Income derived', 'व्युत्पन्न आय'),
    NatureOfInc: amount('Nature of income', 'आय की प्रकृति'),
    New_IncDrvTaxFlag: yesNo('Whether taxable in your hands?', 'क्या आय संगठन के हाथों में कर योग्य है?', {
      key: 'New_IncDrvTaxFlag',
    }),
    IncOfferedAmt: amount(
      'Income taxable and offered in this return: amount',
      'इस विवरणी में कर के लिए प्रस्तुत कर योग्य आय: राशि',
    ),
    IncOfferedSch: text('Schedule where offered', 'प्रस्तुत आय की अनुसूची', { length: 125 }),
    IncOfferedSchNo: amount('Item number of schedule', 'अनुसूची की मद संख्या'),
  },
);
