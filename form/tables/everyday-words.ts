/** Hindi words that only the Act uses, with those that people say and type. */
export const everydayWords: [ofTheAct: string, everyday: string][] = [
  ['संदान', 'दान'],
  ['पूर्त', 'धर्मार्थ'],
  ['विनिधान', 'निवेश'],
  ['उपयोजन', 'उपयोग'],
  ['अवक्षयण', 'मूल्यह्रास'],
  ['मुजरा', 'समायोजन'],
  ['व्यष्टि', 'एक मनुष्य'],
  ['प्रास्थिति', 'स्टेटस'],
  ['व्यवसाय संघ', 'ट्रेड यूनियन'],
  ['10ख', '10B'],
  ['10खख', '10BB'],
  ['12कख', '12AB'],
];
