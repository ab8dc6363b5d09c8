/*
 * Holds the choices for capital gains: sections that exempt a reinvested gain, the short-term and
 * long-term items of the schedule, and the securities of non-residents. Labels of pass-through
 * items take their percentages from `gainRates` when the module loads, so a change of rate in the
 * law's data reaches both languages without an edit here. The codes of the items are fixed strings
 * and do not follow the rates.
 */
import { gainRates } from '../../law/year';
import { optionList } from '../define';

/**
 * Sections that exempt a gain reinvested in a new asset (Chapter IV-E). Section 54EC applies only to long-term gains on
 * land and buildings.
 */
export const REINVESTMENTS = optionList('reinvestments', [
  ['54D', 'Section 54D: factory land taken over by law', 'धारा 54घ: विधि के अधीन अधिगृहीत कारखाने की भूमि'],
  ['54EC', 'Section 54EC: bonds', 'धारा 54ङग: बंधपत्र'],
  ['54G', 'Section 54G: factory moved out of a town', 'धारा 54छ: नगर से बाहर स्थानांतरित कारखाना'],
  [
    '54GA',
    'Section 54GA: factory moved into a special economic zone',
    'धारा 54छक: विशेष आर्थिक जोन में स्थानांतरित कारखाना',
  ],
]);

/**
 * Derived from the full list, so a new section or a corrected label appears here too. Of the four
 * codes 54D, 54EC, 54G and 54GA, the filter drops 54EC and keeps the other three in their order.
 * It is meant for gains to which the bonds do not apply, and it compares the code, the first
 * element of an entry, not the label.
 */
export const REINVESTMENTS_WITHOUT_BONDS = optionList(
  'reinvestmentsWithoutBonds',
  REINVESTMENTS.options.filter(([code]) => code !== '54EC'),
);

/** Items of Schedule CG that a tax treaty can exempt or tax at a rate of its own. */
export const SHORT_TERM_ITEMS = optionList('shortTermItems', [
  ['A1e', 'A1e Land and buildings', 'A1e भूमि और भवन'],
  ['A2c', 'A2c Slump sale', 'A2c स्लंप विक्रय'],
  ['A3ie', 'A3e Shares and units, section 111A', 'A3e शेयर और यूनिटें, धारा 111क'],
  [
    'A3iie',
    'A3e Shares and units of a foreign institutional investor',
    'A3e विदेशी संस्थागत विनिधानकर्ता के शेयर और यूनिटें',
  ],
  [
    'A4a',
    'A4a Shares of Indian companies, securities transaction tax paid',
    'A4a भारतीय कंपनियों के शेयर, प्रतिभूति संव्यवहार कर चुकाया गया',
  ],
  ['A4b', 'A4b Shares and debentures of Indian companies', 'A4b भारतीय कंपनियों के शेयर और डिबेंचर'],
  [
    'A5e',
    'A5e Other securities of a foreign institutional investor',
    'A5e विदेशी संस्थागत विनिधानकर्ता की अन्य प्रतिभूतियाँ',
  ],
  ['A6g', 'A6g Other assets', 'A6g अन्य आस्तियाँ'],
  ['A7', 'A7 Deemed gains', 'A7 माने गए अभिलाभ'],
  ['A8a', `A8a Pass-through gains at ${gainRates.short}%`, `A8a ${gainRates.short} % पर पास-थ्रू अभिलाभ`],
  [
    'A8b',
    `A8b Pass-through gains at ${gainRates.ofInvestors}%`,
    `A8b ${gainRates.ofInvestors} % पर पास-थ्रू अभिलाभ`,
  ],
  ['A8c', 'A8c Pass-through gains at normal rates', 'A8c सामान्य दरों पर पास-थ्रू अभिलाभ'],
]);

