/*
 * Describes the income that trusts and funds pass through, as a table with a nested list for
 * exempt income. Small builders give one field each, and earned and gained combine them, so the
 * same amount has the same field name under each head. The rules in fund.ts depend on this when
 * they run one check over several heads. The amounts in parts whose names begin with New are
 * totals computed there, and have no column for TDS.
 */
import { amount, choice, nested, optionList, part, table, text } from '../../define';
import { PAN } from '../../formats';

/**
 * The codes are compared in fund.ts: 115UB is the one kind that may pass on a loss, and 115UA
 * brings the note on interest.
 */
const SECTIONS = optionList('passThroughSections', [
  ['115UA', 'Section 115UA: business trust', 'धारा 115पक: कारबार न्यास'],
  ['115UB', 'Section 115UB: investment fund', 'धारा 115पख: विनिधान निधि'],
  ['115TCA', 'Section 115TCA: securitisation trust', 'धारा 115नगक: प्रतिभूतिकरण न्यास'],
  ['115U', 'Section 115U: venture capital company or fund', 'धारा 115प: जोखिम पूंजी कंपनी या निधि'],
]);

/**
 * These codes are also the keys of the totals and sections in fund.ts, so a new head needs an
 * entry there. All four choices of a row share the list.
 */
const HEADS = optionList('headsOfPassThroughIncome', [
  ['HP', 'House property', 'गृह संपत्ति'],
  ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
  ['OS', 'Other sources', 'अन्य स्रोत'],
  ['EI', 'Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'],
]);

/**
 * Returns a plain object and not a part, so that it can be spread next to the other columns.
 */
const income = (english: string, hindi: string) => ({
  CurrYrAmountOfInc: amount(`${english}: income`, `${hindi}: आय`),
});
/**
 * The loss is entered as a positive amount, because the net subtracts it.
 */
const loss = (english: string, hindi: string) => ({
  ShareOfCurrYrLoss: amount(`${english}: share of loss`, `${hindi}: हानि का हिस्सा`),
});
const deducted = (english: string, hindi: string) => ({
  TDSAmount: amount(`${english}: TDS`, `${hindi}: टीडीएस`),
});

/** Income without a column for losses, since it is never negative. Gains may include a share of a loss of the fund. */
const earned = (...of: [english: string, hindi: string]) => part({ ...income(...of), ...deducted(...of) });
/**
 * AmountOfInc is computed in fund.ts as income less loss: 50,000 and 20,000 give 30,000. TDS does
 * not reduce it.
 */
const gained = (english: string, hindi: string) =>
  part({
    ...income(english, hindi),
    ...loss(english, hindi),
    ...deducted(english, hindi),
    AmountOfInc: amount(`${english}: net`, `${hindi}: शुद्ध`),
  });

/** One row for each trust or fund whose units are held. */
export const PassThroughFunds = table('Sec23FBB', 'ITRForm7.SchedulePTI.Sec23FBB', {
  SchedulePTIDtls: part({
    PTISection: choice('Kind of trust or fund', 'न्यास या निधि का प्रकार', SECTIONS),
    BusinessName: text('Name of the trust or fund', 'न्यास या निधि का नाम', { length: 125 }),
    BusinessPAN: text('PAN of the trust or fund', 'न्यास या निधि का पैन', { format: PAN }),
  }),
  NewSchPTI: part({
    NewHeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEADS),
    NewHeadOfIncome_1: choice('Second head of income', 'आय का दूसरा शीर्ष', HEADS),
    NewHeadOfIncome_2: choice('Third head of income', 'आय का तीसरा शीर्ष', HEADS),
    NewHeadOfIncome_3: choice('Fourth head of income', 'आय का चौथा शीर्ष', HEADS),
  }),
  IncOthSrcDiv115O: earned('Dividends', 'लाभांश'),
  IncOthSrcOth: earned('Other income', 'अन्य आय'),
  ShortTermCG111A: gained('Short-term gains, section 111A', 'अल्पकालिक अभिलाभ, धारा 111क'),
  ShortTermCGOth: gained('Other short-term gains', 'अन्य अल्पकालिक अभिलाभ'),
  LongTermCG112A: gained('Long-term gains, section 112A', 'दीर्घकालिक अभिलाभ, धारा 112क'),
  LongTermCGOth: gained('Other long-term gains', 'अन्य दीर्घकालिक अभिलाभ'),
  HousepropertyPTI: gained('House property', 'गृह संपत्ति'),
  NewCapGainPTI: part({
    ...income('Capital gains', 'पूंजी अभिलाभ'),
    ...loss('Capital gains', 'पूंजी अभिलाभ'),
  }),
  NewShortTermPTI: part({
    ...income('Short-term gains', 'अल्पकालिक अभिलाभ'),
    ...loss('Short-term gains', 'अल्पकालिक अभिलाभ'),
  }),
  NewLongTermPTI: part({
    ...income('Long-term gains', 'दीर्घकालिक अभिलाभ'),
    ...loss('Long-term gains', 'दीर्घकालिक अभिलाभ'),
  }),
  NewOtherSourcesPTI: part(income('Other sources', 'अन्य स्रोत')),
  NewIncClaimedToBeExemptPTI: part(income('Claimed to be exempt', 'छूट का दावा')),
  SecBIncExmptDtl: nested(
    ['Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'],
    {
      SectionCode: text('Exempt under section', 'छूट की धारा', {
        length: 50,
        help: ['As 10(23FBB) or 10(23FD).', 'अंग्रेज़ी अक्षरों में, जैसे 10(23FBB) या 10(23FD)।'],
      }),
      CurrYrAmountOfInc: amount('Income', 'आय'),
      TDSAmount: amount('TDS', 'टीडीएस'),
    },
    { table: 'SecBIncExmptDtl' },
  ),
});
