/*
 * Declares one page for two tables, accounts with banks in India and accounts with banks abroad,
 * and gives each table its own section of fields. In the Indian section the IFSC code comes with a
 * lookup whose target is the bank name; the foreign section has no lookup.
 */
import { forRowsOf, lookUp, page, section } from '../define';
import { AddtnlBankDetails, ForeignBankDetails } from './table-fields';

/**
 * The path under edit is also the one bank-account-edit.ts gives to its variant of this page, so
 * the two must change together.
 */
export default page('general1_itr7/add_bank_account_itr7', {
  title: ['Bank account', 'बैंक खाता'],
  edit: 'general1_itr7/edit_bank_account_itr7',
  row: [AddtnlBankDetails, ForeignBankDetails],
  body: [
    forRowsOf(
      AddtnlBankDetails,
      section(
        'Account with a bank in India',
        'भारत के बैंक में खाता',
        lookUp(AddtnlBankDetails.IFSCCode, 'loadIFSCodeData', { bankName: [AddtnlBankDetails.BankName] }),
        AddtnlBankDetails.BankName,
        AddtnlBankDetails.BankAccountNo,
        AddtnlBankDetails.AccountType,
        AddtnlBankDetails.UseForRefund,
      ),
    ),
    forRowsOf(
      ForeignBankDetails,
      section(
        'Account with a bank outside India',
        'भारत के बाहर के बैंक में खाता',
        ForeignBankDetails.SWIFTCode,
        ForeignBankDetails.BankName,
        ForeignBankDetails.CountryCode,
        ForeignBankDetails.IBAN,
      ),
    ),
  ],
});
