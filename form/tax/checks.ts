import { rates } from '../../law/year';
import {
  checks,
  fails,
  all,
  greater,
  not,
  hasRows,
  silent,
  sum,
  isYes,
  atLeast,
  equal,
  warns,
  total,
  notEqual,
  rupees,
} from '../define';
import { OrgFirmInfo, FilingQuestions, FilingStatus } from '../general/fields';
import { Applies, ScheduleWizard } from '../ticks';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { IncomeByCountry } from '../schedules/foreign-income/fields';
import { ScheduleTR1 } from '../schedules/foreign-income/relief-fields';
import { TaxRelief, TaxPayableOnTI as Tax } from './fields';
import { normalIncome } from './totals';

export const taxChecks = checks({
  Temp_FSI_FSI_Data_Check: fails(
    all(greater(TaxRelief.TotTaxRelief, 0), not(hasRows(IncomeByCountry))),
    [
      'Tax relief is claimed, but Schedule FSI shows no income from outside India. Fill Schedule FSI first.',
      'कर राहत का दावा है, पर अनुसूची एफएसआई में भारत के बाहर की कोई आय नहीं है। पहले अनुसूची एफएसआई भरें।',
    ],
    { at: [IncomeByCountry.CountryCode] },
  ),
  // Never fails, because the general part already requires these persons.
  Temp_FSI_AuthorFounderDtls5percent_mandatory_check: silent,
  Temp_VF_Entity_IA_mandatory: fails(
    all(greater(sum(ScheduleI.AmountTaxedInAnyEarlierAY), 0), not(isYes(ScheduleWizard.iaFlg))),
    [
      'Schedule I shows accumulated income taxed in an earlier assessment year. Tick Schedule IA, which tells the year.',
      'अनुसूची "आई" में ऐसी संचित आय है जिस पर किसी पिछले निर्धारण वर्ष में कर लगा। अनुसूची आईए पर निशान लगाएँ, जो वह वर्ष बताती है।',
    ],
    { when: isYes(Applies.funds), at: [ScheduleWizard.iaFlg] },
  ),
  Temp_VF_Entity_DA_mandatory: fails(
    all(greater(sum(ScheduleD.AmountTaxedEarlierAY), 0), not(isYes(ScheduleWizard.daFlg))),
    [
      'Schedule D shows deemed application taxed in an earlier assessment year. Tick Schedule DA, which tells the year.',
      'अनुसूची डी में ऐसी उपयोजित मानी गई आय है जिस पर किसी पिछले निर्धारण वर्ष में कर लगा। अनुसूची डीए पर निशान लगाएँ, जो वह वर्ष बताती है।',
    ],
    { when: isYes(Applies.trust), at: [ScheduleWizard.daFlg] },
  ),
  TaxPayableOnTI_TempTI: fails(
    all(atLeast(normalIncome, rates.slabs[0].above + 10), equal(Tax.TaxAtNormalRates, 0)),
    [
      'No tax at normal rates is worked out, because the status or sub-status is missing. Choose both under “General information”.',
      'प्रास्थिति या उप-प्रास्थिति न होने से सामान्य दरों पर कर की संगणना नहीं हुई। "सामान्य जानकारी" में दोनों चुनें।',
    ],
    { at: [OrgFirmInfo.StatusOrCompanyType] },
  ),
  TaxRelief_TempVFSection90: warns(
    all(
      greater(total(ScheduleTR1.TaxReliefOutsideIndiaDTAA, ScheduleTR1.TaxReliefOutsideIndiaNotDTAA), 0),
      notEqual(FilingQuestions.ClaimUS9090A91Flg, 'Y'),
    ),
    [
      `${rupees(ScheduleTR1.TotalTaxReliefOutsideIndia)} of relief in Schedule TR are lost, as “General information” does not claim them. To get them, answer Yes there about sections 90, 90A and 91, and furnish Form 67. Is the relief to be given up?`,
      `अनुसूची टीआर में ${rupees(ScheduleTR1.TotalTaxReliefOutsideIndia)} की राहत नहीं मिलेगी, क्योंकि "सामान्य जानकारी" में उसका दावा नहीं है। पाने के लिए वहाँ धारा 90, 90क और 91 के प्रश्न में "हाँ" चुनें, और प्रपत्र 67 प्रस्तुत करें। क्या राहत छोड़नी है?`,
    ],
    { at: [FilingQuestions.ClaimUS9090A91Flg] },
  ),
  TaxRelief_TempVFSection91: fails(
    all(greater(TaxRelief.Section91, 0), equal(FilingStatus.ResidentialStatus, 'NRI')),
    [
      'Tax relief under section 91 is for residents only. Correct the residential status, or remove the relief in Schedule FSI.',
      'धारा 91 के अधीन कर राहत केवल निवासियों के लिए है। आवासीय प्रास्थिति सुधारें या अनुसूची एफएसआई से राहत हटाएँ।',
    ],
    { at: [FilingStatus.ResidentialStatus] },
  ),
  // Surcharge and cess are computed, so they can't be wrong.
  ComputationOfTaxLiability_Temp_Surcharge25ofSI: silent,
});

export const cessChecks = checks({
  ComputationOfTaxLiability_Temp1_EducationCess: silent,
  ComputationOfTaxLiability_Temp_EducationCess: silent,
});
