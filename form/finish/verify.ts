/*
 * Offers the ways to verify an uploaded return, through the piece 'verificationChoice'.
 */
import { terms } from '../../law/year';
import { page, piece, to } from '../define';

/**
 * The pages for the single ways lead back here by the last part of this name, so rename it there
 * too.
 */
export default page('verification_screens_itr7/complete_ur_verification_ITR7', {
  title: ['Verify the return', 'विवरणी सत्यापित करें'],
  help: [
    `The portal has your return, but it counts only once it is verified. Verify it within ${terms.daysToVerify} days: after that, it counts as filed only on the day of verification.`,
    `पोर्टल को आपकी विवरणी मिल गई है, पर वह सत्यापित होने पर ही मान्य होती है। ${terms.daysToVerify} दिन के भीतर सत्यापित करें: उसके बाद वह सत्यापन के दिन ही दाखिल मानी जाती है।`,
  ],
  body: [piece('verificationChoice')],
  leave: { back: to('error_list_itr7') },
});
