import { marked, note, ownRow, page, section, to, type Field } from '../../define';
import { GroupChecks, ScheduleWizard as S } from './fields';

/** The page script finds a group by its class; its first box and its question tick the others. */
const group = (english: string, hindi: string, boxes: Field[], question?: Field) =>
  section(
    english,
    hindi,
    marked({ className: 'schedule-group' }, ...boxes, ...(question ? [ownRow(question)] : [])),
  );

export default page('schedule_wizard_itr7/select_schedule_7', {
  title: ['Schedules of the return', 'विवरणी की अनुसूचियाँ'],
  body: [
    note(
      'Tick what your return contains; parts that are not listed here always belong to it. You can change this at any time, and nothing that you entered is lost.',
      'आपकी विवरणी में जो शामिल है उस पर निशान लगाएँ; जो भाग यहाँ सूची में नहीं हैं वे सदा उसमें रहते हैं। आप इसे कभी भी बदल सकते हैं, और आपकी भरी हुई कोई जानकारी नहीं खोएगी।',
    ),
    group('General', 'सामान्य', [S.all_general, S.gen1Flg, S.gen2Flg]),
    group(
      'Income',
      'आय',
      [S.all_income, S.vcFlg, S.aiFlg, S.VDAFlg, S.siFlg, S.td115Flg, S.bbiFlg, S.cylaFlg],
      GroupChecks.schIncome_check,
    ),
    group(
      'Exemption',
      'छूट',
      [S.all_exemption, S.iaFlg, S.dFlg, S.daFlg, S.AFlg],
      GroupChecks.schExempt_check,
    ),
    group('Tax', 'कर', [S.all_tax, S.ttiFlg, S.tdsFlg], GroupChecks.schTax_check),
    group('Others', 'अन्य', [S.all_others, S.rFlg, S.oaFlg, S.faFlg, S.shFlg], GroupChecks.schOthr_check),
  ],
  leave: {
    next: to('part_a_general1_itr7', 'validated'),
    help: to('proceed_schedule_quest_itr7', 'saved', ['Help me choose', 'चुनने में मेरी सहायता करें']),
  },
});
