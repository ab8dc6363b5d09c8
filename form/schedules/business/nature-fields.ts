/*
 * Declares the form's fields for the nature of the business, its accounting method and its closing
 * stock, with labels in English and Hindi. They all live under one schedule path: the business
 * rows and the stock fields on sub-paths, the other two entities directly on it. Nothing here
 * decides when a field is shown or required; nature.ts imports these declarations and does that.
 */
import { amount, choice, count, entity, oneOf, shown, table, text, yesNo } from '../../define';
import { NATURES_OF_BUSINESS } from '../../options/businesses';
import { ACCOUNTING_METHODS, STOCK_VALUATIONS } from '../../options/accounting';

/**
 * BusinessQuestions and ScheduleOA both use this path without a suffix, so they share one set of
 * field names.
 */
const PLACE = 'ITRForm7.ScheduleOA';

/**
 * DispCode refers to its source by the string 'Code', so a new name for that field has to be
 * changed in both places.
 */
export const NatureOfBusiness = table('NatureOfBusiness', `${PLACE}.NatureOfBusiness`, {
  Code: choice('Nature of business', 'कारबार की प्रकृति', NATURES_OF_BUSINESS),
  DispCode: shown('Code'),
  TradeName1: text('Trade name, if any', 'व्यापार नाम, यदि कोई हो', { length: 125 }),
});

/**
 * The first flag is the gate for the rest: nature.ts shows the accounting and stock sections only
 * after a yes.
 */
export const BusinessQuestions = entity('', PLACE, {
  IncUnHeadBPFlag: yesNo(
    'Is there income under the head business or profession?',
    'क्या कारबार या वृत्ति के शीर्ष के अधीन कोई आय है?',
  ),
  MethodOfAcct: oneOf('Method of accounting', 'लेखा पद्धति', ACCOUNTING_METHODS),
  ChangeInAcctMethFlg: yesNo(
    'Has the method of accounting changed during the year?',
    'क्या वर्ष में लेखा पद्धति बदली है?',
  ),
  ChngStockValMetFlg: yesNo(
    'Has the method of stock valuation changed during the year?',
    'क्या वर्ष में स्टॉक के मूल्यांकन की पद्धति बदली है?',
  ),
});

export const ScheduleOA = entity('ScheduleOA', PLACE, {
  NumberOfBranches: count('Number of branches', 'शाखाओं की संख्या'),
  ProfDeviatDueAcctMeth: amount(
    'Effect of income computation standards on the profit',
    'आय संगणना मानकों का लाभ पर प्रभाव',
    {
      signed: true,
      help: [
        'Enter only what the accounts do not contain yet (section 145(2)). An amount below zero lowers the profit.',
        'केवल वह भरें जो लेखे में अभी नहीं है (धारा 145(2))। ऋणात्मक राशि लाभ घटाती है।',
      ],
    },
  ),
});

/**
 * Both valuations draw on the same option list. Filling either one is enough for nature.ts to ask
 * whether the valuation method changed.
 */
export const MethodOfValClgStk = entity('MethodOfValClgStk', `${PLACE}.MethodOfValClgStk`, {
  ValRawMaterial: choice('Valuation of raw material', 'कच्चे माल का मूल्यांकन', STOCK_VALUATIONS),
  ValFinishedGoods: choice('Valuation of finished goods', 'तैयार माल का मूल्यांकन', STOCK_VALUATIONS),
  EffectOnPL: amount('Effect of section 145A on the profit', 'धारा 145क का लाभ पर प्रभाव', {
    signed: true,
    help: [
      'Only where stock is valued otherwise than section 145A prescribes. An amount below zero lowers the profit.',
      'केवल तब, जब स्टॉक का मूल्यांकन धारा 145क में विहित रीति से भिन्न है। ऋणात्मक राशि लाभ घटाती है।',
    ],
  }),
});
