/*
 * Declares Schedule TR: a row for each country, the totals below and the question about refunds.
 * relief.ts fills the rows from the foreign income and splits the relief by the section chosen in
 * each row. The option lists stay unexported because chapter.ts takes every export here as an
 * entity.
 */
import { ASSESSMENT_YEAR, days } from '../../../law/year';
import { amount, choice, entity, optionList, shown, table, text, yesNo } from '../../define';
import { COUNTRIES_ABROAD } from '../../options/countries';
import { yearOf, yearsFrom } from '../../options/years';

const PLACE = 'ITRForm7.ScheduleTR';

/**
 * The rules compare these codes as strings: 90 and 90A count as relief by treaty, 91 as relief
 * without one.
 */
const RELIEF_SECTIONS = optionList('reliefSections', [
  ['90', '90', '90'],
  ['90A', '90A', '90क'],
  ['91', '91', '91'],
]);

/** Earlier assessment years, back to the first one under the Act. */
const EARLIER_ASSESSMENTS = optionList(
  'earlierAssessments',
  yearsFrom(yearOf(days.actBegins), ASSESSMENT_YEAR - 1).reverse(),
);

/** One row for each country of Schedule FSI. */
export const ScheduleTR = table('ScheduleTR', `${PLACE}.Rows`, {
  CountryCode: choice('Country', 'देश', COUNTRIES_ABROAD, { fixed: true }),
  CountryName: shown('CountryCode', { json: 'CountryName' }),
  TaxIdentificationNo: text('Taxpayer identification number', 'करदाता पहचान संख्या', { length: 75 }),
  TaxPaidOutsideInd: amount('Tax abroad', 'विदेश में कर'),
  TaxReliefinInd: amount('Relief', 'राहत'),
  ReliefClaimedUsSection: choice('Section', 'धारा', RELIEF_SECTIONS),
});

/**
 * The total relief stands above its two parts, which are split by section. The last two fields
 * concern refunds and are required only if wasRefunded in relief.ts is answered with yes.
 */
export const ScheduleTR1 = entity('ScheduleTR1', `${PLACE}.ScheduleTR1`, {
  TotalTaxPaidOutsideIndia: amount('Tax paid outside India', 'भारत के बाहर भुगतान किया गया कर'),
  TotalTaxReliefOutsideIndia: amount('Tax relief', 'कर राहत', {
    countedBefore: 'ScheduleTR1_TaxReliefOutsideIndiaDTAA',
  }),
  TaxReliefOutsideIndiaDTAA: amount('With a tax treaty, section 90 or 90A', 'कर संधि वाले देश, धारा 90 या 90क'),
  TaxReliefOutsideIndiaNotDTAA: amount('Without a tax treaty, section 91', 'बिना कर संधि वाले देश, धारा 91'),
  AmtTaxRefunded: amount('Tax refunded', 'लौटाया गया कर'),
  AssmtYrTaxRelief: choice(
    'Assessment year of the relief in India',
    'भारत में राहत का निर्धारण वर्ष',
    EARLIER_ASSESSMENTS,
  ),
});

/**
 * The answer is required once Schedule TR has a row. A yes opens the amount refunded and its
 * assessment year in ScheduleTR1.
 */
export const ReliefQuestions = entity('', PLACE, {
  TaxPaidOutsideIndFlg: yesNo(
    'Did a country refund or credit tax this year on which relief had been given in India?',
    'क्या इस वर्ष किसी देश ने ऐसा कर लौटाया या जमा किया जिस पर भारत में राहत मिल चुकी थी?',
  ),
});
