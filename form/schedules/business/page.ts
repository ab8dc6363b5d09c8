import {
  any,
  beside,
  checks,
  compute,
  formula,
  greater,
  hasRows,
  less,
  line,
  links,
  minus,
  notBelowZero,
  note,
  notEqual,
  page,
  rules,
  section,
  shownWhen,
  silent,
  statement,
  through,
  total,
} from '../../define';
import { SpecifiedBusIncome, SpeculationIncome, TotalCurYr } from '../losses/fields';
import { OrdinaryBusiness, ScheduleBP } from './fields';
import { specifiedBusinesses } from './specified-business';
import { DedUs35ADSubSec5Dtls, SpeculativeBusiness, SpecifiedBusiness } from './speculative-specified-fields';

const speculative = statement(
  'Speculative business',
  'सट्टा कारबार',
  line(
    'B',
    SpeculativeBusiness.AdjustedPLFrmSpecuBus,
    line('', SpeculativeBusiness.NetPLFrmSpecBus),
    line('', SpeculativeBusiness.AdditionUs28to44DA),
    minus('', SpeculativeBusiness.DeductUs28to44DA),
  ),
);

/** A loss of B or C waits for later profits of its own kind (sections 73 and 73A). */
const income = statement(
  'Income of the head',
  'शीर्ष की आय',
  through(
    () =>
      total(
        OrdinaryBusiness.NetIncome,
        notBelowZero(SpeculativeBusiness.AdjustedPLFrmSpecuBus),
        notBelowZero(SpecifiedBusiness.NetIncome),
      ),
    line(
      'D',
      ScheduleBP.IncomeOfHead,
      line('A', OrdinaryBusiness.NetIncome),
      line('B', SpeculativeBusiness.AdjustedPLFrmSpecuBus, [
        'Income from speculative business; a loss is not counted in D',
        'सट्टा कारबार से आय; हानि D में नहीं गिनी जाती',
      ]),
      line('C', SpecifiedBusiness.NetIncome, [
        'Income from specified business; a loss is not counted in D',
        'विनिर्दिष्ट कारबार से आय; हानि D में नहीं गिनी जाती',
      ]),
    ),
  ),
);

/** Section 70: what profits of the other two leave of a loss goes on to the other heads. */
const lossWithinHead = statement(
  'Loss of this business within the head',
  'शीर्ष के भीतर इस कारबार की हानि',
  beside('', SpeculationIncome.IncOfCurYrUnderThatHead, [
    'Speculative income left after it',
    'उसके बाद शेष सट्टा आय',
  ]),
  beside('', SpecifiedBusIncome.IncOfCurYrUnderThatHead, [
    'Income from specified business left after it',
    'उसके बाद विनिर्दिष्ट कारबार की शेष आय',
  ]),
  beside('', TotalCurYr.BusLossSetoff, ['Loss left for other heads', 'अन्य शीर्षों के लिए शेष हानि']),
);

export const headRules = rules(
  compute(SpeculativeBusiness.NetPLFrmSpecBus, formula`${OrdinaryBusiness.NetPLFromSpecBus}`),
);

/** Notes tell of such a loss. */
export const lossChecks = checks({
  SpecifiedInc_Temp_Loss: silent,
  SpecBusinessInc_Temp_AdjustedPLFrmSpecuBus: silent,
});

export default page('schedule_bp_itr7/schedule_BP_itr7', {
  title: ['Income from business', 'कारबार से आय'],
  body: [
    speculative,
    section(
      'Section 35AD',
      'धारा 35कघ',
      links({ page: 'income_from_specifd_business_7', shows: SpecifiedBusiness.NetIncome }),
    ),
    lossChecks,
    shownWhen(
      any(
        hasRows(DedUs35ADSubSec5Dtls),
        notEqual(SpecifiedBusiness.NetPL, 0),
        greater(SpecifiedBusiness.DeductionUs35AD, 0),
      ),
      specifiedBusinesses,
    ),
    income,
    shownWhen(less(OrdinaryBusiness.NetIncome, 0), lossWithinHead),
    shownWhen(
      less(SpecifiedBusiness.NetIncome, 0),
      note(
        'The loss of the specified business reduces no other income and is not carried forward here.',
        'विनिर्दिष्ट कारबार की हानि किसी अन्य आय से मुजरा नहीं होती और यहाँ अग्रनीत भी नहीं होती।',
      ),
    ),
    shownWhen(
      less(SpeculativeBusiness.AdjustedPLFrmSpecuBus, 0),
      note(
        'The loss of the speculative business reduces no other income and is not carried forward here.',
        'सट्टा कारबार की हानि किसी अन्य आय से मुजरा नहीं होती और यहाँ अग्रनीत भी नहीं होती।',
      ),
    ),
  ],
});
