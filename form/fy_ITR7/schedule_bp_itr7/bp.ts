/*
 * Declares the fields for business income in three parts: A for ordinary business, B for
 * speculative business and C for specified business under section 35AD. Part A starts from the
 * book profit, takes out what belongs to B, C, other heads or exempt income, and then adjusts the
 * rest for tax. B and C start from the profits taken out of A, and the three results meet in the
 * income of the head. Nothing is calculated here: the sums appear in labels, so a change to a
 * calculation must be matched in its label.
 */
import { amount, choice, entity, table, text, type OptionList } from '../../define';

/**
 * Common prefix of the paths below; the head's total sits at this path itself and the parts one
 * level under it.
 */
const PLACE = 'ITRForm7.ScheduleBP';

/**
 * The codes are the clause letters of section 35AD(5), so they must stay as they are even if a
 * label is reworded. A two-star hotel takes `aa`, and cold chain falls under the collective entry
 * `b`. Conditions of a clause are stated in the label: a hospital with 80 beds does not meet `ab`,
 * which asks for at least one hundred.
 */
const DED_US35ADSUB_SEC5: OptionList = {
  name: 'ded-us35adsub-sec5-82',
  options: [
    [
      'a',
      'Cross-country natural gas pipeline network, from 1.4.2007',
      'देशव्यापी प्राकृतिक गैस पाइपलाइन नेटवर्क, 1 अप्रैल 2007 से',
    ],
    [
      'aa',
      'Hotel of two-star or above category, from 1.4.2010',
      'दो सितारा या उससे ऊपर की श्रेणी का होटल, 1 अप्रैल 2010 से',
    ],
    [
      'ab',
      'Hospital with at least one hundred beds, from 1.4.2010',
      'कम से कम सौ बिस्तरों वाला अस्पताल, 1 अप्रैल 2010 से',
    ],
    [
      'ac',
      'Housing project for slum redevelopment or rehabilitation, from 1.4.2010',
      'मलिन बस्ती के पुनर्विकास या पुनर्वास की आवास परियोजना, 1 अप्रैल 2010 से',
    ],
    [
      'ad',
      'Housing project for affordable housing, from 1.4.2011',
      'किफ़ायती आवास की परियोजना, 1 अप्रैल 2011 से',
    ],
    ['ae', 'Production of fertilizer, from 1.4.2011', 'उर्वरक का उत्पादन, 1 अप्रैल 2011 से'],
    [
      'af',
      'Inland container depot or container freight station, from 1.4.2012',
      'अंतर्देशीय कंटेनर डिपो या कंटेनर माल स्टेशन, 1 अप्रैल 2012 से',
    ],
    [
      'ag',
      'Bee-keeping and production of honey and beeswax, from 1.4.2012',
      'मधुमक्खी पालन तथा शहद और मोम का उत्पादन, 1 अप्रैल 2012 से',
    ],
    [
      'ah',
      'Warehousing facility for storage of sugar, from 1.4.2012',
      'चीनी के भंडारण के लिए भांडागार सुविधा, 1 अप्रैल 2012 से',
    ],
    [
      'ai',
      'Slurry pipeline for the transportation of iron ore, from 1.4.2014',
      'लौह अयस्क के परिवहन के लिए स्लरी पाइपलाइन, 1 अप्रैल 2014 से',
    ],
    ['aj', 'Semi-conductor wafer fabrication unit, from 1.4.2014', 'अर्धचालक वेफ़र निर्माण यूनिट, 1 अप्रैल 2014 से'],
    ['ak', 'New infrastructure facility, from 1.4.2017', 'नई अवसंरचना सुविधा, 1 अप्रैल 2017 से'],
    [
      'b',
      'Any other specified business (cold chain, warehousing of agricultural produce, other pipelines), from 1.4.2009',
      'कोई अन्य विनिर्दिष्ट कारबार (शीत शृंखला, कृषि उपज का भांडागारण, अन्य पाइपलाइनें), 1 अप्रैल 2009 से',
    ],
  ],
};

