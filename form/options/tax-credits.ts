import type { OptionList } from '../define';

/** Who can claim the tax credit: the person whose income it is (rules 37BA and 37-I). */
export const WHOSE_CREDIT: OptionList = {
  name: 'whoseCredit',
  options: [
    ['S', 'Own', 'स्वयं का', 'self'],
    ['O', "Another person's", 'अन्य व्यक्ति का'],
  ],
};
export const CREDIT = { own: 'S', ofAnother: 'O' } as const;

export const HEADS_OF_INCOME: OptionList = {
  name: 'headsOfIncome',
  options: [
    ['HP', 'House property', 'गृह संपत्ति'],
    ['BP', 'Business or profession', 'कारबार या वृत्ति', 'business; profession; कारबार; वृत्ति'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
    ['OS', 'Other sources', 'अन्य स्रोत', 'other; अन्य'],
    ['EI', 'Exempt income', 'छूट प्राप्त आय'],
  ],
};

/** The heads of income, or none for tax deducted from cash withdrawals, which are not income. */
export const HEADS_OR_NONE: OptionList = {
  name: 'headsOrNone',
  options: [
    ...HEADS_OF_INCOME.options,
    ['NA', 'None: tax on cash withdrawn (section 194N)', 'कोई नहीं: नकद निकासी पर कर (धारा 194ढ)'],
  ],
};
