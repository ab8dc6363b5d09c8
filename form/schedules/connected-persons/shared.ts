import { limits, days } from '../../../law/year';
import { type Text, en, hi } from '../../define';

export const SUBSTANTIAL_CONTRIBUTORS: Text = [
  `Substantial contributors: more than ${en(limits.substantialContribution)} in all up to ${en(days.yearEnds)}`,
  `सारवान अंशदाता: ${hi(days.yearEnds)} तक कुल ${hi(limits.substantialContribution)} से अधिक`,
];
