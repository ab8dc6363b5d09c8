/*
 * Declares the fields of Schedule TR, the relief for tax paid outside India. The rows give tax and
 * relief by country, ScheduleTR1 holds the totals, and Questions asks about foreign tax refunded
 * later. The labels take the row amounts from columns (c) and (e) of Schedule FSI, so the two
 * schedules have to agree for each country.
 */
import { amount, entity, oneOf, table, text, yesNo, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleTR';

/**
 * The codes are text because of '90A'; comparing them as numbers would fail for it. The choice
 * decides which of the two partial totals in ScheduleTR1 a row belongs to.
 */
const RELIEF_CLAIMED_US_SECTION: OptionList = {
  name: 'relief-claimed-us-section-44',
  options: [
    ['90', 'Section 90', 'धारा 90'],
    ['90A', 'Section 90A', 'धारा 90क'],
    ['91', 'Section 91', 'धारा 91'],
  ],
};

/**
 * A row can exist before its section is chosen, and isNewRecord marks that state.
 */
export const ScheduleTR = table('ScheduleTR', `${PLACE}.Rows`, {
  CountryCode: text('Country code', 'देश का कोड', { length: 125 }),
  CountryName: text('Country name', 'देश का नाम', { length: 125 }),
  TaxIdentificationNo: text('Taxpayer identification number', 'करदाता पहचान संख्या', { length: 125 }),
  TaxPaidOutsideInd: amount(
    'Total taxes paid outside India (total of (c) of Schedule FSI in respect of each country)',
    'भारत के बाहर भुगतान किए गए कुल कर (प्रत्येक देश के संबंध में अनुसूची एफएसआई के (c) का योग)',
  ),
  TaxReliefinInd: amount(
    'Total tax relief available (total of (e) of Schedule FSI in respect of each country)',
    'उपलब्ध कुल कर राहत (प्रत्येक देश के संबंध में अनुसूची एफएसआई के (e) का योग)',
  ),
  ReliefClaimedUsSection: oneOf(
    'Section under which relief is claimed (specify 90, 90A or 91)',
    'धारा जिसके अधीन राहत का दावा किया गया (90, 90क या 91)',
    RELIEF_CLAIMED_US_SECTION,
  ),
  isNewRecord: amount('Mark of a row whose section is still to be set', 'नई पंक्ति जिसकी धारा अभी तय नहीं हुई'),
});

/**
 * The two DTAA fields divide the total relief by section. With relief of 400 under 90, 100 under
 * 90A and 50 under 91, they hold 500 and 50, and the total is 550. AmtTaxRefunded and
 * AssmtYrTaxRelief go with a yes to the question below.
 */
export const ScheduleTR1 = entity('ScheduleTR1', `${PLACE}.ScheduleTR1`, {
  TotalTaxPaidOutsideIndia: amount('Total taxes paid outside India', 'भारत के बाहर भुगतान किए गए कुल कर'),
  TotalTaxReliefOutsideIndia: amount('Total tax relief available', 'उपलब्ध कुल कर राहत'),
  TaxReliefOutsideIndiaDTAA: amount(
    'Total tax relief available in respect of countries where a tax treaty applies (section 90/90A), part of the total of 1(d)',
    'उन देशों के संबंध में उपलब्ध कुल कर राहत जिनके साथ कर संधि लागू है (धारा 90 या 90क), 1(d) के योग का भाग',
  ),
  TaxReliefOutsideIndiaNotDTAA: amount(
    'Total tax relief available in respect of countries where no tax treaty applies (section 91), part of the total of 1(d)',
    'उन देशों के संबंध में उपलब्ध कुल कर राहत जिनके साथ कोई कर संधि लागू नहीं है (धारा 91), 1(d) के योग का भाग',
  ),
  AmtTaxRefunded: amount('Amount of tax refunded', 'लौटाए गए कर की राशि'),
  AssmtYrTaxRelief: amount(
    'Assessment year in which tax relief was allowed in India',
    'निर्धारण वर्ष जिसमें भारत में कर राहत अनुज्ञात हुई',
  ),
});

/**
 * Sits directly at the schedule's own place, not in a branch under it. A credit by the foreign
 * authority counts like a refund, but only for tax on which India had allowed relief.
 */
export const Questions = entity('', PLACE, {
  TaxPaidOutsideIndFlg: yesNo(
    'Whether any tax paid outside India, on which tax relief was allowed in India, has been refunded or credited by the foreign tax authority during the year?',
    'क्या वर्ष में विदेशी कर प्राधिकारी ने भारत के बाहर चुकाया गया कोई ऐसा कर लौटाया या जमा किया जिस पर भारत में कर राहत अनुज्ञात हुई थी?',
  ),
});
