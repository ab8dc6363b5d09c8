/*
 * Declares the amounts of the Total income page, each with an English and a Hindi label, and
 * computes nothing itself. The statements in taxed.ts place these fields on numbered lines, and
 * `taxedIncomeRules` there fills those that are derived, mostly from totals of other schedules.
 * Income runs from the heads and the contributions through gross income and losses to the total
 * income, which is then split by rate. The entity `ExemptReceipts` stands apart: it has `false`
 * where the others have a path, and it holds receipts rather than income.
 */
import { limits } from '../../law/year';
import { amount, en, entity, hi } from '../define';

/**
 * Common prefix of the paths below, so the total income, the short-term gains and the capital
 * gains are siblings under one node. The path and the entity name are separate: `ShortTerm_TI2`
 * has the path `ITRForm7.PartBTI2.ShortTerm`, without the suffix. Changing one therefore does not
 * change the other.
 */
const PLACE = 'ITRForm7.PartBTI2';

export const PartB_TI2 = entity('PartB_TI2', `${PLACE}.PartB_TI2`, {
  TotExemptionUs10_21to29: amount(
    'Exempt income of Schedule IE-1, total',
    'अनुसूची आईई-1 की छूट प्राप्त आय: योग',
    { countedBefore: 'PartB_TI2_ExemptionUs1021' },
  ),
  ExemptionUs1021: amount(
    'Research association (10(21) read with 35(1))',
    'अनुसंधान संगम (धारा 35(1) के साथ सहपठित धारा 10(21))',
  ),
  ExemptionUs10_23AAA: amount('Fund for the welfare of employees', 'कर्मचारी कल्याण निधि'),
  ExemptionUs10_23B: amount(
    'Institution for the development of khadi or village industries',
    'खादी या ग्रामोद्योग के विकास की संस्था',
  ),
  ExemptionUs10_23D: amount('Mutual fund', 'पारस्परिक निधि'),
  ExemptionUs10_23DA: amount('Securitisation trust', 'प्रतिभूतिकरण न्यास'),
  ExemptionUs10_23EC: amount('Investor protection fund of an exchange', 'एक्सचेंज की विनिधानकर्ता संरक्षण निधि'),
  ExemptionUs10_23ED: amount(
    'Investor protection fund of a depository',
    'निक्षेपागार की विनिधानकर्ता संरक्षण निधि',
  ),
  ExemptionUs10_23EE: amount(
    'Core Settlement Guarantee Fund of a clearing corporation',
    'समाशोधन निगम की मूल निपटान गारंटी निधि',
  ),
  ExemptionUs10_23FB: amount('Venture capital company or fund', 'जोखिम पूंजी कंपनी या निधि'),
  ExemptionUs10_29A: amount(
    'Coffee, Rubber, Tea, Tobacco, Spices or Coir Board or like authority',
    'कॉफी, रबड़, चाय, तंबाकू, मसाला या कयर बोर्ड या ऐसा ही प्राधिकरण',
  ),
  ExemptionUs10_46: amount(
    'Notified body, authority, board, trust or commission',
    'अधिसूचित निकाय, प्राधिकरण, बोर्ड, न्यास या आयोग',
  ),
  ExemptionUs10_46A: amount(
    'Notified body or authority set up by a Central or State Act',
    'केंद्रीय या राज्य अधिनियम द्वारा स्थापित अधिसूचित निकाय या प्राधिकरण',
  ),
  ExemptionUs10_46B: amount('Credit guarantee trustee company or fund', 'प्रत्यय गारंटी न्यासी कंपनी या निधि'),
  ExemptionUs10_47: amount('Infrastructure debt fund', 'अवसंरचना ऋण निधि'),
  TotExemptionUs10_23Cto10_47: amount(
    'Exempt income of Schedules IE-2, IE-3 and IE-4, total',
    'अनुसूची आईई-2, आईई-3 और आईई-4 की छूट प्राप्त आय: योग',
    { countedBefore: 'PartB_TI2_ExemptionUs10_23A' },
  ),
  ExemptionUs10_23A: amount(
    'Professional institution: income other than house property, specific services, interest and dividends',
    'वृत्तिक संस्था: गृह संपत्ति, विशिष्ट सेवाओं, ब्याज और लाभांश से भिन्न आय',
  ),
  ExemptionUs10_23Ciiiab: amount(
    'School or university substantially financed by the Government: its income',
    'सरकार द्वारा सारतः वित्तपोषित विद्यालय या विश्वविद्यालय की आय',
  ),
  ExemptionUs10_23Ciiiac: amount(
    'Hospital substantially financed by the Government (as above)',
    'सरकार द्वारा सारतः वित्तपोषित अस्पताल की आय',
  ),
  ExemptionUs10_23Ciiiad: amount(
    `School or university, annual receipts of all institutions up to ${en(limits.receiptsOfSmallInstitutions)}: its income, receipts less what was spent, without taxed anonymous donations`,
    `विद्यालय या विश्वविद्यालय की आय, जब सभी संस्थाओं की वार्षिक प्राप्तियाँ ${hi(limits.receiptsOfSmallInstitutions)} तक हों: प्राप्तियाँ - व्यय, कर योग्य अनाम संदानों के बिना`,
  ),
  ExemptionUs10_23Ciiiae: amount(
    `Hospital, annual receipts of all institutions up to ${en(limits.receiptsOfSmallInstitutions)} (as above)`,
    `अस्पताल की आय, जब सभी संस्थाओं की वार्षिक प्राप्तियाँ ${hi(limits.receiptsOfSmallInstitutions)} तक हों: प्राप्तियाँ - व्यय, कर योग्य अनाम संदानों के बिना`,
  ),
  ExemptionUs10_24: amount(
    'Registered trade union: income from house property and other sources',
    'पंजीकृत व्यवसाय संघ: गृह संपत्ति और अन्य स्रोतों से आय',
  ),
  IncomeChargeable11_3: amount(
    'Income chargeable under section 11(3) read with section 10(21)',
    'धारा 10(21) के साथ सहपठित धारा 11(3) के अधीन प्रभार्य आय',
  ),
  ExemptionUs13_A: amount(
    'Political party: amount exempt under section 13A',
    'राजनीतिक दल: धारा 13क के अधीन छूट प्राप्त राशि',
  ),
  ExemptionUs13_B: amount(
    'Electoral trust: amount exempt under section 13B',
    'निर्वाचन न्यास: धारा 13ख के अधीन छूट प्राप्त राशि',
  ),
  VoluntaryContributions: amount(
    'Voluntary contributions that are income here',
    'आय में गिने जाने वाले स्वैच्छिक अंशदान',
  ),
  TotIncNotPart7And11Abv: amount('Income under the heads, total', 'शीर्षों के अधीन आय: योग', {
    countedBefore: 'PartB_TI2_IncomeFromHP',
  }),
  IncomeFromHP: amount('Income from house property', 'गृह संपत्ति से आय'),
  ProfGainNoSpecBus: amount('Profits and gains of business or profession', 'कारबार या वृत्ति के लाभ और अभिलाभ'),
  TotIncFromOS: amount('Income from other sources', 'अन्य स्रोतों से आय'),
  GrossIncome: amount('Gross income (3 - 4 - 5 + 6 + 7)', 'सकल आय (3 - 4 - 5 + 6 + 7)'),
  CurrentYearLoss: amount('Losses of the current year set off', 'मुजरा की गई चालू वर्ष की हानियाँ'),
  GrossTotalIncome: amount(
    'Gross total income (8 - 9); no deduction follows, so it is the total income',
    'सकल कुल आय (8 - 9); आगे कोई कटौती न होने से यही कुल आय',
  ),
  IncChargeableTaxSplRates: amount(
    'Income in 10 chargeable to tax at special rates',
    'पंक्ति 10 में विशेष दरों पर कर से प्रभार्य आय',
  ),
  NetAgricultureIncomeOrOtherIncomeForRate: amount(
    'Net agricultural income or any other income for rate purposes',
    'शुद्ध कृषि आय या दर के प्रयोजन के लिए कोई अन्य आय',
    {
      help: [
        'Normally only agricultural income, and nothing that stands above.',
        'प्रायः केवल कृषि आय, ऊपर भरी गई आय नहीं।',
      ],
    },
  ),
  AggregateIncome: amount('Aggregate income (10 - 11 + 12)', 'समग्र आय (10 - 11 + 12)'),
  IncChrgbleMaxMarginalRates: amount(
    'Income chargeable at maximum marginal rates',
    'अधिकतम सीमांत दर पर प्रभार्य आय',
    {
      help: [
        'Leave this line empty unless members, or persons named in the deed, share the income. It is for unknown shares, or a business held in trust for them (sections 161(1A), 164 and 167B).',
        'यह पंक्ति तभी भरें, जब आय सदस्यों या विलेख में नामित व्यक्तियों में बँटती है। यह अज्ञात हिस्सों वाली आय, या उनके लिए न्यास में चल रहे कारबार की आय के लिए है (धारा 161(1क), 164 और 167ख)।',
      ],
    },
  ),
});

