/*
 * Holds the choices for stating an audit: the section of the Income-tax Act that calls for it, the
 * other Act that does, and the form of the report. The three lists are independent, and their
 * codes follow different schemes, so a code has a meaning only together with its list.
 */
import { optionList, type OptionList } from '../define';

/**
 * The catch-all entry is 'OTH' here but '9' in AUDITED_ACTS, so a test for "another" cannot be
 * shared between the two.
 */
export const AUDITED_SECTIONS: OptionList = {
  name: 'auditedSections',
  options: [
    ['44AB', 'Section 44AB: business or profession', 'धारा 44कख: कारबार या वृत्ति'],
    ['12A1B', 'Section 12A(1)(b): trust or institution', 'धारा 12क(1)(ख): न्यास या संस्था'],
    ['23CIV', 'Section 10(23C)(iv)', 'धारा 10(23ग)(iv)'],
    ['23CV', 'Section 10(23C)(v)', 'धारा 10(23ग)(v)'],
    ['23CVI', 'Section 10(23C)(vi)', 'धारा 10(23ग)(vi)'],
    ['23CVIA', 'Section 10(23C)(via)', 'धारा 10(23ग)(viक)'],
    ['13A', 'Section 13A: political party', 'धारा 13क: राजनीतिक दल'],
    ['13B', 'Section 13B: electoral trust', 'धारा 13ख: निर्वाचन न्यास'],
    ['35', 'Section 35(1): research association', 'धारा 35(1): अनुसंधान संगम'],
    [
      '92E',
      'Section 92E: transactions with associated enterprises abroad, or specified domestic ones',
      'धारा 92ङ: विदेश के सहयुक्त उद्यमों से संव्यवहार, या विनिर्दिष्ट देशी संव्यवहार',
    ],
    ['OTH', 'Another section', 'अन्य धारा'],
  ],
};

/**
 * Several of these Acts are also in LAWS in activities.ts under other codes: the Trade Unions Act
 * is '8' here and 'TUA' there. A code must not be copied from one list to the other.
 */
export const AUDITED_ACTS: OptionList = {
  name: 'auditedActs',
  options: [
    ['1', 'Companies Act, 2013', 'कंपनी अधिनियम, 2013'],
    [
      '2',
      'Societies Registration Act, 1860, or that of a State',
      'सोसाइटी रजिस्ट्रीकरण अधिनियम, 1860, या राज्य का ऐसा अधिनियम',
    ],
    ['3', 'Public Trusts Act of a State', 'राज्य का लोक न्यास अधिनियम'],
    ['4', 'Co-operative Societies Act', 'सहकारी सोसाइटी अधिनियम'],
    ['5', 'Foreign Contribution (Regulation) Act, 2010', 'विदेशी अभिदाय (विनियमन) अधिनियम, 2010'],
    ['6', 'Securities and Exchange Board of India Act, 1992', 'भारतीय प्रतिभूति और विनिमय बोर्ड अधिनियम, 1992'],
    [
      '7',
      "Comptroller and Auditor-General's Act, 1971",
      'नियंत्रक-महालेखापरीक्षक (कर्तव्य, शक्तियां और सेवा की शर्तें) अधिनियम, 1971',
    ],
    ['8', 'Trade Unions Act, 1926', 'व्यवसाय संघ अधिनियम, 1926'],
    ['9', 'Another Act', 'अन्य अधिनियम'],
  ],
};
/**
 * Names only three of the nine codes; they repeat the list's values and must change with them.
 */
export const AUDITED_ACT = { companies: '1', tradeUnions: '8', another: '9' } as const;

/** The forms for the audit report of a trust or institution (rules 16CC and 17B). */
export const REPORTS = optionList('reports', [
  ['10B', 'Form 10B', 'प्रपत्र 10ख'],
  ['10BB', 'Form 10BB', 'प्रपत्र 10खख'],
]);
