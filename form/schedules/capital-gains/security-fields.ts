import { amount, entity, oneOf, optionList, table } from '../../define';
import { costs, disallowedLoss } from './sales';

const PLACE = 'ITRForm7.ScheduleCG';

/** Short-term shares and units that were sold with securities transaction tax, with one row for each section. */
export const EquityMFonSTT = table('EquityMFonSTT', `${PLACE}.EquityMFonSTT`, {
  SectionCode: oneOf(
    'Section',
    'धारा',
    optionList('sectionsOfShortTermShares', [
      ['1A', 'Section 111A', 'धारा 111क'],
      [
        '5ADiiP',
        'Section 115AD(1)(b)(ii), proviso: foreign institutional investor',
        'धारा 115कघ(1)(ख)(ii) का परंतुक: विदेशी संस्थागत विनिधानकर्ता',
      ],
    ]),
    { initial: '1A' },
  ),
  ...costs,
  BalanceCG: amount('Balance', 'शेष'),
  LossSec94of7Or94of8: disallowedLoss,
  CapgainonAssets: amount('Short-term capital gain', 'अल्पकालिक पूंजी अभिलाभ'),
});

/** The gain under each of the two sections, with 0 for a loss. */
export const EquityMFonSTTTotal = entity('EquityMFonSTT', false, {
  GAIN111A: amount('Short-term gain under section 111A', 'धारा 111क के अधीन अल्पकालिक अभिलाभ'),
  GAIN115AD: amount(
    'Short-term gain of a foreign institutional investor',
    'विदेशी संस्थागत विनिधानकर्ता का अल्पकालिक अभिलाभ',
  ),
});

const slumpSale = (name: string, english: string, hindi: string) =>
  entity(name, `${PLACE}.${name}`, {
    FMV11UAEii: amount('Market value of the undertaking, rule 11UAE(2)', 'उपक्रम का बाज़ार मूल्य, नियम 11पकङ(2)'),
    FMV11UAEiii: amount(
      'Market value of the consideration, rule 11UAE(3)',
      'प्रतिफल का बाज़ार मूल्य, नियम 11पकङ(3)',
    ),
    FullConsideration: amount('Full value of consideration: the higher', 'प्रतिफल का पूरा मूल्य: अधिक राशि'),
    NetWorth: amount('Net worth of the undertaking', 'उपक्रम की शुद्ध मालियत', { signed: true }),
    SlumpBalance: amount(english, hindi),
  });

/** A slump sale of an undertaking that was a short-term asset (section 50B). */
export const SlumpSaleInStcg = slumpSale('SlumpSaleInStcg', 'Short-term capital gain', 'अल्पकालिक पूंजी अभिलाभ');
export const SlumpSaleInLtcg = slumpSale('SlumpSaleInLtcg', 'Long-term capital gain', 'दीर्घकालिक पूंजी अभिलाभ');

const longTerm = (name: string) =>
  entity(name, `${PLACE}.${name}`, {
    ...costs,
    BalanceCG: amount('Long-term capital gain', 'दीर्घकालिक पूंजी अभिलाभ'),
  });

export const SaleofBondsDebntr = longTerm('SaleofBondsDebntr');
/** Listed securities and zero coupon bonds without indexation (proviso to section 112(1)). */
export const Proviso112Applicabledtls = longTerm('Proviso112Applicabledtls');
