import { pdmsInfo } from '../../platform/environment';

export const getSolution = () => String(pdmsInfo.defaultSolutionId);

/** "ITR-5" as the data files call it; whatever is not one of the forms 1 to 6 counts as form 7. */
export const convertITRType = (form: unknown) => `itr${/^ITR-([1-6])$/.exec(String(form))?.[1] ?? 7}`;
