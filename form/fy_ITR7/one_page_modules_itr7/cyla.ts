/*
 * Declares the fields of ScheduleCYLA, where losses of the current year are set off against income
 * of the same year. The losses available stand in TotalCurYr, and each kind of income has an
 * entity that runs from income, through the losses set against it, to what remains.
 * TotalLossSetOff then gathers the loss columns, and LossRemAftSetOff holds what could not be
 * used. ScheduleCYLA asks whether the user wants to distribute the losses by hand. The arithmetic
 * is not done here; the field names and labels only describe it.
 */
import { amount, entity, oneOf, shown, type OptionList } from '../../define';

/**
 * The income entities reuse the same field names, such as IncOfCurYrAfterSetOff, so the part added
 * after this prefix is what tells one row from another.
 */
const PLACE = 'ITRForm7.ScheduleCYLA';

/**
 * Y hands columns 2 to 4, the loss columns, to the user, and N leaves them as computed. Y and N
 * are the option codes, while the longer texts are the English and Hindi wording, which can change
 * without touching the codes.
 */
const CYLAEDIT_FLAG: OptionList = {
  name: 'cylaedit-flag-45',
  options: [
    ['N', 'No, as computed', 'नहीं, संगणना के अनुसार'],
    ['Y', 'Yes, I enter columns 2 to 4', 'हाँ, स्तंभ 2 से 4 स्वयं भरने हैं'],
  ],
};

/**
 * Starting point of the set off, with one amount for each of the three loss columns. The labels
 * keep speculation and specified business losses out of the business figure, and race horse losses
 * out of the other sources figure, so those losses do not enter this schedule through these
 * fields.
 */
export const TotalCurYr = entity('TotalCurYr', `${PLACE}.TotalCurYr`, {
  TotHPlossCurYr: amount('Loss to be set off: house property', 'मुजरा की जाने वाली हानि: गृह संपत्ति'),
  TotBusLoss: amount(
    'Loss to be set off: business (other than speculation or specified business loss)',
    'मुजरा की जाने वाली हानि: कारबार (सट्टा या विनिर्दिष्ट कारबार की हानि से भिन्न)',
  ),
  TotOthSrcLossNoRaceHorse: amount(
    'Loss to be set off: other sources (other than loss from race horses)',
    'मुजरा की जाने वाली हानि: अन्य स्रोत (घुड़दौड़ के घोड़ों की हानि से भिन्न)',
  ),
});

/**
 * There is no column for house property loss, since a head's own loss is not set against itself
 * here. With income of 100, a business loss of 30 and an other sources loss of 20, the amount
 * remaining is 50.
 */
