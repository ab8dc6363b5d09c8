/*
 * Declares the form name and assessment year of the return, and sets FormName to the fixed text
 * ITR-7.
 */
import { compute, entity, formula, rules, text } from './define';

/** Fields that the program sets in every return. */
export const Return = entity('', 'ITRForm7', {
  itrType: text('Form', 'प्रपत्र', { json: false }),
  ITR_Form_Ass_Year: text('Assessment year', 'निर्धारण वर्ष', { json: 'AssessmentYear' }),
});

/**
 * FormType has no JSON name, so only FormName reaches the file.
 */
export const AllConstants = entity('ITR_AllConstants', 'ITRForm7', {
  FormType: text('Form', 'प्रपत्र', { json: false }),
  FormName: text('Form', 'प्रपत्र'),
});

export default rules(compute(AllConstants.FormName, formula`${'ITR-7'}`));
