import type { FieldData } from '../../form/define';

/** The attributes by which scripts and shared behaviour find the element of a field. */
export const attributesOf = (field: FieldData): Record<string, string | undefined> => ({
  formcontrolname: field.key,
  entityname: field.entity,
  ...(field.kind === 'choice' ? { valpr: field.name, disppr: `Disp_${field.name}` } : { name: field.name }),
  ...(field.kind === 'amount' && {
    currencyformatter: 'yes',
    currencyfraction: String(field.decimals ?? 0),
    currencysymbol: 'false',
  }),
  'default-value': field.initial === undefined ? undefined : String(field.initial),
});
