/*
 * Supplies the choice lists for the corpus and the investments of a return, with a few named codes
 * for other code to compare against. Each row holds a code, an English label, a Hindi label and,
 * in some rows, further names separated by semicolons. Dates and the percentage come from the law
 * of the year and are written into the labels once, when the module loads.
 */
import { days, portions } from '../../law/year';
import { en, hi, optionList } from '../define';

/**
 * `en` and `hi` format the same date for the two labels of a row, so the languages cannot disagree
 * about it. Code 3 takes what the first two leave over and so has no date.
 */
export const KINDS_OF_CORPUS = optionList('kindsOfCorpus', [
  [
    '1',
    `Donations received from ${en(days.placesAsCorpus)} for the renovation or repair of places notified under section 80G(2)(b)`,
    `धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए ${hi(days.placesAsCorpus)} से प्राप्त संदान`,
  ],
  [
    '2',
    `Other corpus received from ${en(days.corpusPutBack)}`,
    `${hi(days.corpusPutBack)} से प्राप्त अन्य कॉर्पस`,
  ],
  ['3', 'Any other corpus', 'कोई अन्य कॉर्पस'],
]);
/**
 * This code is typed again by hand, so it must change together with the row it names.
 */
export const KIND_OF_CORPUS = { notifiedPlaces: '1' } as const;

/** The modes of investment by the clauses of section 11(5). */
export const MODES_OF_INVESTMENT = optionList('modesOfInvestment', [
  ['1', 'Small savings of the Central Government (i)', 'केंद्रीय सरकार की लघु बचत (i)'],
  ['2', 'Post Office Savings Bank (ii)', 'डाकघर बचत बैंक (ii)'],
  [
    '3',
    'Scheduled or co-operative bank (iii)',
    'अनुसूचित या सहकारी बैंक (iii)',
    'scheduled bank; co-operative bank; fixed deposit; bank deposit; FD; FDR; अनुसूचित बैंक; सहकारी बैंक; सावधि जमा; एफडी',
  ],
  ['4', 'Unit Trust of India (iv)', 'भारतीय यूनिट ट्रस्ट (iv)'],
  ['5', 'Government securities (v)', 'सरकारी प्रतिभूतियाँ (v)'],
  ['6', 'Debentures guaranteed by a Government (vi)', 'सरकार द्वारा प्रत्याभूत डिबेंचर (vi)'],
  // Files of rows may still have the earlier names of this one.
  [
    '7',
    'Public sector company (Government company) (vii)',
    'पब्लिक सेक्टर कंपनी (सरकारी कंपनी) (vii)',
    'public sector; public sector company (vii); public sector (government) company (vii); पब्लिक सेक्टर; पब्लिक सेक्टर कंपनी (vii); पब्लिक सेक्टर (सरकारी) कंपनी (vii)',
  ],
  ['8', 'Industrial finance corporation (viii)', 'औद्योगिक वित्त निगम (viii)'],
  ['9', 'Housing finance company (ix)', 'आवास वित्त कंपनी (ix)'],
  ['10', 'Urban infrastructure finance company (ixa)', 'नगरीय अवसंरचना वित्त कंपनी (ixक)'],
  [
    '11',
    'Immovable property, if used for the objects only as corpus (x)',
    'स्थावर संपत्ति, उद्देश्यों के काम की हो तो केवल कॉर्पस के रूप में (x)',
  ],
  ['12', 'Industrial Development Bank of India (xi)', 'भारतीय औद्योगिक विकास बैंक (xi)'],
  [
    '13',
    'Mutual fund units and other modes of rule 17C (xii)',
    'म्यूचुअल फंड यूनिट और नियम 17ग के अन्य ढंग (xii)',
    'mutual fund; म्यूचुअल फंड',
  ],
]);
/**
 * The codes count the rows and are not the clause numbers: clause (ixa) has its own code 10, so
 * clause (x) is 11 and clause (xii) is 13.
 */
export const MODE_OF_INVESTMENT = { publicSectorCompany: '7', property: '11', rule17C: '13' } as const;

/**
 * Code 4 also serves when the source is not known, so a row need not be left without one.
 */
export const SOURCES_OF_INVESTMENT = optionList('sourcesOfInvestment', [
  ['1', 'Corpus', 'कॉर्पस'],
  ['2', 'Income accumulated under section 11(2)', 'धारा 11(2) के अधीन संचित आय'],
  ['3', `Income accumulated up to ${portions.setApart}%`, `${portions.setApart} % तक संचित आय`],
  ['4', 'Other funds, or not known', 'अन्य निधियाँ, या ज्ञात नहीं', 'other; other funds; अन्य; अन्य निधियाँ'],
]);
export const SOURCE_OF_INVESTMENT = { corpus: '1' } as const;
