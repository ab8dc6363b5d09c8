/*
 * Closes the verification with a single note; the only way to leave that is given here leads back
 * to the choice of how to verify.
 */
import { note, page, section, to } from '../define';

/**
 * No condition tests for tax due, so the note is worded for both cases.
 */
export default page('verification_screens_itr7/verified_your_return_itr7', {
  title: ['The return is verified', 'विवरणी सत्यापित है'],
  body: [
    section(
      'Done',
      'पूरा हुआ',
      note(
        'If the return shows tax that is still to be paid, pay it now, because interest runs on. Otherwise nothing is left to do. The portal tells you by e-mail when the return is processed.',
        'यदि विवरणी के अनुसार कर अभी देय है, तो उसे अभी चुकाएँ, क्योंकि ब्याज बढ़ता रहता है। अन्यथा अब कुछ करना शेष नहीं है। विवरणी संसाधित होने पर पोर्टल ई-मेल से सूचित करता है।',
      ),
    ),
  ],
  leave: { back: to('complete_ur_verification_ITR7') },
});