/**
 * The code and the line number in the label often differ: 'B2e' is shown as B2c, 'B4ie' as B4c and
 * 'B9f' as B9e. Neither can be worked out from the other, so both are written out. Four codes,
 * 'B7i' to 'B7iv', share the line B7c and differ only in the kind of security; telling them apart
 * needs the code, as the line number alone is ambiguous.
 */
export const LONG_TERM_ITEMS = optionList('longTermItems', [
  ['B1e', 'B1e Land and buildings', 'B1e भूमि और भवन'],
  ['B2e', 'B2c Slump sale', 'B2c स्लंप विक्रय'],
  ['B3e', 'B3c Bonds and debentures', 'B3c बंधपत्र और डिबेंचर'],
  ['B4ie', 'B4c Listed securities and zero coupon bonds', 'B4c सूचीबद्ध प्रतिभूतियाँ और शून्य कूपन बंधपत्र'],
  ['B5c', 'B5 Shares and units, section 112A', 'B5 शेयर और यूनिटें, धारा 112क'],
  ['B6c', 'B6 Shares and debentures of Indian companies', 'B6 भारतीय कंपनियों के शेयर और डिबेंचर'],
  ['B7i', 'B7c Unlisted securities', 'B7c असूचीबद्ध प्रतिभूतियाँ'],
  ['B7ii', 'B7c Units bought in foreign currency', 'B7c विदेशी मुद्रा में खरीदी गई यूनिटें'],
  ['B7iii', 'B7c Bonds and Global Depository Receipts', 'B7c बंधपत्र और वैश्विक निक्षेपागार रसीदें'],
  ['B7iv', 'B7c Securities of a foreign institutional investor', 'B7c विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियाँ'],
  [
    'B8c',
    'B8 Shares and units of a foreign institutional investor',
    'B8 विदेशी संस्थागत विनिधानकर्ता के शेयर और यूनिटें',
  ],
  ['B9f', 'B9e Other assets', 'B9e अन्य आस्तियाँ'],
  ['B10e', 'B10 Deemed gains', 'B10 माने गए अभिलाभ'],
  ['B11a1', 'B11a1 Pass-through gains, section 112A', 'B11a1 पास-थ्रू अभिलाभ, धारा 112क'],
  [
    'B11a2',
    `B11a2 Other pass-through gains at ${gainRates.long}%`,
    `B11a2 ${gainRates.long} % पर अन्य पास-थ्रू अभिलाभ`,
  ],
  [
    'B11b',
    `B11b Pass-through gains at ${gainRates.indexed}%`,
    `B11b ${gainRates.indexed} % पर पास-थ्रू अभिलाभ`,
  ],
]);

/** Securities of non-residents whose long-term gains are taxed under sections 112 and 115AB to 115AD. */
export const SECURITIES_OF_NON_RESIDENTS = optionList('securitiesOfNonResidents', [
  ['US', 'Unlisted securities, section 112(1)(c)', 'असूचीबद्ध प्रतिभूतियाँ, धारा 112(1)(ग)'],
  [
    'URS',
    'Units bought in foreign currency by an overseas fund, section 115AB',
    'विदेशी निधि द्वारा विदेशी मुद्रा में खरीदी गई यूनिटें, धारा 115कख',
  ],
  [
    'GDR',
    'Bonds or Global Depository Receipts bought in foreign currency, section 115AC',
    'विदेशी मुद्रा में खरीदे गए बंधपत्र या वैश्विक निक्षेपागार रसीदें, धारा 115कग',
  ],
  [
    'FII',
    'Securities of a foreign institutional investor, section 115AD',
    'विदेशी संस्थागत विनिधानकर्ता की प्रतिभूतियाँ, धारा 115कघ',
  ],
]);
/**
 * Gives each of the four codes above a readable name, so that rules need not repeat abbreviations.
 * A fifth kind of security would need an entry in both places.
 */
export const SECURITY_OF_NON_RESIDENT = {
  unlisted: 'US',
  unitsOfFund: 'URS',
  bondsAndReceipts: 'GDR',
  ofForeignInvestor: 'FII',
} as const;
