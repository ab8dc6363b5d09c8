import { jVersion } from '../brenn-core/environment';
import { language } from '../brenn-core/translate';

type Option = readonly [code: string, english: string, hindi: string];
let lists: Record<string, Option[]> = {};

export async function loadOptions() {
  lists = await fetch(`/assets/json/options.json?v=${jVersion}`).then((reply) => reply.json());
}

export interface ShownOption {
  valueField: string;
  displayField: string;
}

/** The options of a drop-down or choice in the user's language. */
export const optionsOf = (list: string | undefined): ShownOption[] =>
  (lists[list ?? ''] ?? []).map(([valueField, english, hindi]) => ({
    valueField,
    displayField: language.value === 'hi' ? hindi : english,
  }));

export const optionText = (list: string | undefined, code: unknown) =>
  optionsOf(list).find(({ valueField }) => valueField === String(code))?.displayField;
