import { rateOf, rates } from '../../law/year';
import { amount, checkLine, date, en, entity, hi, text, yesNo } from '../define';
import { BSR_CODE, CHALLAN } from '../formats';

const PLACE = 'ITRForm7.PartBTTI';
const [{ above: taxFree }] = rates.slabs;
const { percent: highest } = rates.slabs.at(-1)!;
/** The rate of each of the lower slabs, with the amount at which the next slab begins. */
const lowerSlabs = rates.slabs
  .slice(1)
  .map(({ above }, i) => ({ upTo: above, percent: rates.slabs[i].percent }));

export const TaxPayableOnTI = entity('TaxPayableOnTI', `${PLACE}.TaxPayableOnTI`, {
  TaxAtNormalRates: amount('Tax at normal rates', 'सामान्य दरों पर कर', {
    help: [
      `Trusts, societies, parties and juridical persons: nil up to ${en(taxFree)}, ${lowerSlabs.map(({ upTo, percent }) => `${percent}% up to ${en(upTo)}, `).join('')}${highest}% above. Foreign companies ${rates.foreignCompany}%, all others ${rates.withoutSlabs}%.`,
      `न्यास, सोसाइटी, दल और विधिक व्यक्ति: ${hi(taxFree)} तक शून्य, ${lowerSlabs.map(({ upTo, percent }) => `${hi(upTo)} तक ${percent} %, `).join('')}उससे ऊपर ${highest} %। विदेशी कंपनी ${rates.foreignCompany} %, अन्य सभी ${rates.withoutSlabs} %।`,
    ],
  }),
  TaxAtSpecialRates: amount('Tax at special rates', 'विशेष दरों पर कर'),
  TaxUs115BBC: amount(
    `Tax on anonymous donations under section 115BBC at ${rateOf('5BBC')}%`,
    `धारा 115खखग के अधीन ${rateOf('5BBC')} % पर कर योग्य अनाम संदानों पर कर`,
    { countedLast: true },
  ),
  TaxUs115BBI: amount(
    `Tax on income chargeable under section 115BBI at ${rateOf('5BBI')}%`,
    `धारा 115खखझ के अधीन ${rateOf('5BBI')} % पर प्रभार्य आय पर कर`,
    { countedLast: true },
  ),
  TaxAtMarginalRate: amount('Tax at maximum marginal rate', 'अधिकतम सीमांत दर पर कर'),
  RebateOnAgricultureInc: amount('Rebate on agricultural income', 'कृषि आय पर रिबेट'),
  /** Both amounts include cess, but no surcharge. */
  ByRatesTaken: amount('Tax at normal rates as computed here', 'यहाँ संगणित सामान्य दरों पर कर', { json: false }),
  ByLowerRates: amount('Tax at the lower rates that may apply', 'कम दरों पर कर, जो लागू हो सकती हैं', {
    json: false,
  }),
  LessByForm10: amount('Tax saved, without the interest on it', 'बचने वाला कर, उस पर ब्याज के बिना', {
    json: false,
    forFilling: true,
  }),
  TaxPayableOnTotInc: amount(
    'Tax payable on total income (1a + 1b + 1c + 1d + 1e - 1f)',
    'कुल आय पर देय कर (1a + 1b + 1c + 1d + 1e - 1f)',
  ),
});

export const ComputationOfTaxLiability = entity(
  'ComputationOfTaxLiability',
  `${PLACE}.ComputationOfTaxLiability`,
  {
    Surcharge25ofSI: amount(
      `Surcharge at ${rates.unexplainedIncomeSurcharge}% of the tax under section 115BBE`,
      `धारा 115खखङ के अधीन कर पर ${rates.unexplainedIncomeSurcharge} % अधिभार`,
    ),
    SurchargeOnTaxPayable: amount(
      'Surcharge on the rest of the tax payable, after marginal relief',
      'शेष देय कर पर अधिभार, सीमांत राहत के बाद',
    ),
    Surcharge15ofSI_temp: amount(
      `Surcharge at no more than ${rates.cappedSurcharge}% on gains under 111A, 112, 112A, 115AD(1)(b) and on dividends`,
      `धारा 111क, 112, 112क, 115कघ(1)(ख) के अभिलाभ और लाभांश पर अधिकतम ${rates.cappedSurcharge} % अधिभार`,
    ),
    TotalSurcharge: amount('Total surcharge', 'कुल अधिभार'),
    EducationCess: amount(
      `Health and education cess at ${rates.healthAndEducationCess}% on (1g + 2 iii)`,
      `(1g + 2 iii) पर ${rates.healthAndEducationCess} % स्वास्थ्य और शिक्षा उपकर`,
    ),
    GrossTaxLiability: amount('Gross tax liability (1g + 2 iii + 3)', 'सकल कर दायित्व (1g + 2 iii + 3)'),
    NetTaxLiability: amount('Net tax liability (4 - 5c)', 'शुद्ध कर दायित्व (4 - 5c)'),
    AggregateTaxInterestLiability: amount('Aggregate liability (6 + 7e)', 'समग्र दायित्व (6 + 7e)'),
  },
);

