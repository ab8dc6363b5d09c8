/**
 * Speculative and specified business, whose losses can be set off only against profits of the same kind (sections 73
 * and 73A).
 */
import { limits } from '../../../law/year';
import { amount, choice, en, entity, hi, table } from '../../define';
import { SPECIFIED_BUSINESSES } from '../../options/businesses';

/**
 * The three declarations below each add their own segment to this path, so a change here moves all
 * of them.
 */
const PLACE = 'ITRForm7.ScheduleBP';

export const SpeculativeBusiness = entity('SpecBusinessInc', `${PLACE}.SpecBusinessInc`, {
  NetPLFrmSpecBus: amount('Profit by the accounts', 'लेखे के अनुसार लाभ'),
  AdditionUs28to44DA: amount('Additions under sections 28 to 44DA', 'धारा 28 से 44घक के अधीन जोड़'),
  DeductUs28to44DA: amount('Deductions under sections 28 to 44DA', 'धारा 28 से 44घक के अधीन कटौतियाँ'),
  AdjustedPLFrmSpecuBus: amount('Income from speculative business', 'सट्टा कारबार से आय'),
});

/**
 * BeforeUs35AD is a subtotal between the other deductions and the capital expenditure. The cash
 * limit in the help text is read from the year's legal data, so both languages show the same
 * figure.
 */
export const SpecifiedBusiness = entity('SpecifiedInc', `${PLACE}.SpecifiedInc`, {
  NetPL: amount('Profit by the accounts', 'लेखे के अनुसार लाभ'),
  Additions: amount('Additions under sections 28 to 44DA', 'धारा 28 से 44घक के अधीन जोड़'),
  Deductions: amount('Other deductions under sections 28 to 44DA', 'धारा 28 से 44घक के अधीन अन्य कटौतियाँ', {
    help: [
      'No depreciation on what is deducted under section 35AD',
      'धारा 35कघ के अधीन कटौती वाली आस्तियों पर अवक्षयण नहीं',
    ],
  }),
  BeforeUs35AD: amount('Profit before capital expenditure', 'पूंजीगत व्यय से पूर्व लाभ'),
  DeductionUs35AD: amount('Capital expenditure, section 35AD(1)', 'पूंजीगत व्यय, धारा 35कघ(1)', {
    help: [
      `Without land, goodwill, financial instruments, and cash payments above ${en(limits.cashPayments)} in a day`,
      `भूमि, गुडविल, वित्तीय लिखतों और एक दिन में ${hi(limits.cashPayments)} से अधिक के नकद भुगतानों के बिना`,
    ],
  }),
  NetIncome: amount('Income from specified business', 'विनिर्दिष्ट कारबार से आय'),
});

/**
 * The rows hold no amounts; they only name the businesses behind the totals above. specifiedRules
 * rejects a business that is listed twice.
 */
export const DedUs35ADSubSec5Dtls = table('DedUs35ADSubSec5Dtls', `${PLACE}.DedUs35ADSubSec5Dtls`, {
  DedUs35ADSubSec5: choice('Business', 'कारबार', SPECIFIED_BUSINESSES),
});
