import { expect, test } from 'vitest';
import type { Outline } from '../desktop/outline';
import { previewPage } from '../desktop/preview-page';
import orchard from './body-with-orchard';
import cancelled from './cancelled-registration';
import trust from './charitable-trust';
import party from './party-with-property';
import late from './late-form-10';
import exemptParty from './political-party';
import { files, prepare, stateOn } from './prepare';
import type { Scenario } from './scenario';
import union from './trade-union';
import withShop from './trust-with-shop';
import updated from './updated-trust';

const printed = ({ answers, today }: Scenario, more = {}) => {
  const { formData } = prepare({ ...answers, ...more }, stateOn(today));
  const html = previewPage(files['json/preview_itr7.json'] as Outline, formData, 'en', '', new Date(today));
  return html
    .slice(html.indexOf('<header>'))
    .replace(/<[^>]*>/g, ' ')
    .replace(/\s+/g, ' ');
};

test('a printed return has nothing to say of a payment that is not due, nor of a challan that is not there', () => {
  const dues = 'Paying the balance Others';
  const challan = 'Once it is paid BSR code (7 digits) 0510308';
  expect(printed(trust)).not.toContain('Paying the balance');
  expect(printed(orchard)).toContain(dues);
  expect(printed(orchard)).not.toContain('Once it is paid');
  expect(printed(orchard, { PaymentForPartBTTI_NewBSRCode: '0510308' })).toContain(challan);
});

test('a printed return is without what helped to fill it in', () => {
  expect(printed(late)).toContain('Accumulated or set apart, up to 15% of the income 24,00,000 6 vi');
  expect(printed(late)).not.toMatch(/beyond line v:|Form 10 can still/);
});

test('a printed return shows only the end of the Aadhaar number of a tenant', () => {
  expect(printed(party)).toContain('Yamuna Book Depot AAFFY4321K XXXXXXXX0124');
});

test('a review without answers names its schedule and says that it is empty', () => {
  const { reviews, ...outline } = files['json/preview_itr7.json'] as Outline;
  const parts = [reviews!['preview_schedule_si_itr7']!];
  expect(previewPage({ ...outline, parts }, {}, 'en', '', new Date())).toContain(
    '<span>Schedule SI: Special rates</span><b>Nil</b>',
  );
});

test('the first line of a printed computation is not added to anything', () => {
  expect(printed(withShop)).toContain(
    'Depreciation of this business Depreciation by the accounts 30,000 less',
  );
  expect(printed(exemptParty)).toMatch(/ 4 less .* 6 add Voluntary contributions/);
});

test('a printed return shows nothing twice, and names no part that it does not have', () => {
  expect(printed(orchard).match(/Paying the balance/g)).toHaveLength(1);
  expect(printed(withShop).match(/Balance sheet Schedule R Difference/g)).toHaveLength(1);
  expect(printed(cancelled).match(/First day of interest/g)).toHaveLength(1);
  const ofParty = printed(exemptParty, { OwnFund_OtherCorpus: 1500000 });
  expect(ofParty).toContain('Income from house property 0');
  expect(ofParty).not.toMatch(/Schedule (CYLA|OS|R|SI)\b|Part B[13]/);
});

test('where figures stand elsewhere, the rest is not called nil', () => {
  const text = printed(updated, { LongTermBorrowings_SecuredLoan: 2000000 });
  expect(text).toContain('Sources of funds');
  expect(text).not.toMatch(/(Balance sheet on 31 March \d+|Relief, and interest in Part B-TTI) Nil/);
});

test('a printed return begins with what it comes to, and ends with a line to sign on', () => {
  const begins = (scenario: Scenario) => printed(scenario).split('Contents')[0];
  expect(begins(trust)).toMatch(
    /Total income 40,000 Tax, interest and fee 12,534 Total taxes paid 45,000 Refund 32,470 $/,
  );
  expect(begins(exemptParty)).toMatch(/Total income 0 .* Still to be paid 0 $/);
  expect(begins(updated)).toMatch(/Total income 24,00,000 .* Payable on this updated return 11,21,030 /);
  expect(printed(trust)).toMatch(/ Place Pune Date \d\d\/\d\d\/2024 Signature $/);
});

test('the summary of an updated return tells the refund that is added back', () => {
  const added = 'To be paid, rounded to ₹ 10 8,50,920 Refund on the earlier return, added back';
  expect(printed(updated)).toMatch(new RegExp(`${added} .*45,900 Due beyond any earlier return 8,96,820`));
});

test('the printed summary begins with the result, as the screen does', () => {
  expect(printed(cancelled)).toMatch(
    /Result Still to be paid 13,\d\d,\d{3} Still to be paid on accreted income \d/,
  );
  expect(printed(updated)).toMatch(/Result Payable on this updated return 11,21,030 .* Still to be paid 0 /);
});

test('sales that do not fit across the page are cards, and many of them tables to run down', () => {
  const { Schedule112ADtls: few } = party.answers;
  expect(printed(party)).toContain('Sales No. 1 Acquired On or before');
  const many = printed(party, { Schedule112ADtls: [few, few, few, few].flat() });
  expect(many.match(/Sales No\. [A-Z]/g)).toHaveLength(2);
  expect(many).not.toContain('No. 1 Acquired');
  expect(many.match(/Full value of consideration/g)).toHaveLength(2);
});

test('a gain that is only deemed to be one is printed', () => {
  expect(printed(union)).toContain('Other deemed amounts 50,000 Deemed long-term gains 50,000');
});

test('below a table stands what its own rows come to, and nothing for one that is not there', () => {
  const claimed = (name: string, amount: number) => ({ [`${name}_TaxClaimedOwnHands`]: amount });
  const certificates = [65_000, 20_000].map((amount) => claimed('TDSOthThanSalaryDtls', amount));
  const text = printed(trust, { TDSOthThanSalaryDtls: certificates });
  expect(text).toMatch(/Form 16A\) .* 65,000 .* 20,000 Total 85,000/);
  expect(text).not.toContain('Total claimed in own hands');
});
