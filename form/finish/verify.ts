import { terms } from '../../law/year';
import { page, piece, to } from '../define';

export default page('verification_screens_itr7/complete_ur_verification_ITR7', {
  title: ['Verify the return', 'विवरणी सत्यापित करें'],
  help: [
    `The portal has your return. It counts only once it is verified, within ${terms.daysToVerify} days.`,
    `पोर्टल को आपकी विवरणी मिल गई है। वह ${terms.daysToVerify} दिन के भीतर सत्यापित होने पर ही मान्य होती है।`,
  ],
  body: [piece('verificationChoice')],
  leave: { back: to('error_list_itr7') },
});
