import type { ReturnContext } from '../context';
import { getFormData } from '../form-data';
import { getNumber } from '../numbers';

export const getItrType = ({ formData }: ReturnContext) => formData.itrType as string | undefined;

const SECTION_KEYS: Record<string, string> = {
  itr5: 'FilingStatus_FiledFlag',
  itr6: 'FilingStatus_FiledFlag',
  itr7: 'ReturnFileSec_IncomeTaxSec',
};

/** The section under which the return is filed; 0 if the question is unanswered. */
export const getFilingStatus_val = (context: ReturnContext): number =>
  getNumber(context.formData[SECTION_KEYS[getItrType(context) ?? ''] ?? 'FilingStatus_ReturnFileSec']);

export const getResidentialStatus = (context: ReturnContext): unknown =>
  getFormData(context, 'FilingStatus_ResidentialStatus', true);

/** Whether the new tax regime applies; each form asks for this in its own way. */
export function isNewTaxRegime(context: ReturnContext): boolean {
  const answer = (field: string) => getFormData(context, `FilingStatus_${field}`, true);
  const regime = answer('NewTaxRegime');
  if (getItrType(context) === 'itr4') return regime !== 'Y' && regime !== 'NA';
  if (getItrType(context) !== 'itr5') return regime !== 'Y';
  return (
    regime === 'Y' ||
    (regime === 'N' && answer('OptingNewTaxRegime') === '1') ||
    answer('OptingTaxation115BAE') === 'Y' ||
    ['N', 'B'].includes(answer('OptOutNewTaxRegime') as string)
  );
}