/**
 * A part of the capital gains, not a further head of income. Its amount is already contained in
 * `SumofCapGains`, so adding both would tax short-term gains twice: with 40 short term and 60 long
 * term the capital gains are 100, not 140. `countedBefore` refers to that sum by the entity name
 * `CapGain_TI2`, not by the constant `CapGain2`.
 */
export const ShortTerm2 = entity('ShortTerm_TI2', `${PLACE}.ShortTerm`, {
  TotalShortTerm: amount('Short-term capital gains', 'अल्पकालिक पूंजी अभिलाभ', {
    countedBefore: 'CapGain_TI2_SumofCapGains',
  }),
});

/**
 * The one figure for capital gains that enters the income under the heads. The rules form it from
 * the short-term gains, the long-term gains and the gains of Schedule VDA, so a new kind of gain
 * has to be added to that total to reach the gross income.
 */
export const CapGain2 = entity('CapGain_TI2', `${PLACE}.CapGain`, {
  SumofCapGains: amount('Capital gains', 'पूंजी अभिलाभ'),
});

/** Receipts of Schedules IE-1 to IE-4, named in warnings. */
export const ExemptReceipts = entity('ExemptReceipts', false, {
  Total: amount('Receipts in Schedules IE-1 to IE-4', 'अनुसूची आईई-1 से आईई-4 की प्राप्तियाँ'),
  Lost: amount(
    'Receipts in Schedule IE-3 or IE-4 without exemption',
    'अनुसूची आईई-3 या आईई-4 की प्राप्तियाँ, जिन पर छूट नहीं है',
  ),
});
