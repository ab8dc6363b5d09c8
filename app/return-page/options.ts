/*
 * Fetches the option lists once and looks up their texts by list name and code. Until the load is
 * done, lists come back empty and texts undefined. The lists are a plain variable, not a signal,
 * so their arrival redraws nothing by itself.
 */
import { jVersion } from '../brenn-core/environment';
import { language } from '../brenn-core/translate';

type Option = readonly [code: string, english: string, hindi: string];
let lists: Record<string, Option[]> = {};
let loading: Promise<void> | undefined;

/** Loads the option lists of all pages; once is enough. */
export const loadOptions = () =>
  (loading ??= fetch(`/assets/json/options.json?v=${jVersion}`)
    .then((reply) => reply.json())
    .then((loaded) => void (lists = loaded))
    .catch((error) => {
      // Forgetting the failed load lets the next call try again, while the callers of this one
      // still get the error.
      loading = undefined;
      throw error;
    }));

export interface ShownOption {
  valueField: string;
  displayField: string;
}

const listOf = (name = '') => lists[name] ?? [];
/**
 * Codes are compared as text, so the number 1 finds the code "1".
 */
const find = (name: string | undefined, code: unknown) => listOf(name).find(([own]) => own === String(code));

/** The options of a drop-down or choice in the user's language. */
export const optionsOf = (list: string | undefined): ShownOption[] =>
  listOf(list).map(([valueField, english, hindi]) => ({
    valueField,
    displayField: language.value === 'hi' ? hindi : english,
  }));

export const englishText = (list: string | undefined, code: unknown) => find(list, code)?.[1];
export const optionText = (list: string | undefined, code: unknown) =>
  find(list, code)?.[language.value === 'hi' ? 2 : 1];
