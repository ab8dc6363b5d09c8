/*
 * Reads two answers from the form data under keys that depend on the type of the return, and gives
 * null where nothing is stored.
 */
import type { ReturnContext } from '../../context';
import { getItrType } from '../status';

export function getItrStatus(context: ReturnContext): unknown {
  const form = getItrType(context);
  if (form === 'itr1') return 'I';
  return context.formData[form === 'itr4' ? 'ITR4_General_Info_Status' : 'PersonalInfo_Status'] ?? null;
}

export function getitrSeventhProvision(context: ReturnContext): unknown {
  // An unknown type becomes an empty text, so it takes the second key.
  const isOther = ['itr2', 'itr3'].includes(getItrType(context) ?? '');
  const key = isOther
    ? 'FilingStatus_SeventhProvisio139'
    : 'PersonalInfo_Filing_return_Seventh_proviso_to_Section1391';
  return context.formData[key] ?? null;
}
