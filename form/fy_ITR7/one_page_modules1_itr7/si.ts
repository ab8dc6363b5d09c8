/*
 * Declares the fields of ScheduleSI, where income taxed at special rates is listed by section. One
 * table holds a row for each section code with its rate, income and tax, and an entity beside it
 * holds the totals and a breakdown of the capital gains. The remaining entities hold amounts
 * labelled with a rate, grouped into direct entries, treaty income, pass-through income and 5BBH.
 * Nothing is calculated here: the declarations only fix names, paths, labels and options.
 */
import { amount, entity, rate, table, text } from '../../define';

/**
 * Each path in the schedule is built from this prefix, so changing it moves the table and all the
 * entities together.
 */
const PLACE = 'ITRForm7.ScheduleSI';

/**
 * sharesKey is set on just the two columns whose names, SplRateInc and SplRateIncTax, recur in
 * SplCodeRateTaxTotal, which is also registered under the name SplCodeRateTax. Renaming either
 * column means looking at both declarations.
 */
export const SplCodeRateTax = table('SplCodeRateTax', `${PLACE}.SplCodeRateTax`, {
  SectionCode: text('Section code', 'धारा का कोड', { length: 125 }),
  SplRate: rate('Special rate (%)', 'विशेष दर (%)'),
  Surcharge: text('Surcharge', 'अधिभार'),
  SplRateInc: amount('Income', 'आय', { sharesKey: true }),
  SplRateIncTax: amount('Tax thereon', 'उस पर कर', { sharesKey: true }),
});

/**
 * Takes the same name as the table above but sits at the schedule's own path, one level higher.
 * The English label "The same of a foreign institutional investor" leans on Gain_2A standing
 * directly before it, so moving Gain_5ADiiiP would leave that label without a meaning.
 */
export const SplCodeRateTaxTotal = entity('SplCodeRateTax', PLACE, {
  SplRateInc: amount('Total income', 'आय'),
  SplRateIncTax: amount('Total tax thereon', 'उस पर कर'),
  Gain_5ADiiP: amount(
    'Short-term gain at 15% of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता का 15 % पर अल्पकालिक अभिलाभ',
  ),
  Gain_PTI_STCG15P: amount('Pass-through short-term gain at 15%', '15 % पर पास-थ्रू अल्पकालिक अभिलाभ'),
  Gain_5ADii: amount(
    'Short-term gain at 30% of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता का 30 % पर अल्पकालिक अभिलाभ',
  ),
  Gain_PTI_STCG30P: amount('Pass-through short-term gain at 30%', '30 % पर पास-थ्रू अल्पकालिक अभिलाभ'),
  Gain_2A: amount('Long-term gain under section 112A', 'धारा 112क के अधीन दीर्घकालिक अभिलाभ'),
  Gain_5ADiiiP: amount(
    'The same of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता का धारा 112क के अधीन दीर्घकालिक अभिलाभ',
  ),
  Gain_PTI_LTCG10P112A: amount(
    'Pass-through long-term gain under section 112A',
    'धारा 112क के अधीन पास-थ्रू दीर्घकालिक अभिलाभ',
  ),
  Gain_PTI_LTCG10P: amount('Other pass-through long-term gain at 10%', '10 % पर अन्य पास-थ्रू दीर्घकालिक अभिलाभ'),
  Gain_21ciii: amount('Long-term gain on unlisted securities', 'असूचीबद्ध प्रतिभूतियों पर दीर्घकालिक अभिलाभ'),
  Gain_5AB1b: amount(
    'Long-term gain on units bought in foreign currency',
    'विदेशी मुद्रा में खरीदी गई यूनिटों पर दीर्घकालिक अभिलाभ',
  ),
  Gain_5AC1c: amount(
    'Long-term gain on bonds or depository receipts',
    'बंधपत्रों या निक्षेपागार रसीदों पर दीर्घकालिक अभिलाभ',
  ),
  Gain_5ADiii: amount(
    'Long-term gain of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता का दीर्घकालिक अभिलाभ',
  ),
  Gain_22: amount(
    'Long-term gain on listed securities, without indexation',
    'सूचीबद्ध प्रतिभूतियों पर दीर्घकालिक अभिलाभ, सूचकांकन के बिना',
  ),
  Gain_PTI_LTCG20P: amount('Pass-through long-term gain at 20%', '20 % पर पास-थ्रू दीर्घकालिक अभिलाभ'),
});

/**
 * An identifier cannot start with a digit, so such names get a leading underscore and key gives
 * the form without it: _5BBE has the key 5BBE and the label 60. FA starts with a letter and needs
 * no key. The rates are label text, not numbers, and the last entry has "as computed" in place of
 * a fixed rate.
 */
