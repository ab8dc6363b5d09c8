/*
 * Checks the wording of the translations and of the help on the pages, reading both from the files
 * that prepare supplies. Paths select the files, and helpIn walks the nested page data for help
 * strings. Each test first asserts a minimum count, since a path or pattern that matches nothing
 * would otherwise let its empty list pass.
 */
import { expect, test } from 'vitest';
import { splitLongText, sentencesOf } from '../app/brenn-core/texts/long-texts';
import { files } from './prepare';

/** Every help at a field and at the head of a page. */
const helpIn = (data: unknown): string[] =>
  data && typeof data === 'object'
    ? Object.entries(data).flatMap(([name, value]) =>
        name === 'help' && typeof value === 'string' ? value : helpIn(value),
      )
    : [];
const filesOf = (name: RegExp) =>
  Object.entries<Record<string, string>>(files)
    .filter(([file]) => name.test(file))
    .map(([, data]) => data);

/**
 * The Set drops help repeated at several fields, so the minimum counts below are of distinct
 * texts.
 */
const help = [...new Set(filesOf(/^json\/pages\//).flatMap(helpIn))];

test('in no text a sentence runs into the next', () => {
  const texts = filesOf(/^i18n\//).flatMap((data) => Object.values(data));
  expect(texts.length).toBeGreaterThan(5000);
  // The first part catches "paid.The" but lets "U.S." through, as a capital stands before the
  // stop. The second also covers the Hindi danda, and leaves out the full stop so that "3.5"
  // passes.
  expect(texts.filter((text) => /[a-z\d”)%][.?!][A-Z“]|[।?!][^\s”")]/.test(text))).toEqual([]);
});

test('help that folds has as many sentences in Hindi, and so says the same in its first part', () => {
  // The translations are keyed by the English text, so a help string itself looks up its Hindi.
  const hindi = Object.assign({}, ...filesOf(/^i18n\/.*\/hi\.json$/)) as Record<string, string>;
  // A text folds when splitLongText returns a non-empty second part.
  const long = help.filter((text) => splitLongText(text)[1]);
  expect(long.length).toBeGreaterThan(15);
  expect(long.filter((text) => sentencesOf(text).length !== sentencesOf(hindi[text]).length)).toEqual([]);
});

test('help on gains names exempt farmland before it folds', () => {
  const onFarmland = help.filter((text) => /farmland over/i.test(text));
  expect(onFarmland.length).toBeGreaterThan(3);
  // The list must match exactly: a second text that names farmland too late fails, and so does the
  // loss of this one exception.
  expect(onFarmland.filter((text) => !/farmland over/i.test(splitLongText(text)[0]))).toEqual([
    // What schools and hospitals need to know comes first here.
    expect.stringContaining('If the organisation only runs schools or hospitals'),
  ]);
});
