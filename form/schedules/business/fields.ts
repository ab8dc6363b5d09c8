/**
 * Ordinary business, without speculation and specified business: from the profit in the accounts to the taxable income.
 */
import { days, goodsCarriages, limits, portions, terms } from '../../../law/year';
import { amount, en, entity, hi, table, text, yesNo } from '../../define';

/**
 * Start of all paths below. `ScheduleBP` at the end uses it without a suffix, so its field lies
 * directly at this place, beside the groups of the other entities.
 */
const PLACE = 'ITRForm7.ScheduleBP';

/**
 * The fields follow the computation: other businesses and other heads leave the profit, the
 * depreciation of the accounts gives way to the allowable one, then additions and deductions
 * apply. If the accounts took off 100 and the Act allows 150, a profit of 1,000 becomes 950. Some
 * amounts return in a later year: an unpaid bonus of 10,000 is added through `DisallowedUs43B` and
 * comes off through `NowAllowedUs43B` once it is paid. Signed fields accept a loss.
 * `HoldsOtherHeads` is marked `json: false`, as it is a question to the user. A new field has no
 * effect until a statement or rule uses it.
 */
export const OrdinaryBusiness = entity('BusinessIncOthThanSpec', `${PLACE}.BusinessIncOthThanSpec`, {
  ProfBfrTaxPL: amount(
    'Profit before tax by the profit and loss account',
    'लाभ-हानि लेखे के अनुसार कर से पूर्व लाभ',
    {
      signed: true,
      help: [
        'Enter the profit of the business taxed here (a loss with a minus, 0 without a business), not of the whole organisation or a social club’s from its members. What a trade association earned by paid services to members is taxed. Losses get a minus below, too.',
        'केवल यहाँ कर योग्य कारबार का लाभ भरें (हानि माइनस के साथ, कारबार न हो तो 0), न पूरे संगठन का, न सामाजिक क्लब का अपने सदस्यों से हुआ लाभ। व्यापार संगम को सदस्यों की सशुल्क सेवाओं से जो लाभ हुआ, उस पर कर लगता है। नीचे भी हानि माइनस के साथ भरें।',
      ],
    },
  ),
  /** Only the user knows what the profit in the accounts includes. */
  HoldsOtherHeads: yesNo(
    'Does this profit also hold income and costs of other schedules, such as rent or interest?',
    'क्या इस लाभ में अन्य अनुसूचियों की आय और व्यय भी हैं, जैसे किराया या ब्याज?',
    {
      json: false,
      countedBefore: 'IncCredPL_Temp_OthExempInc',
      help: [
        'If so, lines 3 and 7 take them out. Change to 0 there what these accounts do not hold, and enter their capital gains in line 3b yourself.',
        'यदि हाँ, तो पंक्ति 3 और 7 उन्हें अलग करती हैं। वहाँ की जो राशि इस लेखे में नहीं है, उसे 0 कर दें, और इस लेखे के पूंजी अभिलाभ पंक्ति 3b में स्वयं भरें।',
      ],
    },
  ),
  NetPLFromSpecBus: amount('Profit of speculative business', 'सट्टा कारबार का लाभ', { signed: true }),
  PLUs35AD: amount(
    'Profit of specified business under section 35AD',
    'धारा 35कघ के अधीन विनिर्दिष्ट कारबार का लाभ',
    { signed: true },
  ),
  PLUs44sChapXIIG: amount(
    'Profit of business whose income is deemed',
    'ऐसे कारबार का लाभ जिसकी आय अनुमान से तय होती है',
    {
      signed: true,
      help: [
        'Sections 44AE, 44B, 44BB, 44BBA, 44BBB, 44D, 44DA, Chapter XII-G and the First Schedule',
        'धारा 44कङ, 44ख, 44खख, 44खखक, 44खखख, 44घ, 44घक, अध्याय 12छ और पहली अनुसूची',
      ],
    },
  ),
  Balance: amount('Profit of this business', 'इस कारबार का लाभ'),
  TotExpDebPL: amount('Expenses that belong to other heads', 'अन्य शीर्षों के व्यय'),
  ExpExemptInc: amount('Expenses that relate to exempt income', 'छूट प्राप्त आय से संबंधित व्यय', {
    help: ['Section 14A, rule 8D', 'धारा 14क, नियम 8घ'],
  }),
  AdjustedPL: amount('Adjusted profit', 'समायोजित लाभ'),
  DepreciationDebited: amount('Depreciation by the accounts', 'लेखे में नामे डाला गया अवक्षयण', {
    help: [
      'Enter that of this business alone, without what other lines hold.',
      'केवल इस कारबार का अवक्षयण भरें, अन्य पंक्तियों में आ चुका अवक्षयण छोड़कर।',
    ],
  }),
  DepreciationAllowed: amount(
    'Depreciation allowable under the Income-tax Act',
    'आयकर अधिनियम के अधीन अनुज्ञेय अवक्षयण',
    {
      help: [
        `Enter that of this business, usually ${portions.depreciation.furnitureAndBuildings}% of written-down value for furniture and non-residential buildings, ${portions.depreciation.machines}% for machines and cars, ${portions.depreciation.computers}% for computers. New assets used under ${terms.daysForFullDepreciation} days get half. Leave out assets whose cost was claimed as application of income under section 11 or 10(23C)(iv) to (via) (section 11(6)). For a school or hospital that was exempt under section 10(23C)(iiiab) to (iiiae), these rates apply to the book value of its assets.`,
        `इस कारबार का अवक्षयण भरें, प्रायः फ़र्नीचर और गैर-आवासीय भवनों पर अवलिखित मूल्य का ${portions.depreciation.furnitureAndBuildings} %, मशीनों और कारों पर ${portions.depreciation.machines} %, कंप्यूटरों पर ${portions.depreciation.computers} %। ${terms.daysForFullDepreciation} दिन से कम काम आई नई आस्तियों पर आधा मिलता है। वे आस्तियाँ छोड़ दें जिनकी लागत का धारा 11 या 10(23ग)(iv) से (viक) के अधीन आय के उपयोजन के रूप में दावा किया गया (धारा 11(6))। जिस विद्यालय या अस्पताल को धारा 10(23ग)(iiiकख) से (iiiकङ) के अधीन छूट थी, उसके लिए ये दरें आस्तियों के बही मूल्य पर लगती हैं।`,
      ],
    },
  ),
  AfterDepreciation: amount('Profit after depreciation', 'अवक्षयण के बाद लाभ'),

  DisallowedUs36: amount('Not allowable under section 36', 'धारा 36 के अधीन अननुज्ञेय', {
    help: [
      `For instance employees' provident fund contributions paid after the ${terms.dayOfProvidentFund}th of the next month, or provisions for doubtful debts`,
      `जैसे भविष्य निधि में कर्मचारियों के अंशदान जो अगले महीने की ${terms.dayOfProvidentFund} तारीख के बाद जमा किए गए, या संदिग्ध ऋणों के प्रावधान`,
    ],
  }),
  DisallowedUs37: amount('Not allowable under section 37', 'धारा 37 के अधीन अननुज्ञेय', {
    help: ['Capital or personal expenses, penalties, donations', 'पूंजीगत या वैयक्तिक व्यय, शास्तियाँ, संदान'],
  }),
  DisallowedUs40: amount('Not allowable under section 40', 'धारा 40 के अधीन अननुज्ञेय', {
    help: [
      `Of the payments in these accounts from which tax had to be deducted but was not, enter ${portions.withoutTaxDeducted}% of those to residents (such as to a professional above ${en(limits.paidWithoutTax.professional)} a year, or a contractor above ${en(limits.paidWithoutTax.contractorAtOnce)} at once or ${en(limits.paidWithoutTax.contractor)} a year), and all of those to non-residents. The same holds if it was deducted, but not paid to the Government by the due date of this return. Leave out a payment if Form 26A shows that its receiver had paid the tax on it by then.`,
      `इन लेखाओं के जिन भुगतानों से टीडीएस काटना था, पर काटा नहीं गया, उनमें से अनिवासियों का पूरा भुगतान और निवासियों के भुगतान का ${portions.withoutTaxDeducted} % भरें (जैसे वृत्तिक को वर्ष में ${hi(limits.paidWithoutTax.professional)} से अधिक, ठेकेदार को एक बार में ${hi(limits.paidWithoutTax.contractorAtOnce)} या वर्ष में ${hi(limits.paidWithoutTax.contractor)} से अधिक)। यही तब भी लागू है जब टीडीएस काटा गया, पर इस विवरणी की नियत तारीख तक सरकार को चुकाया नहीं गया। वह भुगतान न भरें जिस पर, प्रपत्र 26क के अनुसार, पाने वाले ने तब तक कर चुका दिया था।`,
    ],
  }),
  DisallowedUs40A: amount('Not allowable under section 40A', 'धारा 40क के अधीन अननुज्ञेय', {
    help: [
      `Cash payments above ${en(limits.cashPayments)} to one person in a day, excessive payments to related persons, provisions for gratuity not yet due`,
      `एक दिन में एक व्यक्ति को ${hi(limits.cashPayments)} से अधिक के नकद भुगतान, संबंधित व्यक्तियों को अत्यधिक भुगतान, अभी देय न हुई ग्रेच्युटी के प्रावधान`,
    ],
  }),
  DisallowedUs43B: amount('Not paid in time, section 43B', 'समय पर भुगतान नहीं, धारा 43ख', {
    help: [
      `Enter what micro and small enterprises were owed on ${en(days.yearEnds)} and not paid in time, and taxes, employer's provident fund, bonus, leave pay and interest to banks or finance companies unpaid when the return was due. In time means as agreed, within ${terms.daysToPaySmallEnterprises.atMost} days at most (${terms.daysToPaySmallEnterprises.notAgreed} if nothing was agreed).`,
      `सूक्ष्म और लघु उद्यमों की वे राशियाँ भरें जो ${hi(days.yearEnds)} को देय थीं और समय पर नहीं चुकाई गईं, और वे कर, भविष्य निधि में नियोक्ता का अंशदान, बोनस, छुट्टी का वेतन, और बैंकों या वित्त कंपनियों का ब्याज जो विवरणी की नियत तारीख तक नहीं चुकाए गए। समय पर का अर्थ है सहमति के अनुसार, अधिकतम ${terms.daysToPaySmallEnterprises.atMost} दिन में (सहमति न हो तो ${terms.daysToPaySmallEnterprises.notAgreed})।`,
    ],
  }),
  InterestToSmallEnterprises: amount(
    'Interest to micro, small and medium enterprises for late payment',
    'विलंबित भुगतान पर सूक्ष्म, लघु और मध्यम उद्यमों को ब्याज',
    {
      help: [
        'Section 23 of the Micro, Small and Medium Enterprises Development Act, 2006',
        'सूक्ष्म, लघु और मध्यम उद्यम विकास अधिनियम, 2006 की धारा 23',
      ],
    },
  ),
  DeemIncUs41: amount(
    'Liabilities remitted and losses recovered, section 41',
    'माफ हुए दायित्व और वसूल हुई हानियाँ, धारा 41',
    {
      help: ['Only what the accounts do not credit', 'केवल वह जो लेखे में जमा नहीं है'],
    },
  ),
  DeemIncUs43CA: amount(
    'Land or buildings of the stock sold below stamp duty value, section 43CA',
    'स्टॉक की भूमि या भवन का स्टाम्प शुल्क मूल्य से कम पर विक्रय, धारा 43गक',
    {
      help: [
        `The difference, where that value is above ${100 + portions.abovePrice}% of the price`,
        `अंतर, जब वह मूल्य विक्रय मूल्य के ${100 + portions.abovePrice} % से अधिक हो`,
      ],
    },
  ),
  DeemIncOtherSections: amount('Income deemed by other sections', 'अन्य धाराओं के अधीन मानी गई आय', {
    help: [
      'Sections 32AD, 33AB, 33ABA, 35ABA, 35ABB, 40A(3A) and 72A',
      'धारा 32कघ, 33कख, 33कखक, 35कखक, 35कखख, 40क(3क) और 72क',
    ],
  }),
  OtherAdditions: amount('Other additions under sections 28 to 44DA', 'धारा 28 से 44घक के अधीन अन्य जोड़'),
  NotInAccounts: amount(
    'Income missing in the accounts, and other expenses not allowable',
    'लेखे में न आई आय, और अन्य अननुज्ञेय व्यय',
  ),
  DeviationIncrease: amount(
    'Increase by computation standards and valuation of stock',
    'संगणना मानकों और स्टॉक के मूल्यांकन से वृद्धि',
  ),
  TotAdditions: amount('Additions', 'जोड़ी जाने वाली राशियाँ'),

  DedUs32PowerAssets: amount(
    'Assets of a power undertaking sold or scrapped, section 32(1)(iii)',
    'विद्युत उपक्रम की बेची या कबाड़ की गई आस्तियाँ, धारा 32(1)(iii)',
  ),
  Amt32AC: amount('Investment in plant, section 32AC or 32AD', 'संयंत्र में विनिधान, धारा 32कग या 32कघ', {
    help: ['Ended in earlier years', 'पिछले वर्षों में समाप्त'],
  }),
  DedUs35: amount(
    'Research and training beyond the accounts, section 35, 35CCC or 35CCD',
    'अनुसंधान और प्रशिक्षण, लेखे से अधिक, धारा 35, 35गगग या 35गगघ',
  ),
  NowAllowedUs40: amount(
    'Disallowed earlier under section 40, allowable now',
    'धारा 40 के अधीन पहले अननुज्ञात, अब अनुज्ञेय',
  ),
  NowAllowedUs43B: amount(
    'Disallowed earlier under section 43B, paid now',
    'धारा 43ख के अधीन पहले अननुज्ञात, अब चुकाई गई राशि',
  ),
  OtherDeductions: amount('Any other amount allowable', 'कोई अन्य अनुज्ञेय राशि', {
    help: [
      'Nothing that was claimed as application of income',
      'वह नहीं जिसका आय के उपयोजन के रूप में दावा किया गया',
    ],
  }),
  DeviationDecrease: amount(
    'Decrease by computation standards and valuation of stock',
    'संगणना मानकों और स्टॉक के मूल्यांकन से कमी',
  ),
  TotDeductions: amount('Deductions', 'कटौतियाँ'),
  Income: amount('Income', 'आय'),
  NetPL: amount('Net profit', 'शुद्ध लाभ'),
  AgriculturalPart: amount(
    'Agricultural part under rule 7, 7A, 7B or 8',
    'नियम 7, 7क, 7ख या 8 के अधीन कृषि आय',
    {
      signed: true,
      help: [
        'Own produce that is processed, such as tea, rubber or coffee',
        'स्वयं की उपज जिसका प्रसंस्करण होता है, जैसे चाय, रबड़ या कॉफ़ी',
      ],
    },
  ),
  NetIncome: amount(
    'Income from business other than speculative and specified business',
    'सट्टा और विनिर्दिष्ट कारबार से भिन्न कारबार की आय',
  ),
});

