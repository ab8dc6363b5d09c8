import { isEmpty, isFilled, links, page, rowsToRead, section, values } from '../../define';
import { DepositofTaxAccIncDtls as Deposit, AccretedIncome } from './fields';

export default page('schedule_115td/schedule_115td_itr7', {
  title: ['Accreted income', 'अनुवृद्ध आय'],
  help: [
    'For a trust or institution whose registration or approval ended for good: by an order, a missed application, a conversion, a merger or a dissolution (section 115TD).',
    'ऐसे न्यास या संस्था के लिए जिसका पंजीकरण या अनुमोदन सदा के लिए समाप्त हुआ: आदेश से, समय पर आवेदन न करने से, संपरिवर्तन, विलय या विघटन से (धारा 115नघ)।',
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
  ],
});
