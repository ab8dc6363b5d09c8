/*
 * Describes the data of Schedule I: one row for each accumulation, and one total for the whole
 * schedule. A row begins with what was set aside, takes off what was applied or taxed earlier and
 * in this year, and then tells where the balance lies and how much of it is income. Only the
 * fields, labels and help are set here; the page of this schedule arranges them, computes the
 * derived ones and checks them. The dates and years in the texts come from the law module, so they
 * move with the assessment year.
 */
import { days, portions, previousYear, yearsEarlier } from '../../../law/year';
import { amount, choice, en, entity, hi, table, text } from '../../define';
import { YEARS_OF_ACCUMULATION } from '../../options/years';

/**
 * Both entities lie under this path: the rows at ITRForm7.ScheduleI.Rows, the total at
 * ITRForm7.ScheduleI.ITRScheduleI.
 */
const PLACE = 'ITRForm7.ScheduleI';

export const ScheduleI = table('ScheduleI', `${PLACE}.Rows`, {
  AccumlatedYear: choice('Year of accumulation', 'संचय का वर्ष', YEARS_OF_ACCUMULATION, {
    help: [
      `Choose the year whose income was left. It is one before the assessment year of Form 10: ${yearsEarlier(3)} for assessment year ${yearsEarlier(2)}.`,
      `वह वर्ष चुनें जिसकी आय बची। वह प्रपत्र 10 के निर्धारण वर्ष से एक वर्ष पहले का है: निर्धारण वर्ष ${yearsEarlier(2)} के लिए ${yearsEarlier(3)}।`,
    ],
  }),
  AmountAccumlated: amount('Amount accumulated', 'संचित राशि', {
    help: [
      `Enter only what Form 10 named. What a deposit of other savings paid for, such as the ${portions.setApart}% that you may always keep, belongs in C 4 of Schedule A.`,
      `केवल वह राशि भरें जो प्रपत्र 10 में है। अन्य बचत, जैसे सदा रखे जा सकने वाले ${portions.setApart} %, की जमा से हुआ व्यय अनुसूची ए के C 4 में आता है।`,
    ],
  }),
  AccumulationPurpose: text('Purpose of accumulation', 'संचय का प्रयोजन', { length: 125 }),
  AmountAppliedPreviousYear: amount(
    `Applied for this purpose up to ${en(days.lastYearEnds)}`,
    `${hi(days.lastYearEnds)} तक इस प्रयोजन के लिए उपयोजित राशि`,
  ),
  BalanceAfterPY: amount(`Left on ${en(days.lastYearEnds)}`, `${hi(days.lastYearEnds)} को शेष`),
  AmountTaxedInAnyEarlierAY: amount(
    'Taxed in an earlier assessment year',
    'राशि जिस पर किसी पिछले निर्धारण वर्ष में कर लगा',
  ),
  BalanceAvailableForApplication: amount('Available for application', 'उपयोजन के लिए उपलब्ध राशि'),
  AmountAppliedDuringYear: amount(
    `Applied for its purpose in ${previousYear}`,
    `${previousYear} में इसके प्रयोजन के लिए उपयोजित राशि`,
    {
      help: [
        `Enter only what was paid by ${en(days.yearEnds)}, here and in part A of Schedule A. What the Assessing Officer allowed under section 11(3A) belongs here.`,
        `केवल वह राशि भरें जिसका भुगतान ${hi(days.yearEnds)} तक हुआ, यहाँ और अनुसूची ए के भाग A में। निर्धारण अधिकारी ने धारा 11(3क) के अधीन जो अनुज्ञात किया, वह यहाँ आता है।`,
      ],
    },
  ),
  AmountAppliedDuringYearOtherPurpose: amount(
    'Applied for other purposes',
    'अन्य प्रयोजनों के लिए उपयोजित राशि',
    {
      help: [
        'This spending does not belong in Schedule A: it is taxed as income under section 11(3).',
        'यह व्यय अनुसूची ए में नहीं आता: इस पर धारा 11(3) के अधीन आय के रूप में कर लगता है।',
      ],
    },
  ),
  AmountCreditedTrust: amount(
    'Credited or paid to another trust or institution',
    'किसी अन्य न्यास या संस्था के खाते में जमा या उसे भुगतान की गई राशि',
    {
      help: [
        'Enter what went to bodies registered under section 12AB or approved under section 10(23C)(iv), (v), (vi) or (via). Leave it out of Schedule A, because it is taxed as income under section 11(3). What the Assessing Officer allowed after a dissolution belongs in 8 instead.',
        'धारा 12कख के अधीन पंजीकृत या धारा 10(23ग)(iv), (v), (vi) या (viक) के अधीन अनुमोदित निकायों को दी गई राशि भरें। इसे अनुसूची ए में न भरें, क्योंकि इस पर धारा 11(3) के अधीन आय के रूप में कर लगता है। विघटन के बाद निर्धारण अधिकारी ने जो अनुज्ञात किया, वह यहाँ नहीं, 8 में आता है।',
      ],
    },
  ),
  BalanceAmount: amount(`Balance on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेष`, { signed: true }),
  AmountInvested: amount(
    'Of this balance, in banks, mutual fund units and other modes of section 11(5)',
    'इस शेष में से, बैंकों, म्यूचुअल फंड यूनिटों और धारा 11(5) के अन्य ढंगों में राशि',
  ),
  AmountInvestedInOtherMode: amount(
    'Of this balance, in other modes, such as most shares or credit societies',
    'इस शेष में से, अन्य ढंगों में राशि, जैसे अधिकतर शेयरों या क्रेडिट सोसाइटी में',
  ),
  AmountNotUtilized: amount(
    'Not utilised within the period of accumulation',
    'संचय की अवधि में उपयोग न की गई राशि',
    {
      help: [
        `Enter an amount here only if the period that Form 10 named had ended by ${en(days.yearEnds)}.`,
        `यहाँ राशि तभी भरें, जब प्रपत्र 10 में बताई गई अवधि ${hi(days.yearEnds)} तक समाप्त हो चुकी थी।`,
      ],
    },
  ),
  NotShown: amount('Of this balance, not shown in 12 to 14', 'इस शेष में से, 12 से 14 में न दिखाई गई राशि', {
    json: false,
    forFilling: true,
  }),
  AmountDeemedUs11: amount('Deemed income under section 11(3)', 'धारा 11(3) के अधीन आय मानी गई राशि'),
});

export const ITRScheduleI = entity('ITRScheduleI', `${PLACE}.ITRScheduleI`, {
  TotAmountAccumlated: amount('Total of the amounts accumulated', 'संचित राशियों का योग', {
    rulesUnder: 'ScheduleI_TotAmountAccumlated',
    countedLast: true,
  }),
});
