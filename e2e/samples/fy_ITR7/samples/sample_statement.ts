/*
 * Defines a page with a statement of income and a section of questions, together with the fields
 * and the rule they use. In the statement the taxes are a deduction and the day of payment is not
 * counted.
 */
import {
  amount,
  uncounted,
  check,
  checkLine,
  date,
  entity,
  formula,
  greater,
  isYes,
  line,
  minus,
  page,
  rules,
  section,
  shownWhen,
  statement,
  yesNo,
} from '../../../../form/define';

export const Computed = entity('Computed', false, {
  Income: amount('Income', 'आय'),
  Rent: amount('Rent', 'किराया'),
  Interest: amount('Interest', 'ब्याज'),
  Taxes: amount('Municipal taxes', 'नगरपालिका कर'),
  TempTaxes: checkLine(),
  Day: date('Day of payment', 'भुगतान का दिन'),
  Firm: yesNo('Is the organisation a partner in a firm?', 'क्या संगठन किसी फर्म में भागीदार है?'),
  Abroad: yesNo('Is there an account abroad?', 'क्या विदेश में कोई खाता है?'),
  Balance: amount('Balance abroad', 'विदेश में शेष'),
});

/**
 * Taxes of 120 on a rent of 100 break this, and taxes equal to the rent do not. The list takes
 * effect through the common rules, which import it.
 */
export const computedRules = rules(
  check(Computed.TempTaxes, {
    brokenWhen: greater(Computed.Taxes, formula`${Computed.Rent} + 0`),
    says: ['Municipal taxes are more than the rent.', 'नगरपालिका कर किराये से अधिक हैं।'],
  }),
);

/**
 * The balance is shown only once the question about an account abroad is answered with Yes.
 */
export default page('samples/sample_statement', {
  title: ['Sample: statement', 'नमूना: विवरण'],
  body: [
    statement(
      'Income of the year',
      'वर्ष की आय',
      line(
        '4',
        Computed.Income,
        line('1', Computed.Rent),
        line('2', Computed.Interest),
        minus('3 a', Computed.Taxes),
        uncounted('3 b', Computed.Day),
        Computed.TempTaxes,
      ),
    ),
    section(
      'Questions',
      'प्रश्न',
      Computed.Firm,
      Computed.Abroad,
      shownWhen(isYes(Computed.Abroad), Computed.Balance),
    ),
  ],
});
