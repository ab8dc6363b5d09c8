/*
 * Builds the start page for capital gains, from which the user reaches the page of each kind of
 * asset and sees what is entered there. The rules compute one total for each page with several
 * gains, and the links show these totals. A kind with one record or a table gets a pair of links,
 * first to add and then to edit, and the condition of the second tells whether entries exist. The
 * block for non-residents relies on that order: it reads the second link of two pairs, so that
 * existing entries keep it visible. Sales are also compared with the certificates of deducted tax.
 */
import { days, gainRates, rates } from '../../../law/year';
import {
  addOrEdit,
  amount,
  any,
  compute,
  en,
  entity,
  equal,
  hasRows,
  hi,
  isYes,
  links,
  not,
  note,
  page,
  rules,
  section,
  shownWhen,
  sum,
  total,
  type Entity,
  type Field,
} from '../../define';
import { farFromTowns, whenFarFromTowns } from '../../common-rules';
import { nothingToEnter, whatToEnter, noteOnInstitutions } from '../../exempt-heads';
import { Applies } from '../../ticks';
import { ScheduleVDADtls } from '../virtual-assets/fields';
import { Schedule112A } from '../shares-and-units/fields';
import {
  NRIOnSec112and115Dtls,
  NRIProvisoSec48,
  NRISecur115AD,
  ProvisoSec115AD,
} from './non-resident-fields';
import { SaleofAssetNA, SaleOnOtherAssets } from './other-asset-fields';
import { isNonResident } from '../../general/shared';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';
import { DeducClaimDtlsUs54D, DeducClaimInfo } from './deduction-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from './treaty-fields';
import { comparedWithHead } from '../taxes-paid/certified-checks';
import { received } from './sale-totals';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import {
  EquityMFonSTT,
  Proviso112Applicabledtls,
  SaleofBondsDebntr,
  SlumpSaleInLtcg,
  SlumpSaleInStcg,
} from './security-fields';

/** The total of each page that has several gains, shown with the link to the page. */
export const Entered = entity('EnteredGains', false, {
  land: amount('Land and buildings', 'भूमि और भवन'),
  slumpSales: amount('Slump sales', 'स्लंप विक्रय'),
  otherAssets: amount('Other assets', 'अन्य आस्तियाँ'),
  inForeignCurrency: amount('Bought in foreign currency', 'विदेशी मुद्रा में खरीदे गए'),
  shares: amount('Shares and units', 'शेयर और यूनिटें'),
  unlisted: amount('Unlisted securities', 'असूचीबद्ध प्रतिभूतियाँ'),
  ofInvestors: amount('Foreign institutional investors', 'विदेशी संस्थागत विनिधानकर्ता'),
  deemed: amount('Deemed gains', 'माने गए अभिलाभ'),
  passedThrough: amount('Passed through', 'पास-थ्रू'),
  underTreaties: amount('Under tax treaties', 'कर संधियों के अधीन'),
});

/**
 * Tables with a row for each sale are added up with sum, while single records go straight into
 * total. Each figure joins short-term and long-term gains, so it suits a link but not a
 * computation of tax: gains of 200 on land held briefly and 300 on land held long show as 500. A
 * total of 0 does not prove that nothing was entered, as a slump sale for 500 with costs of 500
 * also gives 0; the links in single therefore name further fields, such as the consideration. A
 * new field in Entered needs its own compute here.
 */
export const enteredRules = rules(
  compute(Entered.land, total(sum(LandHeldBriefly.CapgainonAssets), sum(LandHeldLong.CapgainonAssets))),
  compute(Entered.slumpSales, total(SlumpSaleInStcg.SlumpBalance, SlumpSaleInLtcg.SlumpBalance)),
  compute(Entered.otherAssets, total(SaleOnOtherAssets.CapgainonAssets, SaleofAssetNA.CapgainonAssets)),
  compute(
    Entered.inForeignCurrency,
    total(NRIProvisoSec48.StcgSttPaid, NRIProvisoSec48.StcgSttNotPaid, NRIProvisoSec48.BalanceCG),
  ),
  compute(Entered.shares, sum(EquityMFonSTT.CapgainonAssets)),
  compute(Entered.unlisted, sum(NRIOnSec112and115Dtls.BalanceCG)),
  compute(Entered.ofInvestors, total(NRISecur115AD.CapgainonAssets, ProvisoSec115AD.BalanceCG)),
  compute(Entered.deemed, total(ShortTermGains.TotalAmtDeemedStcg, LongTermGains.TotalAmtDeemedLtcg)),
  compute(
    Entered.passedThrough,
    total(ShortTermGains.PassThrIncNatureSTCG, LongTermGains.PassThrIncNatureLTCG),
  ),
  compute(
    Entered.underTreaties,
    total(
      ShortTermGains.TotalAmtNotTaxUsDTAAStcg,
      ShortTermGains.TotalAmtTaxUsDTAAStcg,
      LongTermGains.TotalAmtNotTaxUsDTAALtcg,
      LongTermGains.TotalAmtTaxUsDTAALtcg,
    ),
  ),
);

