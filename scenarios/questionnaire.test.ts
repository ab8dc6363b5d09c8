import { expect, test } from 'vitest';
import type { PageData } from '../form/define';
import { files } from './prepare';

type Routes = Record<
  string,
  Record<string, { value?: { page: string }; conditions?: Record<string, { value: { page: string } }> }>
>;
const routes = (files['json/MetaData.json'] as { default: Routes }).default;
const pageOf = (name: string) => files[`json/pages/preliminary_wizard/wizard_pages/${name}.json`] as PageData;

/** All pages to which the answers to a question may lead. */
const next = (name: string) =>
  Object.values(pageOf(name).answers ?? {}).flatMap(({ event }) => {
    const { value, conditions = {} } = routes[name][event];
    return [...(value ? [value] : []), ...Object.values(conditions).map(({ value }) => value)].map(
      ({ page }) => page,
    );
  });

test('every answer of every question leads on, to one of the four forms in the end', () => {
  const seen = new Set<string>();
  const walk = (name: string, way: string[]) => {
    expect(way).not.toContain(name);
    if (seen.has(name)) return;
    seen.add(name);
    if (pageOf(name).answers) next(name).forEach((page) => walk(page, [...way, name]));
    else expect(name).toMatch(/^proceedpage[2-4]?$/);
  };
  walk('Pre2', []);
  const all = Object.keys(files).flatMap(
    (file) => /wizard_pages\/(Pre\d+|proceed\w+)\.json/.exec(file)?.[1] ?? [],
  );
  expect([...seen].sort()).toEqual(all.sort());
  expect(all).toHaveLength(32 + 4);
});
