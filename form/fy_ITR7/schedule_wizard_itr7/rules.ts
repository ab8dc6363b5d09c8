import {
  any,
  byCode,
  compute,
  formula,
  hasRows,
  isFilled,
  isYes,
  required,
  rules,
  total,
  warn,
  type Field,
} from '../../define';
import { SoldProperty } from '../../common_pages/common_pages/fields';
import { FilingStatus, Questions } from '../general1_itr7/fields';
import { ScheduleWizard as S, Wizard } from './fields';
import { always, groups, toCome } from './groups';

/** A yes ticks the schedule, unless the user has decided otherwise on the list itself. */
const ticks = (answer: Field, ...flags: Field[]) =>
  flags.map((flag) => compute(flag, formula`${answer} == ${'Y'} ? true : null`, { proposes: true }));

const conditions = [Wizard.gpu_receipt_flg, Wizard.gpu_17aa_flg, Wizard.gpu_10bb_flg, Wizard.gpu_13914_flg];

/** Flags and group boxes hold whatever the user ticks, and the questions of the groups follow them. */
export default rules(
  [...always, S.all_general].map((flag) => compute(flag, formula`true`)),
  compute(S.SchCountFlg, total(...always, ...groups.flatMap(({ flags }) => flags))),
  groups.map(({ question, flags }) =>
    compute(question, formula`(${total(...flags)}) > 0 ? ${'Y'} : ${'N'}`, { answerable: true }),
  ),
  toCome.map((flag) =>
    warn(flag, {
      brokenWhen: isYes(flag),
      says: [
        'This part cannot be filled in here yet. The return JSON comes without it.',
        'यह भाग अभी यहाँ नहीं भरा जा सकता। विवरणी की JSON इसके बिना बनती है।',
      ],
    }),
  ),

  conditions.map((question) => required(question, { when: any(...conditions.map(isFilled)) })),
  compute(
    FilingStatus.SecExemptionClaimed,
    byCode(Wizard.exemptionGroup, { '11': '11', '13A': '13A', '13B': '13B' }),
    {
      proposes: true,
    },
  ),
  compute(
    Questions.ReturnFurnishedSec,
    byCode(Wizard.exemptionGroup, { '11': '4A', '13B': '4A', '13A': '4B', '23C': '4C', '10': '4C' }),
    { proposes: true },
  ),
  compute(Wizard.schCG_flg, formula`(${hasRows(SoldProperty)}) ? ${'Y'} : null`, { proposes: true }),

  ticks(Wizard.schVC_flg, S.vcFlg),
  ticks(Wizard.schAI_flg, S.aiFlg),
  ticks(Wizard.schVDA_flg, S.VDAFlg),
  ticks(Wizard.schSI_flg, S.siFlg),
  ticks(Wizard.schBBI_flg, S.bbiFlg),
  ticks(Wizard.schTD_flg, S.td115Flg),
  ticks(Wizard.schCYLA_flg, S.cylaFlg),
  ticks(Wizard.schFA_flg, S.faFlg),
  ticks(Wizard.schA_flg, S.AFlg),
  ticks(Wizard.schD_flg, S.dFlg),
  ticks(Wizard.schIA_flg, S.iaFlg, S.daFlg),
  ticks(Wizard.schTDS_flg, S.tdsFlg),
  ticks(Wizard.schR_flg, S.rFlg),
  ticks(Wizard.schOA_flg, S.oaFlg),
  ticks(Wizard.schSH_flg, S.shFlg),
);
