/*
 * Defines one row of five amounts for each of three kinds of corpus, leading from the balance in
 * Schedule J to that in the balance sheet.
 */
import { days } from '../../../law/year';
import { amount, en, entity, hi, type FieldOptions } from '../../define';

/** Scripts that address fields by position expect each step for all three kinds of corpus, then the next step. */
const before = (step: string) => ({ countedBefore: `CorpusOutOfDonation_${step}` });

const reconciled = (name: string, english: string, hindi: string) => {
  // Joins kind and step into one label, such as "Any other corpus: depreciation".
  const step = (step: string, steps: string, more: FieldOptions = {}) =>
    amount(`${english}: ${step}`, `${hindi}: ${steps}`, more);
  // Balances and other differences may be negative. Purchases and depreciation are not marked as
  // signed, because the formula of the page already adds the one and subtracts the other. The last
  // step names no successor, since no step follows it.
  return entity(name, `ITRForm7.ScheduleR.${name}`, {
    ClosingBalanceSchJ: step('balance by Schedule J', 'अनुसूची जे के अनुसार शेष', {
      signed: true,
      ...before('Purchase'),
    }),
    Purchase: step('assets bought out of corpus', 'कॉर्पस में से खरीदी आस्तियाँ', before('Depreciation')),
    Depreciation: step('depreciation', 'अवक्षयण', before('AnyOtherReason')),
    AnyOtherReason: step('any other reason', 'कोई अन्य कारण', { signed: true, ...before('ClosingBalance') }),
    ClosingBalance: step('balance by the balance sheet', 'तुलनपत्र के अनुसार शेष', { signed: true }),
  });
};

export const CorpusOutOfDonation = reconciled(
  'CorpusOutOfDonation',
  'Donations for places notified under section 80G(2)(b)',
  'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के लिए संदान',
);
export const OtherCorpusReceived = reconciled(
  'OtherCorpusReceived',
  `Other corpus received from ${en(days.corpusPutBack)}`,
  `${hi(days.corpusPutBack)} से प्राप्त अन्य कॉर्पस`,
);
export const CorpOthThan = reconciled('CorpOthThan', 'Any other corpus', 'कोई अन्य कॉर्पस');
