import { days } from '../../../law/year';
import { amount, choice, en, entity, hi, table, text } from '../../define';
import { SECURITIES_OF_NON_RESIDENTS } from '../../options/capital-gains';
import { costs, disallowedLoss, unquotedShares } from './sales';

const PLACE = 'ITRForm7.ScheduleCG';

const consideration = {
  ...unquotedShares,
  FullValueConsdOthThanUnqshr: amount('Received for other securities', 'अन्य प्रतिभूतियों के लिए प्राप्त', {
    countedLast: true,
  }),
  ...costs,
};

/** Long-term gains that sections 112 and 115AB to 115AD tax at one rate (item B7): a row for each kind. */
export const NRIOnSec112and115Dtls = table('NRIOnSec112and115Dtls', `${PLACE}.NRIOnSec112and115Dtls`, {
  Kind: choice('Kind of security', 'प्रतिभूति का प्रकार', SECURITIES_OF_NON_RESIDENTS),
  ...consideration,
  BalanceCG: amount('Long-term capital gain', 'दीर्घकालिक पूंजी अभिलाभ'),
});

/** Shares and debentures whose gain is computed in the currency of the purchase (items A4 and B6). */
export const NRIProvisoSec48 = entity('NRIProvisoSec48', `${PLACE}.NRIProvisoSec48`, {
  StcgSttPaid: amount(
    'Short-term gain, securities transaction tax paid',
    'अल्पकालिक अभिलाभ, प्रतिभूति संव्यवहार कर चुकाया गया',
    { signed: true },
  ),
  StcgSttNotPaid: amount(
    'Short-term gain, securities transaction tax not paid',
    'अल्पकालिक अभिलाभ, प्रतिभूति संव्यवहार कर नहीं चुकाया गया',
    { signed: true },
  ),
  BalanceCG: amount('Long-term gain', 'दीर्घकालिक अभिलाभ', { signed: true }),
});

/** A foreign institutional investor: short-term gains without securities transaction tax (item A5). */
export const NRISecur115AD = entity('NRISecur115AD', `${PLACE}.NRISecur115AD`, {
  ...consideration,
  BalanceCG: amount('Balance', 'शेष'),
  LossSec94of7Or94of8: disallowedLoss,
  CapgainonAssets: amount('Short-term capital gain', 'अल्पकालिक पूंजी अभिलाभ'),
});

/** A foreign institutional investor: long-term gains with securities transaction tax (item B8). */
export const ProvisoSec115AD = entity('ProvisoSec115AD', `${PLACE}.ProvisoSec115AD`, {
  BalanceCG: amount('Long-term gain on shares and units', 'शेयरों और यूनिटों पर दीर्घकालिक अभिलाभ', {
    signed: true,
    help: [
      `List the sales below, and their value on ${en(days.oldSharesValued)} counts as their cost.`,
      `नीचे विक्रय भरें: तब ${hi(days.oldSharesValued)} का मूल्य उनकी लागत गिना जाता है।`,
    ],
  }),
});

/**
 * The sales that make up the gain of item B8. For shares bought before February 2018, the value on 31 January 2018 can
 * count as cost.
 */
export const ProvisoSec115ADDtls = table('ProvisoSec115ADDtls', `${PLACE}.ProvisoSec115ADDtls`, {
  ShareUnitName: text('Share or unit', 'शेयर या यूनिट', { length: 75 }),
  FullValueConsid: amount('Consideration', 'प्रतिफल'),
  CostOfAcquisition: amount('Cost of acquisition', 'अर्जन की लागत'),
  TotMarketValue: amount(
    `Value on ${en(days.oldSharesValued)}, if bought by then`,
    `${hi(days.oldSharesValued)} का मूल्य, यदि तब तक अर्जित`,
  ),
  ExpOnTransfer: amount('Expenditure on the transfer', 'अंतरण पर व्यय'),
  Balance: amount('Gain or loss', 'अभिलाभ या हानि'),
});
