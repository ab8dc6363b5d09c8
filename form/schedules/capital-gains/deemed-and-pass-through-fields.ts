/*
 * Declares the fields for gains of an earlier year that become taxable now, for gains passed
 * through to the taxpayer, and for the totals by term. One function builds both tables of unused
 * deposits and another builds both questions about them, so the short-term and long-term sides
 * keep the same shape. The years on offer are derived from ASSESSMENT_YEAR, so they move with it.
 * Nothing is calculated here: deemed.ts fills the two totals of deemed gains, and gains-by-rate.ts
 * sorts those and the passed-through amounts by tax rate.
 */
import { ASSESSMENT_YEAR, gainRates, terms, yearSpan } from '../../../law/year';
import { amount, choice, entity, oneOf, optionList, rate, table } from '../../define';
import { REINVESTMENTS_WITHOUT_BONDS } from '../../options/capital-gains';
import { yearsFrom } from '../../options/years';

/**
 * The tables, the questions and the two entities below take their paths from this prefix, so a
 * change here moves the stored place of them all.
 */
const PLACE = 'ITRForm7.ScheduleCG';

/** The financial year of those deposits whose time limit for buying a new asset ends in this year. */
const DEPOSITED = ASSESSMENT_YEAR - 1 - terms.yearsToReinvest;
/**
 * Used as the initial year in the tables and in the wording of the questions, so both speak of the
 * same year. With an assessment year of 2025 and a limit of 3 years, DEPOSITED is 2025 - 1 - 3 =
 * 2021.
 */
const yearOfDeposit = yearSpan(DEPOSITED);
/**
 * The range begins and ends with the same year, so the list offers no other year than the one that
 * is filled in initially.
 */
const YEAR_OF_DEPOSIT = optionList('yearOfDeposit', yearsFrom(DEPOSITED, DEPOSITED));
/**
 * Runs from the year of the deposit to the year before the assessment year. In the example with
 * 2025 and 3 years, that is 2021 to 2024.
 */
const YEARS_OF_NEW_ASSET = optionList('yearsOfNewAsset', yearsFrom(DEPOSITED, ASSESSMENT_YEAR - 1));
/**
 * The rules and the page in deemed.ts test for Y alone, so N and X have the same effect there: the
 * table is hidden and its amounts don't count.
 */
const WAS_DEPOSITED = optionList('wasDeposited', [
  ['Y', 'Yes', 'हाँ'],
  ['N', 'No', 'नहीं'],
  ['X', 'Not applicable', 'लागू नहीं'],
]);

/**
 * Returns a table of deposits that were not used for a new asset. They are taxed in the year in which the time limit
 * ends.
 */
const unused = (name: string) =>
  table(name, `${PLACE}.${name}`, {
    YearOfTransfer: choice('Year of the sale', 'विक्रय का वर्ष', YEAR_OF_DEPOSIT, { initial: yearOfDeposit }),
    SectionClaimed: choice(
      'Section of the deduction in that year',
      'उस वर्ष की कटौती की धारा',
      REINVESTMENTS_WITHOUT_BONDS,
    ),
    YearOfNewAsset: choice(
      'Year in which the new asset was bought or built',
      'नई आस्ति के क्रय या निर्माण का वर्ष',
      YEARS_OF_NEW_ASSET,
    ),
    AmtUsed: amount('Spent on it from the deposit', 'उस पर जमा राशि में से व्यय'),
    AmtNotUsed: amount('Not used', 'उपयोग न की गई राशि'),
  });

/**
 * The name is passed once but used twice, as the name of the table and as the last part of its
 * path.
 */
export const ShortTermCapGain_UnutilizedCgPrvYrDtls = unused('ShortTermCapGain_UnutilizedCgPrvYrDtls');
/**
 * Has the same columns as the short-term table, so deemed.ts can handle both through one type.
 */
export const LongTermCapGain_UnutilizedCgPrvYrDtls = unused('LongTermCapGain_UnutilizedCgPrvYrDtls');

/**
 * Starts at X, so a question that nobody has answered neither opens the table of deposits nor
 * demands a row in it.
 */
const wasDeposited = (english: string, hindi: string) =>
  oneOf(
    `Was a ${english} of ${yearOfDeposit} deposited in the Capital Gains Accounts Scheme?`,
    `क्या ${yearOfDeposit} का ${hindi} पूंजी अभिलाभ खाता स्कीम में जमा किया गया था?`,
    WAS_DEPOSITED,
    { initial: 'X' },
  );

/**
 * The flags lie directly under PLACE, beside the entities of the two terms and not within them.
 */
