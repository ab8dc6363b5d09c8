import type { OptionList } from '../define';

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

/** Each begins with the nature of activity that it belongs to. The charitable ones are those of section 2(15). */
export const ACTIVITY_CLASSES: OptionList = {
  name: 'activityClasses',
  options: [
    ['101', 'Charitable: relief of the poor', 'पूर्त: निर्धनों की सहायता'],
    ['102', 'Charitable: education', 'पूर्त: शिक्षा', 'school college hostel विद्यालय छात्रावास'],
    ['103', 'Charitable: yoga', 'पूर्त: योगाभ्यास'],
    ['104', 'Charitable: medical relief', 'पूर्त: चिकित्सा सहायता', 'hospital clinic अस्पताल'],
    [
      '105',
      'Charitable: environment, watersheds, forests and wildlife',
      'पूर्त: पर्यावरण, जल-संभर, वन और वन्य जीव',
    ],
    [
      '106',
      'Charitable: monuments and objects of artistic or historic interest',
      'पूर्त: स्मारक और कलात्मक या ऐतिहासिक महत्व की वस्तुएँ',
    ],
    [
      '107',
      'Charitable: another object of general public utility',
      'पूर्त: सामान्य लोक उपयोगिता का अन्य उद्देश्य',
      'animal gaushala sports cricket culture festival library पशु गोशाला गौशाला खेल क्रिकेट संस्कृति उत्सव पुस्तकालय',
    ],
    ['201', 'Religious: place of worship', 'धार्मिक: उपासना स्थल'],
    ['202', 'Religious: other', 'धार्मिक: अन्य'],
    ['301', 'Research: scientific', 'अनुसंधान: वैज्ञानिक'],
    ['302', 'Research: social science or statistics', 'अनुसंधान: सामाजिक विज्ञान या सांख्यिकी'],
    ['401', 'Professional association', 'वृत्तिक संगम'],
    ['402', 'Trade union', 'व्यवसाय संघ'],
    ['501', 'Political party', 'राजनीतिक दल'],
    ['502', 'Electoral trust', 'निर्वाचन न्यास'],
    ['601', 'News agency', 'समाचार एजेंसी'],
    ['602', 'Other activity', 'अन्य क्रियाकलाप'],
  ],
  otherwise: [
    [
      '107',
      'Of use to the public in another way: general public utility',
      'जनता के लिए अन्य रूप से उपयोगी: सामान्य लोक उपयोगिता',
    ],
  ],
};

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
