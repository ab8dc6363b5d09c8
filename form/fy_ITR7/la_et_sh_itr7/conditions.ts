import { compute, ifElse, optionList, type Field, type Test } from '../../define';

/** What has become of a condition of an exemption. */
export const KEPT = optionList('conditionKept', [
  ['KEPT', 'Kept', 'पूरी'],
  ['BROKEN', 'Broken', 'टूटी'],
  ['OPEN', 'Not answered yet', 'अभी उत्तर नहीं'],
]);

/** A condition is open until its question is answered. */
export const stateOf = (condition: Field, isKept: Test, isOpen?: Test) => {
  const state = ifElse(isKept, 'KEPT', 'BROKEN');
  return compute(condition, isOpen ? ifElse(isOpen, 'OPEN', state) : state);
};