/**
 * Income that is credited in these accounts but belongs to other schedules, and therefore has to
 * leave the business profit. Capital gains count with the profit they left in the accounts: land
 * bought for 700 and sold for 900 is entered as 200. `Dividend` and `OtherThanDividend` divide up
 * the other sources, while `InScheduleVC` is a part of the latter and must not be added to it: of
 * 500, 200 may be contributions that stand in Schedule VC. Digital assets are signed, because
 * receipts of 100 less a cost of 130 leave -30.
 */
export const IncRecCredPLOthHeadDtls = entity('IncRecCredPLOthHeadDtls', `${PLACE}.IncRecCredPLOthHeadDtls`, {
  HouseProperty: amount('Receipts of house property', 'गृह संपत्ति की प्राप्तियाँ'),
  CapitalGains: amount('Capital gains', 'पूंजी अभिलाभ', {
    help: ['The profit on them in these accounts, not the price.', 'इन लेखाओं में उनका लाभ, न कि विक्रय मूल्य।'],
  }),
  OtherSources: amount('Receipts of other sources', 'अन्य स्रोतों की प्राप्तियाँ'),
  Dividend: amount('Dividends', 'लाभांश'),
  OtherThanDividend: amount('Interest, contributions and others', 'ब्याज, अंशदान और अन्य'),
  InScheduleVC: amount(
    'Of this, contributions that stand in Schedule VC',
    'इसमें से वे अंशदान जो अनुसूची वीसी में हैं',
    { json: false, countedBefore: 'IncCredPL_Temp_OthExempInc' },
  ),
  Us115BBH: amount(
    'Receipts from virtual digital assets less their cost',
    'आभासी डिजिटल आस्तियों की प्राप्तियाँ, लागत घटाकर',
    { signed: true },
  ),
});

