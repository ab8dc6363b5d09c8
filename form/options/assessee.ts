import { optionList } from '../define';

/** The status of a taxpayer, on which the tax at normal rates depends. */
export const STATUSES = optionList('statuses', [
  ['1', 'Individual', 'व्यष्टि'],
  ['2', 'Hindu undivided family', 'हिंदू अविभक्त कुटुंब'],
  ['3', 'Firm', 'फर्म'],
  ['8', 'Limited liability partnership', 'सीमित दायित्व भागीदारी'],
  ['9', 'Co-operative society', 'सहकारी सोसाइटी'],
  ['4', 'Local authority', 'स्थानीय प्राधिकारी'],
  ['5', 'Trust, society, party (AOP or BOI)', 'न्यास, सोसाइटी, दल (एओपी या बीओआई)'],
  ['6', 'Artificial juridical person', 'कृत्रिम विधिक व्यक्ति'],
  ['7', 'Company', 'कंपनी'],
]);
export const STATUS = { localAuthority: '4', association: '5', artificialPerson: '6', company: '7' } as const;

export const STATUSES_ITR7 = optionList(
  'statusesItr7',
  STATUSES.options.filter(([code]) => ['4', '5', '6', '7'].includes(code)),
);

/** The first character of a code is that of the status. */
export const SUB_STATUSES = optionList('subStatuses', [
  ['5i', 'Trust, society or institution', 'न्यास, सोसाइटी या संस्था'],
  ['5v', 'Political party or other body', 'राजनीतिक दल या अन्य निकाय'],
  // Taxed under section 164 or 167B.
  [
    '5vii',
    'Members share the income, shares unknown: maximum marginal rate',
    'आय सदस्यों में बँटती है, हिस्से अज्ञात: अधिकतम सीमांत दर',
  ],
  ['7i', 'Domestic company', 'देशी कंपनी'],
  ['7ii', 'Foreign company', 'विदेशी कंपनी'],
]);
export const SUB_STATUS = {
  trust: '5i',
  party: '5v',
  sharesUnknown: '5vii',
  domesticCompany: '7i',
  foreignCompany: '7ii',
} as const;

export const RESIDENTIAL_STATUSES = optionList('residentialStatuses', [
  ['RES', 'Resident', 'निवासी'],
  ['NRI', 'Non-resident', 'अनिवासी'],
  ['NOR', 'Resident but not ordinarily resident', 'निवासी किंतु मामूली तौर पर निवासी नहीं'],
]);

/** The residential statuses of organisations, which are never "not ordinarily resident". */
export const RESIDENT_OR_NOT = optionList('residentOrNot', RESIDENTIAL_STATUSES.options.slice(0, 2));

export const COMPANY_TYPES = optionList('companyTypes', [
  ['D', 'Domestic', 'देशी'],
  ['F', 'Foreign', 'विदेशी'],
]);
export const COMPANY_TYPE = { domestic: 'D' } as const;

/** The capacities of a representative assessee (section 160). */
export const CAPACITIES = optionList('capacities', [
  ['TD', 'Trustee under a deed', 'विलेख के अधीन न्यासी'],
  ['TO', 'Trustee of an oral trust', 'मौखिक न्यास का न्यासी'],
  ['AG', 'Agent of a non-resident', 'अनिवासी का अभिकर्ता'],
  ['RM', 'Receiver, manager or the like', 'रिसीवर, प्रबंधक आदि'],
  ['OT', 'Other', 'अन्य'],
]);
