import { limits } from '../../law/year';
import {
  all,
  answerTo,
  any,
  atLeastNil,
  atMost,
  uncounted,
  compute,
  equal,
  formula,
  greater,
  ifElse,
  isEmpty,
  isOneOf,
  line,
  lowerOf,
  minus,
  nearestTen,
  notBelowZero,
  onlyWhen,
  page,
  rules,
  statement,
  sum,
  through,
  total,
  type Field,
} from '../define';
import { receiptsWithoutExemption } from '../exempt-heads';
import type { Exemption } from '../options/sections';
import { Applies, inScheduleIE1 } from '../ticks';
import { isExemptUs13A } from '../whole-return';
import { ScheduleVDA } from '../schedules/virtual-assets/fields';
import { FilingStatus, OrgFirmInfo } from '../general/fields';
import { VoluntaryContributionDtls as ElectoralTrust } from '../schedules/electoral-trust/fields';
import { ScheduleIE_I, ScheduleIE_II } from '../schedules/institutions/ie-1-2-fields';
import { substantialGrants, ScheduleIEIIIDtls as StateFinanced } from '../schedules/institutions/ie-3-fields';
import { ScheduleIEIVDtls as Small, ScheduleIE_IV } from '../schedules/institutions/ie-4-fields';
import { SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { AnonymousDonations, ScheduleVC } from '../schedules/contributions/fields';
import { HP } from '../schedules/losses/fields';
import { deemedIncome } from '../schedules/specified-income/totals';
import { ScheduleOS } from '../schedules/other-sources/fields';
import { businessIncome, longTermGains, lossesSetOff, shortTermGains } from './head-totals';
import { PartB_TI } from './exempt-fields';
import { CapGain2, ExemptReceipts, PartB_TI2 as Part, ShortTerm2 } from './taxed-fields';
import { checksBesideB1, ti2Checks } from './taxed-checks';
import { STATUS } from '../options/assessee';

const { SecExemptionClaimed } = FilingStatus;
/**
 * True if the claimed section is any one of those given. An empty answer is a case of its own,
 * which the rule for voluntary contributions tests with `isEmpty` beside 'NONE'.
 */
const claims = (...sections: Exemption[]) => isOneOf(SecExemptionClaimed, ...sections);

const exempt = statement(
  'Exempt income',
  'छूट प्राप्त आय',
  line(
    '1',
    Part.TotExemptionUs10_21to29,
    ...inScheduleIE1.map(([section, field]) => onlyWhen(claims(section), line('', field))),
  ),
  ti2Checks.PartB_TI2_TempExemptionUs10_47,
  uncounted(
    '2',
    Part.TotExemptionUs10_23Cto10_47,
    onlyWhen(claims('23A'), line('', Part.ExemptionUs10_23A)),
    onlyWhen(claims('23CIIIAB', '23CIIIAC'), line('', Part.ExemptionUs10_23Ciiiab)),
    onlyWhen(claims('23CIIIAB', '23CIIIAC'), line('', Part.ExemptionUs10_23Ciiiac)),
    onlyWhen(claims('23CIIIAD', '23CIIIAE'), line('', Part.ExemptionUs10_23Ciiiad)),
    onlyWhen(claims('23CIIIAD', '23CIIIAE'), line('', Part.ExemptionUs10_23Ciiiae)),
    onlyWhen(claims('24'), line('', Part.ExemptionUs10_24)),
  ),
);

const totalIncome = statement(
  'Total income',
  'कुल आय',
  through(
    nearestTen,
    line(
      '10',
      Part.GrossTotalIncome,
      atLeastNil(
        line(
          '8',
          Part.GrossIncome,
          onlyWhen(claims('21'), line('3', Part.IncomeChargeable11_3)),
          onlyWhen(claims('13A'), minus('4', Part.ExemptionUs13_A)),
          onlyWhen(claims('13B'), minus('5', Part.ExemptionUs13_B)),
          line('6', Part.VoluntaryContributions),
          line(
            '7',
            Part.TotIncNotPart7And11Abv,
            line('i', Part.IncomeFromHP),
            line('ii', Part.ProfGainNoSpecBus),
            line('iii', CapGain2.SumofCapGains),
            uncounted('', ShortTerm2.TotalShortTerm, ['Of these, short term', 'इनमें से अल्पकालिक']),
            line('iv', Part.TotIncFromOS),
          ),
        ),
      ),
      minus('9', Part.CurrentYearLoss),
    ),
  ),
);

const rates = statement(
  'Of this, by rate',
  'इसमें से, दर के अनुसार',
  line('11', Part.IncChargeableTaxSplRates),
  onlyWhen(
    isOneOf(OrgFirmInfo.StatusOrCompanyType, STATUS.association, STATUS.artificialPerson),
    line('12', Part.NetAgricultureIncomeOrOtherIncomeForRate),
  ),
  line('13', Part.AggregateIncome),
  line('14', Part.IncChrgbleMaxMarginalRates),
);

/**
 * Adds up the balances of institutions with this objective whose grants exceed
 * `substantialGrants`; grants exactly at that figure don't qualify. Each institution is tested
 * alone: of balances 40 and 25, only 40 counts if the second fails. Small institutions differ, as
 * their joint receipts decide for all of them.
 */
const substantiallyFinanced = (objective: '1' | '2') =>
  sum(
    StateFinanced.BalanceAccumulated,
    all(
      equal(StateFinanced.ObjectiveOfInstitution, objective),
      greater(StateFinanced.GovtGrants, substantialGrants),
    ),
  );

/**
 * The exempt income of all small institutions with the same objective. Anonymous donations are subtracted, because
 * section 115BBC taxes them in any case.
 */
const ofSmallInstitutions = (objective: '1' | '2', section: Exemption) =>
  ifElse(
    atMost(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
    notBelowZero(
      formula`${sum(Small.BalanceAccumulated, equal(Small.ObjectiveOfInstitution, objective))} - ${ifElse(
        claims(section),
        AnonymousDonations.AnonymousDonations115BBC,
        0,
      )}`,
    ),
    0,
  );

/**
 * Copies a schedule's total into the line of the claimed section. The condition matters because
 * '23A' and '24' read the same total of Schedule IE-2, which would otherwise fill both lines.
 */
const receipts = (field: Field, section: Exemption, schedule: Field) =>
  compute(field, formula`${schedule}`, { when: claims(section) });

export const taxedIncomeRules = rules(
  // `answerTo` also reads schedules that are no longer part of the return, because the warnings name receipts whose
  // exemption is no longer claimed.
  compute(
    ExemptReceipts.Total,
    total(
      answerTo(ScheduleIE_I.TotRcptVoluntaryContr),
      answerTo(ScheduleIE_II.TotRcptVoluntaryContr),
      answerTo(StateFinanced.TotRcptVoluntaryContr),
      answerTo(Small.GrossAnnualReceipts),
    ),
  ),
  compute(ExemptReceipts.Lost, receiptsWithoutExemption),
  inScheduleIE1.map(([section, field]) => receipts(field, section, ScheduleIE_I.TotRcptVoluntaryContr)),
  receipts(Part.ExemptionUs10_23A, '23A', ScheduleIE_II.TotRcptVoluntaryContr),
  receipts(Part.ExemptionUs10_24, '24', ScheduleIE_II.TotRcptVoluntaryContr),
  compute(Part.ExemptionUs10_23Ciiiab, substantiallyFinanced('1'), { when: claims('23CIIIAB', '23CIIIAC') }),
  compute(Part.ExemptionUs10_23Ciiiac, substantiallyFinanced('2'), { when: claims('23CIIIAB', '23CIIIAC') }),
  compute(Part.ExemptionUs10_23Ciiiad, ofSmallInstitutions('1', '23CIIIAD'), {
    when: claims('23CIIIAD', '23CIIIAE'),
  }),
  compute(Part.ExemptionUs10_23Ciiiae, ofSmallInstitutions('2', '23CIIIAE'), {
    when: claims('23CIIIAD', '23CIIIAE'),
  }),

  compute(Part.IncomeChargeable11_3, deemedIncome, { when: claims('21') }),
  // Section 13A exempts all income of a party except business profits, if every condition is met. So business profits
  // are subtracted first.
  compute(
    PartB_TI.TempTotIncNotPart7And11AbvWithoutBP,
    formula`${Part.TotIncNotPart7And11Abv} - ${Part.ProfGainNoSpecBus}`,
    { when: equal(Applies.taxedIncome, true) },
  ),
  compute(
    PartB_TI.TempMaxExemptionUs13_A,
    total(Part.VoluntaryContributions, PartB_TI.TempTotIncNotPart7And11AbvWithoutBP),
    { when: claims('13A') },
  ),
  compute(Part.ExemptionUs13_A, ifElse(isExemptUs13A, PartB_TI.TempMaxExemptionUs13_A, 0), {
    when: claims('13A'),
  }),
  compute(Part.ExemptionUs13_B, lowerOf(ElectoralTrust.TotAmtExeUndSec13B, Part.VoluntaryContributions), {
    when: claims('13B'),
  }),
  compute(
    Part.VoluntaryContributions,
    ifElse(
      any(claims('13A', '13B', 'NONE'), isEmpty(SecExemptionClaimed)),
      ScheduleVC.TotalContribution,
      ifElse(claims('23CIIIAD', '23CIIIAE'), AnonymousDonations.AnonymousDonations115BBC, 0),
    ),
  ),
  compute(Part.IncomeFromHP, formula`${HP.IncOfCurYrUnderThatHead}`),
  compute(Part.ProfGainNoSpecBus, businessIncome),
  compute(ShortTerm2.TotalShortTerm, shortTermGains),
  compute(CapGain2.SumofCapGains, total(ShortTerm2.TotalShortTerm, longTermGains, ScheduleVDA.TotalVDAOfCG)),
  compute(Part.TotIncFromOS, notBelowZero(ScheduleOS.IncChargeableFrmOthSrc)),
  compute(Part.CurrentYearLoss, lowerOf(Part.GrossIncome, lossesSetOff)),

  compute(Part.IncChargeableTaxSplRates, lowerOf(Part.GrossTotalIncome, SplCodeRateTaxTotal.SplRateInc)),
  compute(
    Part.AggregateIncome,
    formula`${Part.GrossTotalIncome} - ${Part.IncChargeableTaxSplRates} + ${Part.NetAgricultureIncomeOrOtherIncomeForRate}`,
  ),
);

/**
 * `review` must equal the path given to `preview` in taxed-review.ts.
 */
export default page('ti_tti_itr7/partb_ti_B2_itr7', {
  title: ['Total income', 'कुल आय'],
  review: 'preview_screens_3_itr7/preview_sch_partb_ti2_itr7',
  body: [exempt, totalIncome, rates, ...checksBesideB1, ti2Checks.PartB_TI2_TempAggregateIncome],
});
