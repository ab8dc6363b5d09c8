import { all, greater, isYes } from '../define';
import { Applies } from '../schedules';
import { TIDeductions } from '../total-income/exempt-fields';
import { UpdatedQuestions } from './fields';

export const isFiledBefore = isYes(UpdatedQuestions.PreviouslyFiledForThisAY);

/** Only an updated return has this part and Part B-ATI. */
export const isUpdated = isYes(Applies.updated);

/** Line 6 vi of Part B1 after an earlier return. */
export const isAccumulatedBefore = all(isFiledBefore, greater(TIDeductions.AmtFulfilledUs11_2, 0));
