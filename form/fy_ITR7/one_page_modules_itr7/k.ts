/*
 * Declares the four tables of Schedule K, which name the people connected with the organisation:
 * founders, trustees or managers, substantial contributors, and relatives. All four have the same
 * five columns, so a change to how a person is described has to be made in each. Someone with two
 * roles fits two tables, as nothing here links the rows.
 */
import { table, text } from '../../define';
import { AADHAAR, PAN } from '../../formats';

const PLACE = 'ITRForm7.ScheduleK';

/**
 * Meant only for those still alive. In `PAN: text(..., { format: PAN })` the first PAN is the
 * column and the second the imported format; a property name doesn't hide the import, so both can
 * share the name.
 */
export const AuthorFounderDtlsIfAlive = table(
  'AuthorFounderDtlsIfAlive',
  `${PLACE}.AuthorFounderDtlsIfAlive`,
  {
    Name: text(
      'Name of the author, founder or settlor, if alive',
      'रचयिता, संस्थापक या व्यवस्थापक का नाम, यदि जीवित हो',
      { length: 125 },
    ),
    Address: text('Address', 'पता', { length: 125 }),
    PAN: text('PAN', 'पैन', { format: PAN }),
    AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
    AadhaarEnrolmentId: text('Aadhaar enrolment id', 'आधार नामांकन आईडी', { length: 125 }),
  },
);

/**
 * Covers whoever held the post during the previous year, including a person who has since left it.
 */
export const TrusteeManagerDuringPY = table('TrusteeManagerDuringPY', `${PLACE}.TrusteeManagerDuringPY`, {
  Name: text(
    'Name of the person who was trustee or manager during the previous year',
    'पूर्ववर्ष में न्यासी या प्रबंधक रहे व्यक्ति का नाम',
    { length: 125 },
  ),
  Address: text('Address', 'पता', { length: 125 }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
  AadhaarEnrolmentId: text('Aadhaar enrolment id', 'आधार नामांकन आईडी', { length: 125 }),
});

/**
 * The limit applies to the sum of all gifts up to the date, not to each one: 30,000 and later
 * 25,000 make 55,000, which counts. Exactly 50,000 does not.
 */
export const ContributionUs13_3bDtls = table('ContributionUs13_3bDtls', `${PLACE}.ContributionUs13_3bDtls`, {
  Name: text(
    'Name of the person who made a substantial contribution (above 50,000 rupees in all up to 31.03.2024)',
    'सारवान अंशदान (31 मार्च 2024 तक कुल ₹ 50,000 से अधिक) देने वाले व्यक्ति का नाम',
    { length: 125 },
  ),
  Address: text('Address', 'पता', { length: 125 }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
  AadhaarEnrolmentId: text('Aadhaar enrolment id', 'आधार नामांकन आईडी', { length: 125 }),
});

/**
 * For a Hindu undivided family the circle is wider, taking in its members and their relatives too.
 */
export const ContributionHUFDtls = table('ContributionHUFDtls', `${PLACE}.ContributionHUFDtls`, {
  Name: text(
    'Name of the relative of an author, founder, trustee, manager or substantial contributor; where one of these is a Hindu undivided family, also its members and their relatives',
    'रचयिता, संस्थापक, न्यासी, प्रबंधक या सारवान अंशदाता के नातेदार का नाम; यदि इनमें से कोई हिंदू अविभक्त कुटुंब है, तो उसके सदस्यों और उनके नातेदारों के नाम भी',
    { length: 125 },
  ),
  Address: text('Address', 'पता', { length: 125 }),
  PAN: text('PAN', 'पैन', { format: PAN }),
  AadhaarCardNo: text('Aadhaar number', 'आधार संख्या', { format: AADHAAR }),
  AadhaarEnrolmentId: text('Aadhaar enrolment id', 'आधार नामांकन आईडी', { length: 125 }),
});
