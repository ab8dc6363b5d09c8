import type { FormData } from '../../../engine/context';

/** The fourth letter tells the kind of holder, as in the fields of the return. */
export const isPan = (text: string) => /^[a-z]{3}[abcefghjklpt][a-z]\d{4}[a-z]$/i.test(text);

// Whose return it is stands in clear beside the encrypted data of a stored record.

export const panOf = (formData: FormData) =>
  String(formData.OrgFirmInfo_PAN || formData.PersonalInfo_PAN || '');

export const namesOf = (formData: FormData) => ({
  firstName: formData.AssesseeName_FirstName,
  middleName: formData.AssesseeName_MiddleName,
  surName: formData.AssesseeName_SurNameOrOrgName || formData.OrgFirmInfo_AssesseeName,
});

/** The parts of the name that are there. */
export const fullNameOf = (formData: FormData) => Object.values(namesOf(formData)).filter(Boolean).join(' ');
