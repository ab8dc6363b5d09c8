import { pdmsInfo } from '../../platform/environment';

export const getSolution = () => String(pdmsInfo.defaultSolutionId);

/** The form name in the data files: "itr5" for "ITR-5". Anything but the forms 1 to 6 counts as form 7. */
export const convertITRType = (form: unknown) => `itr${/^ITR-([1-6])$/.exec(String(form))?.[1] ?? 7}`;
