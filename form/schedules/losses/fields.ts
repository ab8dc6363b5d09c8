/*
 * Declares the table in which losses of the year are set off against its incomes, and the question
 * of who distributes them. One builder makes the lines of incomes, the other the lines about the
 * losses themselves, and both name the columns alike. The page of this schedule relies on those
 * names and on the order of the cells when it fills, adds and checks the table.
 */
import { gainRates } from '../../../law/year';
import { amount, entity, oneOf, optionList, shown } from '../../define';

const PLACE = 'ITRForm7.ScheduleCYLA';

/** The columns of the losses: from house property, from business, and from other sources without race horses. */
const LOSSES = ['HPlossCurYrSetoff', 'BusLossSetoff', 'OthSrcLossNoRaceHorseSetoff'] as const;
/**
 * Derived from the list above, so that a column added there makes TypeScript ask for its key in
 * each call of losses().
 */
export type LossColumn = (typeof LOSSES)[number];
/**
 * Object.fromEntries loses the names of the columns, so the cast in income() needs this type to
 * restore them.
 */
type Cell = ReturnType<typeof amount>;

/**
 * An income of the year with the losses that are set off against it. There is no column for a loss of the same kind.
 */
const income = <Own extends LossColumn = never>(name: string, english: string, hindi: string, own?: Own) => {
  // All cells of a line carry the label of the line. The page takes the name of an income for its
  // messages from the first of them.
  const cell = () => amount(english, hindi);
  // Without an own column all three losses stay. For HP, whose own is HPlossCurYrSetoff, the
  // business column and then the other-sources column remain.
  const others = LOSSES.filter((loss) => loss !== own).map((loss) => [loss, cell()]);
  // The order matters: the page takes everything between the first and the last cell as set-off
  // columns. A further field in between would be added up as a loss.
  return entity(name, `${PLACE}.${name}`, {
    IncOfCurYrUnderThatHead: cell(),
    ...(Object.fromEntries(others) as Record<Exclude<LossColumn, Own>, Cell>),
    IncOfCurYrAfterSetOff: cell(),
  });
};

/** Returns a line about the losses themselves, which has keys of its own. */
const losses = (name: string, english: string, hindi: string, keys: Record<LossColumn, string>) => {
  // In TotalCurYr the house-property cell gets the key TotalCurYr_TotHPlossCurYr and the JSON name
  // TotHPlossCurYr.
  const cell = (loss: LossColumn) =>
    amount(english, hindi, { key: `${name}_${keys[loss]}`, json: keys[loss] });
  // The property names equal those of the income lines, so one column definition of the grid fits
  // both kinds of line, whatever their JSON names are.
  return entity(name, `${PLACE}.${name}`, {
    HPlossCurYrSetoff: cell('HPlossCurYrSetoff'),
    BusLossSetoff: cell('BusLossSetoff'),
    OthSrcLossNoRaceHorseSetoff: cell('OthSrcLossNoRaceHorseSetoff'),
  });
};

export const TotalCurYr = losses('TotalCurYr', 'Loss to be set off', 'मुजरा की जाने वाली हानि', {
  HPlossCurYrSetoff: 'TotHPlossCurYr',
  BusLossSetoff: 'TotBusLoss',
  OthSrcLossNoRaceHorseSetoff: 'TotOthSrcLossNoRaceHorse',
});

export const HP = income('HP', 'House property', 'गृह संपत्ति', 'HPlossCurYrSetoff');
/**
 * This line and the next two leave out the business column, because the page has already set the
 * ordinary business loss against speculative and specified income before the table starts.
 */
export const BusProfExclSpecProf = income(
  'BusProfExclSpecProf',
  'Business or profession, without speculation profit and income from specified business',
  'कारबार या वृत्ति, सट्टा लाभ और विनिर्दिष्ट कारबार की आय के बिना',
  'BusLossSetoff',
);
export const SpeculationIncome = income(
  'SpeculationIncome',
  'Speculative income',
  'सट्टा आय',
  'BusLossSetoff',
);
export const SpecifiedBusIncome = income(
  'SpecifiedBusIncome',
  'Specified business income',
  'विनिर्दिष्ट कारबार की आय',
  'BusLossSetoff',
);
/**
 * Gains name no column of their own, so all three losses can go against them.
 */
