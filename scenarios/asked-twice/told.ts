import { prepare, stateOn } from '../prepare';
import type { Answers, Scenario } from '../scenario';

/** Whether the check of a sample return speaks of a field: with the answers that part, and with those that agree. */
export const toldOf = ({ answers, today }: Scenario, about: string, ...changed: Answers[]) =>
  changed.map((each) => {
    const { errors, warnings } = prepare({ ...answers, ...each }, stateOn(today));
    return [...errors, ...warnings].includes(about);
  });
