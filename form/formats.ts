import type { Format } from './define';

/**
 * The fourth letter shows the kind of taxpayer: A for an association, B for a body of individuals, C for a company, E
 * or F for a firm, T for a trust and so on.
 */
export const PAN: Format = {
  pattern: '[A-Z]{3}[ABCEFGHJKLPT][A-Z][0-9]{4}[A-Z]',
  length: 10,
  capitals: true,
  says: [
    'This is not a PAN. It has five letters (the fourth tells the kind of taxpayer), four digits and a letter, as in AAATA1234C.',
    'यह पैन नहीं है। उसमें पाँच अक्षर (चौथा करदाता का प्रकार बताता है), चार अंक और एक अक्षर होते हैं, जैसे AAATA1234C।',
  ],
};

export const TAN: Format = {
  pattern: '[A-Z]{4}[0-9]{5}[A-Z]',
  length: 10,
  capitals: true,
  says: [
    'This is not a TAN. It has four letters, five digits and a letter, as in DELA12345B.',
    'यह टैन नहीं है। उसमें चार अक्षर, पाँच अंक और एक अक्षर होते हैं, जैसे DELA12345B।',
  ],
};

export const PAN_OR_TAN: Format = {
  pattern: `${PAN.pattern}|${TAN.pattern}`,
  length: 10,
  capitals: true,
  says: [
    'This is neither a PAN nor a TAN. They look like AAATA1234C and DELA12345B.',
    'यह न पैन है, न टैन। वे AAATA1234C और DELA12345B जैसे होते हैं।',
  ],
};

/** The membership number of an auditor. */
export const MEMBERSHIP: Format = {
  pattern: '[0-9]{6}',
  length: 6,
  says: [
    'A membership number has six digits; a shorter one has zeros in front.',
    'सदस्यता संख्या में छह अंक होते हैं; छोटी संख्या के आगे शून्य लगते हैं।',
  ],
};

/** The number under which an auditor registers a signed document with his institute. */
export const UDIN: Format = {
  pattern: '[0-9]{8}[A-Z0-9]{10}',
  length: 18,
  capitals: true,
  says: [
    'A UDIN has 18 characters: two digits of the year, the six of the membership number and ten more.',
    'यूडीआईएन में 18 वर्ण होते हैं: वर्ष के दो अंक, सदस्यता संख्या के छह अंक और दस अन्य।',
  ],
};

export const AADHAAR: Format = {
  pattern: '[2-9][0-9]{11}',
  length: 12,
  passes: 'Checks.isAadhaar',
  isPrivate: true,
  says: [
    'This is not an Aadhaar number. Compare its twelve digits with the card.',
    'यह आधार संख्या नहीं है। इसके बारह अंकों को कार्ड से मिलाएँ।',
  ],
};

/** The number of an application for Aadhaar, used until the Aadhaar number is issued. */
export const ENROLMENT_ID: Format = {
  pattern: '[0-9]{28}',
  length: 28,
  says: [
    'An enrolment ID has 28 digits: the number and the time on the slip.',
    'नामांकन आईडी में 28 अंक होते हैं: पर्ची पर दी गई संख्या और समय।',
  ],
};

export const IFSC: Format = {
  pattern: '[A-Z]{4}0[A-Z0-9]{6}',
  length: 11,
  capitals: true,
  says: [
    'This is not an IFSC code. It has four letters, a zero and six more characters, as in SBIN0001234.',
    'यह आईएफएससी कोड नहीं है। उसमें चार अक्षर, एक शून्य और छह अन्य वर्ण होते हैं, जैसे SBIN0001234।',
  ],
};

export const ACCOUNT_NUMBER: Format = {
  pattern: '(?=.*[1-9A-Za-z])[A-Za-z0-9/-]{3,20}',
  length: 20,
  keeps: '-',
  says: [
    'An account number has 3 to 20 digits or letters, without spaces.',
    'खाता संख्या में 3 से 20 अंक या अक्षर होते हैं, रिक्त स्थान नहीं।',
  ],
};

export const BIC: Format = {
  pattern: '[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?',
  length: 11,
  capitals: true,
  says: [
    'This is not a SWIFT code. It has 8 or 11 characters and begins with six letters, as in DEUTDEFF.',
    'यह स्विफ़्ट कोड नहीं है। उसमें 8 या 11 वर्ण होते हैं और पहले छह अक्षर होते हैं, जैसे DEUTDEFF।',
  ],
};

/** An IBAN, or the account number in a country that has none. */
export const IBAN: Format = {
  pattern: '[A-Z0-9]{4,34}',
  length: 34,
  capitals: true,
  passes: 'Checks.isIban',
  says: [
    'This is not an IBAN. Compare it with the bank statement and leave out the spaces.',
    'यह आईबीएएन नहीं है। इसे बैंक विवरण से मिलाएँ और रिक्त स्थान न छोड़ें।',
  ],
};

