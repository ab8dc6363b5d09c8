/*
 * Start page for capital gains, from which the user picks the kind of asset sold. Links depend on
 * what has been entered already: a kind without entries leads to its add page, and one with
 * entries to its edit page and figures. Land and buildings have a single link that adds a sale.
 */
import { addOrEdit, hasRows, links, not, note, page, section, shownWhen } from '../../define';
import { mustApplyIncome } from '../../schedules';
import { SaleofLandBuildLtcgType } from './land';
import {
  EquityMFonSTT,
  EquityMFonSTTTotal,
  SaleofBondsDebntr,
  SlumpSaleInLtcg,
} from './slump-sale-securities';

/**
 * The note on trust property appears only under `mustApplyIncome`, to keep such sales out of this
 * schedule. The two equity links have opposite conditions on the same table, so exactly one shows;
 * change them together, or both or neither could appear. The period in the help text belongs to
 * one financial year.
 */
export default page('schedule_cg_itr7/Schedule_CG_Home_Screen_itr7', {
  title: ['Capital gains', 'पूंजी अभिलाभ'],
  help: [
    'What was sold or transferred between 1 April 2023 and 31 March 2024? Choose its kind for each sale.',
    '1 अप्रैल 2023 से 31 मार्च 2024 के बीच क्या बेचा या अंतरित किया गया? हर विक्रय के लिए उसका प्रकार चुनें।',
  ],
  body: [
    shownWhen(
      mustApplyIncome,
      note(
        'The sale of property held under trust is entered in line 8 of Schedule AI, and not here. Only gains outside the trust property belong here.',
        'न्यास के अधीन धारित संपत्ति का विक्रय अनुसूची एआई की पंक्ति 8 में भरा जाता है, यहाँ नहीं। यहाँ केवल न्यास की संपत्ति से बाहर के अभिलाभ आते हैं।',
      ),
    ),
    section(
      'Property and undertakings',
      'संपत्ति और उपक्रम',
      links(
        { page: 'Schedule_CG_Long_Term_itr7', adds: SaleofLandBuildLtcgType },
        ...addOrEdit(
          'Schedule_CG_Slump_Sale_Add_7',
          'Schedule_CG_Slump_Sale_Edit_7',
          SlumpSaleInLtcg.SlumpBalance,
          SlumpSaleInLtcg.FullConsideration,
        ),
      ),
    ),
    section(
      'Securities',
      'प्रतिभूतियाँ',
      links(
        { page: 'add_details_equity_share_itr7', adds: EquityMFonSTT, when: not(hasRows(EquityMFonSTT)) },
        {
          page: 'edit_details_equity_share_itr7',
          shows: EquityMFonSTTTotal.GAIN111A,
          when: hasRows(EquityMFonSTT),
        },
        ...addOrEdit(
          'Schedule_CG_Bonds_Debentures_7',
          'Edit_Bonds_Debentures_7',
          SaleofBondsDebntr.BalanceCG,
          SaleofBondsDebntr.FullConsideration,
        ),
      ),
    ),
  ],
});
