// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { files } from '../../../scenarios/prepare';
import { optionsOf, lastOptionsOf } from '../../brenn-core/return/options';
import { language } from '../../brenn-core/texts/translate';
import { optionsFrom } from '../../test-options';
import { offers } from './combobox';

/**
 * Searches a list with its last options, as the drop-down does, and keeps only the codes. Their
 * order is that of the offer, which the second table relies on.
 */
const offered = (list: string, typed: string) =>
  offers(optionsOf(list), typed, lastOptionsOf(list)).map(({ valueField }) => valueField);

// A row holds the typed text, a code that must be among those offered and, if it is not
// `exemptions`, the list to search. Further codes may be offered too, and the position is not
// checked. The language is Hindi for each row, so “trade” and “puja” check that English words are
// found there as well.
test.each([
  ['12कख', '11'],
  ['12ab', '11'],
  ['सोसाइटी', '23CIV'],
  ['सोसायटी', '23CIV'],
  ['एनजीओ', '23CIV'],
  ['मन्दिर', '23CV'],
  ['मस्जिद', '23CV'],
  ['कालेज', '23CVI'],
  ['विद्यालय', '23CVI'],
  ['यूनियन', '24'],
  ['१०(२४)', '24'],
  ['trade', '24'],
  ['धर्मार्थ', '23CIV'],
  ['गौशाला', '23CIV'],
  ['12एबी', '11'],
  ['139(4C)', '23CIIIAD'],
  ['unaided primary school', '23CIIIAD'],
  ['society', '23CIIIAD'],
  ['sports association', '23CIV'],
  ['puja', '23CIV'],
  ['festival', '23CIV'],
  ['registered society', '23CIV'],
  ['mahila mandal', '23CIV'],
  ['महिला मंडल', '23CIV'],
  ['समाज सेवा', '23CIV'],
  ['small school', '23CIIIAD'],
  ['animal', '107', 'activityClasses'],
  ['old age home', '23CIV'],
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
  expect(offered(list, typed)).toContain(code);
});

/**
 * Codes are written in the order in which they must be offered, because the comparison is made on
 * the joined text.
 */
const SCHOOLS = '23CVI 23CIIIAB 23CIIIAD 11';
const HOSPITALS = '23CVIA 23CIIIAC 23CIIIAE 11';
// Here the whole offer must match, so an extra, absent or displaced code fails the test. “temple
// trust” must give exactly 23CV and then 11. Rows without 11, such as “political party”, thus also
// check that it is not offered.
test.each([
  // The typed text, then the sections and the activity codes that are offered for it.
  ['temple trust', '23CV 11', '201 107'],
  ['wakf', '23CV 11', '201 107'],
  ['parish', '23CV 11', '201 107'],
  ['zila parishad', '20 11', '107'],
  ['gaushala', '23CIV 11', '107'],
  ['cricket association', '23CIV 11', '107'],
  ['cultural', '23CIV 11', '107'],
  ['art', '23CIV 11', '106 107'],
  ['chamber of commerce', '23CIV 11', '107'],
  ['orphanage', '23CIV 11', '101 107'],
  ['old age home', '23CIV 11', '101 107'],
  ['educational society', SCHOOLS, '102 107'],
  ['university', SCHOOLS, '102 107'],
  ['medical college', SCHOOLS, '102 107'],
  ['hospitals', HOSPITALS, '104 107'],
  ['small trust', '23CIIIAD 23CIIIAE 23EB 11', '107'],
  ['mohalla committee', '11', '107'],
  ['mutual aid society', '11', '107'],
  ['bar association', '23A 11', '401 107'],
  ['employees union', '24 11', '402 107'],
  ['research institute', '21 11', '301 302 107'],
  ['agricultural market committee', '26AAB 11', '107'],
  ['political party', '13A', '501'],
  ['mutual funds', '23D', '602'],
  ['employees provident fund', '25', '602'],
  ['municipal corporation', '20', '602'],
  ['development authority', '46 46A', '602'],
  ['मंदिर ट्रस्ट', '23CV 11', '201 107'],
  ['वृद्धाश्रम', '23CIV 11', '101 107'],
  ['शैक्षणिक संस्था', SCHOOLS, '102 107'],
  ['मोहल्ला समिति', '11', '107'],
  ['राजनीतिक दल', '13A', '501'],
  ['ग्राम पंचायत', '20', '602'],
])('%s: %s, %s', async (body, exemptions, classes) => {
  await optionsFrom(files);
  // Texts with a small Latin letter run in English, the others in Hindi: “wakf” gives `en`,
  // “वृद्धाश्रम” gives `hi`. The language is shared by the tests, so each one sets it before it
  // searches.
  language.value = /[a-z]/.test(body) ? 'en' : 'hi';
  expect(
    [offered('exemptions', body), offered('activityClasses', body)].map((codes) => codes.join(' ')),
  ).toEqual([exemptions, classes]);
});
