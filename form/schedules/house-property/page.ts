import {
  checks,
  compute,
  formula,
  greater,
  line,
  note,
  page,
  rowsOnPages,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
  through,
  warns,
} from '../../define';
import { isTaxed, nothingToEnter, whatToEnter, withoutInstitutions } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { IncRecCredPLOthHeadDtls } from '../business/fields';
import { PassedThrough } from '../pass-through/totals';
import { comparedWithHead } from '../taxes-paid/certified-checks';
import { Houses, ScheduleHP } from './fields';
import { rents } from './totals';

export const passThroughRules = rules(compute(ScheduleHP.PassThroghIncome, formula`${PassedThrough.house}`));

export const scheduleChecks = checks({
  ScheduleHP_Temp_sumofHP: warns(
    greater(IncRecCredPLOthHeadDtls.HouseProperty, rents),
    [
      `Schedule BP leaves ${rupees(IncRecCredPLOthHeadDtls.HouseProperty)} to Schedule HP, which shows less rent. Does it hold all property and rent? Exempt rent belongs in line 5c of Schedule BP.`,
      `अनुसूची बीपी में अनुसूची एचपी के लिए ${rupees(IncRecCredPLOthHeadDtls.HouseProperty)} घटाए गए हैं, पर वहाँ किराया इससे कम है। क्या सभी संपत्तियाँ और किराए वहाँ हैं? छूट प्राप्त किराया अनुसूची बीपी की पंक्ति 5c में आता है।`,
    ],
    { when: isTaxed('house', 'any'), callsForSchedule: true },
  ),
});

const byCertificates = comparedWithHead('house', rents, ['the rent in this schedule', 'इस अनुसूची के किराए']);
export const certificateRules = byCertificates.rules;

export default page('schedule_hp_itr7/Schedule_House_Property_ITR7', {
  title: ['Income from house property', 'गृह संपत्ति से आय'],
  body: [
    shownWhen(
      mustApplyIncome,
      note(
        'The rent of property held under trust is entered in line 3 of Schedule AI, and not here. Only property outside the trust belongs here.',
        'न्यास के अधीन धारित संपत्ति का किराया अनुसूची एआई की पंक्ति 3 में भरा जाता है, यहाँ नहीं। यहाँ केवल न्यास से बाहर की संपत्ति आती है।',
      ),
    ),
    ...whatToEnter('house'),
    nothingToEnter('house'),
    withoutInstitutions,
    byCertificates.shown,
    rowsOnPages(['Properties', 'संपत्तियाँ'], Houses, {
      add: 'Add_house_property_ITR7',
      edit: 'edit_house_property_itr7',
      columns: [
        Houses.AddrDetail,
        Houses.CityOrTownOrDistrict,
        Houses.ifLetOut,
        Houses.AssessePercentShareProp,
        Houses.IncomeOfHP,
      ],
      totals: [Houses.IncomeOfHP],
    }),
    statement(
      'All properties together',
      'सभी संपत्तियाँ मिलाकर',
      through(
        (passedThrough) => formula`${sum(Houses.IncomeOfHP)} + ${passedThrough}`,
        line('3', ScheduleHP.IncChargeableFrmHP, line('2', ScheduleHP.PassThroghIncome)),
      ),
    ),
    scheduleChecks,
  ],
});
