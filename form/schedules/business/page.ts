/*
 * Brings the three kinds of business income together into the income of the head: A ordinary, B
 * speculative, C specified. B is worked out on this page from a profit that headRules takes over
 * from the profit page, while A and C arrive as results of other pages. The total then floors B
 * and C at zero but leaves A as it is: with A at -100, B at 40 and C at -30, D is -100 + 40 + 0 =
 * -60. If A is negative, a further statement shows what is left after set-off within the head.
 */
import {
  any,
  uncounted,
  checks,
  compute,
  formula,
  greater,
  hasRows,
  less,
  line,
  links,
  minus,
  notBelowZero,
  notEqual,
  page,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  through,
  total,
  warns,
} from '../../define';
import { SpecifiedBusIncome, SpeculationIncome, TotalCurYr } from '../losses/fields';
import { OrdinaryBusiness, ScheduleBP } from './fields';
import { specifiedBusinesses } from './specified-business';
import { DedUs35ADSubSec5Dtls, SpeculativeBusiness, SpecifiedBusiness } from './speculative-specified-fields';

/**
 * B is the profit plus additions less deductions: 100 + 20 - 50 = 70. The result may fall below
 * zero and is kept that way here; the floor is applied only when D is added up, so the loss stays
 * visible and can trigger its warning.
 */
const speculative = statement(
  'Speculative business',
  'सट्टा कारबार',
  line(
    'B',
    SpeculativeBusiness.AdjustedPLFrmSpecuBus,
    line('', SpeculativeBusiness.NetPLFrmSpecBus),
    line('', SpeculativeBusiness.AdditionUs28to44DA),
    minus('', SpeculativeBusiness.DeductUs28to44DA),
  ),
);

/**
 * A loss in B (speculation) or C (specified business) does not reduce the income of the head. It can be set off only
 * against profits of the same kind, also in later years (sections 73 and 73A).
 */
const income = statement(
  'Income of the head',
  'शीर्ष की आय',
  through(
    () =>
      total(
        OrdinaryBusiness.NetIncome,
        notBelowZero(SpeculativeBusiness.AdjustedPLFrmSpecuBus),
        notBelowZero(SpecifiedBusiness.NetIncome),
      ),
    line(
      'D',
      ScheduleBP.IncomeOfHead,
      line('A', OrdinaryBusiness.NetIncome),
      line('B', SpeculativeBusiness.AdjustedPLFrmSpecuBus, [
        'Income from speculative business; a loss is not counted in D',
        'सट्टा कारबार से आय; हानि D में नहीं गिनी जाती',
      ]),
      line('C', SpecifiedBusiness.NetIncome, [
        'Income from specified business; a loss is not counted in D',
        'विनिर्दिष्ट कारबार से आय; हानि D में नहीं गिनी जाती',
      ]),
    ),
  ),
);

/** Section 70: the loss that remains after the profits of the other two kinds is set off against other heads. */
const lossWithinHead = statement(
  'Loss of this business within the head',
  'शीर्ष के भीतर इस कारबार की हानि',
  uncounted('', SpeculationIncome.IncOfCurYrUnderThatHead, [
    'Speculative income left after it',
    'उसके बाद शेष सट्टा आय',
  ]),
  uncounted('', SpecifiedBusIncome.IncOfCurYrUnderThatHead, [
    'Income from specified business left after it',
    'उसके बाद विनिर्दिष्ट कारबार की शेष आय',
  ]),
  uncounted('', TotalCurYr.BusLossSetoff, ['Loss left for other heads', 'अन्य शीर्षों के लिए शेष हानि']),
);

export const headRules = rules(
  compute(SpeculativeBusiness.NetPLFrmSpecBus, formula`${OrdinaryBusiness.NetPLFromSpecBus}`),
);

/**
 * Both warnings need a result strictly below zero, so a business that comes to exactly 0 raises
 * none. They end in a question because a real loss is possible and the user has to confirm it from
 * the books.
 */
export const lossChecks = checks({
  SpecifiedInc_Temp_Loss: warns(less(SpecifiedBusiness.NetIncome, 0), [
    `Specified business comes to ${rupees(SpecifiedBusiness.NetIncome)}, a loss that reduces no other income and is not carried forward in this form. By your books, did its costs, with the capital expenditure of section 35AD, exceed what it brought?`,
    `विनिर्दिष्ट कारबार का परिणाम ${rupees(SpecifiedBusiness.NetIncome)} है, अर्थात हानि, जो किसी अन्य आय से मुजरा नहीं होती और इस प्रपत्र में अग्रनीत भी नहीं होती। क्या आपकी बहियों के अनुसार उसका खर्च, धारा 35कघ के पूंजीगत व्यय सहित, उसकी आय से अधिक हुआ?`,
  ]),
  SpecBusinessInc_Temp_AdjustedPLFrmSpecuBus: warns(less(SpeculativeBusiness.AdjustedPLFrmSpecuBus, 0), [
    `Speculative business comes to ${rupees(SpeculativeBusiness.AdjustedPLFrmSpecuBus)}, a loss that reduces no other income, and this form carries none forward. Futures and options on an exchange do not belong in it. By your books, is all of this loss from other deals?`,
    `सट्टा कारबार का परिणाम ${rupees(SpeculativeBusiness.AdjustedPLFrmSpecuBus)} है, अर्थात हानि, जो किसी अन्य आय से मुजरा नहीं होती और इस प्रपत्र में अग्रनीत भी नहीं होती। एक्सचेंज पर वायदा और विकल्प के सौदे इसमें नहीं आते। क्या आपकी बहियों के अनुसार यह पूरी हानि अन्य सौदों की है?`,
  ]),
});

/**
 * The list of specified businesses appears under the same two amount conditions that make
 * specifiedRules demand a row, so the user can add the row where it is missed. The hasRows
 * condition keeps rows that already exist within reach after the amounts go back to zero.
 */
export default page('schedule_bp_itr7/schedule_BP_itr7', {
  title: ['Income from business', 'कारबार से आय'],
  body: [
    speculative,
    section(
      'Section 35AD',
      'धारा 35कघ',
      links({ page: 'income_from_specifd_business_7', shows: SpecifiedBusiness.NetIncome }),
    ),
    lossChecks,
    shownWhen(
      any(
        hasRows(DedUs35ADSubSec5Dtls),
        notEqual(SpecifiedBusiness.NetPL, 0),
        greater(SpecifiedBusiness.DeductionUs35AD, 0),
      ),
      specifiedBusinesses,
    ),
    income,
    shownWhen(less(OrdinaryBusiness.NetIncome, 0), lossWithinHead),
  ],
});
