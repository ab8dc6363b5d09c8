import { equal, note, shownWhen } from '../../define';
import { Section13A } from './fields';

/**
 * Tells a party that it loses the exemption by filing late, and what may save it: an earlier return in time, or a
 * condonation of the delay.
 */
export const partyIsLate = shownWhen(
  equal(Section13A.Return, 'BROKEN'),
  note(
    'By these answers the party filed no return by the due date, and so has lost the exemption of the year (section 13A). If one was filed in time, give its date under “General information” or “Updated return”. A delay can be condoned (section 119(2)(b)).',
    'इन उत्तरों के अनुसार दल ने नियत तारीख तक कोई विवरणी दाखिल नहीं की, इसलिए वर्ष की छूट नहीं मिलती (धारा 13क)। यदि कोई समय पर दाखिल हुई थी, तो "सामान्य जानकारी" या "अद्यतन विवरणी" में उसकी तारीख भरें। विलंब की माफी मिल सकती है (धारा 119(2)(ख))।',
  ),
);
