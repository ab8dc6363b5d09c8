/*
 * Compares pass-through income with the schedules it flows into, and lays out the page listing the
 * trusts and funds. The checks read sums over all funds: OfAllFunds and PassedThrough from
 * totals.ts, and direct sums over PassThroughFunds rows. Only the capital gains check is a fails;
 * the other three are warns. All use a strict greater, so equal amounts raise nothing.
 * mustApplyIncome divides the work: the dividend check is off while it holds, when
 * PassedThrough.dividends is 0 anyway, and the exempt income check runs only then.
 */
import { gainRates } from '../../../law/year';
import {
  all,
  checks,
  fails,
  formula,
  greater,
  isOneOf,
  not,
  page,
  rowsOnPages,
  rupees,
  sum,
  total,
  warns,
} from '../../define';
import { isExempt } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { incomeChecks } from '../aggregate-income/checks';
import { ShortTermGains } from '../capital-gains/deemed-and-pass-through-fields';
import { OtherSources } from '../other-sources/fields';
import { OthersGrossDtls, PTIOthersGrossDtls } from '../other-sources/special-rate-fields';
import { OfAllFunds, PassedThrough } from './totals';
import { PassThroughFunds } from './fields';
import { DIVIDENDS } from '../../options/other-sources';

/** Checks that compare this schedule with the schedules of the heads. */
export const headChecks = checks({
  TempPassThroughIncome_HPPassThroughIncome: warns(
    greater(OfAllFunds.tdsAboveRent, OfAllFunds.rentBelowTds),
    [
      `The TDS of ${rupees(OfAllFunds.tdsAboveRent)} is more than the income from house property from which it was deducted, ${rupees(OfAllFunds.rentBelowTds)}. Does the form of the trust or fund (64B, 64C or 64F) show both amounts so?`,
      `${rupees(OfAllFunds.tdsAboveRent)} का टीडीएस गृह संपत्ति की उस आय, ${rupees(OfAllFunds.rentBelowTds)}, से अधिक है जिससे वह काटा गया। क्या न्यास या निधि के प्रपत्र (64ख, 64ग या 64च) में दोनों राशियाँ यही हैं?`,
    ],
    { at: [PassThroughFunds.HousepropertyPTI.TDSAmount] },
  ),
  TempPassThroughIncome_CGPassThroughIncome: fails(
    greater(ShortTermGains.PassThrIncNatureSTCG30Per, sum(PassThroughFunds.ShortTermCGOth.CurrYrAmountOfInc)),
    [
      `The pass-through short-term gain chargeable at ${gainRates.ofInvestors}% in Schedule CG exceeds the other short-term capital gains in Schedule PTI. Correct one of the two.`,
      `अनुसूची सीजी में ${gainRates.ofInvestors} % पर प्रभार्य पास-थ्रू अल्पकालिक अभिलाभ अनुसूची पीटीआई के अन्य अल्पकालिक पूंजी अभिलाभ से अधिक है। दोनों में से एक बदलें।`,
    ],
    { callsForSchedule: true, at: [ShortTermGains.PassThrIncNatureSTCG30Per] },
  ),
  TempPassThroughIncome_OSPassThroughIncome: warns(
    greater(
      total(PassedThrough.dividends, OtherSources.OwnDividends),
      total(
        OtherSources.DividendOthThan22e,
        sum(OthersGrossDtls.SourceAmount, isOneOf(OthersGrossDtls.SourceDescription, ...DIVIDENDS)),
        sum(formula`${PTIOthersGrossDtls.SourceAmount} - ${PTIOthersGrossDtls.AmtOthThanDividend}`),
      ),
    ),
    [
      `Schedule PTI has ${rupees(PassedThrough.dividends)} of dividends. With your own they are more than Schedule OS holds. Enter all there, in line 1a i (non-residents: 2c or 2d). Exempt ones, except a political party’s, do not belong under “Other sources” here.`,
      `अनुसूची पीटीआई में ${rupees(PassedThrough.dividends)} के लाभांश हैं। आपके लाभांश मिलाकर वे अनुसूची ओएस से अधिक हैं। वहाँ पंक्ति 1a i में सभी भरें (अनिवासी: 2c या 2d)। राजनीतिक दलों को छोड़कर, छूट प्राप्त लाभांश यहाँ "अन्य स्रोत" में नहीं आते।`,
    ],
    {
      when: all(not(mustApplyIncome), not(isExempt('other'))),
      at: [OtherSources.DividendOthThan22e],
    },
  ),
  // With the exemption of a trust, only farm income can be exempt by itself (section 11(7)).
  TempPassThroughIncome_EIPassThroughIncome: warns(
    greater(OfAllFunds.exempt, 0),
    [
      `With exemption under section 11 or 10(23C), of pass-through income only farm income is exempt by itself. All else belongs under another head, and in Schedule AI or 115BBI. Are all these ${rupees(OfAllFunds.exempt)} farm income?`,
      `धारा 11 या 10(23ग) की छूट के साथ पास-थ्रू आय में से केवल कृषि आय अपने आप छूट प्राप्त है। बाकी आय किसी अन्य शीर्ष में और अनुसूची एआई या 115खखझ में आती है। क्या ये पूरे ${rupees(OfAllFunds.exempt)} कृषि आय हैं?`,
    ],
    { when: mustApplyIncome },
  ),
});

/**
 * The checks come before the list of funds because they concern sums over all rows, not one row.
 * For dividends, those passed through plus OwnDividends are set against three parts of Schedule
 * OS: the ordinary line, special-rate rows described as one of DIVIDENDS, and each PTI row less
 * its AmtOthThanDividend. With 300 passed through and 200 own, 400 + 50 + (80 - 30) is 500 and
 * gives no warning; 499 would. The house property and 111A columns show AmountOfInc, while the
 * sums in the checks and totals read CurrYrAmountOfInc, so do not treat the two as
 * interchangeable.
 */
export default page('schedule_pti_itr7/Schedule_PTI_itr7', {
  title: ['Pass-through income', 'पास-थ्रू आय'],
  help: [
    'What a business trust or an investment fund has earned for the organisation. Unless it is exempt, it is taxed as if the organisation had earned it.',
    'कारबार न्यास या विनिधान निधि ने संगठन के लिए जो आय अर्जित की। यदि वह छूट प्राप्त नहीं है, तो उस पर ऐसे कर लगता है मानो वह संगठन ने स्वयं अर्जित की हो।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_pti_itr7',
  body: [
    headChecks,
    incomeChecks.TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc,
    rowsOnPages(['Trusts and funds', 'न्यास और निधियाँ'], PassThroughFunds, {
      add: 'add_pti_itr7',
      edit: 'edit_pti_itr7',
      columns: [
        PassThroughFunds.SchedulePTIDtls.BusinessName,
        PassThroughFunds.HousepropertyPTI.AmountOfInc,
        PassThroughFunds.NewCapGainPTI.CurrYrAmountOfInc,
        PassThroughFunds.ShortTermCG111A.AmountOfInc,
        PassThroughFunds.NewOtherSourcesPTI.CurrYrAmountOfInc,
        PassThroughFunds.NewIncClaimedToBeExemptPTI.CurrYrAmountOfInc,
      ],
      csv: true,
    }),
  ],
});
