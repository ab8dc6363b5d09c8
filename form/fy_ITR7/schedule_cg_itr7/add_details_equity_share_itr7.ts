/*
 * Defines the editor for short-term sales of shares and units taxed on securities transactions,
 * and the rules for its rows. The page lays out each row as a statement from sale price to gain,
 * and the rules guard the section code and the disallowed loss that feed it.
 */
import {
  all,
  check,
  compute,
  formula,
  greater,
  isRepeated,
  line,
  minus,
  notEqual,
  page,
  required,
  rowsInEditor,
  rules,
  statement,
} from '../../define';
import { FilingStatus } from '../general1_itr7/fields';
import { EquityMFonSTT as Shares } from './slump-sale-securities';

/**
 * The code is set to `1A` unless the status is `NRI`, in which case the user chooses it. Each code
 * may stand in one row only. A disallowed loss may not exceed the loss itself: with a balance of
 * -500, 500 passes and 600 fails, while with a gain any positive amount fails. The test for more
 * than zero is needed because 0 would otherwise fail against a gain of 200, as 0 > -200.
 */
export const equityRules = rules(
  compute(Shares.SectionCode, formula`${'1A'}`, {
    typedUnless: notEqual(FilingStatus.ResidentialStatus, 'NRI'),
  }),
  required(Shares.SectionCode),
  check(Shares.SectionCode, {
    brokenWhen: isRepeated(Shares, Shares.SectionCode),
    says: [
      'This section stands in another row already. Enter the sales of the whole year in one row.',
      'यह धारा दूसरी पंक्ति में पहले से है। पूरे वर्ष के विक्रय एक ही पंक्ति में भरें।',
    ],
  }),
  required(Shares.FullConsideration),
  check(Shares.LossSec94of7Or94of8, {
    brokenWhen: all(
      greater(Shares.LossSec94of7Or94of8, 0),
      formula`${Shares.LossSec94of7Or94of8} > -${Shares.BalanceCG}`,
    ),
    says: [
      'More is disallowed here than the loss in the line above. Correct the amount, or delete it where there is a gain.',
      'यहाँ ऊपर की हानि से अधिक राशि अननुज्ञात की गई है। राशि सुधारें, या अभिलाभ होने पर उसे हटाएँ।',
    ],
  }),
);

/**
 * An outer line is the result of the lines nested in it. Price 1,000 less costs of 900 + 0 + 600
 * gives -500 at c; a disallowed loss of 200 at d brings e to -300. The limit of two rows fits one
 * row per section code.
 */
export default page('schedule_cg_itr7/add_details_equity_share_itr7', {
  title: ['Shares and units held up to 12 months', '12 महीने तक धारित शेयर और यूनिटें'],
  help: [
    'Equity shares and units of equity oriented funds on which securities transaction tax was paid. Those held longer belong in Schedule 112A.',
    'इक्विटी शेयर और इक्विटी उन्मुख निधियों की यूनिटें जिन पर प्रतिभूति संव्यवहार कर चुकाया गया। अधिक समय तक धारित अनुसूची 112ए में आते हैं।',
  ],
  body: [
    rowsInEditor(['Sales of the year', 'वर्ष के विक्रय'], Shares, {
      columns: [Shares.SectionCode, Shares.FullConsideration, Shares.TotalDedn, Shares.CapgainonAssets],
      most: 2,
      elements: [
        Shares.SectionCode,
        statement(
          'Gain of the year',
          'वर्ष का अभिलाभ',
          line(
            'A3 e',
            Shares.CapgainonAssets,
            line(
              'c',
              Shares.BalanceCG,
              line('a', Shares.FullConsideration),
              minus(
                'b iv',
                Shares.TotalDedn,
                line('b i', Shares.AquisitCost),
                line('b ii', Shares.ImproveCost),
                line('b iii', Shares.ExpOnTrans),
              ),
            ),
            line('d', Shares.LossSec94of7Or94of8),
          ),
        ),
      ],
    }),
  ],
});