/**
 * Exempt income that the accounts credit. It has to leave the profit, or it would be taxed here
 * after all: with a firm's share of 200 in a profit of 1,000, 800 remains. A share from an
 * association belongs here only if the association itself is taxed on it; it may still raise the
 * rate, which is why the help sends it to Part B-TI as well. The check named in `HoldsOtherHeads`
 * and `InScheduleVC` starts with the name of this entity, but is written there as plain text, so
 * the compiler does not point to those places when the name changes.
 */
export const IncCredPL = entity('IncCredPL', `${PLACE}.IncCredPL`, {
  FirmShareInc: amount('Share of income from firms', 'फर्मों की आय में हिस्सा'),
  AOPBOISharInc: amount(
    'Share of income from associations of persons or bodies of individuals',
    'व्यक्तियों के संगमों या व्यष्टियों के निकायों की आय में हिस्सा',
    {
      help: [
        'Enter it only if the association itself is taxed on it (section 86). If that association paid less than the maximum marginal rate, enter the share in line 12 of Part B-TI, too, where there is one: it raises the rate.',
        'इसे केवल तब भरें जब उस पर संगम स्वयं कर देता है (धारा 86)। यदि उस संगम ने अधिकतम सीमांत दर से कम कर दिया, तो हिस्सा भाग ख-टीआई की पंक्ति 12 में भी भरें, यदि वह पंक्ति है: उससे दर बढ़ती है।',
      ],
    },
  ),
  OthExempInc: amount('Any other exempt income', 'कोई अन्य छूट प्राप्त आय'),
  TotExempInc: amount('Exempt income', 'छूट प्राप्त आय'),
});

