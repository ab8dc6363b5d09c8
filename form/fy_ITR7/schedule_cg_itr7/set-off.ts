/*
 * Declares the rows of the table that sets the year's capital losses against its gains. Seven
 * entities stand for kinds of gain by term and rate, and three more hold the loss at the start,
 * the part used and the part left. Fields of the same name form a column across the entities,
 * which is how the page's grid lines them up. Down a loss column the order is loss to be set off,
 * amounts used against each gain, total used, remainder. Nothing is calculated here; the labels
 * state what each figure is made of.
 */
import { amount, entity, rate } from '../../define';

/**
 * Common start of the path of all ten entities. The last part of each path repeats the entity's
 * own name, so the two have to be changed together.
 */
const PLACE = 'ITRForm7.ScheduleCG.SetOff';

/**
 * Row ii of the grid. There is no StclSetoff15Per, since gains and losses at 15% are already
 * netted in NetOfYear: A3 of 200 and A8a of -50 give 150. There are no long-term columns either,
 * as a long-term loss may not be set against a short-term gain. If CurrYearIncome is 150 and a 30%
 * loss of 40 is used, IncomeAfterSetOff is 110.
 */
export const InStcg15Per = entity('InStcg15Per', `${PLACE}.InStcg15Per`, {
  NetOfYear: amount(
    'Short-term capital gain at 15%: gains less losses of the year (A3 + A4a + A8a; a loss is below zero)',
    '15 % पर अल्पकालिक पूंजी अभिलाभ: वर्ष के अभिलाभ में से हानियाँ घटाकर (A3 + A4a + A8a; हानि ऋणात्मक)',
  ),
  CurrYearIncome: amount(
    'Short-term capital gain at 15%: gain of current year',
    '15 % पर अल्पकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff30Per: amount(
    'Short-term capital gain at 15%: short-term capital loss at 30% set off',
    '15 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Short-term capital gain at 15%: short-term capital loss at applicable rates set off',
    '15 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  StclSetoffDTAARate: rate(
    'Short-term capital gain at 15%: short-term capital loss at DTAA rates set off',
    '15 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Short-term capital gain at 15%: current year's gain remaining after set off",
    '15 % पर अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row iii. The column left out is its own, StclSetoff30Per, and the 15% column takes its place.
 * NetOfYear keeps its sign: A5 of 100 and A8b of -160 give -60. The page's income statement still
 * shows such a figure, because it drops only zero, while the grid row depends on CurrYearIncome
 * being above 0.
 */
export const InStcg30Per = entity('InStcg30Per', `${PLACE}.InStcg30Per`, {
  NetOfYear: amount(
    'Short-term capital gain at 30%: gains less losses of the year (A5 + A8b; a loss is below zero)',
    '30 % पर अल्पकालिक पूंजी अभिलाभ: वर्ष के अभिलाभ में से हानियाँ घटाकर (A5 + A8b; हानि ऋणात्मक)',
  ),
  CurrYearIncome: amount(
    'Short-term capital gain at 30%: gain of current year',
    '30 % पर अल्पकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Short-term capital gain at 30%: short-term capital loss at 15% set off',
    '30 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Short-term capital gain at 30%: short-term capital loss at applicable rates set off',
    '30 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  StclSetoffDTAARate: rate(
    'Short-term capital gain at 30%: short-term capital loss at DTAA rates set off',
    '30 % पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Short-term capital gain at 30%: current year's gain remaining after set off",
    '30 % पर अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row iv, for gains taxed at normal rates. It collects the most short-term items, six of them,
 * among them land (A1) and deemed gains (A7). A change to the items in the formula has to be made
 * in both languages, as each label spells it out separately. With a gain of 500 and losses of 120
 * at 15% and 80 at 30% used, 300 remains.
 */
export const InStcgAppRate = entity('InStcgAppRate', `${PLACE}.InStcgAppRate`, {
  NetOfYear: amount(
    'Short-term capital gain at applicable rates: gains less losses of the year (A1 + A2 + A4b + A6 + A7 + A8c; a loss is below zero)',
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: वर्ष के अभिलाभ में से हानियाँ घटाकर (A1 + A2 + A4b + A6 + A7 + A8c; हानि ऋणात्मक)',
  ),
  CurrYearIncome: amount(
    'Short-term capital gain at applicable rates: gain of current year',
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Short-term capital gain at applicable rates: short-term capital loss at 15% set off',
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoff30Per: amount(
    'Short-term capital gain at applicable rates: short-term capital loss at 30% set off',
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffDTAARate: rate(
    'Short-term capital gain at applicable rates: short-term capital loss at DTAA rates set off',
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Short-term capital gain at applicable rates: current year's gain remaining after set off",
    'लागू दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row v. NetOfYear is not a sum of several items here but one figure from the treaty table, A9b.
 * The other three short-term kinds of loss have a column; its own kind has none, as in the rows
 * above.
 */
export const InStcgDTAARate = entity('InStcgDTAARate', `${PLACE}.InStcgDTAARate`, {
  NetOfYear: amount(
    'Short-term capital gain at DTAA rates, from the treaty table (A9b)',
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ, संधि की सारणी से (A9b)',
  ),
  CurrYearIncome: amount(
    'Short-term capital gain at DTAA rates: gain of current year',
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Short-term capital gain at DTAA rates: short-term capital loss at 15% set off',
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoff30Per: amount(
    'Short-term capital gain at DTAA rates: short-term capital loss at 30% set off',
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Short-term capital gain at DTAA rates: short-term capital loss at applicable rates set off',
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Short-term capital gain at DTAA rates: current year's gain remaining after set off",
    'कर संधि की दरों पर अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row vi, the first long-term one. A short-term loss may be set against a long-term gain, so all
 * four short-term columns are present, together with the long-term losses of the other two kinds.
 * Note the capital O in LtclSetOff against StclSetoff: the page looks fields up by these exact
 * names. The page also borrows the wording of CurrYearIncome and IncomeAfterSetOff from this
 * entity for its grid headings, so a new label here shows there too.
 */
export const InLtcg10Per = entity('InLtcg10Per', `${PLACE}.InLtcg10Per`, {
  NetOfYear: amount(
    'Long-term capital gain at 10%: gains less losses of the year (B4 + B5 + B7 + B8 + B11a1 + B11a2; a loss is below zero)',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: वर्ष के अभिलाभ में से हानियाँ घटाकर (B4 + B5 + B7 + B8 + B11a1 + B11a2; हानि ऋणात्मक)',
  ),
  CurrYearIncome: amount(
    'Long-term capital gain at 10%: gain of current year',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Long-term capital gain at 10%: short-term capital loss at 15% set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoff30Per: amount(
    'Long-term capital gain at 10%: short-term capital loss at 30% set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Long-term capital gain at 10%: short-term capital loss at applicable rates set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  StclSetoffDTAARate: rate(
    'Long-term capital gain at 10%: short-term capital loss at DTAA rates set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  LtclSetOff20Per: amount(
    'Long-term capital gain at 10%: long-term capital loss at 20% set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (20 % पर)',
  ),
  LtclSetOffDTAARate: rate(
    'Long-term capital gain at 10%: long-term capital loss at DTAA rates set off',
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Long-term capital gain at 10%: current year's gain remaining after set off",
    '10 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row vii. Its own column, LtclSetOff20Per, is missing and LtclSetOff10Per stands in its place.
 * For example, B1 of 300, B9 of -80 and B10 of 50 net to 270. If a 15% short-term loss of 100 and
 * a 10% long-term loss of 70 are then used, IncomeAfterSetOff is 100.
 */
export const InLtcg20Per = entity('InLtcg20Per', `${PLACE}.InLtcg20Per`, {
  NetOfYear: amount(
    'Long-term capital gain at 20%: gains less losses of the year (B1 + B2 + B3 + B6 + B9 + B10 + B11b; a loss is below zero)',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: वर्ष के अभिलाभ में से हानियाँ घटाकर (B1 + B2 + B3 + B6 + B9 + B10 + B11b; हानि ऋणात्मक)',
  ),
  CurrYearIncome: amount(
    'Long-term capital gain at 20%: gain of current year',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Long-term capital gain at 20%: short-term capital loss at 15% set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoff30Per: amount(
    'Long-term capital gain at 20%: short-term capital loss at 30% set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Long-term capital gain at 20%: short-term capital loss at applicable rates set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  StclSetoffDTAARate: rate(
    'Long-term capital gain at 20%: short-term capital loss at DTAA rates set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  LtclSetOff10Per: amount(
    'Long-term capital gain at 20%: long-term capital loss at 10% set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (10 % पर)',
  ),
  LtclSetOffDTAARate: rate(
    'Long-term capital gain at 20%: long-term capital loss at DTAA rates set off',
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  IncomeAfterSetOff: amount(
    "Long-term capital gain at 20%: current year's gain remaining after set off",
    '20 % पर दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row viii, fed from the treaty table's B12b. It takes the four short-term kinds of loss,
 * including those at treaty rates, and the long-term losses at 10% and 20%. Only the long-term
 * loss at treaty rates has no column, because that is the row's own kind.
 */
export const InLtcgDTAARate = entity('InLtcgDTAARate', `${PLACE}.InLtcgDTAARate`, {
  NetOfYear: amount(
    'Long-term capital gain at DTAA rates, from the treaty table (B12b)',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ, संधि की सारणी से (B12b)',
  ),
  CurrYearIncome: amount(
    'Long-term capital gain at DTAA rates: gain of current year',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष का अभिलाभ',
  ),
  StclSetoff15Per: amount(
    'Long-term capital gain at DTAA rates: short-term capital loss at 15% set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (15 % पर)',
  ),
  StclSetoff30Per: amount(
    'Long-term capital gain at DTAA rates: short-term capital loss at 30% set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (30 % पर)',
  ),
  StclSetoffAppRate: rate(
    'Long-term capital gain at DTAA rates: short-term capital loss at applicable rates set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (लागू दरों पर)',
  ),
  StclSetoffDTAARate: rate(
    'Long-term capital gain at DTAA rates: short-term capital loss at DTAA rates set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अल्पकालिक पूंजी हानि (कर संधि की दरों पर)',
  ),
  LtclSetOff10Per: amount(
    'Long-term capital gain at DTAA rates: long-term capital loss at 10% set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (10 % पर)',
  ),
  LtclSetOff20Per: amount(
    'Long-term capital gain at DTAA rates: long-term capital loss at 20% set off',
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई दीर्घकालिक पूंजी हानि (20 % पर)',
  ),
  IncomeAfterSetOff: amount(
    "Long-term capital gain at DTAA rates: current year's gain remaining after set off",
    'कर संधि की दरों पर दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष का अभिलाभ',
  ),
});

/**
 * Row i, the losses before any set-off. They are positive figures here: the page shows the grid
 * only if one of the columns it tests is greater than 0, so a loss stored with a minus sign would
 * keep the grid hidden. It has neither CurrYearIncome nor IncomeAfterSetOff, as it is not a gain.
 * Its labels also serve as headings of the grid's loss columns.
 */
export const InLossSetOff = entity('InLossSetOff', `${PLACE}.InLossSetOff`, {
  StclSetoff15Per: amount(
    'Loss to be set off: short-term capital loss at 15%',
    'मुजरा की जाने वाली हानि: 15 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoff30Per: amount(
    'Loss to be set off: short-term capital loss at 30%',
    'मुजरा की जाने वाली हानि: 30 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffAppRate: rate(
    'Loss to be set off: short-term capital loss at applicable rates',
    'मुजरा की जाने वाली हानि: लागू दरों पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffDTAARate: rate(
    'Loss to be set off: short-term capital loss at DTAA rates',
    'मुजरा की जाने वाली हानि: कर संधि की दरों पर अल्पकालिक पूंजी हानि',
  ),
  LtclSetOff10Per: amount(
    'Loss to be set off: long-term capital loss at 10%',
    'मुजरा की जाने वाली हानि: 10 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOff20Per: amount(
    'Loss to be set off: long-term capital loss at 20%',
    'मुजरा की जाने वाली हानि: 20 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOffDTAARate: rate(
    'Loss to be set off: long-term capital loss at DTAA rates',
    'मुजरा की जाने वाली हानि: कर संधि की दरों पर दीर्घकालिक पूंजी हानि',
  ),
});

/**
 * Row ix, the total down each loss column over rows ii to viii. If 40 of the 30% short-term loss
 * went against gains at 15% and 25 against gains at normal rates, StclSetoff30Per is 65. Since a
 * kind has no column in its own row, a short-term column adds up at most six rows. A long-term
 * column adds up at most two, because only long-term gains can take such a loss.
 */
export const CGTotalLossSetOff = entity('CGTotalLossSetOff', `${PLACE}.CGTotalLossSetOff`, {
  StclSetoff15Per: amount(
    'Total loss set off: short-term capital loss at 15%',
    'मुजरा की गई कुल हानि: 15 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoff30Per: amount(
    'Total loss set off: short-term capital loss at 30%',
    'मुजरा की गई कुल हानि: 30 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffAppRate: rate(
    'Total loss set off: short-term capital loss at applicable rates',
    'मुजरा की गई कुल हानि: लागू दरों पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffDTAARate: rate(
    'Total loss set off: short-term capital loss at DTAA rates',
    'मुजरा की गई कुल हानि: कर संधि की दरों पर अल्पकालिक पूंजी हानि',
  ),
  LtclSetOff10Per: amount(
    'Total loss set off: long-term capital loss at 10%',
    'मुजरा की गई कुल हानि: 10 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOff20Per: amount(
    'Total loss set off: long-term capital loss at 20%',
    'मुजरा की गई कुल हानि: 20 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOffDTAARate: rate(
    'Total loss set off: long-term capital loss at DTAA rates',
    'मुजरा की गई कुल हानि: कर संधि की दरों पर दीर्घकालिक पूंजी हानि',
  ),
});

/**
 * Row x, which is row i less row ix in the same column: a 30% loss of 90 with 65 used leaves 25.
 * The total used may not exceed the loss at the start, or the remainder would fall below zero. The
 * keys are the same seven as in InLossSetOff and CGTotalLossSetOff; a column added to one of the
 * three is needed in the other two for the subtraction to hold.
 */
export const CGLossRemAftSetOff = entity('CGLossRemAftSetOff', `${PLACE}.CGLossRemAftSetOff`, {
  StclSetoff15Per: amount(
    'Loss remaining after set off: short-term capital loss at 15%',
    'मुजरे के बाद शेष हानि: 15 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoff30Per: amount(
    'Loss remaining after set off: short-term capital loss at 30%',
    'मुजरे के बाद शेष हानि: 30 % पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffAppRate: rate(
    'Loss remaining after set off: short-term capital loss at applicable rates',
    'मुजरे के बाद शेष हानि: लागू दरों पर अल्पकालिक पूंजी हानि',
  ),
  StclSetoffDTAARate: rate(
    'Loss remaining after set off: short-term capital loss at DTAA rates',
    'मुजरे के बाद शेष हानि: कर संधि की दरों पर अल्पकालिक पूंजी हानि',
  ),
  LtclSetOff10Per: amount(
    'Loss remaining after set off: long-term capital loss at 10%',
    'मुजरे के बाद शेष हानि: 10 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOff20Per: amount(
    'Loss remaining after set off: long-term capital loss at 20%',
    'मुजरे के बाद शेष हानि: 20 % पर दीर्घकालिक पूंजी हानि',
  ),
  LtclSetOffDTAARate: rate(
    'Loss remaining after set off: long-term capital loss at DTAA rates',
    'मुजरे के बाद शेष हानि: कर संधि की दरों पर दीर्घकालिक पूंजी हानि',
  ),
});