export const HP = entity('HP', `${PLACE}.HP`, {
  IncOfCurYrUnderThatHead: amount('House property: income of current year', 'गृह संपत्ति: चालू वर्ष की आय'),
  BusLossSetoff: amount('House property: business loss set off', 'गृह संपत्ति: मुजरा की गई कारबार की हानि'),
  OthSrcLossNoRaceHorseSetoff: amount(
    'House property: other sources loss set off',
    'गृह संपत्ति: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "House property: current year's income remaining after set off",
    'गृह संपत्ति: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Business loss has no column in this row, for the same reason that house property loss has none
 * in HP. Speculation profit and specified business income are left out of the income because each
 * has its own entity below; including them here would count them twice.
 */
export const BusProfExclSpecProf = entity('BusProfExclSpecProf', `${PLACE}.BusProfExclSpecProf`, {
  IncOfCurYrUnderThatHead: amount(
    'Business or profession (excluding speculation profit and income from specified business): income of current year',
    'कारबार या वृत्ति (सट्टा लाभ और विनिर्दिष्ट कारबार की आय को छोड़कर): चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Business or profession: house property loss set off',
    'कारबार या वृत्ति: मुजरा की गई गृह संपत्ति की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Business or profession: other sources loss set off',
    'कारबार या वृत्ति: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Business or profession: current year's income remaining after set off",
    'कारबार या वृत्ति: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Takes house property and other sources losses but has no field for business loss. Income of 80
 * with a house property loss of 50 set against it leaves 30 for the other sources loss to use.
 */
export const SpeculationIncome = entity('SpeculationIncome', `${PLACE}.SpeculationIncome`, {
  IncOfCurYrUnderThatHead: amount('Speculative income: income of current year', 'सट्टा आय: चालू वर्ष की आय'),
  HPlossCurYrSetoff: amount(
    'Speculative income: house property loss set off',
    'सट्टा आय: मुजरा की गई गृह संपत्ति की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Speculative income: other sources loss set off',
    'सट्टा आय: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Speculative income: current year's income remaining after set off",
    'सट्टा आय: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Has the same four fields as the two business rows above, so none of the three business rows can
 * record a business loss set off.
 */
export const SpecifiedBusIncome = entity('SpecifiedBusIncome', `${PLACE}.SpecifiedBusIncome`, {
  IncOfCurYrUnderThatHead: amount(
    'Specified business income: income of current year',
    'विनिर्दिष्ट कारबार की आय: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Specified business income: house property loss set off',
    'विनिर्दिष्ट कारबार की आय: मुजरा की गई गृह संपत्ति की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Specified business income: other sources loss set off',
    'विनिर्दिष्ट कारबार की आय: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Specified business income: current year's income remaining after set off",
    'विनिर्दिष्ट कारबार की आय: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * From here on, the capital gain rows carry all three loss columns, because none of those losses
 * arises under capital gains. Income of 200 less 60, 40 and 50 leaves 50. Gains are split by tax
 * rate, so it matters which row absorbs a loss: the same loss saves more tax against a gain taxed
 * at a higher rate.
 */
export const STCG15Per = entity('STCG15Per', `${PLACE}.STCG15Per`, {
  IncOfCurYrUnderThatHead: amount(
    'Short-term capital gain taxable at 15%: income of current year',
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Short-term capital gain taxable at 15%: house property loss set off',
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Short-term capital gain taxable at 15%: business loss set off',
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Short-term capital gain taxable at 15%: other sources loss set off',
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Short-term capital gain taxable at 15%: current year's income remaining after set off",
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Kept apart from the 15% row although both are short-term gains: a loss of 100 set off here
 * removes 30 of tax before surcharge and cess, against 15 in the row above.
 */
export const STCG30Per = entity('STCG30Per', `${PLACE}.STCG30Per`, {
  IncOfCurYrUnderThatHead: amount(
    'Short-term capital gain taxable at 30%: income of current year',
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Short-term capital gain taxable at 30%: house property loss set off',
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Short-term capital gain taxable at 30%: business loss set off',
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Short-term capital gain taxable at 30%: other sources loss set off',
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Short-term capital gain taxable at 30%: current year's income remaining after set off",
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * For short-term gains with no special rate of their own. The labels name no percentage, so
 * nothing in this row says how much tax a set off saves.
 */
export const STCGAppRate = entity('STCGAppRate', `${PLACE}.STCGAppRate`, {
  IncOfCurYrUnderThatHead: amount(
    'Short-term capital gain taxable at applicable rates: income of current year',
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Short-term capital gain taxable at applicable rates: house property loss set off',
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Short-term capital gain taxable at applicable rates: business loss set off',
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Short-term capital gain taxable at applicable rates: other sources loss set off',
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Short-term capital gain taxable at applicable rates: current year's income remaining after set off",
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Treaty gains stay separate from the rows with a fixed percentage, as their rate comes from the
 * agreement. The long-term counterpart is LTCGDTAARate, which has the same fields.
 */
export const STCGDTAARate = entity('STCGDTAARate', `${PLACE}.STCGDTAARate`, {
  IncOfCurYrUnderThatHead: amount(
    'Short-term capital gain taxable at special rates in India as per DTAA: income of current year',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Short-term capital gain taxable at special rates in India as per DTAA: house property loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Short-term capital gain taxable at special rates in India as per DTAA: business loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Short-term capital gain taxable at special rates in India as per DTAA: other sources loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Short-term capital gain taxable at special rates in India as per DTAA: current year's income remaining after set off",
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * First of the long-term rows. The rate appears in the entity name, the path and the labels in
 * both languages, so a changed rate touches all of them.
 */
export const LTCG10Per = entity('LTCG10Per', `${PLACE}.LTCG10Per`, {
  IncOfCurYrUnderThatHead: amount(
    'Long-term capital gain taxable at 10%: income of current year',
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Long-term capital gain taxable at 10%: house property loss set off',
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Long-term capital gain taxable at 10%: business loss set off',
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Long-term capital gain taxable at 10%: other sources loss set off',
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Long-term capital gain taxable at 10%: current year's income remaining after set off",
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * A loss of 100 set off in this row removes 20 of tax before surcharge and cess, twice as much as
 * in the 10% row.
 */
export const LTCG20Per = entity('LTCG20Per', `${PLACE}.LTCG20Per`, {
  IncOfCurYrUnderThatHead: amount(
    'Long-term capital gain taxable at 20%: income of current year',
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Long-term capital gain taxable at 20%: house property loss set off',
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Long-term capital gain taxable at 20%: business loss set off',
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Long-term capital gain taxable at 20%: other sources loss set off',
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Long-term capital gain taxable at 20%: current year's income remaining after set off",
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Differs from STCGDTAARate only in the term of the gain, so a change to the columns of one
 * normally belongs in the other as well.
 */
export const LTCGDTAARate = entity('LTCGDTAARate', `${PLACE}.LTCGDTAARate`, {
  IncOfCurYrUnderThatHead: amount(
    'Long-term capital gain taxable at special rates in India as per DTAA: income of current year',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Long-term capital gain taxable at special rates in India as per DTAA: house property loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Long-term capital gain taxable at special rates in India as per DTAA: business loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Long-term capital gain taxable at special rates in India as per DTAA: other sources loss set off',
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Long-term capital gain taxable at special rates in India as per DTAA: current year's income remaining after set off",
    'कर संधि के अनुसार भारत में विशेष दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Other sources loss has no column, as this is the head it comes from. Only the income label
 * spells out the exclusions; the later labels shorten the head to "Other sources". Race horse
 * profit has the next entity to itself, while winnings from lottery, races and games have no row
 * here, so no loss can be recorded against them.
 */
export const OthSrcExclRaceHorseLottery = entity(
  'OthSrcExclRaceHorseLottery',
  `${PLACE}.OthSrcExclRaceHorseLottery`,
  {
    IncOfCurYrUnderThatHead: amount(
      'Other sources (excluding profit from owning race horses and winnings from lottery, races and games): income of current year',
      'अन्य स्रोत (घुड़दौड़ के घोड़ों के स्वामित्व से लाभ और लॉटरी, दौड़ और खेलों से जीत को छोड़कर): चालू वर्ष की आय',
    ),
    HPlossCurYrSetoff: amount(
      'Other sources: house property loss set off',
      'अन्य स्रोत: मुजरा की गई गृह संपत्ति की हानि',
    ),
    BusLossSetoff: amount('Other sources: business loss set off', 'अन्य स्रोत: मुजरा की गई कारबार की हानि'),
    IncOfCurYrAfterSetOff: amount(
      "Other sources: current year's income remaining after set off",
      'अन्य स्रोत: मुजरे के बाद शेष चालू वर्ष की आय',
    ),
  },
);

/**
 * Unlike the row above, this one does have an other sources loss column, because that loss is
 * counted without race horses and so comes from a different source. Income of 90 less 20, 10 and
 * 15 leaves 45.
 */
export const ProfitFrmRaceHorse = entity('ProfitFrmRaceHorse', `${PLACE}.ProfitFrmRaceHorse`, {
  IncOfCurYrUnderThatHead: amount(
    'Profit from owning and maintaining race horses: income of current year',
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ: चालू वर्ष की आय',
  ),
  HPlossCurYrSetoff: amount(
    'Profit from owning and maintaining race horses: house property loss set off',
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ: मुजरा की गई गृह संपत्ति की हानि',
  ),
  BusLossSetoff: amount(
    'Profit from owning and maintaining race horses: business loss set off',
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ: मुजरा की गई कारबार की हानि',
  ),
  OthSrcLossNoRaceHorseSetoff: amount(
    'Profit from owning and maintaining race horses: other sources loss set off',
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ: मुजरा की गई अन्य स्रोतों की हानि',
  ),
  IncOfCurYrAfterSetOff: amount(
    "Profit from owning and maintaining race horses: current year's income remaining after set off",
    'घुड़दौड़ के घोड़ों के स्वामित्व और रखरखाव से लाभ: मुजरे के बाद शेष चालू वर्ष की आय',
  ),
});

/**
 * Totals by column, not by row. House property and other sources losses can each be entered in
 * twelve income rows and business loss in ten, since the rows of a loss's own head lack its
 * column. A row added above with a loss column also has to count towards the matching total.
 */
export const TotalLossSetOff = entity('TotalLossSetOff', `${PLACE}.TotalLossSetOff`, {
  TotHPlossCurYrSetoff: amount('Total loss set off: house property', 'मुजरा की गई कुल हानि: गृह संपत्ति'),
  TotBusLossSetoff: amount('Total loss set off: business', 'मुजरा की गई कुल हानि: कारबार'),
  TotOthSrcLossNoRaceHorseSetoff: amount('Total loss set off: other sources', 'मुजरा की गई कुल हानि: अन्य स्रोत'),
});

/**
 * What is left of TotalCurYr once TotalLossSetOff is taken away, column by column: a business loss
 * of 100 with 70 set off leaves 30. A set off larger than the loss available would make this
 * negative.
 */
export const LossRemAftSetOff = entity('LossRemAftSetOff', `${PLACE}.LossRemAftSetOff`, {
  BalHPlossCurYrAftSetoff: amount(
    'Loss remaining after set off: house property',
    'मुजरे के बाद शेष हानि: गृह संपत्ति',
  ),
  BalBusLossAftSetoff: amount('Loss remaining after set off: business', 'मुजरे के बाद शेष हानि: कारबार'),
  BalOthSrcLossNoRaceHorseAftSetoff: amount(
    'Loss remaining after set off: other sources',
    'मुजरे के बाद शेष हानि: अन्य स्रोत',
  ),
});

/**
 * Sits directly at the schedule's path, as the choice covers all rows at once. Disp_CYLAEditFlag
 * refers to its neighbour by a string, so renaming CYLAEditFlag means changing that string too.
 */
export const ScheduleCYLA = entity('ScheduleCYLA', PLACE, {
  CYLAEditFlag: oneOf(
    'Do you want to distribute the set off yourself?',
    'क्या आप मुजरे का बँटवारा स्वयं करना चाहते हैं?',
    CYLAEDIT_FLAG,
  ),
  Disp_CYLAEditFlag: shown('CYLAEditFlag'),
});