/**
 * Each row pairs the nature of an exempt operating revenue with its amount, so different kinds
 * stay apart instead of being merged in one figure.
 */
export const OtherExmptIncDtls = table('OtherExmptIncDtls', `${PLACE}.OtherExmptIncDtls`, {
  OperatingRevenueName: text('Nature of the exempt operating revenue', 'छूट प्राप्त प्रचालन राजस्व की प्रकृति', {
    length: 125,
  }),
  OperatingRevenueAmt: amount('Amount', 'राशि'),
});

/**
 * One clause per row, so a taxpayer with two kinds of specified business, say a hotel and a
 * hospital, enters two rows: `aa` and `ab`.
 */
export const DedUs35ADSubSec5Dtls = table('DedUs35ADSubSec5Dtls', `${PLACE}.DedUs35ADSubSec5Dtls`, {
  DedUs35ADSubSec5: choice('Clause of section 35AD(5)', 'धारा 35कघ(5) का खंड', DED_US35ADSUB_SEC5),
});

/**
 * Numbers in the labels refer to lines of the form. With profit 1,000, speculative loss -100,
 * specified profit 200, receipts of other heads 50, no deemed business and exempt income 150, the
 * balance is 1,000 + 100 - 200 - 50 - 0 - 150 = 700. Expenses of 30 for other heads and 20 for
 * exempt income raise it to 750. Depreciation debited, 100, goes back on and the allowable 120
 * comes off, leaving 730. Additions of 70 and deductions of 50 then give an income of 750. A loss
 * taken out raises the balance, which is why those lines are signed.
 */
