import type { FormData } from '../../../engine/context';

/** Whether a text is a valid PAN; its fourth letter stands for the type of taxpayer. */
export const isPan = (text: string) => /^[a-z]{3}[abcefghjklpt][a-z]\d{4}[a-z]$/i.test(text);

// Records contain the PAN and name unencrypted, so that lists can show them without decrypting the return.

export const panOf = (formData: FormData) =>
  String(formData.OrgFirmInfo_PAN || formData.PersonalInfo_PAN || '');

export const namesOf = (formData: FormData) => ({
  firstName: formData.AssesseeName_FirstName,
  middleName: formData.AssesseeName_MiddleName,
  surName: formData.AssesseeName_SurNameOrOrgName || formData.OrgFirmInfo_AssesseeName,
});

export const fullNameOf = (formData: FormData) => Object.values(namesOf(formData)).filter(Boolean).join(' ');
