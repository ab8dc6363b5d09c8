/*
 * Declares two tables of people connected with the institution, both placed under the same part of
 * the return. The first records relation, identification and contact details, the second just a
 * name and a residence answer. Each has its own path, so a row entered in one does not appear in
 * the other.
 */
import { choice, table, text, yesNo, type OptionList } from '../../define';

const PLACE = 'ITRForm7.PartAGen2';

/**
 * Codes are strings, and as text '10' sorts before '2', so the sequence depends on the order
 * written here.
 */
const RELATION: OptionList = {
  name: 'relation-17',
  options: [
    ['1', 'Author', 'रचयिता'],
    ['2', 'Founder', 'संस्थापक'],
    ['3', 'Settlor', 'व्यवस्थापक'],
    ['4', 'Trustee', 'न्यासी'],
    ['5', 'Member of society', 'सोसाइटी का सदस्य'],
    ['6', 'Member of the governing council', 'शासी परिषद का सदस्य'],
    ['7', 'Director', 'निदेशक'],
    ['8', 'Shareholder holding 5% or more', '5 % या अधिक का शेयरधारक'],
    ['9', 'Office bearer', 'पदाधिकारी'],
    ['10', 'Manager', 'प्रबंधक'],
  ],
};

/**
 * The residence key differs from the second table's in case and suffix, so no single field name
 * reads both answers.
 */
export const AuthorFounderDtls5percent = table(
  'AuthorFounderDtls5percent',
  `${PLACE}.AuthorFounderDtls5percent`,
  {
    Name: text('Name', 'नाम', { length: 125 }),
    Relation: choice('Relation', 'संबंध', RELATION),
    dummyResidentOfIndia2: yesNo('Is the person resident in India?', 'क्या यह व्यक्ति भारत में निवासी है?', {
      key: 'dummyResidentOfIndia2',
    }),
    IDCode: text('Unique identification number', 'विशिष्ट पहचान संख्या', { length: 125 }),
    Address: text('Address', 'पता', { length: 125 }),
    MobileNo: text('Mobile number', 'मोबाइल संख्या', { length: 125 }),
  },
);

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
