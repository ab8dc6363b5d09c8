/*
 * Defines the page and the rules for securities that a non-resident held for long and that are
 * taxed without indexation. The sales of a year are gathered in one row for each kind. The rules
 * keep the kinds apart, and the page builds the gain of a row from its price and its costs.
 */
import { rateOf, terms } from '../../../law/year';
import {
  check,
  isOneOf,
  isRepeated,
  line,
  page,
  required,
  rowsInEditor,
  rules,
  statement,
  wide,
} from '../../define';
import { NRIOnSec112and115Dtls as Securities } from './non-resident-fields';
import { considerationOf, costsOf, unquotedShareRules } from './sales';
import { SECURITY_OF_NON_RESIDENT } from '../../options/capital-gains';

/**
 * A kind must be chosen and may occur only once. Two sales of the same kind, for 300 and 200, are
 * therefore entered as one row of 500. The rules for unquoted shares are shared with other sales.
 */
export const securityRules = rules(
  required(Securities.Kind),
  check(Securities.Kind, {
    brokenWhen: isRepeated(Securities, Securities.Kind),
    says: [
      'This kind is already in another row. Enter the sales of the whole year in one row.',
      'यह प्रकार दूसरी पंक्ति में पहले से है। पूरे वर्ष के विक्रय एक ही पंक्ति में भरें।',
    ],
  }),
  unquotedShareRules(Securities),
);

/**
 * True for the two kinds that can include unquoted shares. The lines of the price receive it as
 * their condition.
 */
const canBeUnquoted = isOneOf(
  Securities.Kind,
  SECURITY_OF_NON_RESIDENT.unlisted,
  SECURITY_OF_NON_RESIDENT.ofForeignInvestor,
);

/**
 * At most four rows fit in the table, so a kind entered twice would also use up the place of
 * another.
 */
export default page('schedule_cg_itr7_1/Sch_CG_Sale_Unlistd_Securty_7', {
  title: ['Unlisted and foreign-currency securities', 'असूचीबद्ध और विदेशी मुद्रा की प्रतिभूतियाँ'],
  help: [
    `Enter securities here that a non-resident held for long. Unlisted shares count as such after ${terms.monthsHeld.landAndUnlisted} months, securities listed in India and equity oriented funds after ${terms.monthsHeld.listed}, others after ${terms.monthsHeld.others}. The gain is taxed at ${rateOf('21ciii')}% without indexation.`,
    `यहाँ वे प्रतिभूतियाँ भरें जो अनिवासी के पास दीर्घकाल तक थीं। असूचीबद्ध शेयर ${terms.monthsHeld.landAndUnlisted} महीने के बाद दीर्घकालिक होते हैं, भारत में सूचीबद्ध प्रतिभूतियाँ और इक्विटी उन्मुख निधियाँ ${terms.monthsHeld.listed} के बाद, अन्य ${terms.monthsHeld.others} के बाद। अभिलाभ पर सूचकांकन के बिना ${rateOf('21ciii')} % कर लगता है।`,
  ],
  edit: 'schedule_cg_itr7_1/Edit_Sale_Unlistd_Securities_7',
  body: [
    rowsInEditor(['Sales of the whole year by kind', 'पूरे वर्ष के विक्रय, प्रकार के अनुसार'], Securities, {
      columns: [Securities.Kind, Securities.FullConsideration, Securities.TotalDedn, Securities.BalanceCG],
      most: 4,
      elements: [
        wide(Securities.Kind),
        statement(
          'Gain of the year',
          'वर्ष का अभिलाभ',
          line('B7 c', Securities.BalanceCG, considerationOf(Securities, canBeUnquoted), costsOf(Securities)),
        ),
      ],
    }),
  ],
});