export const TaxRelief = entity('TaxRelief', `${PLACE}.TaxRelief`, {
  Section90: amount('Tax relief: section 90 / 90A', 'कर राहत: धारा 90 या 90क'),
  Section91: amount('Tax relief: section 91', 'कर राहत: धारा 91'),
  TotTaxRelief: amount('Total relief (5a + 5b)', 'कुल राहत (5a + 5b)'),
});

export const IntrstPay = entity('IntrstPay', `${PLACE}.IntrstPay`, {
  IntrstPayUs234A: amount(
    'Interest for default in furnishing the return (section 234A)',
    'विवरणी प्रस्तुत करने में व्यतिक्रम के लिए ब्याज (धारा 234क)',
  ),
  IntrstPayUs234B: amount(
    'Interest for default in payment of advance tax (section 234B)',
    'अग्रिम कर के भुगतान में व्यतिक्रम के लिए ब्याज (धारा 234ख)',
  ),
  IntrstPayUs234C: amount(
    'Interest for deferment of advance tax (section 234C)',
    'अग्रिम कर के आस्थगन के लिए ब्याज (धारा 234ग)',
  ),
  LateFilingFee234F: amount(
    'Fee for default in furnishing the return (section 234F)',
    'विवरणी प्रस्तुत करने में व्यतिक्रम के लिए शुल्क (धारा 234च)',
  ),
  TotalIntrstPay: amount(
    'Total interest and fee payable (7a + 7b + 7c + 7d)',
    'कुल देय ब्याज और शुल्क (7a + 7b + 7c + 7d)',
  ),
});

export const TaxPaid = entity('TaxPaid', `${PLACE}.TaxPaid`, {
  BalTaxPayable: amount('Amount payable (if 8 is greater than 9e)', 'देय राशि (यदि पंक्ति 8 पंक्ति 9e से अधिक हो)'),
});

export const Refund = entity('Refund', `${PLACE}.Refund`, {
  RefundDue: amount('Refund (if 9e is greater than 8)', 'प्रतिदाय (यदि पंक्ति 9e पंक्ति 8 से अधिक हो)'),
  NetTaxPyblOn115TDInc: amount(
    'Net tax payable on accreted income, with interest under 115TE',
    'अनुवृद्ध आय पर देय शुद्ध कर, धारा 115नङ के अधीन ब्याज सहित',
  ),
});

export const AbroadQuestions = entity('', PLACE, {
  AssetOutsideIndiaFlg: yesNo(
    'At any time in the previous year: an asset outside India (held or as beneficiary), signing authority in an account outside India, or income from a source outside India?',
    'क्या पूर्ववर्ष में किसी भी समय संगठन के पास भारत के बाहर कोई आस्ति (स्वामी या हिताधिकारी के रूप में), भारत के बाहर के किसी खाते में हस्ताक्षर का अधिकार या भारत के बाहर के किसी स्रोत से आय थी?',
  ),
});

export const PaymentForPartBTTI = entity('PaymentForPartBTTI', `${PLACE}.PaymentForPartBTTI`, {
  NewOthers: amount('Others (fee under section 234F)', 'अन्य (धारा 234च के अधीन शुल्क)'),
  TempSurchargeRatio: checkLine({ silent: true }),
  TempInterestWithout234F: checkLine({ silent: true }),
  NewInterest: amount('Interest', 'ब्याज'),
  NewEduCess: amount('Cess', 'उपकर'),
  NewSurcharge: amount('Surcharge', 'अधिभार'),
  NewBasicTax: amount('Basic tax', 'मूल कर'),
  NewBSRCode: text('BSR code (7 digits)', 'बीएसआर कोड (7 अंक)', { format: BSR_CODE }),
  NewDateOfDeposit: date('Date of deposit', 'जमा करने की तारीख'),
  NewSrlNoOfChallan: text('Serial number (5 digits)', 'क्रम संख्या (5 अंक)', { format: CHALLAN }),
  NewTaxPaid: amount('Amount of the challan', 'चालान की राशि'),
});
