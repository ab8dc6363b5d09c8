/*
 * Guides through the verification on the website of the portal in three steps, followed by the
 * piece 'waysToVerify'.
 */
import { note, page, piece, section, to } from '../define';

/**
 * The step numbers are typed into the texts, in both languages: whoever adds or moves a step must
 * renumber the others by hand.
 */
export default page('verification_screens_itr7/everify_now_confirm_itr7', {
  title: ['Verify now', 'अभी सत्यापित करें'],
  body: [
    section(
      'On the website of the portal',
      'पोर्टल की वेबसाइट पर',
      note('1. Log in there and open "e-Verify Return".', '1. वहाँ लॉग इन करें और "e-Verify Return" खोलें।'),
      note(
        '2. Choose an OTP of Aadhaar, a code from your bank account or, as political parties and companies must, a signature certificate.',
        '2. आधार का ओटीपी, अपने बैंक खाते से मिला कोड या हस्ताक्षर प्रमाणपत्र चुनें। राजनीतिक दलों और कंपनियों के लिए प्रमाणपत्र अनिवार्य है।',
      ),
      note('3. Enter the code. The portal confirms at once.', '3. कोड भरें। पोर्टल तुरंत पुष्टि करता है।'),
      piece('waysToVerify'),
    ),
  ],
  leave: { back: to('complete_ur_verification_ITR7') },
});