/** Kinds of assets with one record for the whole year, each with its add page and its edit page. */
export const single = {
  slumpSale: addOrEdit(
    'Schedule_CG_Slump_Sale_Add_7',
    'Schedule_CG_Slump_Sale_Edit_7',
    Entered.slumpSales,
    SlumpSaleInStcg.FullConsideration,
    SlumpSaleInLtcg.FullConsideration,
  ),
  otherAssets: addOrEdit(
    'Schedule_CG_Sale_Of_Assets_7',
    'Sch_CG_Sale_Of_Assets_edt_7',
    Entered.otherAssets,
    SaleOnOtherAssets.FullConsideration,
    SaleofAssetNA.FullConsideration,
  ),
  listed: addOrEdit(
    'Sch_CG_Listed_Securities_7',
    'Edit_Listed_Securities_7',
    Proviso112Applicabledtls.BalanceCG,
    Proviso112Applicabledtls.FullConsideration,
  ),
  bonds: addOrEdit(
    'Schedule_CG_Bonds_Debentures_7',
    'Edit_Bonds_Debentures_7',
    SaleofBondsDebntr.BalanceCG,
    SaleofBondsDebntr.FullConsideration,
  ),
  passedThrough: addOrEdit(
    'CGpasthroughincome_7',
    'Edit_CGpasthroughincome_7',
    Entered.passedThrough,
    ShortTermGains.PassThrIncNatureSTCG,
    LongTermGains.PassThrIncNatureLTCG,
  ),
  inForeignCurrency: addOrEdit(
    'Sch_CG_Shares_Or_Debentures_7',
    'Edit_Shares_Or_Debentures_7',
    Entered.inForeignCurrency,
    NRIProvisoSec48.StcgSttPaid,
    NRIProvisoSec48.StcgSttNotPaid,
    NRIProvisoSec48.BalanceCG,
  ),
  ofInvestors: addOrEdit(
    'Sch_CG_Securities_By_FII_7',
    'Edit_Securities_By_FII_7',
    Entered.ofInvestors,
    NRISecur115AD.FullConsideration,
  ),
};

/**
 * Links for a table: without rows the link adds the first one, a single row opens at once, and several rows open as a
 * list.
 */
const rowOrRows = (table: Entity, add: string, edit: string, shows: Field) => [
  { page: add, adds: table, when: not(hasRows(table)) },
  { page: edit, shows, when: hasRows(table) },
];

/**
 * Whether to show the pages for non-residents. If the user changes the residential status, the existing entries stay
 * accessible.
 */
const forNonResidents = any(
  isNonResident,
  single.inForeignCurrency[1].when!,
  hasRows(NRIOnSec112and115Dtls),
  hasRows(ShortAtTreatyRates),
  hasRows(LongAtTreatyRates),
  single.ofInvestors[1].when!,
);

/**
 * These are considerations and not gains, because the buyer deducts tax from the price, and a gain
 * could be far below the amount on the certificate. Of the virtual digital assets only the rows
 * under the head CG count, since the others are income of another head. If the other sales come to
 * 800 and the schedule has rows of 100 under CG and 50 under another head, the result is 900.
 */
const sales = total(received, sum(ScheduleVDADtls.Consideration, equal(ScheduleVDADtls.HeadOfIncome, 'CG')));
/**
 * One call yields both the rules and the element that the page shows, so the two rest on the same
 * figure. The texts name the schedules that make up that figure, in English and in Hindi, and have
 * to change if sales takes in another schedule.
 */
const byCertificates = comparedWithHead('gains', sales, [
  'the sales in Schedules CG and VDA',
  'अनुसूची सीजी और वीडीए के विक्रयों',
]);
/**
 * Exported apart from the page, which itself uses only the shown part of the comparison. Both
 * parts are needed for it to work: the rules evaluate it, and the element in the body presents it.
 */
export const certificateRules = byCertificates.rules;

/**
 * The link for land adds its row to the long-term table whatever the period; the land page moves
 * it once the dates show a short one. That link is there even when sales exist, whereas shares and
 * unlisted securities switch from the add link to the edit link with their first row. The two
 * notes at the top depend on separate answers. The block for non-residents is the only section
 * with a condition, and a resident still sees it while entries remain in it, as they could not be
 * reached from here otherwise.
 */
