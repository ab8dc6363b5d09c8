/*
 * Shows which taxpayers use which return forms, in three groups, and offers only the way back to
 * the choice of a form. Remarks from the data of form ITR-4 appear under each group when there are
 * any. The page only displays and asks for nothing.
 */
import { entity, isFilled, note, page, section, shownWhen, text, to, values } from '../define';

/** Remarks about the taxpayer from the data of form ITR-4, shown with each group of forms if there are any. */
export const GeneralInfo = entity('ITR4_General_Info', false, {
  otherDisplay: text('Noted about you', 'आपके बारे में दर्ज'),
});

/**
 * Built once and placed in all three sections, so the same remarks repeat under each. The test
 * keeps the label from standing there without a value.
 */
const noted = shownWhen(isFilled(GeneralInfo.otherDisplay), values(GeneralInfo.otherDisplay));

export default page('other/know_qualifying_for_itr', {
  title: ['Who files which form?', 'कौन सा प्रपत्र किसके लिए है?'],
  body: [
    section(
      'ITR-1 to ITR-4',
      'आईटीआर-1 से आईटीआर-4',
      note(
        'For individuals and Hindu undivided families; ITR-4 also for firms with presumptive income.',
        'व्यक्तियों और हिंदू अविभक्त कुटुंबों के लिए; आईटीआर-4 अनुमानित आय वाली फर्मों के लिए भी।',
      ),
      noted,
    ),
    section(
      'ITR-5 and ITR-6',
      'आईटीआर-5 और आईटीआर-6',
      note(
        'For firms, associations and companies that need not file under section 139(4A) to (4D).',
        'उन फर्मों, संगमों और कंपनियों के लिए जिन्हें धारा 139(4क) से (4घ) के अधीन विवरणी नहीं देनी है।',
      ),
      noted,
    ),
    section(
      'ITR-7',
      'आईटीआर-7',
      note(
        'For trusts, institutions, political parties and companies that file under section 139(4A) to (4D).',
        'उन न्यासों, संस्थाओं, राजनीतिक दलों और कंपनियों के लिए जो धारा 139(4क) से (4घ) के अधीन विवरणी देती हैं।',
      ),
      noted,
    ),
  ],
  leave: { back: to('pick_an_itr_form') },
});
