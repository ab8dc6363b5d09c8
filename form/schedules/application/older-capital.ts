/*
 * Shows the capital expenditure rows that an older return brought along, so that the user can
 * delete them. The note on the page sends the user to Schedule A instead.
 */
import { note, page, required, rowsInList, rules } from '../../define';
import {
  OtherCapitalExp_OthersIncDtls as Expenditure,
  ScheduleEC_OthersIncDtls as Source,
} from './older-capital-fields';

/**
 * Both tables share their field names, so one pass makes the nature and the amount required in
 * each: two tables give four rules.
 */
export const capitalExpenditureRules = rules(
  [Expenditure, Source].flatMap(({ OthNatOfInc, OthAmount }) => [required(OthNatOfInc), required(OthAmount)]),
);

export default page('one_page_modules_itr7/schedule_ec_itr7', {
  title: ['Capital expenditure of an older form', 'पुराने प्रपत्र का पूंजीगत व्यय'],
  review: 'preview_screens_2_itr7/preview_schedule_ec_itr7',
  body: [
    note(
      'These rows came with a return in an older form. They count for nothing here: enter capital expenditure in the capital column of Schedule A, and delete the rows.',
      'ये पंक्तियाँ पुराने प्रपत्र की विवरणी से आई हैं। यहाँ इनकी गणना नहीं होती: पूंजीगत व्यय अनुसूची ए के पूंजीगत स्तंभ में भरें और ये पंक्तियाँ हटाएँ।',
    ),
    rowsInList(['Other capital expenditure', 'अन्य पूंजीगत व्यय'], Expenditure),
    rowsInList(['Other sources of funds for it', 'उसके लिए निधि के अन्य स्रोत'], Source),
  ],
});