export const GainQuestions = entity('', PLACE, {
  UnutilizedStcgFlag: wasDeposited('short-term gain', 'अल्पकालिक अभिलाभ'),
  UnutilizedLtcgFlag: wasDeposited('long-term gain', 'दीर्घकालिक अभिलाभ'),
});

/**
 * The passed-through amounts are kept apart because gains-by-rate.ts adds each of the three to a
 * different rate. The figures in the keys are fixed, while the percentages in the labels come from
 * gainRates, so the two needn't agree. The amount of foreign institutional investors is marked as
 * signed, unlike the other two.
 */
export const ShortTermGains = entity('ShortTermCapGain', `${PLACE}.ShortTermCapGain`, {
  AmtDeemedStcg: amount('Other deemed amounts', 'मानी गई अन्य राशियाँ', {
    help: [
      'For instance where conditions of an exempt succession to a business are broken (section 47A).',
      'उदाहरण: जब कारबार के छूट प्राप्त उत्तराधिकार की शर्तों का उल्लंघन हुआ (धारा 47क)।',
    ],
  }),
  TotalAmtDeemedStcg: amount('Deemed short-term gains', 'माने गए अल्पकालिक अभिलाभ'),
  PassThrIncNatureSTCG15Per: amount(
    `At ${gainRates.short}%, section 111A`,
    `${gainRates.short} % पर, धारा 111क`,
  ),
  PassThrIncNatureSTCG30Per: amount(
    `At ${gainRates.ofInvestors}%, foreign institutional investors`,
    `${gainRates.ofInvestors} % पर, विदेशी संस्थागत विनिधानकर्ता`,
    {
      signed: true,
    },
  ),
  PassThrIncNatureSTCGAppRate: amount('At normal rates', 'सामान्य दरों पर'),
  PassThrIncNatureSTCG: amount('Short-term gains passed through', 'पास-थ्रू अल्पकालिक अभिलाभ'),
  TotalAmtNotTaxUsDTAAStcg: amount('Not taxed in India', 'भारत में कर योग्य नहीं'),
  TotalAmtTaxUsDTAAStcg: amount('Taxed at treaty rates', 'संधि की दरों पर कर योग्य'),
  /** A fraction between 0 and 1, not a percentage. */
  AverageTreatyRate: rate('Average treaty rate', 'संधि की औसत दर', { json: false }),
  TotalSTCG: amount('Short-term gains', 'अल्पकालिक अभिलाभ'),
});

/**
 * Two of the passed-through amounts show the same rate, gainRates.long, and gains-by-rate.ts adds
 * both to InLtcg10Per; they differ in the section, and the one for other sections is signed. The
 * third joins the deemed gains in InLtcg20Per.
 */
export const LongTermGains = entity('LongTermCapGain', `${PLACE}.LongTermCapGain`, {
  AmtDeemedLtcg: amount('Other deemed amounts', 'मानी गई अन्य राशियाँ', {
    help: [
      `For instance bonds under section 54EC that were sold or pledged within ${terms.yearsToKeepBonds} years: the gain that was exempt because of them.`,
      `उदाहरण: धारा 54ङग के बंधपत्र जो ${terms.yearsToKeepBonds} वर्ष के भीतर बेचे या गिरवी रखे गए: वह अभिलाभ जिस पर उनके कारण छूट मिली।`,
    ],
  }),
  TotalAmtDeemedLtcg: amount('Deemed long-term gains', 'माने गए दीर्घकालिक अभिलाभ'),
  PassThrIncNatureLTCGUs112A: amount(
    `At ${gainRates.long}%, section 112A`,
    `${gainRates.long} % पर, धारा 112क`,
  ),
  PassThrIncNatureLTCG10Per: amount(
    `At ${gainRates.long}%, other sections`,
    `${gainRates.long} % पर, अन्य धाराएँ`,
    { signed: true },
  ),
  PassThrIncNatureLTCG20Per: amount(`At ${gainRates.indexed}%`, `${gainRates.indexed} % पर`),
  PassThrIncNatureLTCG: amount('Long-term gains passed through', 'पास-थ्रू दीर्घकालिक अभिलाभ'),
  TotalAmtNotTaxUsDTAALtcg: amount('Not taxed in India', 'भारत में कर योग्य नहीं'),
  TotalAmtTaxUsDTAALtcg: amount('Taxed at treaty rates', 'संधि की दरों पर कर योग्य'),
  AverageTreatyRate: rate('Average treaty rate', 'संधि की औसत दर', { json: false }),
  TotalLTCG: amount('Long-term gains', 'दीर्घकालिक अभिलाभ'),
});