/**
 * A single amount, while the table below with nearly the same name holds free rows; mind the last
 * letter when importing. What decides is who bore the tax. A dividend of 1,000 on which the
 * company itself paid tax under section 115-O is exempt and belongs here. If the company deducted
 * tax from the 1,000 instead, that was tax of the receiver, so the dividend is taxable and belongs
 * to the other sources. Entering it here would take it out of the business profit as exempt.
 */
export const OtherExmptIncDtl = entity('OtherExmptIncDtl', `${PLACE}.OtherExmptIncDtl`, {
  OperatingDividendAmt: amount('Dividends taxed with the company', 'लाभांश जिन पर कंपनी ने कर चुकाया', {
    help: [
      'Enter only dividends on which the company itself paid the tax (section 115-O). Those from which it deducted tax are taxable.',
      'केवल वे लाभांश भरें जिन पर कंपनी ने स्वयं कर चुकाया (धारा 115ण)। जिनसे उसने कर काटा, वे कर योग्य हैं।',
    ],
  }),
});

/**
 * Exempt income that has no field of its own, one row for each nature. Despite the names of the
 * columns, the first is a description of up to 125 characters, and neither is limited to operating
 * revenue. The amount is not signed, unlike that of the reserves in the balance sheet: a row
 * states an income to be taken out of the profit, such as 300 of one nature and 200 of another.
 */