export const BusinessIncOthThanSpec = entity('BusinessIncOthThanSpec', `${PLACE}.BusinessIncOthThanSpec`, {
  ProfBfrTaxPL: amount(
    'Profit before tax as per profit and loss account (a loss is below zero)',
    'लाभ-हानि लेखे के अनुसार कर से पूर्व लाभ (हानि ऋणात्मक)',
    { signed: true },
  ),
  NetPLFromSpecBus: amount(
    'Net profit or loss from speculative business included in 1',
    '1 में शामिल सट्टा कारबार का शुद्ध लाभ या हानि',
    { signed: true },
  ),
  PLUs35AD: amount(
    'Net profit or loss from specified business under section 35AD included in 1',
    '1 में शामिल धारा 35कघ के अधीन विनिर्दिष्ट कारबार का शुद्ध लाभ या हानि',
    { signed: true },
  ),
  PLUs44sChapXIIG: amount(
    'Profit or loss included in 1 of a business whose income is deemed by sections 44AE, 44B, 44BB, 44BBA, 44BBB, 44D, 44DA, Chapter XII-G or the First Schedule',
    '1 में शामिल ऐसे कारबार का लाभ या हानि जिसकी आय धारा 44कङ, 44ख, 44खख, 44खखक, 44खखख, 44घ, 44घक, अध्याय 12छ या पहली अनुसूची के अधीन मानी जाती है',
    { signed: true },
  ),
  Balance: amount('Balance (1 - 2a - 2b - 3 - 4 - 5d)', 'शेष (1 - 2a - 2b - 3 - 4 - 5d)'),
  TotExpDebPL: amount('Total of these expenses', 'इन व्ययों का योग'),
  ExpExemptInc: amount(
    'Expenses debited to the profit and loss account which relate to exempt income',
    'लाभ-हानि लेखे में नामे डाले गए व्यय जो छूट प्राप्त आय से संबंधित हैं',
  ),
  AdjustedPL: amount('Adjusted profit or loss (6 + 7 + 8)', 'समायोजित लाभ या हानि (6 + 7 + 8)'),
  DepreciationDebited: amount(
    'Depreciation and amortisation debited to the profit and loss account',
    'लाभ-हानि लेखे में नामे डाला गया अवक्षयण और परिशोधन',
  ),
  DepreciationAllowed: amount(
    'Depreciation allowable under the Income-tax Act',
    'आयकर अधिनियम के अधीन अनुज्ञेय अवक्षयण',
  ),
  AfterDepreciation: amount(
    'Profit or loss after adjustment for depreciation',
    'अवक्षयण के समायोजन के बाद लाभ या हानि',
  ),
  DisallowedUs36: amount(
    'Amounts debited to the profit and loss account, to the extent disallowable under section 36',
    'लाभ-हानि लेखे में नामे डाली गई राशियाँ, जहाँ तक वे धारा 36 के अधीन अननुज्ञेय हैं',
  ),
  DisallowedUs37: amount(
    'The same under section 37',
    'लाभ-हानि लेखे में नामे डाली गई राशियाँ, जहाँ तक वे धारा 37 के अधीन अननुज्ञेय हैं',
  ),
  DisallowedUs40: amount(
    'The same under section 40',
    'लाभ-हानि लेखे में नामे डाली गई राशियाँ, जहाँ तक वे धारा 40 के अधीन अननुज्ञेय हैं',
  ),
  DisallowedUs40A: amount(
    'The same under section 40A',
    'लाभ-हानि लेखे में नामे डाली गई राशियाँ, जहाँ तक वे धारा 40क के अधीन अननुज्ञेय हैं',
  ),
  DisallowedUs43B: amount(
    'Amounts debited in this year but disallowable under section 43B (from this year also late payments to micro and small enterprises)',
    'इस वर्ष नामे डाली गई राशियाँ जो धारा 43ख के अधीन अननुज्ञेय हैं (इस वर्ष से सूक्ष्म और लघु उद्यमों को विलंब से किए गए भुगतान भी)',
  ),
  InterestToSmallEnterprises: amount(
    'Interest disallowable under section 23 of the Micro, Small and Medium Enterprises Development Act, 2006',
    'सूक्ष्म, लघु और मध्यम उद्यम विकास अधिनियम, 2006 की धारा 23 के अधीन अननुज्ञेय ब्याज',
  ),
  DeemIncUs41: amount(
    'Deemed income under section 41 (a liability or loss allowed earlier and now remitted or recovered)',
    'धारा 41 के अधीन आय मानी गई राशि (पहले अनुज्ञात दायित्व या हानि जो अब माफ या वसूल हुई)',
  ),
  DeemIncUs43CA: amount(
    'Deemed income under section 43CA (land or buildings held as stock and sold below stamp duty value)',
    'धारा 43गक के अधीन आय मानी गई राशि (स्टॉक के रूप में धारित भूमि या भवन, स्टाम्प शुल्क मूल्य से कम पर विक्रय)',
  ),
  DeemIncOtherSections: amount(
    'Deemed income under section 32AD, 33AB, 33ABA, 35ABA, 35ABB, 40A(3A) or 72A',
    'धारा 32कघ, 33कख, 33कखक, 35कखक, 35कखख, 40क(3क) या 72क के अधीन आय मानी गई राशि',
  ),
  OtherAdditions: amount(
    'Any other item of addition under sections 28 to 44DA',
    'धारा 28 से 44घक के अधीन जोड़ी जाने वाली कोई अन्य मद',
  ),
  NotInAccounts: amount(
    'Any other income not included in the profit and loss account, or any other expense not allowable',
    'कोई अन्य आय जो लाभ-हानि लेखे में शामिल नहीं है, या कोई अन्य व्यय जो अनुज्ञेय नहीं है',
  ),
  DeviationIncrease: amount(
    'Increase in profit because of income computation standards and valuation of stock (Schedule OA)',
    'आय संगणना मानकों और स्टॉक के मूल्यांकन के कारण लाभ में वृद्धि (अनुसूची ओए)',
  ),
  TotAdditions: amount('Total additions', 'जोड़ी जाने वाली राशियों का योग'),
  DedUs32PowerAssets: amount(
    'Deduction allowable under section 32(1)(iii) (assets of a power undertaking sold or scrapped)',
    'धारा 32(1)(iii) के अधीन अनुज्ञेय कटौती (विद्युत उपक्रम की बेची गई या कबाड़ में डाली गई आस्तियाँ)',
  ),
  Amt32AC: amount('Deduction allowable under section 32AC or 32AD', 'धारा 32कग या 32कघ के अधीन अनुज्ञेय कटौती'),
  DedUs35: amount(
    'Deduction under section 35, 35CCC or 35CCD in excess of the amount debited to the profit and loss account',
    'धारा 35, 35गगग या 35गगघ के अधीन कटौती, लाभ-हानि लेखे में नामे डाली गई राशि से अधिक',
  ),
  NowAllowedUs40: amount(
    'Amounts disallowed under section 40 in an earlier year but allowable in this year',
    'पिछले किसी वर्ष में धारा 40 के अधीन अननुज्ञात राशियाँ जो इस वर्ष अनुज्ञेय हैं',
  ),
  NowAllowedUs43B: amount(
    'Amounts disallowed under section 43B in an earlier year but allowable in this year',
    'पिछले किसी वर्ष में धारा 43ख के अधीन अननुज्ञात राशियाँ जो इस वर्ष अनुज्ञेय हैं',
  ),
  OtherDeductions: amount('Any other amount allowable as deduction', 'कटौती के रूप में अनुज्ञेय कोई अन्य राशि'),
  DeviationDecrease: amount(
    'Decrease in profit because of income computation standards and valuation of stock (Schedule OA)',
    'आय संगणना मानकों और स्टॉक के मूल्यांकन के कारण लाभ में कमी (अनुसूची ओए)',
  ),
  TotDeductions: amount('Total deductions', 'कुल कटौतियाँ'),
  Income: amount(
    'Income (profit after depreciation + additions - deductions)',
    'आय (अवक्षयण के बाद लाभ + जोड़ी जाने वाली राशियाँ - कटौतियाँ)',
  ),
  NetPL: amount(
    'Net profit or loss from business or profession other than speculative and specified business',
    'सट्टा और विनिर्दिष्ट कारबार से भिन्न कारबार या वृत्ति का शुद्ध लाभ या हानि',
  ),
  AgriculturalPart: amount(
    'Of this, agricultural under Rule 7, 7A, 7B or 8',
    'इसमें से, नियम 7, 7क, 7ख या 8 के अधीन कृषि आय',
    { signed: true },
  ),
  NetIncome: amount(
    'Net profit or loss from business or profession after applying Rule 7, 7A, 7B or 8 (a loss is below zero)',
    'नियम 7, 7क, 7ख या 8 लागू करने के बाद कारबार या वृत्ति का शुद्ध लाभ या हानि (हानि ऋणात्मक)',
  ),
});

