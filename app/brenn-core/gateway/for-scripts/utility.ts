import { environment, pdmsInfo } from '../../platform/environment';

export const getUtility = () => environment.utilityType;

/** The utility's type when it serves one of the forms 5 to 7. */
export const getUtilityType = (): string | false => {
  const { utilityType, isOffline } = environment;
  const isOneOfThem =
    ['Utility(ITR 6)', 'Utility(ITR 7)'].includes(utilityType) ||
    (utilityType === 'Utility(ITR 5)' && isOffline);
  return isOneOfThem && utilityType;
};

/** Whether the utility serves the forms 1 to 4. */
export const getItrInfo = () => /\(ITR [1-4]/.test(environment.utilityType);

/** The name of a utility that has none of its own. */
export const utilityOfForms = () => (getItrInfo() ? 'Utility(ITR 1-4)' : 'Utility(ITR 5-7)');

export const getSolution = () => String(pdmsInfo.defaultSolutionId);

/** "ITR-5" as the data files call it; whatever is not one of the forms 1 to 6 counts as form 7. */
export const convertITRType = (form: unknown) => `itr${/^ITR-([1-6])$/.exec(String(form))?.[1] ?? 7}`;