export const OtherExmptIncDtls = table('OtherExmptIncDtls', `${PLACE}.OtherExmptIncDtls`, {
  OperatingRevenueName: text('Nature', 'प्रकृति', { length: 125 }),
  OperatingRevenueAmt: amount('Amount', 'राशि'),
});

/**
 * Counterpart of `IncRecCredPLOthHeadDtls`: once the income of another head leaves the profit, its
 * expenses must be added back, or they would still lower the business income. If a profit of 1,000
 * includes rent of 300 and repairs of 80 for the rented house, the business alone made 1,000 - 300
 * + 80 = 780. For digital assets the cost stays out, because the receipts there are already
 * entered less their cost. With receipts of 100, a cost of 60 and a fee of 5, that field holds 40
 * and this one 5; entering 65 here would add the cost back a second time.
 */
export const ExpDebToPLOthHeads = entity('ExpDebToPLOthHeads', `${PLACE}.ExpDebToPLOthHeads`, {
  HouseProperty: amount('Expenses for house property', 'गृह संपत्ति के व्यय'),
  CapitalGains: amount('Expenses for capital gains', 'पूंजी अभिलाभ के व्यय'),
  OtherSources: amount('Expenses for other sources', 'अन्य स्रोतों के व्यय'),
  Us115BBH: amount('Expenses for virtual digital assets', 'आभासी डिजिटल आस्तियों के व्यय', {
    help: ['Without their cost; not deductible anywhere', 'लागत के बिना; कहीं कटौती योग्य नहीं'],
  }),
});

