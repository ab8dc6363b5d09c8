import { amount, choice, nested, part, table, text, type OptionList } from '../../define';
import { PAN } from '../../formats';

const PLACE = 'ITRForm7.SchedulePTI';

const PTISECTION: OptionList = {
  name: 'ptisection-90',
  options: [
    ['115UA', 'Business trust', 'कारबार न्यास'],
    ['115UB', 'Investment fund', 'विनिधान निधि'],
    ['115TCA', 'Securitisation trust', 'प्रतिभूतिकरण न्यास'],
    ['115U', 'Venture capital company or fund', 'जोखिम पूंजी कंपनी या निधि'],
  ],
};

const NEW_HEAD_OF_INCOME: OptionList = {
  name: 'new-head-of-income-90',
  options: [
    ['HP', 'House property', 'गृह संपत्ति'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
    ['OS', 'Other sources', 'अन्य स्रोत'],
    ['EI', 'Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'],
  ],
};

export const Sec23FBB = table('Sec23FBB', `${PLACE}.Sec23FBB`, {
  SchedulePTIDtls: part({
    PTISection: choice('Investment entity covered by section', 'विनिधान इकाई पर लागू धारा', PTISECTION),
    BusinessName: text('Name of business trust / investment fund', 'कारबार न्यास या विनिधान निधि का नाम', {
      length: 125,
    }),
    BusinessPAN: text('PAN of the business trust / investment fund', 'कारबार न्यास या विनिधान निधि का पैन', {
      format: PAN,
    }),
  }),
  NewSchPTI: part({
    NewHeadOfIncome: choice('Head of income', 'आय का शीर्ष', NEW_HEAD_OF_INCOME),
    NewHeadOfIncome_1: text('Second head of income', 'आय का दूसरा शीर्ष', { length: 125 }),
    NewHeadOfIncome_2: text('Third head of income', 'आय का तीसरा शीर्ष', { length: 125 }),
    NewHeadOfIncome_3: text('Fourth head of income', 'आय का चौथा शीर्ष', { length: 125 }),
  }),
  IncOthSrcDiv115O: part({
    CurrYrAmountOfInc: amount('Other sources: dividend', 'अन्य स्रोत: लाभांश'),
    TDSAmount: amount('TDS', 'टीडीएस'),
  }),
  IncOthSrcOth: part({
    CurrYrAmountOfInc: amount('Other sources: others', 'अन्य स्रोत: अन्य आय'),
    TDSAmount: amount('TDS', 'टीडीएस'),
  }),
  ShortTermCG111A: part({
    CurrYrAmountOfInc: amount('Capital gains, short term: section 111A', 'अल्पकालिक पूंजी अभिलाभ: धारा 111क'),
    ShareOfCurrYrLoss: amount('Share of loss', 'हानि का हिस्सा'),
    TDSAmount: amount('TDS', 'टीडीएस'),
    AmountOfInc: amount(
      'Short term, section 111A: net income or loss',
      'अल्पकालिक पूंजी अभिलाभ, धारा 111क: शुद्ध आय या हानि',
    ),
  }),
  ShortTermCGOth: part({
    CurrYrAmountOfInc: amount('Capital gains, short term: others', 'अल्पकालिक पूंजी अभिलाभ: अन्य'),
    ShareOfCurrYrLoss: amount('Share of loss', 'हानि का हिस्सा'),
    TDSAmount: amount('TDS', 'टीडीएस'),
    AmountOfInc: amount('Short term, others: net income or loss', 'अल्पकालिक पूंजी अभिलाभ, अन्य: शुद्ध आय या हानि'),
  }),
  LongTermCG112A: part({
    CurrYrAmountOfInc: amount('Capital gains, long term: section 112A', 'दीर्घकालिक पूंजी अभिलाभ: धारा 112क'),
    ShareOfCurrYrLoss: amount('Share of loss', 'हानि का हिस्सा'),
    TDSAmount: amount('TDS', 'टीडीएस'),
    AmountOfInc: amount(
      'Long term, section 112A: net income or loss',
      'दीर्घकालिक पूंजी अभिलाभ, धारा 112क: शुद्ध आय या हानि',
    ),
  }),
  LongTermCGOth: part({
    CurrYrAmountOfInc: amount(
      'Capital gains, long term: sections other than 112A',
      'दीर्घकालिक पूंजी अभिलाभ: धारा 112क से भिन्न धाराएँ',
    ),
    ShareOfCurrYrLoss: amount('Share of loss', 'हानि का हिस्सा'),
    TDSAmount: amount('TDS', 'टीडीएस'),
    AmountOfInc: amount(
      'Long term, other sections: net income or loss',
      'दीर्घकालिक पूंजी अभिलाभ, अन्य धाराएँ: शुद्ध आय या हानि',
    ),
  }),
  HousepropertyPTI: part({
    CurrYrAmountOfInc: amount('House property', 'गृह संपत्ति'),
    ShareOfCurrYrLoss: amount('Share of loss', 'हानि का हिस्सा'),
    TDSAmount: amount('TDS', 'टीडीएस'),
    AmountOfInc: amount('House property: net income or loss', 'गृह संपत्ति: शुद्ध आय या हानि'),
  }),
  NewCapGainPTI: part({
    CurrYrAmountOfInc: amount('Capital gains', 'पूंजी अभिलाभ'),
    ShareOfCurrYrLoss: amount('Capital gains: share of loss', 'पूंजी अभिलाभ: हानि का हिस्सा'),
  }),
  NewShortTermPTI: part({
    CurrYrAmountOfInc: amount('Short term', 'अल्पकालिक पूंजी अभिलाभ'),
    ShareOfCurrYrLoss: amount('Short term: share of loss', 'अल्पकालिक पूंजी अभिलाभ: हानि का हिस्सा'),
  }),
  NewLongTermPTI: part({
    CurrYrAmountOfInc: amount('Long term', 'दीर्घकालिक पूंजी अभिलाभ'),
    ShareOfCurrYrLoss: amount('Long term: share of loss', 'दीर्घकालिक पूंजी अभिलाभ: हानि का हिस्सा'),
  }),
  NewOtherSourcesPTI: part({ CurrYrAmountOfInc: amount('Other sources', 'अन्य स्रोत') }),
  NewIncClaimedToBeExemptPTI: part({
    CurrYrAmountOfInc: amount('Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'),
  }),
  SecBIncExmptDtl: nested(
    ['', ''],
    {
      SectionCode: text('Exempt under section', 'छूट की धारा', { length: 125 }),
      CurrYrAmountOfInc: amount('Income', 'आय'),
      TDSAmount: amount('TDS', 'टीडीएस'),
    },
    { table: 'SecBIncExmptDtl' },
  ),
});
