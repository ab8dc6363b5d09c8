/** Parts and answers that are different in an updated return, which is filed under section 139(8A). */
import { guarded } from '../../../engine/members';
import { looselyEqual } from '../../../engine/numbers';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { hook } from '../../brenn-core/pages/page-hooks';
import { all, keyOf, setShown, setText } from '../elements';
import { clearAnInputValue, setValuesToFormcontrolNames } from '../form-controls';
import { clearDivContent } from '../form-parts';
import { grayOnForDiv, removeGrayOnForDiv } from '../greying';
import { DateUtils, getFormData, KeltoUtills, live } from '../live';
import { clearRepetativeTemp } from '../tables';

/** The code of section 139(8A) among the sections under which a return is filed. */
const UPDATED_RETURN = 21;

/**
 * Shows the parts for an updated return once the date from which it can be filed has come. Until then they are hidden
 * and emptied.
 */
export const basedOnDueDateHideAndShow_139Of8A = guarded(undefined, () => {
  const dueDate = state.formData.ITR_AllConstants_dueDateFor_139_8A;
  const hasCome = DateUtils.isAfter(dueDate, live.now(), 'dd-mm-yyyy', true);
  const parts = all('.isDateAfterOf139_8a');
  if (parts.length === 0) return setShown('.isDateAfterOf139_8a_sch_select', hasCome);
  setShown(parts, hasCome);
  parts.forEach(({ classList }) => classList.toggle('d-flex', hasCome));
  if (hasCome) return removeGrayOnForDiv(parts);
  clearDivContent(parts);
  grayOnForDiv(parts);
});

/** Hides the choice of e-verification for an updated return, and shows an icon that explains why. */
export const popoverIconShowNhidebasedOn139Of8a = guarded(undefined, () => {
  const isUpdated = KeltoUtills.getFilingStatus_val() === UPDATED_RETURN;
  const [icons, choice] = ['.icon_enable_on_139_8a', '.vesk_e_Verify_rdo'];
  setShown(icons, isUpdated);
  setShown(choice, !isUpdated);
  for (const { style } of all(isUpdated ? icons : choice)) style.display = 'block';
  if (isUpdated) all(choice).forEach(({ classList }) => classList.remove('d-flex'));
});

const DEFECTIVE_OR_ORDERED = [13, 14, 15, 16, 18];

/** Shows the parts that belong to the section under which the return is filed. */
export const isSucessRetificationPage = guarded(undefined, () => {
  const code = KeltoUtills.getFilingStatus_val();
  if (DEFECTIVE_OR_ORDERED.includes(code)) {
    setShown('.vesk_statisfy_retification', true);
    setShown('.vesk_statisfy_retification_not', false);
  }
  setShown('.vesk_verify_radtiobtns', code !== UPDATED_RETURN);
  setShown('.icon_enable_on_139_8a', code === UPDATED_RETURN);
});

/** Shows the stored answer to each question on high spending. */
export function setYesOrNo139() {
  for (const answer of all('.vesk_ques_status[entityname][name]'))
    setText(answer, t(getFormData(keyOf(answer)) === 'Y' ? 'Yes' : 'No'));
}

/** Updates the questions on high spending. In an updated return they are answered with No and can't be edited. */
export const hideandShowofDivBasedOn1398a = guarded(undefined, (code: unknown) => {
  const isUpdated = looselyEqual(code, UPDATED_RETURN);
  const answers = all('.vesk_ques_status');
  for (const { classList } of [...all('.vesk_ques_edit_res'), ...answers.slice(0, 1)])
    classList.toggle('grayOn', isUpdated);
  setShown('.blockdiv', !isUpdated);
  setShown(answers, !isUpdated);
  if (!isUpdated) return hook('setYesOrNo139');
  answers.forEach((answer) => setText(answer, t('No')));
  setShown(answers[0], true);
  clearAnInputValue('.vesk_ques_amount_textboxes');
  clearRepetativeTemp('clauseiv7provisio139iDtls', 1);
});

export const applychangesFor1398A = guarded(undefined, () => {
  if (getFormData('ReturnFileSec', true) !== '21') return;
  const questions = [
    'FilingStatus_DepAmtAggAmtExcd1CrPrYrFlg',
    'FilingStatus_IncrExpAggAmt2LkTrvFrgnCntryFlg',
    'FilingStatus_IncrExpAggAmt1LkElctrctyPrYrFlg',
    'FilingStatus_clauseiv7provisio139i',
  ];
  const proviso = [
    'commonAnsQustion',
    'AriaRadioBtn_commonAnsQustion',
    'SeventhProvisio139',
    'FilingStatus_SeventhProvisio139',
  ];
  const isAnswered = getFormData('SeventhProvisio139') === 'Y';
  setValuesToFormcontrolNames(isAnswered ? [...questions, ...proviso] : questions, null);
});
