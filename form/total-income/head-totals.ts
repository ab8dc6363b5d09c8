/** Income under each head as Part B-TI shows it: before the set-off of losses, which has a line of its own. */
import {
  all,
  answerTo,
  any,
  equal,
  greater,
  hasEntriesIn,
  isYes,
  not,
  sum,
  total,
  type Field,
} from '../define';
import { isEntered, isTaxed, type Head } from '../exempt-heads';
import { Incomes, ScheduleWizard } from '../ticks';
import { FilingStatus } from '../general/fields';
import { ScheduleVDA } from '../schedules/virtual-assets/fields';
import { OrdinaryBusiness } from '../schedules/business/fields';
import { SpeculativeBusiness, SpecifiedBusiness } from '../schedules/business/speculative-specified-fields';
import { LongTermGains, ShortTermGains } from '../schedules/capital-gains/deemed-and-pass-through-fields';
import { Houses, ScheduleHP } from '../schedules/house-property/fields';
import { OtherSources, ScheduleOS } from '../schedules/other-sources/fields';
import {
  BusProfExclSpecProf,
  LTCG10Per,
  LTCG20Per,
  LTCGDTAARate,
  SpecifiedBusIncome,
  SpeculationIncome,
  STCG15Per,
  STCG30Per,
  STCGAppRate,
  STCGDTAARate,
  TotalLossSetOff,
} from '../schedules/losses/fields';
import { ScheduleIEIIIDtls } from '../schedules/institutions/ie-3-fields';
import { ScheduleIEIVDtls } from '../schedules/institutions/ie-4-fields';
import { ScheduleVC } from '../schedules/contributions/fields';

export const businessIncome = total(
  BusProfExclSpecProf.IncOfCurYrUnderThatHead,
  SpeculationIncome.IncOfCurYrUnderThatHead,
  SpecifiedBusIncome.IncOfCurYrUnderThatHead,
  ScheduleVDA.TotalVDAOfBP,
);

export const shortTermGains = total(
  STCG15Per.IncOfCurYrUnderThatHead,
  STCG30Per.IncOfCurYrUnderThatHead,
  STCGAppRate.IncOfCurYrUnderThatHead,
  STCGDTAARate.IncOfCurYrUnderThatHead,
);

export const longTermGains = total(
  LTCG10Per.IncOfCurYrUnderThatHead,
  LTCG20Per.IncOfCurYrUnderThatHead,
  LTCGDTAARate.IncOfCurYrUnderThatHead,
);

/**
 * For each head: the schedules that its income comes from, its own first, and the results of these, which are negative
 * for a loss.
 */
const heads = {
  HP: { is: 'house', schedules: [Incomes.house], results: [ScheduleHP.IncChargeableFrmHP] },
  BP: {
    is: 'business',
    schedules: [Incomes.business, ScheduleWizard.VDAFlg],
    results: [
      OrdinaryBusiness.NetIncome,
      SpeculativeBusiness.AdjustedPLFrmSpecuBus,
      SpecifiedBusiness.NetIncome,
      ScheduleVDA.TotalVDAOfBP,
    ],
  },
  CG: {
    is: 'gains',
    schedules: [Incomes.gains, ScheduleWizard.VDAFlg],
    results: [ShortTermGains.TotalSTCG, LongTermGains.TotalLTCG, ScheduleVDA.TotalVDAOfCG],
  },
  OS: {
    is: 'other',
    schedules: [Incomes.other],
    results: [OtherSources.BalanceNoRaceHorse, ScheduleOS.IncChargeableFrmOthSrc],
  },
} as const;

/**
 * Whether the return has no income under the head that a field names, though such income is taxed or its schedule is
 * ticked. Entries that come to nil count as income, such as a gain that was invested in bonds.
 */
export const isMissingHead = (head: Field) =>
  any(
    ...Object.entries(heads).map(([code, { is, schedules, results }]) =>
      all(
        equal(head, code),
        any(isTaxed(is, 'any'), all(isEntered(is), isYes(schedules[0]))),
        ...results.map((amount) => equal(amount, 0)),
        ...schedules.map((schedule) => not(hasEntriesIn(schedule))),
      ),
    ),
  );

/**
 * Whether receipts of schools and hospitals would be missing in the return: their exemption is given up, and the
 * receipts are not entered under the heads of income either.
 */
export const lacksInstitutions = all(
  equal(FilingStatus.SecExemptionClaimed, 'NONE'),
  not(hasEntriesIn(Incomes.business)),
  greater(
    total(answerTo(ScheduleIEIIIDtls.TotRcptVoluntaryContr), answerTo(ScheduleIEIVDtls.GrossAnnualReceipts)),
    total(
      ScheduleVC.TotalContribution,
      sum(Houses.AnnualLetableValue),
      OtherSources.GrossIncChrgblTaxAtAppRate,
    ),
  ),
);

export const lossesSetOff = total(
  TotalLossSetOff.HPlossCurYrSetoff,
  TotalLossSetOff.BusLossSetoff,
  TotalLossSetOff.OthSrcLossNoRaceHorseSetoff,
);

/** Whether Schedule IE-2 says that there is income under a head whose schedule is not in the return. */
export const isLeftOut = (answer: Field, head: Head) =>
  all(isYes(answer), isEntered(head), not(isYes(Incomes[head])));
