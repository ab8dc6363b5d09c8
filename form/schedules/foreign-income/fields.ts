/*
 * Declares the table of foreign income, with one row for each country and the same five fields
 * under each of four heads. The taxpayer enters income, foreign tax and treaty article; the rules
 * in country.ts fill in the Indian tax, the relief and the totals. relief.ts then reads the rows
 * to build Schedule TR.
 */
import { amount, choice, optionList, part, shown, table, text } from '../../define';
import { COUNTRIES_ABROAD } from '../../options/countries';

/**
 * country.ts uses these codes as keys when it ties a chosen head to its amounts, so a code changed
 * here has to change there too.
 */
const HEADS = optionList('headsOfForeignIncome', [
  ['HP', 'House property', 'गृह संपत्ति'],
  ['BP', 'Business or profession', 'कारबार या वृत्ति'],
  ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
  ['OS', 'Other sources', 'अन्य स्रोत'],
]);

/**
 * Each call makes a separate part, with the name of the head in front of every label so that
 * messages and lists can tell the heads apart. TaxPayableinInd and TaxReliefinInd are calculated,
 * the relief being the lower of the taxes.
 */
const head = (english: string, hindi: string) =>
  part({
    IncFrmOutsideInd: amount(`${english}: income`, `${hindi}: आय`, {
      help: [
        'Enter in rupees what of this income is taxed in India. It belongs in the schedule of its head, too, or in Schedule AI of a trust.',
        'इस आय का वह भाग रुपये में भरें जिस पर भारत में कर लगता है। वह अपने शीर्ष की अनुसूची में भी आती है, न्यास की आय अनुसूची एआई में।',
      ],
    }),
    TaxPaidOutsideInd: amount(`${english}: tax abroad`, `${hindi}: विदेश में कर`, {
      help: [
        'Enter the tax in rupees, without interest, penalty and disputed tax. Take the telegraphic transfer buying rate of the last day of the month before it was paid or deducted.',
        'कर रुपये में भरें, ब्याज, शास्ति और विवादित कर के बिना। भुगतान या कटौती से पिछले महीने के अंतिम दिन की तार अंतरण क्रय दर लें।',
      ],
    }),
    TaxPayableinInd: amount(`${english}: tax in India`, `${hindi}: भारत में कर`),
    DTAAReliefUs90or90A: text(`${english}: treaty article`, `${hindi}: संधि का अनुच्छेद`, { length: 125 }),
    TaxReliefinInd: amount(`${english}: relief`, `${hindi}: राहत`),
  });

/**
 * A country may stand in one row only, so the row has room for all four heads and four fields to
 * choose them. TaxWithoutIncome has no name in the return and serves a warning. The total part
 * covers income and Indian tax, but neither foreign tax nor relief.
 */
export const IncomeByCountry = table('ScheduleFSIDtls', 'ITRForm7.ScheduleFSI.ScheduleFSIDtls', {
  CountryCode: choice('Country', 'देश', COUNTRIES_ABROAD),
  CountryName: shown('CountryCode', { json: 'CountryName' }),
  TaxIdentificationNo: text('Taxpayer identification number', 'करदाता पहचान संख्या', {
    length: 75,
    help: [
      'Enter the number that this country gave. If it gave none, enter that of the registration certificate.',
      'इस देश की दी हुई संख्या भरें। यदि उसने कोई संख्या नहीं दी, तो पंजीकरण प्रमाणपत्र की संख्या भरें।',
    ],
  }),
  HeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEADS),
  IncFromHP: head('House property', 'गृह संपत्ति'),
  IncCapGain: head('Capital gains', 'पूंजी अभिलाभ'),
  IncOthSrc: head('Other sources', 'अन्य स्रोत'),
  IncFromBusiness: head('Business or profession', 'कारबार या वृत्ति'),
  HeadOfIncome_1: choice('Second head of income', 'आय का दूसरा शीर्ष', HEADS),
  HeadOfIncome_2: choice('Third head of income', 'आय का तीसरा शीर्ष', HEADS),
  HeadOfIncome_3: choice('Fourth head of income', 'आय का चौथा शीर्ष', HEADS),
  TaxWithoutIncome: amount(
    'Tax paid abroad under heads without income',
    'बिना आय वाले शीर्षों में विदेश में चुकाया गया कर',
    { json: false },
  ),
  TotalScheduleFSIIncType: part({
    IncFrmOutsideInd: amount('Income from outside India', 'भारत के बाहर से आय'),
    TaxPayableinInd: amount('Tax payable in India', 'भारत में देय कर'),
  }),
});
