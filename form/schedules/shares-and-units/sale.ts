/*
 * Describes one sale of shares or units: what the user is asked, how the gain is set out, and the
 * rules that fill the amounts in between. The answer in ShareOnOrBefore splits the work. With 'Y'
 * the proceeds follow from number and price, and a market value can raise the cost; with 'N' the
 * user may enter the proceeds directly. Both branches meet in FullValueConsid, which the gain is
 * reckoned from.
 */
import {
  uncounted,
  check,
  compute,
  equal,
  formula,
  higherOf,
  ifElse,
  isFilled,
  line,
  lookUp,
  lowerOf,
  minus,
  onlyWhen,
  page,
  required,
  requiredAll,
  rounded,
  rules,
  section,
  shownWhen,
  statement,
  through,
} from '../../define';
import { needsCost, warnsOfDuplicate } from '../../common-rules';
import { Schedule112ADtls as Sale } from './fields';

/** Shares acquired by 31 January 2018: their value on that day can count as their cost (section 55(2)(ac)). */
const isGrandfathered = equal(Sale.ShareOnOrBefore, 'Y');

/**
 * Serves both branches: as the fixed result for TotSaleValue and as a mere proposal for
 * TotSaleValue_1.
 */
const consideration = rounded(formula`${Sale.NumShares} * ${Sale.SalePricePerShare}`);

const gain = statement(
  'Gain',
  'अभिलाभ',
  through(
    () => formula`${Sale.FullValueConsid} - ${Sale.TotDeductions}`,
    line(
      '14',
      Sale.Balance,
      uncounted('4', Sale.NumShares),
      uncounted('5', Sale.SalePricePerShare),
      onlyWhen(isGrandfathered, line('6', Sale.TotSaleValue)),
      onlyWhen(equal(Sale.ShareOnOrBefore, 'N'), line('6', Sale.TotSaleValue_1)),
      minus(
        '13',
        Sale.TotDeductions,
        line(
          '7',
          Sale.CostWithoutIndexation,
          uncounted('8', Sale.CostOfAcquisition),
          onlyWhen(isGrandfathered, uncounted('10', Sale.MarketValuePerShare)),
          onlyWhen(isGrandfathered, uncounted('11', Sale.TotMarketValue)),
          onlyWhen(isGrandfathered, uncounted('9', Sale.LowerOfValueAndSale)),
        ),
        line('12', Sale.ExpOnTransfer),
      ),
    ),
  ),
);

/**
 * The amounts build on each other: proceeds, market value, the lower of the two, then the higher
 * of that and the actual cost. For 100 shares sold at 300, worth 200 each on the cut-off day and
 * bought for 5,000 in all, that gives 30,000, 20,000, 20,000 and a cost of 20,000.
 * CostOfAcquisition is therefore a total, not a price per share. The proposal for TotSaleValue_1
 * ends in null, so that a product of 0 proposes nothing.
 */
export const saleRules = rules(
  required(Sale.ShareOnOrBefore),
  requiredAll(
    [Sale.ISINCode, Sale.ShareUnitName, Sale.NumShares, Sale.SalePricePerShare, Sale.MarketValuePerShare],
    isGrandfathered,
  ),
  required(Sale.TotSaleValue_1, { when: equal(Sale.ShareOnOrBefore, 'N') }),
  required(Sale.CostOfAcquisition, { says: needsCost }),
  warnsOfDuplicate(Sale, Sale.CostOfAcquisition, Sale.ISINCode, Sale.NumShares, Sale.FullValueConsid),
  check(Sale.NumShares, {
    when: isFilled(Sale.NumShares),
    brokenWhen: equal(Sale.NumShares, 0),
    says: ['Enter how many were sold.', 'बेचे गए शेयरों या यूनिटों की संख्या भरें।'],
  }),
  compute(Sale.TotSaleValue, consideration, { when: isGrandfathered }),
  // Only a default: a row that combines several sales has neither a number of shares nor a price per share, so the user
  // enters the total.
  compute(Sale.TotSaleValue_1, formula`${consideration} || null`, {
    when: equal(Sale.ShareOnOrBefore, 'N'),
    proposes: true,
  }),
  compute(Sale.FullValueConsid, ifElse(isGrandfathered, Sale.TotSaleValue, Sale.TotSaleValue_1)),
  compute(Sale.TotMarketValue, rounded(formula`${Sale.NumShares} * ${Sale.MarketValuePerShare}`), {
    when: isGrandfathered,
  }),
  compute(Sale.LowerOfValueAndSale, lowerOf(Sale.FullValueConsid, Sale.TotMarketValue), {
    when: isGrandfathered,
  }),
  compute(Sale.CostWithoutIndexation, higherOf(Sale.CostOfAcquisition, Sale.LowerOfValueAndSale)),
);

/**
 * The edit path must stay the same as the one in sale-edit.ts. Code and name are asked only for
 * grandfathered shares, the same condition under which the rules require them.
 */
export default page('schedule_112a_itr7/add_schedule_112A_itr7', {
  title: ['Sale of shares or units', 'शेयरों या यूनिटों का विक्रय'],
  edit: 'schedule_112a_itr7/edit_schedule_112A_itr7',
  row: Sale,
  body: [
    section(
      'Share or unit',
      'शेयर या यूनिट',
      Sale.ShareOnOrBefore,
      shownWhen(
        isGrandfathered,
        lookUp(Sale.Temp_Sel_ShareUnitName, 'loadSecurityData', {
          isin: [Sale.ISINCode],
          name: [Sale.ShareUnitName],
        }),
        lookUp(Sale.ISINCode, 'loadSecurityData', {
          isin: [Sale.Temp_Sel_ShareUnitName],
          name: [Sale.ShareUnitName],
        }),
        Sale.ShareUnitName,
      ),
    ),
    gain,
  ],
});
