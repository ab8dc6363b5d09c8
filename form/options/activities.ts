/*
 * Holds the choices that describe what an organisation does and under which laws it is registered.
 * Activities come in two levels, a one-digit nature and a three-digit class, linked only by the
 * first digit of the class. An entry is a code, an English label and a Hindi label, in that order,
 * and some classes add a fourth string with further words in both languages. The small constants
 * name those codes that rules can compare with.
 */
import type { OptionList } from '../define';
import {
  FUND_PARTY_OR_AUTHORITY,
  HOSPITAL,
  PLACE_OF_WORSHIP,
  PRIVATE_SCHOOL,
  PROFESSION,
  RELIEF,
  WORKERS,
} from './search-words';

/**
 * Each digit here is also the first digit of its classes in ACTIVITY_CLASSES: '4' goes with '401'
 * and '402', '5' with '501' and '502'. Renumbering a nature without its classes would break that
 * link, and no type would report it.
 */
export const ACTIVITIES: OptionList = {
  name: 'activities',
  options: [
    ['1', 'Charitable', 'पूर्त'],
    ['2', 'Religious', 'धार्मिक'],
    ['3', 'Research', 'अनुसंधान'],
    ['4', 'Professional or of a trade union', 'वृत्तिक या व्यवसाय संघ का'],
    ['5', 'Political', 'राजनीतिक'],
    ['6', 'Other', 'अन्य'],
  ],
};
/**
 * Research ('3') and other ('6') have no name here. With `as const` the values keep their literal
 * types, such as '1' instead of string, but they are not derived from the list, so a changed code
 * has to be changed in both places.
 */
export const ACTIVITY = { charitable: '1', religious: '2', professional: '4', political: '5' } as const;

/**
 * The classes of activity. A code begins with the digit of the nature of activity. The charitable classes are those of
 * section 2(15).
 */
export const ACTIVITY_CLASSES: OptionList = {
  name: 'activityClasses',
  options: [
    ['101', 'Charitable: relief of the poor', 'पूर्त: निर्धनों की सहायता', RELIEF],
    ['102', 'Charitable: education', 'पूर्त: शिक्षा', `${PRIVATE_SCHOOL} hostel छात्रावास`],
    ['103', 'Charitable: yoga', 'पूर्त: योगाभ्यास', 'centre केंद्र'],
    ['104', 'Charitable: medical relief', 'पूर्त: चिकित्सा सहायता', HOSPITAL],
    [
      '105',
      'Charitable: environment, watersheds, forests and wildlife',
      'पूर्त: पर्यावरण, जल-संभर, वन और वन्य जीव',
    ],
    [
      '106',
      'Charitable: monuments and objects of artistic or historic interest',
      'पूर्त: स्मारक और कलात्मक या ऐतिहासिक महत्व की वस्तुएँ',
      'museum heritage संग्रहालय',
    ],
    ['107', 'Charitable: another object of general public utility', 'पूर्त: सामान्य लोक उपयोगिता का अन्य उद्देश्य'],
    ['201', 'Religious: place of worship', 'धार्मिक: उपासना स्थल', PLACE_OF_WORSHIP],
    ['202', 'Religious: other', 'धार्मिक: अन्य', 'puja pooja पूजा'],
    ['301', 'Research: scientific', 'अनुसंधान: वैज्ञानिक', 'institute संस्थान'],
    ['302', 'Research: social science or statistics', 'अनुसंधान: सामाजिक विज्ञान या सांख्यिकी', 'institute संस्थान'],
    ['401', 'Professional association', 'वृत्तिक संगम', PROFESSION],
    ['402', 'Trade union', 'व्यवसाय संघ', WORKERS],
    ['501', 'Political party', 'राजनीतिक दल', 'पार्टी'],
    ['502', 'Electoral trust', 'निर्वाचन न्यास', 'चुनावी ट्रस्ट'],
    ['601', 'News agency', 'समाचार एजेंसी'],
    [
      '602',
      'Other activity',
      'अन्य क्रियाकलाप',
      'employees staff provident gratuity superannuation mutual fund local development authority municipal corporation gram panchayat ' +
        'कर्मचारी भविष्य उपदान निधि स्थानीय प्राधिकारी विकास प्राधिकरण नगर निगम ग्राम पंचायत',
    ],
  ],
  otherwise: [
    [
      '107',
      'Of use to the public in another way: general public utility',
      'जनता के लिए अन्य रूप से उपयोगी: सामान्य लोक उपयोगिता',
      FUND_PARTY_OR_AUTHORITY,
    ],
  ],
};
/**
 * The code '107' stands in two places in ACTIVITY_CLASSES: among the options, and under
 * `otherwise` with another label and its own extra words. Both lead to the same class, so a single
 * comparison with this constant covers either choice. All three places must keep the same code.
 */
export const ACTIVITY_CLASS = { publicUtility: '107' } as const;

/** Laws other than the Income-tax Act under which organisations are registered. */
export const LAWS: OptionList = {
  name: 'laws',
  options: [
    [
      'SOC',
      'Societies Registration Act, 1860, or that of a State',
      'सोसाइटी रजिस्ट्रीकरण अधिनियम, 1860, या राज्य का ऐसा अधिनियम',
    ],
    ['TRU', 'Indian Trusts Act, 1882', 'भारतीय न्यास अधिनियम, 1882'],
    ['PUB', 'Public trusts Act of a State', 'राज्य का लोक न्यास अधिनियम'],
    [
      'COM',
      'Companies Act, 2013, section 8, or an earlier one',
      'कंपनी अधिनियम, 2013, धारा 8, या पूर्व अधिनियम',
    ],
    ['RPA', 'Representation of the People Act, 1951, section 29A', 'लोक प्रतिनिधित्व अधिनियम, 1951, धारा 29क'],
    ['FCR', 'Foreign Contribution (Regulation) Act, 2010', 'विदेशी अभिदाय (विनियमन) अधिनियम, 2010'],
    ['UNI', 'Act by which the university was set up', 'वह अधिनियम जिससे विश्वविद्यालय स्थापित हुआ'],
    ['TUA', 'Trade Unions Act, 1926', 'व्यवसाय संघ अधिनियम, 1926'],
    ['WAQ', 'Waqf Act, 1995', 'वक्फ अधिनियम, 1995'],
    ['OTH', 'Other law', 'अन्य विधि'],
  ],
};
