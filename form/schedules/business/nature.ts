/*
 * Asks whether there is a business and, after a yes, collects its activities, accounting method
 * and stock valuation. The tick for business income proposes the first answer, and that answer
 * then controls both what is shown and what is required. A no is also compared with the amounts in
 * Schedule BP, so the two schedules cannot contradict each other unnoticed.
 */
import {
  any,
  check,
  compute,
  equal,
  ifElse,
  inWords,
  isFilled,
  isNo,
  isYes,
  not,
  notEqual,
  page,
  required,
  rowsInEditor,
  rules,
  section,
  shownWhen,
  wide,
} from '../../define';
import { asksForRows } from '../../common-rules';
import { Incomes, mustApplyIncome } from '../../ticks';
import { OrdinaryBusiness, ScheduleBP } from './fields';
import { MethodOfValClgStk as Stock, NatureOfBusiness, BusinessQuestions, ScheduleOA } from './nature-fields';
import { ACCOUNTING_METHOD } from '../../options/accounting';

/**
 * Used for the required rules and for the visibility of the sections, so the two accounting
 * questions are not demanded while they are hidden.
 */
const hasBusiness = isYes(BusinessQuestions.IncUnHeadBPFlag);
/**
 * One valuation is enough: raw material filled and finished goods empty still counts as having
 * stock.
 */
const hasStock = any(isFilled(Stock.ValRawMaterial), isFilled(Stock.ValFinishedGoods));

/**
 * Only the wording differs. The answer goes into the same flag, so the rules apply whichever
 * version is on screen.
 */
const besideScheduleAI = inWords(
  BusinessQuestions.IncUnHeadBPFlag,
  'Apart from what Schedule AI holds (guest house, hall, festival …), is there a business?',
  'अनुसूची एआई में जो आता है (धर्मशाला, हॉल, उत्सव …), क्या उसके अलावा कोई कारबार है?',
);

/**
 * The first rule only ever proposes 'Y'; without the tick it has no value to offer. The check on a
 * no tests for "not equal to 0" and not for "greater than 0", so a loss of 20,000 in the accounts
 * contradicts the answer just as a profit does.
 */
export const businessRules = rules(
  compute(BusinessQuestions.IncUnHeadBPFlag, ifElse(isYes(Incomes.business), 'Y'), { proposes: true }),
  asksForRows(
    BusinessQuestions.IncUnHeadBPFlag,
    NatureOfBusiness,
    ['Add the nature of the business below.', 'नीचे कारबार की प्रकृति जोड़ें।'],
    [
      'If all of its business is exempt or stands in Schedule AI, answer No and untick Schedule BP.',
      'यदि संगठन का पूरा कारबार छूट प्राप्त है या अनुसूची एआई में है, तो "नहीं" चुनें और अनुसूची बीपी का निशान हटाएँ।',
    ],
  ),
  check(BusinessQuestions.IncUnHeadBPFlag, {
    when: isNo(BusinessQuestions.IncUnHeadBPFlag),
    brokenWhen: any(notEqual(OrdinaryBusiness.ProfBfrTaxPL, 0), notEqual(ScheduleBP.IncomeOfHead, 0)),
    says: [
      'Schedule BP has such income. Answer Yes, or untick that schedule.',
      'अनुसूची बीपी में ऐसी आय है। "हाँ" चुनें, या उस अनुसूची से निशान हटाएँ।',
    ],
  }),
  required(NatureOfBusiness.Code),
  required(BusinessQuestions.MethodOfAcct, { when: hasBusiness }),
  required(BusinessQuestions.ChangeInAcctMethFlg, { when: hasBusiness }),
  required(BusinessQuestions.ChngStockValMetFlg, { when: hasStock }),
);

/**
 * The two conditions in the first section are opposites, so the flag appears once, in one wording
 * or the other. Rows are limited to three, and DispCode is an element of the row editor without
 * being a column of the list.
 */
export default page('one_page_modules1_itr7/Schedule_OA_itr7', {
  title: ['Nature of business and accounting', 'कारबार की प्रकृति और लेखा'],
  review: 'preview_screens_2_itr7/preview_schedule_oa_itr7',
  body: [
    section(
      'Business',
      'कारबार',
      shownWhen(mustApplyIncome, besideScheduleAI),
      shownWhen(not(mustApplyIncome), BusinessQuestions.IncUnHeadBPFlag),
    ),
    shownWhen(
      hasBusiness,
      rowsInEditor(
        ['Up to three main activities or products', 'तीन तक मुख्य क्रियाकलाप या उत्पाद'],
        NatureOfBusiness,
        {
          most: 3,
          columns: [NatureOfBusiness.Code, NatureOfBusiness.TradeName1],
          elements: [wide(NatureOfBusiness.Code), NatureOfBusiness.TradeName1, NatureOfBusiness.DispCode],
        },
      ),
      section(
        'Accounting',
        'लेखा',
        ScheduleOA.NumberOfBranches,
        BusinessQuestions.MethodOfAcct,
        BusinessQuestions.ChangeInAcctMethFlg,
        // The accounting standards apply to the mercantile method only.
        shownWhen(
          equal(BusinessQuestions.MethodOfAcct, ACCOUNTING_METHOD.mercantile),
          ScheduleOA.ProfDeviatDueAcctMeth,
        ),
      ),
      section(
        'Closing stock',
        'अंतिम स्टॉक',
        Stock.ValRawMaterial,
        Stock.ValFinishedGoods,
        shownWhen(hasStock, BusinessQuestions.ChngStockValMetFlg),
        Stock.EffectOnPL,
      ),
    ),
  ],
});
