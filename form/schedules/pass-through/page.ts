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
import { PassedThrough } from './totals';
import { PassThroughFunds } from './fields';

/** What the schedules of the heads say of the same income. */
export const headChecks = checks({
  TempPassThroughIncome_HPPassThroughIncome: warns(
    greater(
      sum(PassThroughFunds.HousepropertyPTI.TDSAmount),
      sum(PassThroughFunds.HousepropertyPTI.CurrYrAmountOfInc),
    ),
    [
      'TDS on pass-through income from house property exceeds that income. Check both amounts.',
      'गृह संपत्ति से पास-थ्रू आय पर टीडीएस उस आय से अधिक है। दोनों राशियाँ जाँचें।',
    ],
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
        sum(
          OthersGrossDtls.SourceAmount,
          isOneOf(OthersGrossDtls.SourceDescription, '5A1ai', '5A1aA', '5AC1abD', '5AD1iDiv'),
        ),
        sum(formula`${PTIOthersGrossDtls.SourceAmount} - ${PTIOthersGrossDtls.AmtOthThanDividend}`),
      ),
    ),
    [
      'The dividends in Schedule PTI, with your own, exceed the dividend income in Schedule OS. Check whether Schedule OS includes them all.',
      'अनुसूची पीटीआई के और अपने लाभांश मिलाकर अनुसूची ओएस की लाभांश आय से अधिक हैं। जाँचें कि वे सभी अनुसूची ओएस में शामिल हैं या नहीं।',
    ],
    {
      when: all(not(mustApplyIncome), not(isExempt('other'))),
      at: [OtherSources.DividendOthThan22e],
    },
  ),
  TempPassThroughIncome_EIPassThroughIncome: warns(
    greater(sum(PassThroughFunds.NewIncClaimedToBeExemptPTI.CurrYrAmountOfInc), 0),
    [
      'Pass-through income is claimed to be exempt although the organisation claims exemption under section 11 or 10(23C). Check whether this income belongs under another head and in Schedule AI.',
      'संगठन धारा 11 या 10(23ग) के अधीन छूट का दावा करता है, फिर भी पास-थ्रू आय छूट प्राप्त बताई गई है। जाँचें कि यह आय किसी अन्य शीर्ष में और अनुसूची एआई में भरनी है या नहीं।',
    ],
    { when: mustApplyIncome },
  ),
});

export default page('schedule_pti_itr7/Schedule_PTI_itr7', {
  title: ['Pass-through income', 'पास-थ्रू आय'],
  help: [
    'What a business trust or an investment fund has earned for the organisation. It is taxed as if the organisation had earned it.',
    'कारबार न्यास या विनिधान निधि ने संगठन के लिए जो आय अर्जित की। उस पर ऐसे कर लगता है मानो वह संगठन ने स्वयं अर्जित की हो।',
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
