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
  ['धर्मार्थ', '23CIV'],
  ['गौशाला', '11'],
  ['12एबी', '11'],
  ['139(4C)', '23CIIIAD'],
  ['unaided primary school', '23CIIIAD'],
  ['society', '23CIIIAD'],
  ['sports association', '11'],
  ['puja', '11'],
  ['festival', '11'],
  ['registered society', '11'],
  ['mahila mandal', '11'],
  ['महिला मंडल', '11'],
  ['समाज सेवा', '11'],
  ['small school', '23CIIIAD'],
  ['animal', '107', 'activityClasses'],
  ['old age home', '11'],
  ['ग्राम पंचायत', '20'],
  ['12एबी', 'I', 'registrations'],
  ['धर्मार्थ', 'I', 'registrations'],
  ['80जी', 'VII', 'registrations'],
  ['धर्मार्थ', '101', 'activityClasses'],
  ['magazine', '04034', 'naturesOfBusiness'],
  ['गोशाला', '01009', 'naturesOfBusiness'],
])('who looks for %s finds %s', async (typed, code, list = 'exemptions') => {
  await optionsFrom(files);
  language.value = 'hi';
  expect(search(optionsOf(list), typed).map(({ valueField }) => valueField)).toContain(code);
});
