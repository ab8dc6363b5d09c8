/*
 * Closes the wizard by showing the user what the answers led to, and asks nothing itself. It reads
 * the ticks of the schedules and turns each one that is set into a line of text, then adds a
 * warning for each entry of missing whose condition holds for a trust. As it only reads, a wrong
 * result is mended by going back to the questions or on to the page where schedules are ticked.
 */
import { all, explanation, isYes, note, page, section, shownWhen, to } from '../define';
import { Applies } from '../ticks';
import { missing } from './fields';
import { always, choices } from './groups';

/**
 * The rows are laid out once, when the module loads, with those of always before those of choices;
 * the conditions then decide which are seen. A flag in both lists would be shown twice, so keep
 * them disjoint. A new entry in missing gets its warning here without further work, but its two
 * texts are set into the middle of a sentence: they must be clauses that can follow “By your
 * answers” and its Hindi counterpart, without a full stop. Entries are tested separately, so
 * several warnings can appear together.
 */
export default page('schedule_wizard_itr7/summary_schwizard_itr7', {
  title: ['Schedules for your return', 'आपकी विवरणी की अनुसूचियाँ'],
  body: [
    section(
      'These are ticked now',
      'ये अब चुनी गई हैं',
      ...[...always, ...choices.map(({ flag }) => flag)].map((flag) =>
        shownWhen(isYes(flag), note(flag.label[0], flag.label[1])),
      ),
      note(
        'What your exemption needs stays ticked, and so does a schedule in which you have entered something, whatever you have answered here.',
        'आपकी छूट के लिए आवश्यक अनुसूचियाँ और वे अनुसूचियाँ जिनमें आपने कुछ भरा है चुनी रहती हैं, आपने यहाँ जो भी उत्तर दिया हो।',
      ),
    ),
    ...Object.values(missing).map(({ when, says: [english, hindi] }) =>
      shownWhen(
        all(isYes(Applies.trust), when),
        note(
          `By your answers ${english}. That can cost the exemption: go back if it is wrong; if not, see the question on section 13(10) under “Activities, changes and audits”.`,
          `आपके उत्तरों के अनुसार ${hindi}। इससे छूट जा सकती है: यदि यह गलत है, तो पीछे जाकर उत्तर सुधारें; यदि सही है, तो "क्रियाकलाप, परिवर्तन और लेखापरीक्षा" में धारा 13(10) का प्रश्न देखें।`,
        ),
      ),
    ),
    explanation(
      'summary_schwizard_itr7_243',
      ['Can I change this later?', 'क्या मैं इसे बाद में बदल सकता हूँ?'],
      [
        'Yes, on the next page and at any time. A schedule that you untick keeps its data for when you tick it again.',
        'हाँ, अगले पृष्ठ पर और कभी भी। जिस अनुसूची का निशान हटाते हैं उसकी जानकारी दोबारा निशान लगाने तक सुरक्षित रहती है।',
      ],
    ),
  ],
  leave: { next: to('select_schedule_7', 'unsaved', ['Continue', 'आगे बढ़ें']), back: to('wizard_page3_itr7') },
});