/**
 * These profits replace the actual ones of the accounts. The actual profit goes out through
 * `PLUs44sChapXIIG` and the deemed one comes in here: with 500 in the accounts and 300 deemed, 300
 * is taxed. A rule in deemed-income.ts warns if the first is above 0 and both fields here come to
 * 0. For goods carriages a part of a month counts as a whole one, so three and a half months make
 * four. A heavy carriage is charged for its whole weight, not just for the tons above the limit.
 * The figures come from law/year, so the help follows them.
 */
export const DeemedProfitBusUs = entity('DeemedProfitBusUs', `${PLACE}.DeemedProfitBusUs`, {
  Section44AE: amount(
    'Deemed profit of goods carriages, section 44AE',
    'माल वाहनों का माना गया लाभ, धारा 44कङ',
    {
      help: [
        `The profit is ${en(goodsCarriages.aMonth)} a month, or part of one, for each carriage. If its gross weight is above ${goodsCarriages.tons} tons, it is ${en(goodsCarriages.aTon)} a month for every ton of that weight, from the first. This is for owners of up to ${goodsCarriages.most} carriages.`,
        `हर वाहन का लाभ हर माह या उसके भाग के लिए ${hi(goodsCarriages.aMonth)} है। यदि वाहन का सकल भार ${goodsCarriages.tons} टन से अधिक है, तो लाभ पूरे सकल भार के हर टन पर ${hi(goodsCarriages.aTon)} प्रति माह है। यह अधिकतम ${goodsCarriages.most} वाहनों के स्वामी के लिए है।`,
      ],
    },
  ),
  OtherSections: amount('Profit deemed by other sections', 'अन्य धाराओं के अधीन माना गया लाभ', {
    signed: true,
    help: [
      'Sections 44B, 44BB, 44BBA, 44BBB, 44D, 44DA, Chapter XII-G and the First Schedule',
      'धारा 44ख, 44खख, 44खखक, 44खखख, 44घ, 44घक, अध्याय 12छ और पहली अनुसूची',
    ],
  }),
});

/**
 * Result of the whole head, not of ordinary business alone: `NetIncome` above leaves out
 * speculative and specified business, whose fields are defined in a file of their own and join the
 * same chapter. Other parts that need the income of the ordinary business should therefore read
 * `NetIncome`, and those that need the head should read this field.
 */
export const ScheduleBP = entity('ScheduleBP', PLACE, {
  IncomeOfHead: amount('Income from business or profession', 'कारबार या वृत्ति से आय'),
});
