import type { Format } from './define';

export const PAN: Format = {
  pattern: '[A-Z]{5}[0-9]{4}[A-Z]',
  length: 10,
  capitals: true,
  says: ['A PAN has five letters, four digits and a letter.', 'पैन में पाँच अक्षर, चार अंक और एक अक्षर होते हैं।'],
};

export const IFSC: Format = {
  pattern: '[A-Z]{4}0[A-Z0-9]{6}',
  length: 11,
  capitals: true,
  says: [
    'An IFSC code has four letters, a zero and six more characters.',
    'आईएफएससी कोड में चार अक्षर, एक शून्य और छह अन्य वर्ण होते हैं।',
  ],
};

export const BSR_CODE: Format = {
  pattern: '[0-9]{7}',
  length: 7,
  says: ['A BSR code has seven digits.', 'बीएसआर कोड में सात अंक होते हैं।'],
};

export const CHALLAN: Format = {
  pattern: '[0-9]{1,5}',
  length: 5,
  says: ['A challan number has up to five digits.', 'चालान संख्या में अधिकतम पाँच अंक होते हैं।'],
};

export const ACCOUNT_NUMBER: Format = {
  pattern: '[A-Za-z0-9]{4,34}',
  length: 34,
  says: [
    'An account number has letters and digits only, without blanks.',
    'खाता संख्या में केवल अक्षर और अंक होते हैं, रिक्त स्थान नहीं।',
  ],
};

export const BIC: Format = {
  pattern: '[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?',
  length: 11,
  capitals: true,
  says: ['A SWIFT code has 8 or 11 letters and digits.', 'स्विफ़्ट कोड में 8 या 11 अक्षर और अंक होते हैं।'],
};

export const PIN_CODE: Format = {
  pattern: '[1-9][0-9]{5}',
  length: 6,
  says: [
    'A PIN code has six digits and does not begin with 0.',
    'पिन कोड में छह अंक होते हैं और वह 0 से शुरू नहीं होता।',
  ],
};

export const EMAIL: Format = {
  pattern: '[^@\\s]+@[^@\\s]+\\.[^@\\s.]{2,}',
  length: 125,
  says: [
    'This is not an e-mail address. It looks like name@example.org.',
    'यह ई-मेल पता नहीं है। यह name@example.org जैसा होता है।',
  ],
};

export const PHONE: Format = {
  pattern: '[0-9]{5,15}',
  length: 15,
  says: ['A telephone number has digits only.', 'टेलीफ़ोन संख्या में केवल अंक होते हैं।'],
};
