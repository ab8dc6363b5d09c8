import {
  any,
  countedLast,
  folded,
  isYes,
  marked,
  notes,
  ownRow,
  page,
  piece,
  section,
  shownWhen,
  to,
  values,
  type Elements,
} from '../define';
import { whatToEnter, noteOnInstitutions } from '../exempt-heads';
import { openingChecks } from '../total-income/exempt-checks';
import { lastSharedChecks } from '../total-income/checks';
import { otherSourceChecks } from '../total-income/taxed-checks';
import { taxChecks } from '../tax/checks';
import { ScheduleWizard } from '../ticks';
import { groups, holdsIdleEntries, isFilledIn, isInSight, staysAfterNo, type Choice } from './groups';
import { unenteredChecks } from './unentered';

/**
 * For each group of schedules, identified by the box that ticks all of them: the messages that an unticked schedule is
 * needed because of other schedules or answers.
 */
const calledFor = new Map([
  [
    ScheduleWizard.all_income,
    countedLast(
      openingChecks.PartB_TI_TempExemptionUs10_23A24,
      otherSourceChecks.PartB_TI_Temp_all_OS_Fields,
      lastSharedChecks.PartB_TI_Temp_section2,
      unenteredChecks,
    ),
  ],
  [
    ScheduleWizard.all_exemption,
    countedLast(taxChecks.Temp_VF_Entity_IA_mandatory, taxChecks.Temp_VF_Entity_DA_mandatory),
  ],
]);

/**
 * The tick box of a schedule with its hints. If the schedule is unticked but has entries, the user can delete them
 * here.
 */
const tickOf = (choice: Choice, ...hints: Elements) => {
  const idle = shownWhen(holdsIdleEntries(choice), piece('idleEntries', values(choice.flag)));
  return marked({ className: 'hinted' }, choice.flag, ...hints, ...(isFilledIn(choice) ? [idle] : []));
};

/**
 * A card for each group of schedules. A page script finds the cards by their CSS class: in each, the first box ticks
 * all others, and the question at the end unticks or restores them.
 */
const cards = groups.map(({ title: [english, hindi], whole, always = [], choices, question }) => {
  const boxes = choices.map((choice) => {
    // If the schedule belongs to one head, taxpayers with a partial exemption are told which of its income to enter.
    if (choice.under?.length === 1) {
      const hints = [...whatToEnter(choice.under[0][0]), shownWhen(isYes(choice.flag), noteOnInstitutions)];
      return tickOf(choice, ...hints);
    }
    if (!choice.only) return tickOf(choice);
    const box = staysAfterNo(choice)
      ? marked({ className: 'needed-by-exemption' }, tickOf(choice))
      : tickOf(choice);
    return shownWhen(isInSight(choice), box);
  });
  const card = section(
    english,
    hindi,
    ownRow(whole),
    ...always,
    ...boxes,
    ...(calledFor.get(whole) ?? []),
    ...(question ? [question] : []),
  );
  if (choices.length === 0) return folded(card);
  const group = marked({ className: 'schedule-group' }, card);
  return choices.every(({ only }) => only) ? shownWhen(any(...choices.map(isInSight)), group) : group;
});

export default page('schedule_wizard_itr7/select_schedule_7', {
  title: ['Schedules of the return', 'विवरणी की अनुसूचियाँ'],
  body: [
    ...notes(
      [
        'What your exemption needs is ticked already, so tick only what else your return contains.',
        'छूट के लिए जो अनुसूचियाँ चाहिए, उन पर निशान पहले से है, इसलिए केवल उन अन्य अनुसूचियों पर निशान लगाएँ जो विवरणी में आनी चाहिए।',
      ],
      [
        'Only ticked schedules count, so do not untick what your exemption needs.',
        'केवल निशान लगी अनुसूचियाँ गिनी जाती हैं, इसलिए छूट के लिए आवश्यक अनुसूचियों से निशान न हटाएँ।',
      ],
      [
        'You can change the ticks at any time. Nothing that you have entered is lost.',
        'आप निशान कभी भी बदल सकते हैं। आपकी भरी हुई कोई जानकारी नहीं खोती।',
      ],
    ),
    ...cards,
  ],
  leave: {
    next: to('part_a_general1_itr7', 'validated'),
    help: to('proceed_schedule_quest_itr7', 'saved', ['Help me choose', 'चुनने में मेरी सहायता करें']),
  },
});
