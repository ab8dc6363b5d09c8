import { GroupChecks, ScheduleWizard as S } from './fields';

/** The schedules that the user chooses, by the question that closes their group. */
export const groups = [
  {
    question: GroupChecks.schIncome_check,
    flags: [S.vcFlg, S.aiFlg, S.VDAFlg, S.siFlg, S.td115Flg, S.bbiFlg, S.cylaFlg],
  },
  { question: GroupChecks.schExempt_check, flags: [S.iaFlg, S.dFlg, S.daFlg, S.AFlg] },
  { question: GroupChecks.schTax_check, flags: [S.tdsFlg] },
  { question: GroupChecks.schOthr_check, flags: [S.rFlg, S.oaFlg, S.faFlg, S.shFlg] },
];

/** The parts that every return has. */
export const always = [S.gen1Flg, S.gen2Flg, S.ttiFlg];

/** Their pages are still to be built; each takes its schedule off this list. */
export const toCome = [
  S.ttiFlg,
  ...groups.flatMap(({ flags }) => flags).filter((flag) => ![S.tdsFlg, S.vcFlg].includes(flag)),
];
