/**
 * Codes of taxpayers as strings; each sub-status begins with its status digit.
 */
export const STATUS = { localAuthority: '4', association: '5', artificialPerson: '6', company: '7' };
export const SUB_STATUS = {
  trust: '5i',
  party: '5v',
  sharesUnknown: '5vii',
  domesticCompany: '7i',
  foreignCompany: '7ii',
};
