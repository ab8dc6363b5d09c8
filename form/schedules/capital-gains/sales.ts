/** Fields and rules that the sales of securities and other assets have in common. */
import { rateOf, terms } from '../../../law/year';
import {
  all,
  amount,
  uncounted,
  check,
  choice,
  compute,
  formula,
  greater,
  higherOf,
  ifElse,
  isEmpty,
  isRepeated,
  line,
  minus,
  not,
  notBelowZero,
  notEqual,
  onlyWhen,
  required,
  rupees,
  warn,
  type Entity,
  type Field,
  type Formula,
  type Line,
  type OptionList,
  type Test,
  type Text,
} from '../../define';
import { needsCost } from '../../common-rules';
import { isNonResident } from '../../general/shared';

const { listed, others } = terms.monthsHeld;
/** Short-term shares and units that were sold with securities transaction tax. */
export const heldBriefly: Text = [
  `Shares and units held up to ${listed} months, REITs and InvITs up to ${others}`,
  `${listed} महीने तक धारित शेयर और यूनिटें, REIT और InvIT की ${others} महीने तक`,
];

/** For unquoted shares the market value counts if it is higher than the price (section 50CA). */
export const unquotedShares = {
  FullValueConsdRecvUnqshr: amount('Received for unquoted shares', 'कोट न किए गए शेयरों के लिए प्राप्त'),
  FairMrktValueUnqshr: amount('Their market value (rule 11UA)', 'उनका बाज़ार मूल्य (नियम 11पक)'),
  FullValueConsdSec50CA: amount('Unquoted shares: the higher value', 'कोट न किए गए शेयर: अधिक मूल्य'),
};

export const costs = {
  FullConsideration: amount('Full value of consideration', 'प्रतिफल का पूरा मूल्य'),
  AquisitCost: amount('Cost of acquisition', 'अर्जन की लागत'),
  ImproveCost: amount('Cost of improvement', 'सुधार की लागत'),
  ExpOnTrans: amount('Expenditure on the transfer', 'अंतरण पर व्यय', {
    help: [
      'Wholly and exclusively in connection with the transfer. Securities transaction tax does not count.',
      'केवल अंतरण के संबंध में। प्रतिभूति संव्यवहार कर नहीं गिना जाता।',
    ],
  }),
  TotalDedn: amount('Cost and expenditure', 'लागत और व्यय'),
};

export const disallowedLoss = amount(
  'Loss disallowed under section 94(7) or (8)',
  'धारा 94(7) या (8) के अधीन अननुज्ञात हानि',
  {
    help: [
      `On shares and units bought up to ${terms.monthsAroundBonus.before} months before a bonus or an exempt dividend, and sold up to ${terms.monthsAroundBonus.after} months after it (${terms.monthsAroundBonus.sharesAfterDividend} for shares after a dividend), keeping the bonus.`,
      `उन शेयरों और यूनिटों पर जो बोनस या छूट प्राप्त लाभांश से पहले के ${terms.monthsAroundBonus.before} महीनों में खरीदे और उसके बाद के ${terms.monthsAroundBonus.after} महीनों में (लाभांश के बाद शेयर: ${terms.monthsAroundBonus.sharesAfterDividend}), बोनस रखकर, बेचे गए।`,
    ],
  },
);

/** One row for each section that gives a deduction for a new asset. */
export const reinvested = (sections: OptionList, initial?: string) => ({
  ExemptionSecCode: choice('Section', 'धारा', sections, { initial }),
  ExemptionAmount: amount('Amount', 'राशि'),
});

type Costs = Record<keyof typeof costs, Field>;
type WithUnquoted = Costs & Record<keyof typeof unquotedShares | 'FullValueConsdOthThanUnqshr', Field>;

/** Line b of each item: the costs of its sales. */
export const costsOf = ({ TotalDedn, AquisitCost, ImproveCost, ExpOnTrans }: Costs) =>
  minus('b iv', TotalDedn, line('b i', AquisitCost), line('b ii', ImproveCost), line('b iii', ExpOnTrans));

/**
 * Line a of items that can include unquoted shares. With `canBeUnquoted`, the lines for unquoted shares are shown only
 * if that condition holds.
 */
