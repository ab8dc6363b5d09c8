/*
 * Explains how to verify on paper: two numbered steps, then the piece 'saveItrV', which the first
 * step needs.
 */
import { terms } from '../../law/year';
import { note, page, piece, section, to } from '../define';

/**
 * The limit comes from `terms` in both languages, so it is changed there and not in the text. It
 * counts up to the arrival, not the posting.
 */
export default page('verification_screens_itr7/Verify_via_ITRV_ITR7', {
  title: ['Verify with a signed ITR-V', 'हस्ताक्षरित आईटीआर-V से सत्यापन'],
  body: [
    section(
      'By post',
      'डाक से',
      note(
        '1. Save the ITR-V, print it and sign it in blue ink.',
        '1. आईटीआर-V सहेजें, छापें और नीली स्याही से हस्ताक्षर करें।',
      ),
      note(
        `2. Send it by speed post, so that it arrives within ${terms.daysToVerify} days of the upload: Centralized Processing Centre, Income Tax Department, Bengaluru 560500.`,
        `2. उसे स्पीड पोस्ट से भेजें, ताकि वह अपलोड के ${terms.daysToVerify} दिन के भीतर पहुँच जाए: केंद्रीकृत प्रसंस्करण केंद्र, आयकर विभाग, बेंगलुरु 560500।`,
      ),
      piece('saveItrV'),
    ),
  ],
  leave: { back: to('complete_ur_verification_ITR7') },
});