/**
 * These receipts leave the business profit because they are taxed under another head. The two
 * dividend lines split other sources and are no further receipts: 500 may consist of 200 dividend
 * and 300 other. Virtual digital assets are entered net of cost, so receipts of 50 against a cost
 * of 80 give -30, hence `signed`. English labels reading "The same" lean on the first label and
 * make sense only after it.
 */
export const IncRecCredPLOthHeadDtls = entity('IncRecCredPLOthHeadDtls', `${PLACE}.IncRecCredPLOthHeadDtls`, {
  HouseProperty: amount(
    'Receipts credited to the profit and loss account that belong to another head: house property',
    'लाभ-हानि लेखे में जमा की गई प्राप्तियाँ जो किसी अन्य शीर्ष की हैं: गृह संपत्ति',
  ),
  CapitalGains: amount(
    'The same: capital gains',
    'लाभ-हानि लेखे में जमा की गई प्राप्तियाँ जो किसी अन्य शीर्ष की हैं: पूंजी अभिलाभ',
  ),
  OtherSources: amount(
    'The same: other sources',
    'लाभ-हानि लेखे में जमा की गई प्राप्तियाँ जो किसी अन्य शीर्ष की हैं: अन्य स्रोत',
  ),
  Dividend: amount('Of this: dividend income', 'इसमें से: लाभांश आय'),
  OtherThanDividend: amount('Of this: other than dividend income', 'इसमें से: लाभांश से भिन्न आय'),
  Us115BBH: amount(
    'Receipts from virtual digital assets (section 115BBH), less their cost of acquisition',
    'आभासी डिजिटल आस्तियों से प्राप्तियाँ (धारा 115खखज), उनके अर्जन की लागत घटाकर',
    { signed: true },
  ),
});

