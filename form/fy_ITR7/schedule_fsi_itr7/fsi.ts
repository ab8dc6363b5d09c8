/*
 * Declares the schedule of income from outside India and the tax on it. A row is one country with
 * the taxpayer's number there, and inside it stands one group of figures for each of four heads of
 * income, followed by a group of totals. The groups reuse the same inner keys, so a figure is
 * identified only by its group and key together.
 */
import { amount, choice, part, shown, table, text, type OptionList } from '../../define';
import { COUNTRIES } from '../../options/countries';

const PLACE = 'ITRForm7.ScheduleFSI';

/**
 * The codes match the groups of a row: HP is IncFromHP, BP is IncFromBusiness, CG is IncCapGain
 * and OS is IncOthSrc. The groups are declared in another order than these options, so they must
 * be matched by name and not by position.
 */
const HEAD_OF_INCOME: OptionList = {
  name: 'head-of-income-91',
  options: [
    ['HP', 'House property', 'गृह संपत्ति'],
    ['BP', 'Business or profession', 'कारबार या वृत्ति'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
    ['OS', 'Other sources', 'अन्य स्रोत'],
  ],
};

/**
 * Only the first head is a choice from the list; the second to fourth are plain text. The totals
 * cover income and tax payable in India, but not tax paid abroad or relief. With house property
 * income of 100,000 taxed at 30,000 and capital gains of 50,000 taxed at 7,500, the totals are
 * 150,000 and 37,500. The treaty article is kept per head, since relief may be claimed under a
 * different article for each.
 */
export const ScheduleFSIDtls = table('ScheduleFSIDtls', `${PLACE}.ScheduleFSIDtls`, {
  CountryCode: choice('Country code', 'देश का कोड', COUNTRIES),
  CountryName: shown('CountryName'),
  TaxIdentificationNo: text('Taxpayer identification number', 'करदाता पहचान संख्या', { length: 125 }),
  HeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEAD_OF_INCOME),
  HeadOfIncome_1: text('Second head of income', 'आय का दूसरा शीर्ष', { length: 125 }),
  HeadOfIncome_2: text('Third head of income', 'आय का तीसरा शीर्ष', { length: 125 }),
  HeadOfIncome_3: text('Fourth head of income', 'आय का चौथा शीर्ष', { length: 125 }),
  IncFromHP: part({
    IncFrmOutsideInd: amount('House property: income from outside India', 'गृह संपत्ति: भारत के बाहर से आय'),
    TaxPaidOutsideInd: amount('Tax paid outside India', 'भारत के बाहर भुगतान किया गया कर'),
    TaxPayableinInd: amount('Tax payable in India', 'भारत में देय कर'),
    DTAAReliefUs90or90A: text(
      'Relevant article of the treaty if relief is claimed under section 90 or 90A',
      'संधि का सुसंगत अनुच्छेद, यदि धारा 90 या 90क के अधीन राहत का दावा है',
      { length: 125 },
    ),
    TaxReliefinInd: amount('Tax relief available in India', 'भारत में उपलब्ध कर राहत'),
  }),
  IncCapGain: part({
    IncFrmOutsideInd: amount('Capital gains: income from outside India', 'पूंजी अभिलाभ: भारत के बाहर से आय'),
    TaxPaidOutsideInd: amount('Tax paid outside India', 'भारत के बाहर भुगतान किया गया कर'),
    TaxPayableinInd: amount('Tax payable in India', 'भारत में देय कर'),
    DTAAReliefUs90or90A: text(
      'Relevant article of the treaty if relief is claimed under section 90 or 90A',
      'संधि का सुसंगत अनुच्छेद, यदि धारा 90 या 90क के अधीन राहत का दावा है',
      { length: 125 },
    ),
    TaxReliefinInd: amount('Tax relief available in India', 'भारत में उपलब्ध कर राहत'),
  }),
  IncOthSrc: part({
    IncFrmOutsideInd: amount('Other sources: income from outside India', 'अन्य स्रोत: भारत के बाहर से आय'),
    TaxPaidOutsideInd: amount('Tax paid outside India', 'भारत के बाहर भुगतान किया गया कर'),
    TaxPayableinInd: amount('Tax payable in India', 'भारत में देय कर'),
    DTAAReliefUs90or90A: text(
      'Relevant article of the treaty if relief is claimed under section 90 or 90A',
      'संधि का सुसंगत अनुच्छेद, यदि धारा 90 या 90क के अधीन राहत का दावा है',
      { length: 125 },
    ),
    TaxReliefinInd: amount('Tax relief available in India', 'भारत में उपलब्ध कर राहत'),
  }),
  IncFromBusiness: part({
    IncFrmOutsideInd: amount(
      'Business or profession: income from outside India',
      'कारबार या वृत्ति: भारत के बाहर से आय',
    ),
    TaxPaidOutsideInd: amount('Tax paid outside India', 'भारत के बाहर भुगतान किया गया कर'),
    TaxPayableinInd: amount('Tax payable in India', 'भारत में देय कर'),
    DTAAReliefUs90or90A: text(
      'Relevant article of the treaty if relief is claimed under section 90 or 90A',
      'संधि का सुसंगत अनुच्छेद, यदि धारा 90 या 90क के अधीन राहत का दावा है',
      { length: 125 },
    ),
    TaxReliefinInd: amount('Tax relief available in India', 'भारत में उपलब्ध कर राहत'),
  }),
  TotalScheduleFSIIncType: part({
    IncFrmOutsideInd: amount('Total income from outside India', 'भारत के बाहर से कुल आय'),
    TaxPayableinInd: amount('Total tax payable in India', 'भारत में देय कुल कर'),
  }),
});