export const considerationOf = (sale: WithUnquoted, canBeUnquoted?: Test) => {
  const unquoted = (line: Line) => (canBeUnquoted ? onlyWhen(canBeUnquoted, line) : line);
  return line(
    'a iii',
    sale.FullConsideration,
    unquoted(
      line(
        'a i c',
        sale.FullValueConsdSec50CA,
        unquoted(uncounted('a i a', sale.FullValueConsdRecvUnqshr)),
        unquoted(uncounted('a i b', sale.FairMrktValueUnqshr)),
      ),
    ),
    line('a ii', sale.FullValueConsdOthThanUnqshr),
  );
};

/**
 * A price is required as soon as there is a cost, even if the price is nil. If the sale has another line for the price,
 * one of the two is enough.
 */
export const priceFor = (cost: Field, price: Field, ...other: Field[]) =>
  required(price, { when: all(notEqual(cost, 0), ...other.map(isEmpty)) });

/** The cost is required as soon as there is a price: without it, the whole price would be taxed as the gain. */
export const costFor = ({ AquisitCost, FullConsideration }: Costs) =>
  required(AquisitCost, { when: greater(FullConsideration, 0), says: needsCost });

export const unquotedShareRules = (sale: WithUnquoted) => [
  compute(sale.FullValueConsdSec50CA, higherOf(sale.FullValueConsdRecvUnqshr, sale.FairMrktValueUnqshr)),
  required(sale.FairMrktValueUnqshr, { when: greater(sale.FullValueConsdRecvUnqshr, 0) }),
  priceFor(sale.TotalDedn, sale.FullValueConsdOthThanUnqshr, sale.FullValueConsdRecvUnqshr),
  costFor(sale),
];

export const notAboveLoss = (disallowed: Field, balance: Field) =>
  warn(disallowed, {
    brokenWhen: all(greater(disallowed, 0), formula`${disallowed} > -${balance}`),
    says: [
      'Line c shows no loss as large as this. Does it hold gains of other sales, too?',
      'पंक्ति c में इतनी बड़ी हानि नहीं है। क्या उसमें अन्य विक्रयों के अभिलाभ भी हैं?',
    ],
  });

export const reinvestedRules = (rows: Entity & Record<keyof ReturnType<typeof reinvested>, Field>) => [
  required(rows.ExemptionSecCode),
  required(rows.ExemptionAmount),
  check(rows.ExemptionSecCode, {
    brokenWhen: isRepeated(rows, rows.ExemptionSecCode),
    says: [
      'This section is already in another line. Enter its whole amount in one line.',
      'यह धारा दूसरी पंक्ति में पहले से है। उसकी पूरी राशि एक ही पंक्ति में भरें।',
    ],
  }),
];

/** Deductions for new assets reduce a gain, but never increase a loss. */
export const sparing = (gain: Field) => (sum: Formula) => ifElse(greater(gain, 0), notBelowZero(sum), gain);

/** Reports an amount that only non-residents can have, if the taxpayer is a resident. */
export const onlyOfNonResidents = (amount: Field) =>
  check(amount, {
    brokenWhen: all(not(isNonResident), notEqual(amount, 0)),
    says: [
      'This amount is for non-residents only. Delete it, or correct the residential status.',
      'यह राशि केवल अनिवासियों के लिए है। इसे हटाएँ या आवासीय प्रास्थिति सुधारें।',
    ],
  });

/**
 * Warns a non-resident who enters long-term securities here: they belong on another page, where the tax rate is lower.
 */
export const hasPageForNonResidents = (consideration: Field) =>
  warn(consideration, {
    brokenWhen: all(isNonResident, greater(consideration, 0)),
    says: [
      `On the gain from these ${rupees(consideration)} a non-resident pays ${rateOf('21ciii')}%, but here it is taxed at ${rateOf('21')}%. Enter the sale under “Unlisted and foreign-currency securities”, listed bonds under “Listed securities at ${rateOf('22')}%”, and delete it here.`,
      `इन ${rupees(consideration)} के अभिलाभ पर अनिवासी के लिए कर ${rateOf('21ciii')} % है, पर यहाँ ${rateOf('21')} % लगता है। यह विक्रय "असूचीबद्ध और विदेशी मुद्रा की प्रतिभूतियाँ" में, सूचीबद्ध बंधपत्र "${rateOf('22')} % पर सूचीबद्ध प्रतिभूतियाँ" में भरें, और यहाँ से हटाएँ।`,
    ],
  });
