/*
 * Tells a person who puts off the verification how long it can wait and where to do it afterwards.
 */
import { terms } from '../../law/year';
import { note, page, section, to } from '../define';

/**
 * The heading takes its number of days from `terms`, as the other verification pages do, so that
 * they cannot name different limits.
 */
export default page('verification_screens_itr7/verify_later_itr7', {
  title: ['Verify later', 'बाद में सत्यापित करें'],
  body: [
    section(
      `Within ${terms.daysToVerify} days`,
      `${terms.daysToVerify} दिन के भीतर`,
      note(
        'The portal has noted your choice. Until the return is verified it counts as not filed.',
        'पोर्टल ने आपका चुनाव दर्ज कर लिया है। सत्यापित होने तक विवरणी दाखिल नहीं मानी जाती।',
      ),
      note(
        'To verify it, log in to the website of the portal and open "e-Verify Return".',
        'सत्यापित करने के लिए पोर्टल की वेबसाइट पर लॉग इन करें और "e-Verify Return" खोलें।',
      ),
    ),
  ],
  leave: { back: to('complete_ur_verification_ITR7') },
});
