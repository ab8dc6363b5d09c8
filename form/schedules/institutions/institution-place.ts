import {
  all,
  byCode,
  compute,
  equal,
  ifElse,
  lookUp,
  required,
  section,
  type Element,
  type Field,
} from '../../define';
import { Address } from '../../general/contact-fields';
import { FilingStatus } from '../../general/fields';
import type { institution } from './institutions';
import { COUNTRY } from '../../options/countries';

type Institution = Record<keyof ReturnType<typeof institution>, Field>;

export const place = (of: Institution): Element =>
  section(
    'Where it works',
    'संस्था का स्थान',
    of.ObjectiveOfInstitution,
    of.FlatDoorBlockNumber,
    of.PremisesBuildingName,
    of.RoadStreetPostOffice,
    of.AreaLocality,
    of.TownCityDistrict,
    of.StateCode,
    lookUp(of.PinCode, 'loadpincodeData', { state: [of.StateCode, of.DispStateCode] }),
  );

const inIndia = equal(Address.CountryCode, COUNTRY.india);
/** What follows the door number: whoever changes that gives another address. */
const restOfAddress = (of: Institution): [Field, Field][] => [
  [of.PremisesBuildingName, Address.ResidenceName],
  [of.RoadStreetPostOffice, Address.RoadOrStreet],
  [of.AreaLocality, Address.LocalityOrArea],
  [of.TownCityDistrict, Address.CityOrTownOrDistrict],
  [of.PinCode, Address.PinCode],
];

const proposed = { proposes: true, whileTyped: 'inFirstRow' } as const;

export const placeRules = (of: Institution) => [
  ...[
    of.ObjectiveOfInstitution,
    of.FlatDoorBlockNumber,
    of.AreaLocality,
    of.TownCityDistrict,
    of.StateCode,
    of.PinCode,
  ].map((field) => required(field)),
  // Most have one institution, which is where they are.
  compute(of.FlatDoorBlockNumber, ifElse(inIndia, Address.ResidenceNo), proposed),
  ...restOfAddress(of).map(([field, known]) =>
    compute(field, ifElse(all(inIndia, equal(of.FlatDoorBlockNumber, Address.ResidenceNo)), known), proposed),
  ),
  // The state belongs to the PIN code: once that is another than in Part A, it stays as it is.
  compute(of.StateCode, ifElse(all(inIndia, equal(of.PinCode, Address.PinCode)), Address.StateCode), {
    ...proposed,
    handsOver: true,
  }),
  // The sub-clauses of section 10(23C) speak of the one or of the other.
  compute(
    of.ObjectiveOfInstitution,
    byCode(FilingStatus.SecExemptionClaimed, {
      '23CIIIAB': '1',
      '23CIIIAC': '2',
      '23CIIIAD': '1',
      '23CIIIAE': '2',
    }),
    { proposes: true },
  ),
];