/**
 * The three kinds of exempt income add up to the total, for example 100 + 40 + 10 = 150. That
 * total is what the balance of part A takes off as 5d; taking off the parts as well would count
 * them twice.
 */
export const IncCredPL = entity('IncCredPL', `${PLACE}.IncCredPL`, {
  FirmShareInc: amount(
    'Exempt income credited to the profit and loss account: share of income from firms',
    'लाभ-हानि लेखे में जमा की गई छूट प्राप्त आय: फर्मों की आय में हिस्सा',
  ),
  AOPBOISharInc: amount(
    'The same: share of income from associations of persons or bodies of individuals',
    'लाभ-हानि लेखे में जमा की गई छूट प्राप्त आय: व्यक्तियों के संगमों या व्यष्टियों के निकायों की आय में हिस्सा',
  ),
  OthExempInc: amount(
    'The same: any other exempt income',
    'लाभ-हानि लेखे में जमा की गई छूट प्राप्त आय: कोई अन्य छूट प्राप्त आय',
  ),
  TotExempInc: amount('Total exempt income', 'कुल छूट प्राप्त आय'),
});

/**
 * The dividend is a share of an amount given elsewhere, so it must not be added to it. The name
 * differs from the table `OtherExmptIncDtls` by its last letter only.
 */
export const OtherExmptIncDtl = entity('OtherExmptIncDtl', `${PLACE}.OtherExmptIncDtl`, {
  OperatingDividendAmt: amount('Of this: operating dividend', 'इसमें से: प्रचालन लाभांश'),
});

/**
 * Counterpart of the receipts of other heads, with the opposite effect: an expense of 40 for house
 * property had lowered the book profit by 40 and is added back. The line for virtual digital
 * assets leaves out their cost, which the receipts line has already deducted. Three further field
 * names are shared with that entity, so refer to them through the entity.
 */
export const ExpDebToPLOthHeads = entity('ExpDebToPLOthHeads', `${PLACE}.ExpDebToPLOthHeads`, {
  HouseProperty: amount(
    'Expenses debited to the profit and loss account that belong to another head: house property',
    'लाभ-हानि लेखे में नामे डाले गए व्यय जो किसी अन्य शीर्ष के हैं: गृह संपत्ति',
  ),
  CapitalGains: amount(
    'The same: capital gains',
    'लाभ-हानि लेखे में नामे डाले गए व्यय जो किसी अन्य शीर्ष के हैं: पूंजी अभिलाभ',
  ),
  OtherSources: amount(
    'The same: other sources',
    'लाभ-हानि लेखे में नामे डाले गए व्यय जो किसी अन्य शीर्ष के हैं: अन्य स्रोत',
  ),
  Us115BBH: amount(
    'Expenses for virtual digital assets (section 115BBH), other than their cost of acquisition',
    'आभासी डिजिटल आस्तियों के लिए व्यय (धारा 115खखज), उनके अर्जन की लागत से भिन्न',
  ),
});

/**
 * The book result of such businesses leaves part A through `PLUs44sChapXIIG`, and the profit
 * deemed by law takes its place. Goods carriages under section 44AE are kept apart from the other
 * sections.
 */
