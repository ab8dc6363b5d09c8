/*
 * Defines the special-rate income from other sources once and derives two more lists from it.
 * `SPECIAL_SOURCES` is the base; `PASSED_THROUGH_SOURCES` repeats its rows with codes that begin
 * with PTI_, and `TREATY_ITEMS` adds both lists to the lines of its own. The constants are built
 * while the module loads, so each must stand below those it reads. A row added to the base
 * therefore reaches all three lists without another edit.
 */
import { optionList, type CodeOf, type OptionList } from '../define';

/**
 * Income from other sources that is taxed at special rates under sections 115A to 115BBA, with the codes of Schedule
 * SI.
 */
export const SPECIAL_SOURCES = optionList('specialSources', [
  ['5A1ai', 'Dividends of a non-resident, section 115A(1)(a)(i)', 'अनिवासी के लाभांश, धारा 115क(1)(क)(i)'],
  [
    '5A1aA',
    'Dividends from a unit in an International Financial Services Centre, proviso to section 115A(1)(a)(A)',
    'अंतरराष्ट्रीय वित्तीय सेवा केंद्र की यूनिट से लाभांश, धारा 115क(1)(क)(क) का परंतुक',
  ],
  [
    '5A1aii',
    'Interest on money lent in foreign currency, section 115A(1)(a)(ii)',
    'विदेशी मुद्रा में दिए गए उधार पर ब्याज, धारा 115क(1)(क)(ii)',
  ],
  [
    '5A1aiia',
    'Interest from an infrastructure debt fund, section 115A(1)(a)(iia)',
    'अवसंरचना ऋण निधि से ब्याज, धारा 115क(1)(क)(iiक)',
  ],
  [
    '5A1aiiaa',
    'Interest referred to in section 194LC(1), section 115A(1)(a)(iiaa)',
    'धारा 194ठग(1) में निर्दिष्ट ब्याज, धारा 115क(1)(क)(iiकक)',
  ],
  [
    '5A1aiiaaP',
    'Interest on bonds listed only in an International Financial Services Centre, proviso to section 194LC(1)',
    'केवल अंतरराष्ट्रीय वित्तीय सेवा केंद्र में सूचीबद्ध बंधपत्रों पर ब्याज, धारा 194ठग(1) का परंतुक',
  ],
  [
    '5A1aiiab',
    'Interest referred to in section 194LD, section 115A(1)(a)(iiab)',
    'धारा 194ठघ में निर्दिष्ट ब्याज, धारा 115क(1)(क)(iiकख)',
  ],
  [
    '5A1aiiac',
    'Interest distributed by a business trust, section 115A(1)(a)(iiac)',
    'कारबार न्यास द्वारा वितरित ब्याज, धारा 115क(1)(क)(iiकग)',
  ],
  [
    '5A1aiii',
    'Income from units of a mutual fund bought in foreign currency, section 115A(1)(a)(iii)',
    'विदेशी मुद्रा में खरीदी गई पारस्परिक निधि की यूनिटों से आय, धारा 115क(1)(क)(iii)',
  ],
  [
    '5A1bA',
    'Royalty or fees for technical services, section 115A(1)(b)',
    'स्वामिस्व या तकनीकी सेवाओं का शुल्क, धारा 115क(1)(ख)',
  ],
  [
    'FA',
    'Royalty or fees for technical services under agreements made before April 1976',
    'अप्रैल 1976 से पहले के करारों के अधीन स्वामिस्व या तकनीकी सेवाओं का शुल्क',
  ],
  [
    '5AB1a',
    'Income of an overseas financial organisation from units, section 115AB(1)(a)',
    'विदेशी वित्तीय संगठन की यूनिटों से आय, धारा 115कख(1)(क)',
  ],
  [
    '5AC1ab',
    'Interest on bonds bought in foreign currency, section 115AC(1)(a)',
    'विदेशी मुद्रा में खरीदे गए बंधपत्रों पर ब्याज, धारा 115कग(1)(क)',
  ],
  [
    '5AC1abD',
    'Dividends on Global Depository Receipts, section 115AC(1)(b)',
    'वैश्विक निक्षेपागार रसीदों पर लाभांश, धारा 115कग(1)(ख)',
  ],
  [
    '5AD1i',
    'Income of a foreign institutional investor other than dividends, section 115AD(1)(i)',
    'विदेशी संस्थागत विनिधानकर्ता की लाभांश से भिन्न आय, धारा 115कघ(1)(i)',
  ],
  [
    '5AD1iDiv',
    'Dividends of a foreign institutional investor, section 115AD(1)(i)',
    'विदेशी संस्थागत विनिधानकर्ता के लाभांश, धारा 115कघ(1)(i)',
  ],
  [
    '5AD1ip',
    'Interest of a foreign institutional investor referred to in section 194LD',
    'धारा 194ठघ में निर्दिष्ट, विदेशी संस्थागत विनिधानकर्ता का ब्याज',
  ],
  [
    '5BBA',
    'Income of non-resident sports associations, section 115BBA',
    'अनिवासी खेल संगमों की आय, धारा 115खखक',
  ],
]);

