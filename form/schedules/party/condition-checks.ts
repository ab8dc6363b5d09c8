import { compute, ifElse, optionList, type Field, type Test, type Text } from '../../define';

/** What has become of a condition of an exemption. */
export const KEPT = optionList('conditionKept', [
  ['KEPT', 'Kept', 'पूरी'],
  ['BROKEN', 'Broken', 'टूटी'],
  ['OPEN', 'Not answered yet', 'अभी उत्तर नहीं'],
]);

/** The only way to keep an exemption whose condition an answer breaks. */
export const correctIfWrong: Text = [
  'If the answer is wrong, correct it. If it is right, the income is taxed.',
  'उत्तर गलत हो तो उसे सुधारें। सही हो तो आय पर कर लगेगा।',
];

/** A condition is open until its question is answered. */
export const stateOf = (condition: Field, isKept: Test, isOpen?: Test) => {
  const state = ifElse(isKept, 'KEPT', 'BROKEN');
  return compute(condition, isOpen ? ifElse(isOpen, 'OPEN', state) : state);
};
