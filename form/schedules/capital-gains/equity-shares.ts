/*
 * Collects the short-term sales of equity shares and units on which securities transaction tax was
 * paid, with one row for the whole year under each section. A resident's section is filled in by
 * rule, while a non-resident chooses it and may need a second row. The rules for costs and for
 * disallowed losses come from sales.ts. Afterwards gains-by-rate.ts sums the resulting gains, by
 * section and altogether.
 */
import {
  all,
  check,
  compute,
  equal,
  formula,
  hasRows,
  isRepeated,
  line,
  not,
  page,
  required,
  rowsInEditor,
  rules,
  statement,
} from '../../define';
import { costFor, costsOf, heldBriefly, notAboveLoss } from './sales';
import { isNonResident } from '../../general/shared';
import { EquityMFonSTT as Shares } from './security-fields';

/**
 * Serves both to keep the code from being overwritten and to report it for a resident, so the two
 * rules can't drift apart.
 */
const isOfForeignInvestor = equal(Shares.SectionCode, '5ADiiP');

/**
 * For a resident the section is computed as 1A, unless the row already has 5ADiiP. Such a row, for
 * instance from an imported return, keeps its code so that the check below can report it; without
 * that exception the code would silently change to 1A. A non-resident types the section, and the
 * check for repeated sections keeps the sales of a year in one row per section.
 */
export const equityRules = rules(
  compute(Shares.SectionCode, formula`${'1A'}`, {
    typedUnless: all(not(isNonResident), not(isOfForeignInvestor)),
  }),
  required(Shares.SectionCode),
  check(Shares.SectionCode, {
    brokenWhen: all(not(isNonResident), isOfForeignInvestor),
    says: [
      'Only a non-resident has gains under this section. Choose section 111A, or correct the residential status under “General information”.',
      'इस धारा के अधीन अभिलाभ केवल अनिवासी को होता है। धारा 111क चुनें, या "सामान्य जानकारी" में आवासीय प्रास्थिति सुधारें।',
    ],
  }),
  check(Shares.SectionCode, {
    brokenWhen: isRepeated(Shares, Shares.SectionCode),
    says: [
      'This section is already in another row. Enter the sales of the whole year in one row.',
      'यह धारा दूसरी पंक्ति में पहले से है। पूरे वर्ष के विक्रय एक ही पंक्ति में भरें।',
    ],
  }),
  required(Shares.FullConsideration),
  costFor(Shares),
  notAboveLoss(Shares.LossSec94of7Or94of8, Shares.BalanceCG),
);

/**
 * Two rows are the most, one for each of the codes 1A and 5ADiiP. A resident can use 1A alone, so
 * for him the table is full as soon as it has one row. The nested lines show the way to the gain:
 * consideration (a) and costs lead to the balance (c), which together with the disallowed loss (d)
 * gives the result (e).
 */
export default page('schedule_cg_itr7/add_details_equity_share_itr7', {
  title: heldBriefly,
  help: [
    'Equity shares and units of equity oriented funds and business trusts (REITs, InvITs) on which securities transaction tax was paid. Those held longer belong in Schedule 112A.',
    'इक्विटी शेयर और इक्विटी उन्मुख निधियों तथा कारबार न्यासों (REIT, InvIT) की यूनिटें जिन पर प्रतिभूति संव्यवहार कर चुकाया गया। अधिक समय तक धारित अनुसूची 112क में आते हैं।',
  ],
  edit: 'schedule_cg_itr7/edit_details_equity_share_itr7',
  body: [
    rowsInEditor(['Sales of the whole year by section', 'पूरे वर्ष के विक्रय, धारावार'], Shares, {
      columns: [Shares.SectionCode, Shares.FullConsideration, Shares.TotalDedn, Shares.CapgainonAssets],
      most: 2,
      full: {
        when: all(not(isNonResident), hasRows(Shares)),
        says: [
          'One row holds the sales of the whole year under a section.',
          'एक पंक्ति में एक धारा के अधीन पूरे वर्ष के विक्रय आते हैं।',
        ],
      },
      elements: [
        Shares.SectionCode,
        statement(
          'Gain of the year',
          'वर्ष का अभिलाभ',
          line(
            'A3 e',
            Shares.CapgainonAssets,
            line('c', Shares.BalanceCG, line('a', Shares.FullConsideration), costsOf(Shares)),
            line('d', Shares.LossSec94of7Or94of8),
          ),
        ),
      ],
    }),
  ],
});
