import type { BlockData, FieldData } from '../../../form/define';
import { hasInput } from '../../brenn-core/return/form';
import { showsReturn } from './element-models';
import type { Table } from './table';

/**
 * The attributes and classes by which page scripts find the parts of a page. Their spelling must not change,
 * misspellings included.
 */
type Attributes = Record<string, string | number | undefined>;

export const formAttributes = (page: string): Attributes => ({ page_formname: `${page}_form1` });

/** The attributes of a block, which is greyed out and disabled while its condition does not hold. */
export const blockAttributes = ({ id, className = '' }: BlockData, open: boolean) => ({
  ref: showsReturn,
  class: `block ${className} ${open ? '' : 'grayOn'}`,
  id,
  myid: id,
});

const nameOf = ({ entity, kind, name, shownIn }: FieldData): Attributes => ({
  entityname: entity,
  ...(kind === 'choice' ? { valpr: name, disppr: shownIn?.replace(`${entity}_`, '') } : { name }),
});

const amountOf = ({ kind, decimals = 0 }: FieldData): Attributes =>
  kind === 'amount'
    ? {
        currencyformatter: 'yes',
        currencyfraction: String(decimals),
        currencysymbol: 'false',
        currencylocale: 'INR',
        currencylocalesymbol: 'en-IN',
      }
    : {};

export const fieldAttributes = (field: FieldData): Attributes => ({
  formcontrolname: field.key,
  ...nameOf(field),
  ...amountOf(field),
  'default-value': field.initial,
});

/** The attributes of the hidden input that holds a date for scripts; the user types into another one beside it. */
export const dateSourceAttributes = ({ entity, name }: FieldData, labelId: string): Attributes => ({
  class: 'datepciker_src',
  entityname: entity,
  name,
  'aria-vesklabelid': labelId,
});

const boundOf = (end: 'start' | 'end', bound?: string): Attributes => {
  if (!bound) return {};
  if (bound === 'today') return { [`current-${end}-date`]: 'true' };
  return { [/^\d/.test(bound) ? `${end}-date` : `dynamic-${end}-date`]: bound };
};
export const boundAttributes = ({ from, until }: FieldData): Attributes => ({
  ...boundOf('start', from),
  ...boundOf('end', until),
});

export const valueAttributes = (field: FieldData) => ({
  ref: showsReturn,
  class: 'interpolation',
  entityname: field.entity,
  name: field.name,
  ...amountOf(field),
});

/** The fields of a row that a CSV file contains: all that the user fills in, except auxiliary ones. */
export const csvFields = (fields: FieldData[]) =>
  fields.filter((field) => hasInput(field) && !field.computed && !field.helps);

const tableId = ({ number }: Table) => `corvaneqivcmp_repeativetemplate_${number}`;
const addId = ({ page, number }: Table) => `${page.definition.name}_dynamic_id_${number}`;

export const tableAttributes = (table: Table): Attributes => ({
  id: tableId(table),
  entityname: table.name,
  formarrayname: table.name,
  veskcomponent: 'true',
  maxcount: table.definition.most,
  ang_add: table.isTyped ? addId(table) : undefined,
  csv_fields: table.definition.csv
    ? csvFields(table.fields)
        .map(({ key }) => key)
        .join()
    : undefined,
});

/**
 * The attributes of the button that adds a row. Scripts read from them whether rows are entered in the list, in an
 * editor or on a page.
 */
export const addAttributes = (table: Table): Attributes => {
  if (table.entry.by === 'editor') return { mappedrepetitve: tableId(table), modalid: `#${editorId(table)}` };
  return table.isTyped ? { myid: addId(table) } : { 'update-page-data': tableId(table) };
};

/** The attributes of the button that deletes the ticked rows. */
export const removeAttributes = (table: Table): Attributes => ({ removerepetitive: tableId(table) });

export const editorId = (table: Table) => `${table.name}_editor`;

export const editorAttributes = (table: Table): Attributes => {
  const { isNew, place } = table.editor.value!;
  const isPopUp = table.entry.by === 'editor' && table.entry.popUp;
  return {
    id: editorId(table),
    mappedrepetitve_modal: tableId(table),
    editindex: isNew ? undefined : place.index,
    pagelevel_modal: isPopUp ? undefined : 'true',
  };
};
