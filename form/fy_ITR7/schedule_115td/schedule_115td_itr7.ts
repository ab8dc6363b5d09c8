/*
 * Leads into the schedule on accreted income and sums up its tax, interest and deposits. Amounts
 * are only shown here; entry happens on the linked pages.
 */
import { isEmpty, isFilled, links, page, rowsToRead, section, values } from '../../define';
import { DepositofTaxAccIncDtls as Deposit, Schedule115TD as Accreted } from './115td';

/**
 * The two links have opposite conditions on SpecifiedDateUs115TD, so one of them applies at a
 * time: add while the date is empty, edit once it is filled. Other amounts don't affect the
 * choice.
 */
export default page('schedule_115td/schedule_115td_itr7', {
  title: ['Accreted income', 'अनुवृद्ध आय'],
  help: [
    'For a trust or institution that lost its exemption by conversion, merger or dissolution (section 115TD).',
    'ऐसे न्यास या संस्था के लिए जिसकी छूट संपरिवर्तन, विलय या विघटन से समाप्त हुई (धारा 115नघ)।',
  ],
  body: [
    section(
      'Tax on accreted income',
      'अनुवृद्ध आय पर कर',
      links(
        {
          page: 'add_schedule_115td',
          shows: Accreted.NetPaybleRefble,
          when: isEmpty(Accreted.SpecifiedDateUs115TD),
        },
        {
          page: 'edit_schedule_115td',
          shows: Accreted.NetPaybleRefble,
          when: isFilled(Accreted.SpecifiedDateUs115TD),
        },
      ),
      values(
        Accreted.AccretedIncomeSection115TD,
        Accreted.AddIncPay115TDMarginalRate,
        Accreted.InterestPayable115TE,
      ),
    ),
    rowsToRead(['Deposits of this tax', 'इस कर के भुगतान'], Deposit),
  ],
});
