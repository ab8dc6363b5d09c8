/*
 * Lays out the page on which a body that lost its registration or was closed, merged or converted
 * reaches the tax on its accreted income. The page holds links, figures to read and deposits to
 * read, while the entries are made on separate add and edit pages.
 */
import { isEmpty, isFilled, links, page, rowsToRead, section, values } from '../../define';
import { accretedIncomeChecks } from './computation';
import { DepositofTaxAccIncDtls as Deposit, AccretedIncome } from './fields';

/**
 * The specified date decides which link appears: the add page while it is empty, the edit page
 * once it is filled. The two conditions must stay opposites, or both links or neither would show.
 */
export default page('schedule_115td/schedule_115td_itr7', {
  title: ['Accreted income', 'अनुवृद्ध आय'],
  help: [
    'For a body registered or approved under section 12A, 12AA, 12AB or 10(23C)(iv) to (via) that was closed, merged, converted into a form that cannot be registered, or lost its registration (section 115TD).',
    'धारा 12क, 12कक, 12कख या 10(23ग)(iv) से (viक) के अधीन पंजीकृत या अनुमोदित ऐसे निकाय के लिए जो बंद या विलीन हुआ, ऐसे रूप में संपरिवर्तित हुआ जिसका पंजीकरण नहीं हो सकता, या जिसका पंजीकरण समाप्त हुआ (धारा 115नघ)।',
  ],
  body: [
    section(
      'Tax on accreted income',
      'अनुवृद्ध आय पर कर',
      links(
        {
          page: 'add_schedule_115td',
          shows: AccretedIncome.NetPaybleRefble,
          when: isEmpty(AccretedIncome.SpecifiedDateUs115TD),
        },
        {
          page: 'edit_schedule_115td',
          shows: AccretedIncome.NetPaybleRefble,
          when: isFilled(AccretedIncome.SpecifiedDateUs115TD),
        },
      ),
      values(
        AccretedIncome.AccretedIncomeSection115TD,
        AccretedIncome.AddIncPay115TDMarginalRate,
        AccretedIncome.InterestPayable115TE,
      ),
    ),
    rowsToRead(['Deposits of this tax', 'इस कर के भुगतान'], Deposit),
    accretedIncomeChecks.TempSchedule115TD_Temp_NetPaybleRefble_round,
  ],
});