export default page('schedule_cg_itr7/Schedule_CG_Home_Screen_itr7', {
  title: ['Capital gains', 'पूंजी अभिलाभ'],
  help: [
    `Enter by kind what was sold, switched or transferred between ${en(days.yearBegins)} and ${en(days.yearEnds)}. Leave out farmland ${farFromTowns[0]}. ${whenFarFromTowns[0]} Compensation under the land acquisition Act of 2013 is exempt. Other land that was taken over by law earlier belongs here, too, if this year brought its first taxable compensation, or an increase by final order.`,
    `${hi(days.yearBegins)} से ${hi(days.yearEnds)} के बीच जिसका विक्रय, स्विच या अंतरण हुआ, उसे उसके प्रकार में भरें। ${farFromTowns[1]} की कृषि भूमि न भरें। ${whenFarFromTowns[1]} 2013 के भूमि अर्जन अधिनियम के प्रतिकर पर छूट है। विधि के अधीन पहले अधिगृहीत अन्य भूमि भी यहाँ आती है, यदि उसका कर योग्य प्रतिकर पहली बार इस वर्ष मिला, या अंतिम आदेश से बढ़ा हुआ प्रतिकर इस वर्ष मिला।`,
  ],
  body: [
    shownWhen(
      isYes(Applies.lostExemption),
      note(
        `The exemption of this year is lost. Here long-term gains bear at most ${gainRates.indexed}%, whatever you spent. In line 8 of Schedule AI gains bear up to ${rates.maximumMarginalRate}%, but your spending on the objects reduces them. Enter each gain in only one of them.`,
        `इस वर्ष की छूट नहीं मिलती। यहाँ दीर्घकालिक अभिलाभ पर अधिकतम ${gainRates.indexed} % कर लगता है, पर खर्च नहीं घटता। अनुसूची एआई की पंक्ति 8 में अभिलाभ पर ${rates.maximumMarginalRate} % तक कर लगता है, पर उद्देश्यों पर हुआ खर्च उसमें से घटता है। हर अभिलाभ केवल एक जगह भरें।`,
      ),
    ),
    shownWhen(
      isYes(Applies.exemptIncome),
      note(
        'The sale of property held under trust is entered in line 8 of Schedule AI, and not here. Only gains outside the trust property belong here.',
        'न्यास के अधीन धारित संपत्ति का विक्रय अनुसूची एआई की पंक्ति 8 में भरा जाता है, यहाँ नहीं। यहाँ केवल न्यास की संपत्ति से बाहर के अभिलाभ आते हैं।',
      ),
    ),
    ...whatToEnter('gains'),
    nothingToEnter('gains'),
    noteOnInstitutions,
    byCertificates.shown,
    section(
      'Property and undertakings',
      'संपत्ति और उपक्रम',
      links(
        { page: 'Schedule_CG_Long_Term_itr7', adds: LandHeldLong },
        // The link above adds another sale. Without this link to the existing ones a sale would seem lost, and be
        // entered again.
        {
          page: 'capital_assets_sold_itr7',
          text: ['Land and buildings entered so far', 'अब तक भरी गई भूमि और भवन'],
          shows: Entered.land,
          when: any(hasRows(LandHeldBriefly), hasRows(LandHeldLong)),
        },
        ...single.slumpSale,
        ...single.otherAssets,
      ),
    ),
    section(
      'Securities',
      'प्रतिभूतियाँ',
      note(
        'Shares and units sold with securities transaction tax belong under the first two. The first takes the sales of the whole year together.',
        'प्रतिभूति संव्यवहार कर के साथ बेचे गए शेयर और यूनिटें पहली दो पंक्तियों में आती हैं। पहली में पूरे वर्ष के विक्रय एक साथ भरें।',
      ),
      links(
        ...rowOrRows(
          EquityMFonSTT,
          'add_details_equity_share_itr7',
          'edit_details_equity_share_itr7',
          Entered.shares,
        ),
        { page: 'schedule_112A_itr7', shows: Schedule112A.TotBalance },
        ...single.listed,
        ...single.bonds,
      ),
    ),
    section(
      'Without a sale of this year',
      'इस वर्ष के विक्रय के बिना',
      links(
        ...addOrEdit('cg_amnt_deemed_add_page_7', 'edit_cg_amnt_demd_page_7', Entered.deemed),
        ...single.passedThrough,
      ),
    ),
    section(
      'Deductions',
      'कटौतियाँ',
      links({
        page: 'cg_deduction_info_add_page_7',
        adds: DeducClaimDtlsUs54D,
        shows: DeducClaimInfo.TotDeductClaim,
      }),
    ),
    shownWhen(
      forNonResidents,
      section(
        'Only for non-residents',
        'केवल अनिवासियों के लिए',
        links(
          ...single.inForeignCurrency,
          ...rowOrRows(
            NRIOnSec112and115Dtls,
            'Sch_CG_Sale_Unlistd_Securty_7',
            'Edit_Sale_Unlistd_Securities_7',
            Entered.unlisted,
          ),
          ...single.ofInvestors,
          ...addOrEdit('cg_STCGandLTCG_7', 'Edit_cg_STCGandLTCG_7', Entered.underTreaties),
        ),
      ),
    ),
  ],
});
