/*
 * Defines the page of Schedule HP and the rules and checks that tie it to other schedules. Each
 * house is entered on a page of its own, and its income comes back here to be summed with the
 * income passed through. The same passed-through figure also goes into `rents`, the gross total
 * that is compared with Schedule BP and with the tax certificates.
 */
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
import { isTaxed, nothingToEnter, whatToEnter, noteOnInstitutions } from '../../exempt-heads';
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
      `Line 3a of Schedule BP takes out ${rupees(IncRecCredPLOthHeadDtls.HouseProperty)} of rent, but Schedule HP has less. Enter the rest there, arrears included. Move exempt rent to line 5c of Schedule BP. Was the rest taxed earlier, or paid in advance?`,
      `अनुसूची बीपी की पंक्ति 3a में लाभ से ${rupees(IncRecCredPLOthHeadDtls.HouseProperty)} का किराया घटाया गया है, पर अनुसूची एचपी में इससे कम है। बाकी किराया, बकाए सहित, वहाँ भरें। छूट प्राप्त किराया पंक्ति 3a से हटाकर अनुसूची बीपी की पंक्ति 5c में भरें। क्या बाकी पर पहले ही कर लग चुका है, या वह अग्रिम मिला है?`,
    ],
    { when: isTaxed('house', 'any'), callsForSchedule: true, compared: [ScheduleHP.IncChargeableFrmHP] },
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
    noteOnInstitutions,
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