export const STCG15Per = income(
  'STCG15Per',
  `Short-term capital gain taxable at ${gainRates.short}%`,
  `${gainRates.short} % पर कर योग्य अल्पकालिक पूंजी अभिलाभ`,
);
export const STCG30Per = income(
  'STCG30Per',
  `Short-term capital gain taxable at ${gainRates.ofInvestors}%`,
  `${gainRates.ofInvestors} % पर कर योग्य अल्पकालिक पूंजी अभिलाभ`,
);
export const STCGAppRate = income(
  'STCGAppRate',
  'Short-term capital gain taxable at applicable rates',
  'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ',
);
export const STCGDTAARate = income(
  'STCGDTAARate',
  'Short-term capital gain taxable at treaty rates',
  'कर संधि की दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ',
);
export const LTCG10Per = income(
  'LTCG10Per',
  `Long-term capital gain taxable at ${gainRates.long}%`,
  `${gainRates.long} % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ`,
);
export const LTCG20Per = income(
  'LTCG20Per',
  `Long-term capital gain taxable at ${gainRates.indexed}%`,
  `${gainRates.indexed} % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ`,
);
export const LTCGDTAARate = income(
  'LTCGDTAARate',
  'Long-term capital gain taxable at treaty rates',
  'कर संधि की दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ',
);
export const OthSrcExclRaceHorseLottery = income(
  'OthSrcExclRaceHorseLottery',
  'Other sources, without race horses and winnings from lotteries, races and games',
  'अन्य स्रोत, घुड़दौड़ के घोड़ों और लॉटरी, दौड़ तथा खेलों की जीत के बिना',
  'OthSrcLossNoRaceHorseSetoff',
);
/**
 * Has the other-sources column too: a loss from other sources can go against this profit, though
 * both belong to one head.
 */
export const ProfitFrmRaceHorse = income(
  'ProfitFrmRaceHorse',
  'Profit from owning and maintaining race horses',
  'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ',
);

export const TotalLossSetOff = losses('TotalLossSetOff', 'Total loss set off', 'मुजरा की गई कुल हानि', {
  HPlossCurYrSetoff: 'TotHPlossCurYrSetoff',
  BusLossSetoff: 'TotBusLossSetoff',
  OthSrcLossNoRaceHorseSetoff: 'TotOthSrcLossNoRaceHorseSetoff',
});

export const LossRemAftSetOff = losses(
  'LossRemAftSetOff',
  'Loss remaining after set off',
  'मुजरे के बाद शेष हानि',
  {
    HPlossCurYrSetoff: 'BalHPlossCurYrAftSetoff',
    BusLossSetoff: 'BalBusLossAftSetoff',
    OthSrcLossNoRaceHorseSetoff: 'BalOthSrcLossNoRaceHorseAftSetoff',
  },
);

/**
 * The page compares the answer with the code Y, so the codes here and there must agree.
 */
const DISTRIBUTION = optionList('distributionOfLosses', [
  ['N', 'No, as computed', 'नहीं, संगणना के अनुसार'],
  ['Y', 'Yes, I enter columns 2 to 4', 'हाँ, स्तंभ 2 से 4 स्वयं भरने हैं'],
]);

/**
 * Starts with N, so the set-off is computed until the user chooses to enter it.
 */
export const ScheduleCYLA = entity('ScheduleCYLA', PLACE, {
  CYLAEditFlag: oneOf(
    'Do you want to distribute the set off yourself?',
    'क्या आप मुजरे का बँटवारा स्वयं करना चाहते हैं?',
    DISTRIBUTION,
    {
      initial: 'N',
      forFilling: true,
      countedLast: true,
      help: [
        'As computed, losses go against income at normal rates first, then against the gains with the highest rate.',
        'संगणना में हानियाँ पहले सामान्य दरों की आय से और फिर सबसे ऊँची दर के अभिलाभ से मुजरा होती हैं।',
      ],
    },
  ),
  Disp_CYLAEditFlag: shown('CYLAEditFlag'),
});
