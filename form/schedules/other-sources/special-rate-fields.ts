/*
 * Declares the tables and the entity behind income at special rates, passed-through income, treaty
 * income and provident fund balances. They hold data only: the rules in special-rates.ts fill each
 * field marked `json: false`. The tables are linked by code, not by row position, because a treaty
 * row's `ItemNoincl` is compared with `SourceDescription` in the two source tables. A treaty row
 * thereby lowers what is left at the special rate in the matching source row.
 */
import { amount, choice, entity, rate, shown, table, text, yesNo } from '../../define';
import { COUNTRIES_ABROAD } from '../../options/countries';
import { PASSED_THROUGH_SOURCES, SPECIAL_SOURCES, TREATY_ITEMS } from '../../options/other-sources';
import { rateAsPerTreaty } from '../../treaty-rate';

const PLACE = 'ITRForm7.ScheduleOS';

/**
 * `SourceDescription` works as the key of a row: the rules refuse a repeated code, and treaty rows
 * find their source row by it. With 100,000 in `SourceAmount` and 30,000 of it at a treaty rate,
 * `AmtAtSplRate` becomes 70,000.
 */
export const OthersGrossDtls = table('OthersGrossDtls', `${PLACE}.OthersGrossDtls`, {
  SourceDescription: choice('Nature of income', 'आय की प्रकृति', SPECIAL_SOURCES),
  Disp_SourceDescription: shown('SourceDescription'),
  SourceAmount: amount('Amount', 'राशि'),
  /** The part that is taxed at the rate of the Act, not under a treaty. */
  AmtAtSplRate: amount('At the special rate', 'विशेष दर पर', { json: false }),
});

/**
 * The two derived amounts are independent. A dividend row of 50,000 without a treaty row gets 0 in
 * `AmtOthThanDividend` but 50,000 in `AmtAtSplRate`, so neither can be worked out from the other.
 */
export const PTIOthersGrossDtls = table('PTIOthersGrossDtls', `${PLACE}.PTIOthersGrossDtls`, {
  SourceDescription: choice('Nature of income', 'आय की प्रकृति', PASSED_THROUGH_SOURCES),
  Disp_SourceDescription: shown('SourceDescription'),
  SourceAmount: amount('Amount', 'राशि'),
  AmtOthThanDividend: amount('Other than dividends', 'लाभांश से भिन्न', { json: false }),
  AmtAtSplRate: amount('At the special rate', 'विशेष दर पर', { json: false }),
});

/**
 * A row marks part of an income already entered in another line; it adds no income of its own. The
 * certificate answer sends the whole `DTAAamt` either to `AmtAtTreatyRate` or to `AmtWithoutTRC`,
 * so the two always add up to it. The tax keeps two decimals because a percentage of whole amounts
 * need not be whole: 1,001 at 15% gives 150.15.
 */
export const TreatyIncome = table('NRIDTAADtlsSchOS', `${PLACE}.NRIDTAADtlsSchOS`, {
  DTAAamt: amount('Amount of income', 'आय की राशि'),
  NatureOfIncome: text('Nature of income, with its section', 'आय की प्रकृति, धारा सहित', { length: 125 }),
  CountryCode: choice('Country', 'देश', COUNTRIES_ABROAD),
  DTAAarticle: text('Article of the treaty', 'संधि का अनुच्छेद', { length: 50 }),
  RateAsPerTreaty: rateAsPerTreaty,
  TaxRescertifiedFlag: yesNo(
    'Was a tax residency certificate obtained?',
    'क्या कर निवास प्रमाणपत्र प्राप्त किया गया?',
    {
      key: 'TaxRescertifiedFlag',
      help: [
        'Without it the treaty rate does not apply (section 90(4)).',
        'इसके बिना संधि की दर लागू नहीं होती (धारा 90(4))।',
      ],
    },
  ),
  ItemNoincl: choice('Line in which it is included', 'पंक्ति जिसमें यह शामिल है', TREATY_ITEMS, {
    help: ['Enter the whole income in that line first.', 'पहले उस पंक्ति में पूरी आय भरें।'],
  }),
  RateAsPerITAct: rate('Rate as per Income-tax Act (%)', 'आयकर अधिनियम के अनुसार दर (%)'),
  ApplicableRate: rate('Applicable rate (%)', 'लागू दर (%)'),
  maxLimitAmount: amount('Amount of that line', 'उस पंक्ति की राशि'),
  /** Without a tax residency certificate this amount is 0. */
  AmtAtTreatyRate: amount('At the treaty rate', 'संधि की दर पर', { json: false }),
  AmtWithoutTRC: amount('Without certificate', 'प्रमाणपत्र के बिना', { json: false }),
  TaxAtTreatyRate: amount('Tax at the treaty rate', 'संधि की दर पर कर', { json: false, decimals: 2 }),
  DividendAtTreatyRate: amount('Dividend at the treaty rate', 'संधि की दर पर लाभांश', { json: false }),
});

/** This tax concerns employees only. The table keeps the rows of imported older returns. */
export const TaxAccmltdBalRecPFDtls = table('TaxAccmltdBalRecPFDtls', `${PLACE}.TaxAccmltdBalRecPFDtls`, {
  AssessmentYear: text('Assessment year', 'निर्धारण वर्ष', { length: 7, initial: '' }),
  IncomeBenefit: amount('Income benefit', 'आय संबंधी फ़ायदा'),
  TaxBenefit: amount('Tax benefit', 'कर संबंधी फ़ायदा'),
});

/** The parts of line 1 that are taxed at treaty rates. */
export const NRIDTAADtlsSchOS1 = entity('NRIDTAADtlsSchOS1', `${PLACE}.NRIDTAADtlsSchOS1`, {
  DividendGross: amount('Dividends at treaty rates', 'संधि की दरों पर लाभांश', { json: false }),
  InterestGross: amount('Interest at treaty rates', 'संधि की दरों पर ब्याज', { json: false }),
  RentFromMachPlantBldgs: amount('Rent at treaty rates', 'संधि की दरों पर किराया', { json: false }),
  Tot562x: amount('Income under section 56(2)(x) at treaty rates', 'संधि की दरों पर धारा 56(2)(x) की आय', {
    json: false,
  }),
  Item1: amount('Of line 1, at treaty rates', 'पंक्ति 1 में से, संधि की दरों पर', { countedLast: true }),
});
