/*
 * Derives Schedule TR from Schedule FSI, so that the taxpayer only settles the section of relief
 * and any refunds. Each country with a row there gets one here, its taxes and reliefs are added
 * over the four heads, and the totals split the relief by section. The section chosen here also
 * flows back: country.ts reads it to decide whether a treaty article is required.
 */
import {
  all,
  anyRow,
  uncounted,
  checks,
  compute,
  computeRows,
  equal,
  fails,
  firstOf,
  formula,
  greater,
  hasRows,
  isOneOf,
  isYes,
  line,
  not,
  note,
  notEqual,
  page,
  required,
  rowForEach,
  rowsInList,
  rules,
  rupees,
  section,
  sectionOfRelief,
  shownWhen,
  silent,
  statement,
  sum,
  textOf,
  total,
  warns,
  type Test,
} from '../../define';
import { IncomeByCountry } from './fields';
import { ReliefQuestions, ScheduleTR as Country, ScheduleTR1 as Relief } from './relief-fields';

/**
 * Lists the same four heads as country.ts. A head missing here would drop out of the sums by
 * country.
 */
const heads = [
  IncomeByCountry.IncFromHP,
  IncomeByCountry.IncFromBusiness,
  IncomeByCountry.IncCapGain,
  IncomeByCountry.IncOthSrc,
];
/**
 * Picks the rows of Schedule FSI that belong to the country of the row being filled. If a country
 * is entered twice there, the sums take in both rows.
 */
const ofCountry = equal(IncomeByCountry.CountryCode, formula`${Country.CountryCode}`);
const { TaxPaidOutsideIndFlg: wasRefunded } = ReliefQuestions;

/**
 * The rows have to exist first, since everything below is looked up by their country code. The
 * section is only proposed and can be changed, and the totals follow the choice: relief of 200
 * under section 90 and 50 under section 91 gives 200 with a treaty and 50 without. Relief in a row
 * without a section would be in neither part, which is one reason why the section is required.
 */
export const reliefByCountryRules = rules(
  computeRows(
    Country,
    rowForEach(Country.CountryCode, [IncomeByCountry.CountryCode, formula`1`]),
    Country.CountryCode,
  ),
  compute(Country.CountryName, textOf(Country.CountryCode)),
  compute(Country.TaxIdentificationNo, firstOf(IncomeByCountry.TaxIdentificationNo, ofCountry)),
  compute(
    Country.TaxPaidOutsideInd,
    sum(total(...heads.map(({ TaxPaidOutsideInd }) => TaxPaidOutsideInd)), ofCountry),
  ),
  compute(
    Country.TaxReliefinInd,
    sum(total(...heads.map(({ TaxReliefinInd }) => TaxReliefinInd)), ofCountry),
  ),
  compute(Country.ReliefClaimedUsSection, sectionOfRelief(Country.CountryCode), { proposes: true }),
  required(Country.ReliefClaimedUsSection),

  compute(Relief.TotalTaxPaidOutsideIndia, sum(Country.TaxPaidOutsideInd)),
  compute(
    Relief.TaxReliefOutsideIndiaDTAA,
    sum(Country.TaxReliefinInd, isOneOf(Country.ReliefClaimedUsSection, '90', '90A')),
  ),
  compute(
    Relief.TaxReliefOutsideIndiaNotDTAA,
    sum(Country.TaxReliefinInd, equal(Country.ReliefClaimedUsSection, '91')),
  ),
  required(wasRefunded, { when: hasRows(Country) }),
  required(Relief.AmtTaxRefunded, { when: isYes(wasRefunded) }),
  required(Relief.AssmtYrTaxRelief, { when: isYes(wasRefunded) }),
);

/**
 * True as soon as one row has this section, relief above zero and the given condition. Both
 * callers pass a mismatch with the section that sectionOfRelief gives, so 90A chosen for a country
 * where it gives 90 counts, but not if the relief is 0.
 */
const claims = (section: '90' | '90A', deserved: Test) =>
  anyRow(
    Country,
    all(equal(Country.ReliefClaimedUsSection, section), greater(Country.TaxReliefinInd, 0), deserved),
  );

/**
 * Both messages point to the section, because another choice there resolves them.
 */
export const reliefByCountryChecks = checks({
  // Only a warning, since some agreements cover only certain kinds of income.
  ScheduleTR1_Temp_ArraySumOf90: warns(
    claims('90', equal(sectionOfRelief(Country.CountryCode), '91')),
    [
      `Some of the ${rupees(Relief.TaxReliefOutsideIndiaDTAA)} of relief by tax treaty is for a country with which India has no full one. If there is none at all, choose section 91. Does a limited treaty cover this income?`,
      `कर संधि के अधीन ${rupees(Relief.TaxReliefOutsideIndiaDTAA)} की राहत में ऐसा देश भी है जिसके साथ भारत की पूर्ण कर संधि नहीं है। कोई संधि न हो, तो धारा 91 चुनें। क्या कोई सीमित संधि इस आय पर लागू है?`,
    ],
    { at: [Country.ReliefClaimedUsSection] },
  ),
  ScheduleTR1_Temp_ArraySumOf90A: fails(
    claims('90A', notEqual(sectionOfRelief(Country.CountryCode), '90A')),
    [
      'Relief under section 90A is there for Taiwan only. Choose section 90 or 91 for the other countries.',
      'धारा 90क के अधीन राहत केवल ताइवान के लिए है। अन्य देशों के लिए धारा 90 या 91 चुनें।',
    ],
    { at: [Country.ReliefClaimedUsSection] },
  ),
  // Never fails, because the list offers earlier years only.
  ScheduleTR1_Temp_AssmtYrTaxRelief: silent,
});

/**
 * The refund fields appear under the same condition that makes them required, so neither is
 * demanded while hidden. Without countries, a note explains the empty list.
 */
export default page('one_page_modules_itr7/schedule_TR_itr7', {
  title: ['Relief for tax paid abroad', 'विदेश में चुकाए गए कर की राहत'],
  review: 'preview_screens_3_itr7/preview_schedule_tr_itr7',
  body: [
    shownWhen(
      not(hasRows(Country)),
      note(
        'Countries appear here as soon as Schedule FSI has income from them.',
        'देश यहाँ तब आते हैं जब अनुसूची एफएसआई में उनसे आय भरी जाती है।',
      ),
    ),
    rowsInList(['1. By country', '1. देश के अनुसार'], Country),
    statement(
      'Relief',
      'राहत',
      uncounted('1 c', Relief.TotalTaxPaidOutsideIndia),
      line(
        '1 d',
        Relief.TotalTaxReliefOutsideIndia,
        line('2', Relief.TaxReliefOutsideIndiaDTAA),
        line('3', Relief.TaxReliefOutsideIndiaNotDTAA),
      ),
    ),
    section(
      '4. Refunds from abroad',
      '4. विदेश से प्रतिदाय',
      wasRefunded,
      shownWhen(isYes(wasRefunded), Relief.AmtTaxRefunded, Relief.AssmtYrTaxRelief),
    ),
    reliefByCountryChecks,
  ],
});
