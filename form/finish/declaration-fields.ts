/*
 * Holds the fields with which a person signs the return. `declaration.ts` puts the whole
 * `Declaration` entity on its page and adds the rules: which fields are required, which capacities
 * fit the organisation and which dates are too early.
 */
import { days } from '../../law/year';
import { choice, date, entity, shown, text } from '../define';
import { PAN } from '../formats';
import { VERIFIERS } from '../options/verifiers';

/**
 * Codes of `Capacity` must stay one letter long: `declaration.ts` looks them up with `includes` in
 * strings such as 'DQPAL', where a longer code could match across two neighbours.
 */
export const Declaration = entity('verification', 'ITRForm7.Verification', {
  assesseeVerName: text('Name of the person who verifies the return', 'विवरणी सत्यापित करने वाले व्यक्ति का नाम', {
    length: 125,
    json: 'AssesseeVerName',
  }),
  fatherName: text("Father's name", 'पिता का नाम', {
    length: 125,
    json: 'FatherName',
    help: [
      "If the PAN was given with the mother's name only, enter hers.",
      'यदि पैन केवल माता के नाम से मिला था, तो माता का नाम भरें।',
    ],
  }),
  Capacity: choice('Capacity', 'हैसियत', VERIFIERS),
  assesseeVerPAN: text('PAN of this person', 'इस व्यक्ति का पैन', { format: PAN, json: 'AssesseeVerPAN' }),
  Place: text('Place', 'स्थान', { length: 50 }),
  Disp_Date: shown('Date'),
  Date: date('Date', 'तारीख', {
    from: days.assessmentBegins,
    until: 'today',
    help: [
      'The day on which you file the return. Interest and late fee are computed up to this day.',
      'जिस दिन आप विवरणी दाखिल करते हैं। ब्याज और विलंब शुल्क इसी दिन तक गिने जाते हैं।',
    ],
  }),
});

/** Data about the declaration that is shown on no page. */
export const Signing = entity('Signing', false, {
  Signer: text('Whose father is named', 'जिसके पिता का नाम दिया गया'),
});
