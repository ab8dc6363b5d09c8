/*
 * Defines the fields of Schedules IE-1 and IE-2. Both ask for the same three amounts, so one
 * function builds the two entities, and statements written for one fit the other. The yes-or-no
 * answers belong to Schedule IE-2 alone.
 */
import { amount, entity, yesNo } from '../../define';

/**
 * `name` is both the name of the entity and the last step of its path: `ScheduleIE_I` in
 * `ScheduleIE1` is stored under `ITRForm7.ScheduleIE1.ScheduleIE_I`.
 */
const statementOf = (name: string, schedule: string) =>
  entity(name, `ITRForm7.${schedule}.${name}`, {
    TotRcptVoluntaryContr: amount(
      'Total receipts including voluntary contributions',
      'स्वैच्छिक अंशदान सहित कुल प्राप्तियाँ',
      { help: ['Leave out income that is taxed.', 'कर योग्य आय छोड़ दें।'] },
    ),
    AppIncTwrdsObjInstn: amount(
      'Applied towards the objects of the institution',
      'संस्था के उद्देश्यों के लिए उपयोजित आय',
    ),
    AccmltnOfInc: amount('Accumulation of income', 'आय का संचय'),
  });

export const ScheduleIE_I = statementOf('ScheduleIE_I', 'ScheduleIE1');
export const ScheduleIE_II = statementOf('ScheduleIE_II', 'ScheduleIE2');

/**
 * Schedule IE-2 asks which income is taxable, because the exemptions for which it is filled in cover only some heads of
 * income.
 */
export const TaxableHeads = entity('', 'ITRForm7.ScheduleIE2', {
  AnyIncomeTaxable: yesNo('Is any of the income taxable?', 'क्या कोई आय कर योग्य है?'),
  HPIncome: yesNo('Income from house property?', 'गृह संपत्ति से आय?'),
  BPIncome: yesNo('Profits and gains of business or profession?', 'कारबार या वृत्ति के लाभ और अभिलाभ?'),
  CGIncome: yesNo('Capital gains?', 'पूंजी अभिलाभ?'),
  OSIncome: yesNo('Income from other sources?', 'अन्य स्रोतों से आय?'),
});
