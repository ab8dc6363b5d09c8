/*
 * Builds the full list of income taxed at special rates, from rows of its own and from the two
 * lists of other sources. The rows of `SPECIAL_SOURCES` are inserted unchanged after 5BBE; those
 * of `PASSED_THROUGH_SOURCES` come last, with "Passed through" put before their labels. An edit to
 * the base list therefore changes this one in two places, and a row must be inserted where the
 * schedule has it. The rates in the labels for gains passed through come from the law of the year,
 * while the codes are fixed: were `gainRates.short` 20, the label of PTI_STCG15P would say 20% and
 * its code would stay the same.
 */
import { gainRates } from '../../law/year';
import { optionList, type CodeOf } from '../define';
import { PASSED_THROUGH_SOURCES, SPECIAL_SOURCES } from './other-sources';

/**
 * All income taxed at special rates (Chapter XII), with the codes and in the order of Schedule SI. Most codes are the
 * section without "11": 5BBE is section 115BBE.
 */
export const SPECIAL_RATES = optionList('specialRates', [
  [
    '1A',
    'Short-term gains on shares and equity funds, section 111A',
    'शेयरों और इक्विटी निधियों पर अल्पकालिक अभिलाभ, धारा 111क',
  ],
  [
    '5ADiiP',
    'Short-term gains of a foreign institutional investor on shares and equity funds, section 115AD',
    'शेयरों और इक्विटी निधियों पर विदेशी संस्थागत विनिधानकर्ता के अल्पकालिक अभिलाभ, धारा 115कघ',
  ],
  [
    '5ADii',
    'Other short-term gains of a foreign institutional investor, section 115AD',
    'विदेशी संस्थागत विनिधानकर्ता के अन्य अल्पकालिक अभिलाभ, धारा 115कघ',
  ],
  [
    '22',
    'Long-term gains on listed securities without indexation, section 112',
    'सूचीबद्ध प्रतिभूतियों पर सूचकांकन के बिना दीर्घकालिक अभिलाभ, धारा 112',
  ],
  [
    '21ciii',
    'Long-term gains of a non-resident on unlisted securities, section 112(1)(c)(iii)',
    'असूचीबद्ध प्रतिभूतियों पर अनिवासी के दीर्घकालिक अभिलाभ, धारा 112(1)(ग)(iii)',
  ],
  [
    '5AB1b',
    'Long-term gains of an overseas fund on units bought in foreign currency, section 115AB',
    'विदेशी मुद्रा में खरीदी गई यूनिटों पर विदेशी निधि के दीर्घकालिक अभिलाभ, धारा 115कख',
  ],
  [
    '5AC1c',
    'Long-term gains on bonds or depository receipts bought in foreign currency, section 115AC',
    'विदेशी मुद्रा में खरीदे गए बंधपत्रों या निक्षेपागार रसीदों पर दीर्घकालिक अभिलाभ, धारा 115कग',
  ],
  [
    '5ADiii',
    'Long-term gains of a foreign institutional investor, section 115AD',
    'विदेशी संस्थागत विनिधानकर्ता के दीर्घकालिक अभिलाभ, धारा 115कघ',
  ],
  [
    '2A',
    'Long-term gains on shares and equity funds, section 112A',
    'शेयरों और इक्विटी निधियों पर दीर्घकालिक अभिलाभ, धारा 112क',
  ],
  [
    '5ADiiiP',
    'Long-term gains of a foreign institutional investor on shares and equity funds, section 115AD',
    'शेयरों और इक्विटी निधियों पर विदेशी संस्थागत विनिधानकर्ता के दीर्घकालिक अभिलाभ, धारा 115कघ',
  ],
  ['21', 'Other long-term gains, section 112', 'अन्य दीर्घकालिक अभिलाभ, धारा 112'],
  ['DTAA_STCG', 'Short-term gains at treaty rates', 'कर संधि की दरों पर अल्पकालिक अभिलाभ'],
  ['DTAA_LTCG', 'Long-term gains at treaty rates', 'कर संधि की दरों पर दीर्घकालिक अभिलाभ'],
  [
    '5BB',
    'Winnings from lotteries, puzzles, races, card games and betting, section 115BB',
    'लॉटरी, पहेली, दौड़, ताश के खेल और दाँव से जीत, धारा 115खख',
  ],
  ['5BBJ', 'Winnings from online games, section 115BBJ', 'ऑनलाइन खेलों से जीत, धारा 115खखञ'],
  ['DTAA_OS', 'Income from other sources at treaty rates', 'कर संधि की दरों पर अन्य स्रोतों से आय'],
  [
    'PTI_STCG15P',
    `Passed through: short-term gains at ${gainRates.short}%`,
    `पास-थ्रू: ${gainRates.short} % पर अल्पकालिक अभिलाभ`,
  ],
  [
    'PTI_STCG30P',
    `Passed through: short-term gains at ${gainRates.ofInvestors}%`,
    `पास-थ्रू: ${gainRates.ofInvestors} % पर अल्पकालिक अभिलाभ`,
  ],
  ['PTI_LTCG10P112A', 'Passed through: long-term gains, section 112A', 'पास-थ्रू: दीर्घकालिक अभिलाभ, धारा 112क'],
  [
    'PTI_LTCG10P',
    `Passed through: other long-term gains at ${gainRates.long}%`,
    `पास-थ्रू: ${gainRates.long} % पर अन्य दीर्घकालिक अभिलाभ`,
  ],
  [
    'PTI_LTCG20P',
    `Passed through: long-term gains at ${gainRates.indexed}%`,
    `पास-थ्रू: ${gainRates.indexed} % पर दीर्घकालिक अभिलाभ`,
  ],
  [
    '5BBE',
    'Unexplained credits, investments, money and expenditure, section 115BBE',
    'अस्पष्टीकृत जमा, विनिधान, धन और व्यय, धारा 115खखङ',
  ],
  ...SPECIAL_SOURCES.options,
  ['5BBC', 'Anonymous donations, section 115BBC', 'अनाम संदान, धारा 115खखग'],
  [
    '5BBH_BP',
    'Virtual digital assets of a business, section 115BBH',
    'कारबार की आभासी डिजिटल आस्तियाँ, धारा 115खखज',
  ],
  [
    '5BBH_CG',
    'Gains on virtual digital assets, section 115BBH',
    'आभासी डिजिटल आस्तियों पर अभिलाभ, धारा 115खखज',
  ],
  ...PASSED_THROUGH_SOURCES.options.map(
    ([code, english, hindi]) => [code, `Passed through: ${english}`, `पास-थ्रू: ${hindi}`] as const,
  ),
]);

/**
 * Covers the inserted rows too: 5A1ai and PTI_5A1ai are both members, next to codes written in
 * this list such as 5BBE. This depends on the `as const` in the map over the passed-through rows,
 * which keeps each row a tuple of three; without it a row would be an array of strings, and its
 * code would have no fixed place. The compiler cannot tell apart codes that are spelled alike in
 * two lists: 21 is valid here as other long-term gains and also as an `Exemption`, where it means
 * a research association.
 */
export type SpecialRate = CodeOf<typeof SPECIAL_RATES>;
