/** Tables B to D: interests in entities, immovable property and other assets, with their income. */
import { calendarYear } from '../../../law/year';
import {
  amount,
  checks,
  forRowsOf,
  greater,
  openWhen,
  required,
  rules,
  section,
  table,
  text,
  type Entity,
  type Field,
} from '../../define';
import {
  complete,
  country,
  heldAs,
  heldInYear,
  longText,
  needsItsPlace,
  offeredAmount,
  offeredAt,
  offeredIn,
  offersNoMore,
  PLACE,
  since,
  whereOffered,
  words,
  zipCode,
  type Offered,
} from './abroad';

/**
 * Cost and income have the same wording in tables B, C and D, although the income column has a
 * different key in each.
 */
const cost = amount('Total investment at cost', 'कुल विनिधान, लागत पर');
const income = amount(`Income from it in ${calendarYear}`, `${calendarYear} में इससे आय`);
/**
 * Spread into the three tables below, so these four columns have the same keys in each. The
 * helpers further down rely on that to treat a row of any of them alike.
 */
const taxed = {
  NatureOfInc: text('Nature of the income', 'आय की प्रकृति', {
    length: 75,
    help: ['Asked once there is income from it.', 'इससे आय होने पर पूछा जाता है।'],
  }),
  IncTaxAmt: offeredAmount,
  IncTaxSch: offeredIn,
  IncTaxSchNo: offeredAt,
};

export const DetailsFinancialInterest = table(
  'DetailsFinancialInterest',
  `${PLACE}.DetailsFinancialInterest`,
  {
    CountryCode: country,
    NatureOfEntity: words('Nature of the entity', 'इकाई की प्रकृति'),
    NameOfEntity: words('Name of the entity', 'इकाई का नाम'),
    AddressOfEntity: longText('Address of the entity', 'इकाई का पता'),
    ZipCode: zipCode,
    NatureOfInt: heldAs,
    DateHeld: since('Held since', 'कब से धारित'),
    TotalInvestment: cost,
    IncFromInt: income,
    ...taxed,
  },
);

export const DetailsImmovableProperty = table(
  'DetailsImmovableProperty',
  `${PLACE}.DetailsImmovableProperty`,
  {
    CountryCode: country,
    AddressOfProperty: longText('Address of the property', 'संपत्ति का पता'),
    ZipCode: zipCode,
    Ownership: heldAs,
    DateOfAcq: since('Acquired on', 'अर्जन की तारीख'),
    TotalInvestment: cost,
    IncDrvProperty: income,
    ...taxed,
  },
);

/**
 * Unlike the other two tables, this one has no address; the nature of the asset tells what it is.
 */
export const DetailsOthAssets = table('DetailsOthAssets', `${PLACE}.DetailsOthAssets`, {
  CountryCode: country,
  ZipCode: zipCode,
  NatureOfAsset: words('Nature of the asset', 'आस्ति की प्रकृति'),
  Ownership: heldAs,
  DateOfAcq: since('Acquired on', 'अर्जन की तारीख'),
  TotalInvestment: cost,
  IncDrvAsset: income,
  ...taxed,
});

const Interest = DetailsFinancialInterest;
const Property = DetailsImmovableProperty;
const Asset = DetailsOthAssets;

/**
 * A row type that fits all three tables: it asks just for the spread columns and the ZIP code. The
 * date and the income are left out because their keys differ from table to table, so the helpers
 * take them as separate arguments.
 */
type Earning = Entity & Record<keyof typeof taxed | 'ZipCode', Field>;

/**
 * Translates the column names of these tables into the four names that the helpers of abroad.ts
 * work with. The result holds fields, not amounts, so the form, the rules and the checks can each
 * build it anew.
 */
const offered = (row: Earning, income: Field): Offered => ({
  income,
  amount: row.IncTaxAmt,
  schedule: row.IncTaxSch,
  item: row.IncTaxSchNo,
});
/**
 * The nature opens once the income exceeds 0: at 0 it stays closed, at 1 it is asked. earningRules
 * uses the same condition, and the two must stay equal, or a field that is not open would be
 * required.
 */
const incomeOf = (row: Earning, income: Field) =>
  section(
    'Income',
    'आय',
    income,
    openWhen(greater(income, 0), row.NatureOfInc),
    ...whereOffered(offered(row, income)),
  );
/**
 * The columns about taxation are handed to complete separately because they depend on there being
 * income. The nature then gets its own condition, and needsItsPlace takes care of the amount,
 * schedule and item. The parameter named since is a field and hides the imported function of that
 * name inside this body.
 */
const earningRules = (row: Earning, since: Field, income: Field) => [
  complete(row, row.NatureOfInc, row.IncTaxAmt, row.IncTaxSch, row.IncTaxSchNo),
  heldInYear(since),
  required(row.NatureOfInc, { when: greater(income, 0) }),
  needsItsPlace(offered(row, income)),
];

/**
 * This check and the two after it name the same income column as the rules and the form do for
 * their table.
 */
export const interestCheck = checks(
  {
    DetailsFinancialInterest_Temp_for_DetailsFinancialInterest: offersNoMore(
      offered(Interest, Interest.IncFromInt),
    ),
  },
  Interest,
);
export const propertyCheck = checks(
  {
    DetailsImmovableProperty_Temp_for_Immovable_property: offersNoMore(
      offered(Property, Property.IncDrvProperty),
    ),
  },
  Property,
);
export const assetCheck = checks(
  { DetailsOthAssets_Temp_for_Othr_Assets: offersNoMore(offered(Asset, Asset.IncDrvAsset)) },
  Asset,
);

/**
 * The date and the income must belong to the row named first. Both are plain fields to the type
 * checker, so a column taken from another table would compile and tie the rule to the wrong row.
 */
export const assetRules = rules(
  ...earningRules(Interest, Interest.DateHeld, Interest.IncFromInt),
  ...earningRules(Property, Property.DateOfAcq, Property.IncDrvProperty),
  ...earningRules(Asset, Asset.DateOfAcq, Asset.IncDrvAsset),
);

/**
 * The three groups have different first sections but share the income section, which gets the
 * income column of its own table.
 */
export const assets = [
  forRowsOf(
    Interest,
    section(
      'Interest in an entity',
      'इकाई में हित',
      Interest.CountryCode,
      Interest.NatureOfEntity,
      Interest.NameOfEntity,
      Interest.AddressOfEntity,
      Interest.ZipCode,
      Interest.NatureOfInt,
      Interest.DateHeld,
      Interest.TotalInvestment,
    ),
    incomeOf(Interest, Interest.IncFromInt),
  ),
  forRowsOf(
    Property,
    section(
      'Land or building',
      'भूमि या भवन',
      Property.CountryCode,
      Property.AddressOfProperty,
      Property.ZipCode,
      Property.Ownership,
      Property.DateOfAcq,
      Property.TotalInvestment,
    ),
    incomeOf(Property, Property.IncDrvProperty),
  ),
  forRowsOf(
    Asset,
    section(
      'Asset',
      'आस्ति',
      Asset.CountryCode,
      Asset.ZipCode,
      Asset.NatureOfAsset,
      Asset.Ownership,
      Asset.DateOfAcq,
      Asset.TotalInvestment,
    ),
    incomeOf(Asset, Asset.IncDrvAsset),
  ),
];