export const ISIN: Format = {
  pattern: '[A-Z]{2}[A-Z0-9]{9}[0-9]',
  length: 12,
  capitals: true,
  says: [
    'This is not an ISIN. It has twelve letters and digits, as in INE062A01020.',
    'यह आईएसआईएन नहीं है। उसमें बारह अक्षर और अंक होते हैं, जैसे INE062A01020।',
  ],
};

export const LEI: Format = {
  pattern: '[A-Z0-9]{18}[0-9]{2}',
  length: 20,
  capitals: true,
  passes: 'Checks.isLei',
  says: [
    'This is not an LEI. Compare its 20 letters and digits with the certificate.',
    'यह एलईआई नहीं है। इसके 20 अक्षरों और अंकों को प्रमाणपत्र से मिलाएँ।',
  ],
};

export const BSR_CODE: Format = {
  pattern: '[0-9]{7}',
  length: 7,
  says: ['A BSR code has seven digits.', 'बीएसआर कोड में सात अंक होते हैं।'],
};

export const CHALLAN: Format = {
  pattern: '(?=.*[1-9])[0-9]{1,5}',
  length: 5,
  zeros: true,
  says: [
    'A challan number has up to five digits and is not 0.',
    'चालान संख्या में अधिकतम पाँच अंक होते हैं और वह 0 नहीं होती।',
  ],
};

/** The number of any identity document: PAN, Aadhaar, passport or driving licence. */
export const IDENTITY_NUMBER: Format = {
  pattern: '[A-Za-z0-9/ -]{1,30}',
  length: 30,
  capitals: true,
  keeps: '-',
  says: [
    'An identification number has letters and digits only. Copy it from the document.',
    'पहचान संख्या में केवल अक्षर और अंक होते हैं। इसे दस्तावेज़ से लिखें।',
  ],
};

/** The acknowledgement number of a return or report on the portal. */
export const RECEIPT: Format = {
  pattern: '[0-9]{15}',
  length: 15,
  says: [
    'An acknowledgement number has 15 digits. It is printed on the acknowledgement of the portal.',
    'पावती संख्या में 15 अंक होते हैं। वह पोर्टल की पावती पर होती है।',
  ],
};

/** The document number on every notice of the Income Tax Department. */
export const NOTICE_NUMBER: Format = {
  pattern: '[A-Za-z0-9()/-]{5,50}',
  length: 50,
  keeps: '-',
  says: [
    'Enter the document number (DIN) of the notice or order, not its file number (F. No.). Only letters, digits, slashes, hyphens and brackets fit here: for an underscore (_) enter a hyphen.',
    'नोटिस या आदेश की दस्तावेज़ संख्या (डीआईएन) भरें, फ़ाइल संख्या (F. No.) नहीं। यहाँ केवल अक्षर, अंक, कोष्ठक, / और - भरे जा सकते हैं: _ के स्थान पर - भरें।',
  ],
};

export const PIN_CODE: Format = {
  pattern: '[1-9][0-9]{5}',
  length: 6,
  says: [
    'A PIN code has six digits and does not begin with 0.',
    'पिन कोड में छह अंक होते हैं और वह 0 से शुरू नहीं होता।',
  ],
};

export const ZIP_CODE: Format = {
  pattern: '[A-Za-z0-9][A-Za-z0-9 -]{1,9}',
  length: 10,
  keeps: ' -',
  says: ['A ZIP code has up to ten letters and digits.', 'ज़िप कोड में अधिकतम दस अक्षर और अंक होते हैं।'],
};

export const EMAIL: Format = {
  pattern: '[^@\\s]+@[^@\\s.]+(\\.[^@\\s.]+)*\\.[A-Za-z]{2,}',
  length: 75,
  keeps: '-',
  says: [
    'This is not an e-mail address. It looks like name@example.org.',
    'यह ई-मेल पता नहीं है। यह name@example.org जैसा होता है।',
  ],
};

export const STD_CODE: Format = {
  pattern: '[0-9]{1,5}',
  length: 5,
  says: ['An STD code has up to five digits.', 'एसटीडी कोड में अधिकतम पाँच अंक होते हैं।'],
};

export const PHONE: Format = {
  pattern: '[0-9]{5,15}',
  length: 15,
  says: [
    'A telephone number has 5 to 15 digits, without spaces and without the country code.',
    'टेलीफ़ोन संख्या में 5 से 15 अंक होते हैं, रिक्त स्थान और देश कोड के बिना।',
  ],
};

/** A mobile number without its country code, which has a field of its own. A typed +91 or 0 in front is removed. */
export const MOBILE: Format = { ...PHONE, drops: '((\\+|00)?91|0)(?=[6-9][0-9]{9}$)' };
