import { equal, isFilled, notEqual, required, rules, all, isNo, any, isEmpty } from '../../define';
import { AddtnlBankDetails, Address, AssesseeName, ForeignBankDetails, OrgFirmInfo } from './fields';

const inIndia = equal(Address.CountryCode, '91');
const abroad = all(isFilled(Address.CountryCode), notEqual(Address.CountryCode, '91'));

export default rules(
  required(AssesseeName.SurNameOrOrgName),
  required(OrgFirmInfo.PAN),

  required(Address.EmailAddress),
  required(Address.MobileNo),
  required(Address.CountryCodeMobile, { when: isFilled(Address.MobileNo) }),
  required(Address.CountryCode),
  required(Address.PinCode, { when: inIndia }),
  required(Address.StateCode, { when: inIndia }),
  required(Address.ZipCode, { when: all(abroad, any(isEmpty(Address.NoZipCode), isNo(Address.NoZipCode))) }),
  required(Address.CityOrTownOrDistrict),
  required(Address.ResidenceNo),
  required(Address.LocalityOrArea, { when: inIndia }),

  required(AddtnlBankDetails.IFSCCode),
  required(AddtnlBankDetails.BankName),
  required(AddtnlBankDetails.BankAccountNo),
  required(AddtnlBankDetails.AccountType),
  required(ForeignBankDetails.SWIFTCode),
  required(ForeignBankDetails.BankName),
  required(ForeignBankDetails.CountryCode),
  required(ForeignBankDetails.IBAN),
);
