/*
 * Declares the Schedule CG entries for amounts deemed to be gains, gains passed through from
 * Schedule PTI, gains covered by a treaty, and the final short-term and long-term totals. Two
 * questions and two tables deal with earlier gains placed in the Capital Gains Accounts Scheme.
 * ShortTermCapGain and LongTermCapGain then take up the deemed amounts and lead to TotalSTCG and
 * TotalLTCG. The two sides mirror each other, so a change on one usually has a counterpart on the
 * other. The sums are described in the labels and not calculated here.
 */
import { amount, choice, entity, oneOf, rate, table, text, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleCG';

/**
 * The labels are bare section numbers, unlike the lists in the neighbouring schedules that write
 * "Section" before them. Both tables of earlier years use this list.
 */
const SECTION_CLAIMED: OptionList = {
  name: 'section-claimed-76',
  options: [
    ['54D', '54D', '54घ'],
    ['54G', '54G', '54छ'],
    ['54GA', '54GA', '54छक'],
  ],
};

/**
 * The years run from the transfer year named in Questions, 2020-21, through 2023-24. The year in
 * those questions is plain text, so moving the form on by a year means changing the labels and
 * this list together.
 */
const YEAR_OF_NEW_ASSET: OptionList = {
  name: 'year-of-new-asset-76',
  options: [
    ['2020-21', '2020-21', '2020-21'],
    ['2021-22', '2021-22', '2021-22'],
    ['2022-23', '2022-23', '2022-23'],
    ['2023-24', '2023-24', '2023-24'],
  ],
};

/**
 * Used for the long-term question too, despite the name. X keeps "not applicable" distinct from a
 * plain No, so code reading the flag must handle three answers.
 */
const UNUTILIZED_STCG_FLAG: OptionList = {
  name: 'unutilized-stcg-flag-76',
  options: [
    ['Y', 'Yes', 'हाँ'],
    ['N', 'No', 'नहीं'],
    ['X', 'Not applicable', 'लागू नहीं'],
  ],
};

/**
 * Each row follows one earlier deduction and separates what was spent from the account from what
 * was not used for the new asset. The transfer year is free text of up to 125 characters, while
 * the year of the new asset must come from the list, so the two cannot be assumed to share a
 * format.
 */
export const ShortTermCapGain_UnutilizedCgPrvYrDtls = table(
  'ShortTermCapGain_UnutilizedCgPrvYrDtls',
  `${PLACE}.ShortTermCapGain_UnutilizedCgPrvYrDtls`,
  {
    YearOfTransfer: text('Previous year in which the asset was transferred', 'आस्ति के अंतरण का पूर्ववर्ष', {
      length: 125,
    }),
    SectionClaimed: oneOf(
      'Section under which the deduction was claimed in that year',
      'उस वर्ष कटौती के दावे की धारा',
      SECTION_CLAIMED,
    ),
    YearOfNewAsset: choice(
      'Year in which the new asset was acquired or constructed',
      'नई आस्ति के अर्जन या निर्माण का वर्ष',
      YEAR_OF_NEW_ASSET,
    ),
    AmtUsed: amount(
      'Amount utilised out of the Capital Gains account',
      'पूंजी अभिलाभ खाते में से उपयोग की गई राशि',
    ),
    AmtNotUsed: amount(
      'Amount not used for the new asset, or still unutilised in the Capital Gains account',
      'नई आस्ति के लिए उपयोग न की गई या पूंजी अभिलाभ खाते में शेष राशि',
    ),
  },
);

/**
 * The long-term counterpart, with the same columns under its own path.
 */
export const LongTermCapGain_UnutilizedCgPrvYrDtls = table(
  'LongTermCapGain_UnutilizedCgPrvYrDtls',
  `${PLACE}.LongTermCapGain_UnutilizedCgPrvYrDtls`,
  {
    YearOfTransfer: text('Previous year in which the asset was transferred', 'आस्ति के अंतरण का पूर्ववर्ष', {
      length: 125,
    }),
    SectionClaimed: oneOf(
      'Section under which the deduction was claimed in that year',
      'उस वर्ष कटौती के दावे की धारा',
      SECTION_CLAIMED,
    ),
    YearOfNewAsset: choice(
      'Year in which the new asset was acquired or constructed',
      'नई आस्ति के अर्जन या निर्माण का वर्ष',
      YEAR_OF_NEW_ASSET,
    ),
    AmtUsed: amount(
      'Amount utilised out of the Capital Gains account',
      'पूंजी अभिलाभ खाते में से उपयोग की गई राशि',
    ),
    AmtNotUsed: amount(
      'Amount not used for the new asset, or still unutilised in the Capital Gains account',
      'नई आस्ति के लिए उपयोग न की गई या पूंजी अभिलाभ खाते में शेष राशि',
    ),
  },
);

/**
 * Sits directly on the schedule's path, not below it. The two questions read the same, so the
 * field alone shows whether an answer concerns short-term or long-term gains.
 */
export const Questions = entity('', PLACE, {
  UnutilizedStcgFlag: oneOf(
    'Was any unutilised gain on assets transferred in 2020-21 deposited in the Capital Gains Accounts Scheme within the due date for that year?',
    'क्या 2020-21 में अंतरित आस्तियों का उपयोग न किया गया अभिलाभ उस वर्ष की नियत तारीख तक पूंजी अभिलाभ खाता स्कीम में जमा किया गया?',
    UNUTILIZED_STCG_FLAG,
  ),
  UnutilizedLtcgFlag: oneOf(
    'Was any unutilised gain on assets transferred in 2020-21 deposited in the Capital Gains Accounts Scheme within the due date for that year?',
    'क्या 2020-21 में अंतरित आस्तियों का उपयोग न किया गया अभिलाभ उस वर्ष की नियत तारीख तक पूंजी अभिलाभ खाता स्कीम में जमा किया गया?',
    UNUTILIZED_STCG_FLAG,
  ),
});

/**
 * Pass-through gains are split by rate, with the applicable-rate part being the rest: a total of
 * 100 with 40 at 15% and 25 at 30% leaves 35. The deemed amount adds X, which is not a field here,
 * to AmtDeemedStcg. For the final total, only the treaty amount not chargeable in India comes off:
 * items of 500 less 60 give 440, while gains taxed at special treaty rates stay inside.
 * AverageTreatyRate is a fraction, so 10 would mean 1,000% and not 10%.
 */
export const ShortTermCapGain = entity('ShortTermCapGain', `${PLACE}.ShortTermCapGain`, {
  AmtDeemedStcg: amount(
    'Amount deemed to be short-term capital gains, other than at a',
    'अल्पकालिक पूंजी अभिलाभ मानी गई राशि, a से भिन्न',
  ),
  TotalAmtDeemedStcg: amount(
    'Amount deemed to be short-term capital gains (X + b)',
    'अल्पकालिक पूंजी अभिलाभ मानी गई राशि (X + b)',
  ),
  PassThrIncNatureSTCG15Per: amount(
    'Pass-through short-term gain or loss chargeable at 15% (Schedule PTI, section 111A)',
    '15 % पर प्रभार्य पास-थ्रू अल्पकालिक अभिलाभ या हानि (अनुसूची पीटीआई, धारा 111क)',
  ),
  PassThrIncNatureSTCG30Per: amount(
    'Pass-through short-term gain or loss chargeable at 30%',
    '30 % पर प्रभार्य पास-थ्रू अल्पकालिक अभिलाभ या हानि',
    { signed: true },
  ),
  PassThrIncNatureSTCGAppRate: amount(
    'Pass-through short-term gain or loss chargeable at applicable rates (the rest)',
    'लागू दरों पर प्रभार्य पास-थ्रू अल्पकालिक अभिलाभ या हानि (शेष)',
  ),
  PassThrIncNatureSTCG: amount(
    'Pass-through short-term gain or loss (A8a + A8b + A8c)',
    'पास-थ्रू अल्पकालिक अभिलाभ या हानि (A8a + A8b + A8c)',
  ),
  TotalAmtNotTaxUsDTAAStcg: amount(
    'Total amount of STCG not chargeable to tax in India as per treaty',
    'संधि के अनुसार भारत में कर से प्रभार्य न होने वाला कुल अल्पकालिक पूंजी अभिलाभ',
  ),
  TotalAmtTaxUsDTAAStcg: amount(
    'Total amount of STCG chargeable to tax at special rates in India as per treaty',
    'संधि के अनुसार भारत में विशेष दरों पर कर से प्रभार्य कुल अल्पकालिक पूंजी अभिलाभ',
  ),
  AverageTreatyRate: rate('Average rate of b (not printed; 0.1 is 10%)', 'b की औसत दर (0.1 अर्थात 10 %)'),
  TotalSTCG: amount(
    'Total short-term capital gain (A1 to A8 less A9a; a loss is below zero)',
    'कुल अल्पकालिक पूंजी अभिलाभ: (A1 से A8) - A9a (हानि ऋणात्मक)',
  ),
});

/**
 * The section 112A part is kept apart from other gains at 10%, and 20% takes the rest. The parts
 * may have different signs: 30, -10 and 50 add up to 70. Treaty gains work as on the short-term
 * side, so items of 900 with 200 not chargeable in India give a TotalLTCG of 700.
 */
export const LongTermCapGain = entity('LongTermCapGain', `${PLACE}.LongTermCapGain`, {
  AmtDeemedLtcg: amount(
    'Amount deemed to be long-term capital gains, other than at a',
    'दीर्घकालिक पूंजी अभिलाभ मानी गई राशि, a से भिन्न',
  ),
  TotalAmtDeemedLtcg: amount(
    'Amount deemed to be long-term capital gains (X + b)',
    'दीर्घकालिक पूंजी अभिलाभ मानी गई राशि (X + b)',
  ),
  PassThrIncNatureLTCGUs112A: amount(
    'Pass-through long-term gain or loss chargeable at 10% under section 112A (Schedule PTI)',
    'धारा 112क के अधीन 10 % पर प्रभार्य पास-थ्रू दीर्घकालिक अभिलाभ या हानि (अनुसूची पीटीआई)',
  ),
  PassThrIncNatureLTCG10Per: amount(
    'Pass-through long-term gain or loss chargeable at 10% under other sections',
    'अन्य धाराओं के अधीन 10 % पर प्रभार्य पास-थ्रू दीर्घकालिक अभिलाभ या हानि',
    { signed: true },
  ),
  PassThrIncNatureLTCG20Per: amount(
    'Pass-through long-term gain or loss chargeable at 20% (the rest)',
    '20 % पर प्रभार्य पास-थ्रू दीर्घकालिक अभिलाभ या हानि (शेष)',
  ),
  PassThrIncNatureLTCG: amount(
    'Pass-through long-term gain or loss (B11a1 + B11a2 + B11b)',
    'पास-थ्रू दीर्घकालिक अभिलाभ या हानि (B11a1 + B11a2 + B11b)',
  ),
  TotalAmtNotTaxUsDTAALtcg: amount(
    'Total amount of LTCG not chargeable to tax in India as per treaty',
    'संधि के अनुसार भारत में कर से प्रभार्य न होने वाला कुल दीर्घकालिक पूंजी अभिलाभ',
  ),
  TotalAmtTaxUsDTAALtcg: amount(
    'Total amount of LTCG chargeable to tax at special rates in India as per treaty',
    'संधि के अनुसार भारत में विशेष दरों पर कर से प्रभार्य कुल दीर्घकालिक पूंजी अभिलाभ',
  ),
  AverageTreatyRate: rate('Average rate of b (not printed; 0.1 is 10%)', 'b की औसत दर (0.1 अर्थात 10 %)'),
  TotalLTCG: amount(
    'Total long-term capital gain (B1 to B11 less B12a; a loss is below zero)',
    'कुल दीर्घकालिक पूंजी अभिलाभ: (B1 से B11) - B12a (हानि ऋणात्मक)',
  ),
});