export const DeemedProfitBusUs = entity('DeemedProfitBusUs', `${PLACE}.DeemedProfitBusUs`, {
  Section44AE: text(
    'Profits deemed under section 44AE (goods carriages)',
    'धारा 44कङ के अधीन लाभ मानी गई राशि (माल वाहन)',
    { length: 125 },
  ),
  OtherSections: text(
    'Profits deemed under section 44B, 44BB, 44BBA, 44BBB, 44D, 44DA, Chapter XII-G or the First Schedule',
    'धारा 44ख, 44खख, 44खखक, 44खखख, 44घ, 44घक, अध्याय 12छ या पहली अनुसूची के अधीन लाभ मानी गई राशि',
    { length: 125 },
  ),
});

/**
 * Part B begins with the amount taken out of part A at 2a, so both must agree. Book loss -100,
 * additions 30 and deductions 10 give -100 + 30 - 10 = -80.
 */
export const SpecBusinessInc = entity('SpecBusinessInc', `${PLACE}.SpecBusinessInc`, {
  NetPLFrmSpecBus: amount(
    'Net profit or loss from speculative business as per profit and loss account (2a of part A)',
    'लाभ-हानि लेखे के अनुसार सट्टा कारबार का शुद्ध लाभ या हानि (भाग क की पंक्ति 2a)',
  ),
  AdditionUs28to44DA: amount(
    'Additions in accordance with sections 28 to 44DA',
    'धारा 28 से 44घक के अनुसार जोड़ी जाने वाली राशियाँ',
  ),
  DeductUs28to44DA: amount(
    'Deductions in accordance with sections 28 to 44DA',
    'धारा 28 से 44घक के अनुसार कटौतियाँ',
  ),
  AdjustedPLFrmSpecuBus: amount('Profit or loss from speculative business', 'सट्टा कारबार का लाभ या हानि'),
});

/**
 * Part C begins with the amount taken out at 2b and has two stages, because the section 35AD
 * deduction comes last. Book profit 200 plus additions 20 less deductions 50 gives 170; a section
 * 35AD deduction of 300 then leaves -130. Putting that deduction among the general ones as well
 * would count it twice.
 */
export const SpecifiedInc = entity('SpecifiedInc', `${PLACE}.SpecifiedInc`, {
  NetPL: amount(
    'Net profit or loss from specified business as per profit and loss account (2b of part A)',
    'लाभ-हानि लेखे के अनुसार विनिर्दिष्ट कारबार का शुद्ध लाभ या हानि (भाग क की पंक्ति 2b)',
  ),
  Additions: amount(
    'Additions in accordance with sections 28 to 44DA',
    'धारा 28 से 44घक के अनुसार जोड़ी जाने वाली राशियाँ',
  ),
  Deductions: amount(
    'Deductions in accordance with sections 28 to 44DA (other than under section 35AD)',
    'धारा 28 से 44घक के अनुसार कटौतियाँ (धारा 35कघ से भिन्न)',
  ),
  BeforeUs35AD: amount('Profit or loss from specified business', 'विनिर्दिष्ट कारबार का लाभ या हानि'),
  DeductionUs35AD: amount('Deduction in accordance with section 35AD(1)', 'धारा 35कघ(1) के अनुसार कटौती'),
  NetIncome: amount(
    'Income from specified business (a loss is below zero)',
    'विनिर्दिष्ट कारबार से आय (हानि ऋणात्मक)',
  ),
});

/**
 * A loss of B or C counts as nil here and does not reduce the income of A: with A 600, B -80 and C
 * 50 the head comes to 650, not 570. The label gives A no such floor.
 */
export const ScheduleBP = entity('ScheduleBP', PLACE, {
  IncomeOfHead: amount(
    'Income chargeable under the head "Profits and gains of business or profession" (A + B + C; a loss of B or C counts nil)',
    'शीर्ष "कारबार या वृत्ति के लाभ और अभिलाभ" के अधीन प्रभार्य आय (A + B + C; B या C में हानि हो तो शून्य)',
  ),
});