/**
 * Codes must match to the letter, including case: 5A1aiiac is the interest distributed by a
 * business trust, while 5A1aiiaa is the interest of section 194LC.
 */
export const SPECIAL_SOURCE = { interestOfBusinessTrust: '5A1aiiac' } as const;
/**
 * The prefixed code is written out here, not derived, so a change of the code above must be
 * repeated in it.
 */
export const PASSED_THROUGH_SOURCE = { interestOfBusinessTrust: 'PTI_5A1aiiac' } as const;
/** Dividends of non-residents that sections 115A, 115AC and 115AD tax at special rates. */
export const DIVIDENDS = ['5A1ai', '5A1aA', '5AC1abD', '5AD1iDiv'] as const;
/**
 * Follows `DIVIDENDS` by itself: 5A1ai becomes PTI_5A1ai, and so on for the four codes. The `as
 * const` keeps the exact codes in the type; without it the elements would be plain strings.
 */
export const PASSED_THROUGH_DIVIDENDS = DIVIDENDS.map((code) => `PTI_${code}` as const);

/**
 * Taken from the list itself, so a new row widens this type and `PassedThrough` with it.
 */
type Source = CodeOf<typeof SPECIAL_SOURCES>;
/**
 * TypeScript applies the template to each code of the union in turn, so 5BBA gives PTI_5BBA. The
 * cast in `PASSED_THROUGH_SOURCES` needs this type, because a template string built at run time is
 * otherwise typed as a plain string.
 */
type PassedThrough = `PTI_${Source}`;

/**
 * Income as in `SPECIAL_SOURCES` that was passed through by a business trust, an investment fund or a securitisation
 * trust.
 */
export const PASSED_THROUGH_SOURCES = optionList(
  'passedThroughSources',
  SPECIAL_SOURCES.options.map(
    ([code, english, hindi]) => [`PTI_${code}` as PassedThrough, english, hindi] as const,
  ),
);

const under = <Code extends string>(line: string, { options }: OptionList<Code>) =>
  options.map(([code, english, hindi]) => [code, `${line} ${english}`, `${line} ${hindi}`] as const);

/** Lines of Schedule OS whose income can be taxed at the rate of a tax treaty. */
export const TREATY_ITEMS = optionList('treatyItems', [
  ['1ai', '1a i Dividends', '1a i लाभांश'],
  ['1aii', '1a ii Dividends under section 2(22)(e)', '1a ii धारा 2(22)(ङ) के अधीन लाभांश'],
  ['1b', '1b Interest', '1b ब्याज'],
  ['1c', '1c Rent from machinery, plant or furniture', '1c मशीनरी, संयंत्र या फ़र्नीचर से किराया'],
  ['1d', '1d Income referred to in section 56(2)(x)', '1d धारा 56(2)(x) में निर्दिष्ट आय'],
  ['2ai', '2a i Winnings from lotteries, races and betting', '2a i लॉटरी, दौड़ और दाँव से जीत'],
  ['2aii', '2a ii Winnings from online games', '2a ii ऑनलाइन खेलों से जीत'],
  ...under('2c', SPECIAL_SOURCES),
  ...under('2d', PASSED_THROUGH_SOURCES),
]);
