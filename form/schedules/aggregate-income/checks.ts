import { Wizard } from '../../choice/fields';
import { lacksSpecialRates } from '../../choice/shared';
import { checks, warns, less, all, any, equal, greater, total, not, isYes } from '../../define';
import { mustApplyIncome } from '../../ticks';
import { ReplacedAsset } from '../application/fields';
import { Local, ScheduleVC } from '../contributions/fields';
import { PassedThrough } from '../pass-through/totals';
import { Schedule115BBI } from '../specified-income/fields';
import { ScheduleAI as Income } from './fields';

/** Who takes donations or grants for receipts from the objects enters the same amount twice. */
export const isInScheduleVC = all(
  mustApplyIncome,
  greater(Income.RecptMainObj, 0),
  any(
    ...[
      Local.GrantsReceivedFormGovt,
      Local.GrantsReceivedFromCompanie,
      Local.OtherSpecificGrants,
      Local.OtherDonation,
      ScheduleVC.TotalContribution,
    ].map((contribution) => equal(Income.RecptMainObj, contribution)),
  ),
);

/** The price of the asset that Schedule A asks for stands where its gain belongs. */
export const isWholePrice = all(
  mustApplyIncome,
  greater(ReplacedAsset.OldPrice, 0),
  equal(Income.NetConsdrnTrnsfrCapAsst, ReplacedAsset.OldPrice),
);

export const incomeChecks = checks({
  TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc: warns(
    less(Income.PassThroughIncome, PassedThrough.toScheduleAI),
    [
      'Pass-through income (Schedule AI, 9 a) is less than the income in Schedule PTI. Check whether any of it is missing.',
      'पास-थ्रू आय (अनुसूची एआई, 9 a) अनुसूची पीटीआई की आय से कम है। देखें कि कोई आय छूट तो नहीं गई।',
    ],
    { when: mustApplyIncome, at: [Income.PassThroughIncome] },
  ),
  Unentered_SpecialRatesOfTrust: warns(
    all(
      lacksSpecialRates,
      equal(total(Income.NetConsdrnTrnsfrCapAsst, Income.OtherIncome), 0),
      // What was not spent comes there by itself.
      equal(Schedule115BBI.Total, Schedule115BBI.IncAccumulated15Per),
    ),
    [
      'Under “Help me choose” you said that there was income taxed at a special rate, but none is entered. Gains belong in line 8, winnings in line 9 b, anonymous donations in D i of Schedule VC, too. If there was none of these, correct your answer.',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि विशेष दर पर कर योग्य आय थी, पर वह कहीं भरी नहीं गई। अभिलाभ पंक्ति 8 में भरें, जीत की राशि पंक्ति 9 b में, अनाम संदान अनुसूची वीसी के D i में भी। यदि इनमें से कुछ नहीं था, तो अपना उत्तर सुधारें।',
    ],
    { when: all(mustApplyIncome, not(isYes(Wizard.schCG_flg))) },
  ),
});
