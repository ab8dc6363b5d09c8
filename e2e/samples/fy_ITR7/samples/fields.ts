import {
  amount,
  checkLine,
  choice,
  count,
  date,
  entity,
  nested,
  oneOf,
  rate,
  shown,
  table,
  text,
  tick,
  yesNo,
} from '../../../../form/define';
import { PAN } from '../../../../form/formats';
import { COMPANY_TYPES } from '../../../../form/options/assessee';
import { ACCOUNT_TYPES } from '../../../../form/options/bank-accounts';
import { COUNTRIES_ABROAD } from '../../../../form/options/countries';

/** One field of every kind. */
export const Sample = entity('Sample', false, {
  Name: text('Name', 'नाम', { length: 50 }),
  Purpose: text('Purpose of the grant', 'अनुदान का उद्देश्य', {
    length: 250,
    help: ['In your own words.', 'अपने शब्दों में।'],
  }),
  PAN: text('PAN of the donor', 'दाता का पैन', { format: PAN }),
  Amt: amount('Amount', 'राशि'),
  Loss: amount('Profit or loss', 'लाभ या हानि', { signed: true }),
  Price: amount('Price', 'मूल्य', { decimals: 2 }),
  Share: rate('Share in per cent', 'हिस्सा (प्रतिशत)'),
  Members: count('Members', 'सदस्य'),
  From: date('First day', 'पहला दिन', { from: '2023-04-01', until: '2024-03-31' }),
  To: date('Last day', 'अंतिम दिन', { from: 'Sample_From' }),
  DispTo: shown('To'),
  Account: choice('Type of account', 'खाते का प्रकार', ACCOUNT_TYPES),
  Country: choice('Country', 'देश', COUNTRIES_ABROAD),
  Company: oneOf('Type of company', 'कंपनी का प्रकार', COMPANY_TYPES),
  Abroad: yesNo('Is there income from abroad?', 'क्या विदेश से आय है?'),
  Agreed: tick('The figures are final', 'आँकड़े अंतिम हैं'),
  Total: amount('Total of all tables', 'सभी तालिकाओं का योग'),
  TempTotal: checkLine(),
});

/** A table whose rows are edited in place. */
export const Donation = table('Donation', false, {
  Donor: text('Donor', 'दाता', { length: 30 }),
  Day: date('Date', 'तारीख'),
  Amt: amount('Donation', 'दान'),
});

/** A table whose rows are edited in a form below the list, with a nested table in each row. */
export const Project = table('Project', false, {
  Title: text('Project', 'परियोजना', { length: 60 }),
  Budget: amount('Budget', 'बजट'),
  Stages: nested(['Stages', 'चरण'], {
    Stage: text('Stage', 'चरण', { length: 30 }),
    Cost: amount('Cost', 'लागत'),
  }),
});

/** A table whose rows are edited in a dialog. */
export const Loan = table('Loan', false, {
  Lender: text('Lender', 'ऋणदाता', { length: 60 }),
  Amt: amount('Loan', 'ऋण'),
});

/** A table whose rows are edited on a separate page. */
export const Visit = table('Visit', false, {
  Place: text('Place', 'स्थान', { length: 60 }),
  Day: date('Day of the visit', 'दौरे का दिन'),
});

const quarters = {
  First: amount('First half', 'पहली छमाही'),
  Second: amount('Second half', 'दूसरी छमाही'),
};
export const Revenue = entity('SampleRevenue', false, quarters);
export const Capital = entity('SampleCapital', false, { First: quarters.First });
