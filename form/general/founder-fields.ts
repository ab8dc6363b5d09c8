/*
 * Describes the persons behind the organisation in two tables: founders and those who govern, and
 * the individuals who own a founder that is not an individual itself. A third entity holds the
 * name of a person entered twice, which the rules in members.ts compute and a warning there reads.
 * The codes of the relations are kept twice, as options to choose from and as named constants to
 * compare with.
 */
import { portions } from '../../law/year';
import { choice, entity, table, text, yesNo, type OptionList } from '../define';
import { IDENTITY_NUMBER, MOBILE } from '../formats';

/**
 * Both tables lie in PartAGen2, not in the PartAGen1 of the other general fields, and each adds
 * its own key as the last part of its path.
 */
const PLACE = 'ITRForm7.PartAGen2';

/**
 * Each option is a code, an English and a Hindi label and, where useful, further words for the
 * same thing, separated by semicolons. The codes are strings. The label of 8 takes its percentage
 * from the law of the year: a value of 20 would read "Shareholder with 20% or more".
 */
const RELATIONS: OptionList = {
  name: 'relationsToTrust',
  options: [
    ['1', 'Author', 'रचयिता'],
    ['2', 'Founder', 'संस्थापक'],
    ['3', 'Settlor', 'न्यास को संपत्ति देने वाला (व्यवस्थापक)'],
    ['4', 'Trustee', 'न्यासी', 'managing trustee; ट्रस्टी'],
    ['5', 'Member of the society', 'सोसाइटी का सदस्य'],
    ['6', 'Member of the governing council', 'शासी परिषद का सदस्य'],
    ['7', 'Director', 'निदेशक'],
    [
      '8',
      `Shareholder with ${portions.ownersOfFounder}% or more`,
      `${portions.ownersOfFounder} % या अधिक का शेयरधारक`,
    ],
    [
      '9',
      'Office bearer',
      'पदाधिकारी',
      'president; vice-president; secretary; treasurer; अध्यक्ष; उपाध्यक्ष; सचिव; कोषाध्यक्ष',
    ],
    ['10', 'Manager', 'प्रबंधक'],
  ],
};
/**
 * Must agree with the codes in RELATIONS by hand, since nothing links the two lists. Only 4 to 10
 * have a name here; author, founder and settlor have none. With "as const" each value keeps its
 * literal type, so a comparison with a wrong code can fail at compile time.
 */
export const RELATION = {
  trustee: '4',
  memberOfSociety: '5',
  memberOfCouncil: '6',
  director: '7',
  shareholder: '8',
  officeBearer: '9',
  manager: '10',
} as const;

/** Founders, trustees, managers and substantial contributors at any time of the year (section 13(3)). */
export const AuthorFounderDtls5percent = table(
  'AuthorFounderDtls5percent',
  `${PLACE}.AuthorFounderDtls5percent`,
  {
    Name: text('Name', 'नाम', { length: 125 }),
    Relation: choice('Relation', 'संबंध', RELATIONS),
    dummyResidentOfIndia2: yesNo('Is the person resident in India?', 'क्या यह व्यक्ति भारत में निवासी है?', {
      key: 'dummyResidentOfIndia2',
    }),
    IDCode: text('Unique identification number', 'विशिष्ट पहचान संख्या', {
      format: IDENTITY_NUMBER,
      help: [
        'The first that the person has: PAN, Aadhaar, taxpayer number abroad, passport, voter card, driving licence, ration card.',
        'इस क्रम में जो पहले मिले: पैन, आधार, विदेशी करदाता संख्या, पासपोर्ट, मतदाता पहचान पत्र, ड्राइविंग लाइसेंस, राशन कार्ड।',
      ],
    }),
    Address: text('Address', 'पता', { length: 250 }),
    MobileNo: text('Mobile number', 'मोबाइल नंबर', { format: MOBILE }),
  },
);

/** Individuals who own a substantial share of a founder that is not an individual. */
export const AuthorFounderDtls5percentNonInd = table(
  'AuthorFounderDtls5percentNonInd',
  `${PLACE}.AuthorFounderDtls5percentNonInd`,
  {
    Name: text('Name', 'नाम', { length: 125 }),
    DummyResidentOfIndia: yesNo('Is the person resident in India?', 'क्या यह व्यक्ति भारत में निवासी है?', {
      key: 'DummyResidentOfIndia',
    }),
  },
);

/**
 * Holds a single name, not a row for each repeated person, so the warning built on it speaks of
 * one person at a time. It has false instead of a path, unlike the two tables.
 */
export const FounderListedTwice = entity('FounderListedTwice', false, {
  Name: text('Person who is listed twice', 'दो बार सूचीबद्ध व्यक्ति'),
});
