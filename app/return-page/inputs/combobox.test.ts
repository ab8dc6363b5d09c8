// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { files } from '../../../scenarios/prepare';
import { optionsOf } from '../../brenn-core/return/options';
import { language } from '../../brenn-core/texts/translate';
import { optionsFrom } from '../../test-options';
import { search } from './combobox';

test.each([
  ['12कख', '11'],
  ['12ab', '11'],
  ['सोसाइटी', '11'],
  ['सोसायटी', '11'],
  ['एनजीओ', '11'],
  ['मन्दिर', '11'],
  ['मस्जिद', '11'],
  ['कालेज', '23CVI'],
  ['विद्यालय', '23CVI'],
  ['यूनियन', '24'],
  ['१०(२४)', '24'],
  ['trade', '24'],
])('who looks for %s among the exemptions finds section %s', async (typed, code) => {
  await optionsFrom(files);
  language.value = 'hi';
  expect(search(optionsOf('exemptions'), typed).map(({ valueField }) => valueField)).toContain(code);
});