export const Questions = entity('', PLACE, {
  _1A: amount('15', '', { key: '1A' }),
  _5ADiiP: amount('15', '', { key: '5ADiiP' }),
  _5ADii: amount('30', '', { key: '5ADii' }),
  _22: amount('10', '', { key: '22' }),
  _21ciii: amount('10', '', { key: '21ciii' }),
  _5AB1b: amount('10', '', { key: '5AB1b' }),
  _5AC1c: amount('10', '', { key: '5AC1c' }),
  _5ADiii: amount('10', '', { key: '5ADiii' }),
  _2A: amount('10', '', { key: '2A' }),
  _5ADiiiP: amount('10', '', { key: '5ADiiiP' }),
  _21: amount('20', '', { key: '21' }),
  _5BB: amount('30', '', { key: '5BB' }),
  _5BBJ: amount('30', '', { key: '5BBJ' }),
  _5BBE: amount('60', '', { key: '5BBE' }),
  _5A1ai: amount('20', '', { key: '5A1ai' }),
  _5A1aA: amount('10', '', { key: '5A1aA' }),
  _5A1aii: amount('20', '', { key: '5A1aii' }),
  _5A1aiia: amount('5', '', { key: '5A1aiia' }),
  _5A1aiiaa: amount('5', '', { key: '5A1aiiaa' }),
  _5A1aiiaaP: amount('4', '', { key: '5A1aiiaaP' }),
  _5A1aiiab: amount('5', '', { key: '5A1aiiab' }),
  _5A1aiiac: amount('5', '', { key: '5A1aiiac' }),
  _5A1aiiaci: amount('5', '', { key: '5A1aiiaci' }),
  _5A1aiii: amount('20', '', { key: '5A1aiii' }),
  _5A1bA: amount('20', '', { key: '5A1bA' }),
  FA: amount('50', ''),
  _5AB1a: amount('10', '', { key: '5AB1a' }),
  _5AC1ab: amount('10', '', { key: '5AC1ab' }),
  _5AC1abD: amount('10', '', { key: '5AC1abD' }),
  _5AD1i: amount('20', '', { key: '5AD1i' }),
  _5AD1iDiv: amount('20', '', { key: '5AD1iDiv' }),
  _5AD1ip: amount('5', '', { key: '5AD1ip' }),
  _5BBA: amount('20', '', { key: '5BBA' }),
  _5BBC: amount('30', '', { key: '5BBC' }),
  _5BBDA: amount('10', '', { key: '5BBDA' }),
  _5BBD: amount('15', '', { key: '5BBD' }),
  _1: amount('as computed', '', { key: '1' }),
});

/**
 * The label is "treaty" because the rate depends on the agreement that applies, so no single
 * figure fits.
 */
export const DTAA = entity('DTAA', `${PLACE}.DTAA`, {
  STCG: amount('treaty', ''),
  LTCG: amount('treaty', ''),
  OS: amount('treaty', ''),
});

/**
 * The PTI_ prefix in the keys keeps them distinct from those in Questions, where _5A1ai has the
 * plain key 5A1ai. The entries from _5A1ai down repeat a subset of Questions with the same rates,
 * so a changed rate has to be edited in both places.
 */
export const PTI = entity('PTI', `${PLACE}.PTI`, {
  STCG15P: amount('15', ''),
  STCG30P: amount('30', ''),
  LTCG10P112A: amount('10', ''),
  LTCG10P: amount('10', ''),
  LTCG20P: amount('20', ''),
  _5A1ai: amount('20', '', { key: 'PTI_5A1ai' }),
  _5A1aA: amount('10', '', { key: 'PTI_5A1aA' }),
  _5A1aii: amount('20', '', { key: 'PTI_5A1aii' }),
  _5A1aiia: amount('5', '', { key: 'PTI_5A1aiia' }),
  _5A1aiiaa: amount('5', '', { key: 'PTI_5A1aiiaa' }),
  _5A1aiiaaP: amount('4', '', { key: 'PTI_5A1aiiaaP' }),
  _5A1aiiab: amount('5', '', { key: 'PTI_5A1aiiab' }),
  _5A1aiiac: amount('5', '', { key: 'PTI_5A1aiiac' }),
  _5A1aiiaci: amount('5', '', { key: 'PTI_5A1aiiaci' }),
  _5A1aiii: amount('20', '', { key: 'PTI_5A1aiii' }),
  _5A1bA: amount('20', '', { key: 'PTI_5A1bA' }),
  FA: amount('50', ''),
  _5AB1a: amount('10', '', { key: 'PTI_5AB1a' }),
  _5AC1ab: amount('10', '', { key: 'PTI_5AC1ab' }),
  _5AC1abD: amount('10', '', { key: 'PTI_5AC1abD' }),
  _5AD1i: amount('20', '', { key: 'PTI_5AD1i' }),
  _5AD1iDiv: amount('20', '', { key: 'PTI_5AD1iDiv' }),
  _5AD1ip: amount('5', '', { key: 'PTI_5AD1ip' }),
  _5BBA: amount('20', '', { key: 'PTI_5BBA' }),
  _5BBC: amount('30', '', { key: 'PTI_5BBC' }),
  _5BBDA: amount('10', '', { key: 'PTI_5BBDA' }),
  _5BBD: amount('15', '', { key: 'PTI_5BBD' }),
});

/**
 * Only the exported name carries the underscore; the entity name and path keep 5BBH as it is.
 */
export const _5BBH = entity('5BBH', `${PLACE}.5BBH`, { BP: amount('30', ''), CG: amount('30', '') });
