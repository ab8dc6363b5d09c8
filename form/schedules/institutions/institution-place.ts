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
/**
 * The other fields of the address, each with the field of Part A from which it is copied while the door number is the
 * same.
 */
const restOfAddress = (of: Institution): [Field, Field][] => [
  [of.PremisesBuildingName, Address.ResidenceName],
  [of.RoadStreetPostOffice, Address.RoadOrStreet],
  [of.AreaLocality, Address.LocalityOrArea],
  [of.TownCityDistrict, Address.CityOrTownOrDistrict],
  [of.PinCode, Address.PinCode],
];

const proposed = { proposes: true, onlyAfterChange: 'inFirstRow' } as const;

export const placeRules = (of: Institution) => [
  ...[
    of.ObjectiveOfInstitution,
    of.FlatDoorBlockNumber,
    of.AreaLocality,
    of.TownCityDistrict,
    of.StateCode,
    of.PinCode,
  ].map((field) => required(field)),
  // Most organisations have a single institution, at their own address, so that is the default.
  compute(of.FlatDoorBlockNumber, ifElse(inIndia, Address.ResidenceNo), proposed),
  ...restOfAddress(of).map(([field, known]) =>
    compute(field, ifElse(all(inIndia, equal(of.FlatDoorBlockNumber, Address.ResidenceNo)), known), proposed),
  ),
  // The state is copied only while the PIN code is that of Part A.
  compute(of.StateCode, ifElse(all(inIndia, equal(of.PinCode, Address.PinCode)), Address.StateCode), {
    ...proposed,
    keepsLastValue: true,
  }),
  // Each sub-clause of section 10(23C) is either for schools or for hospitals, so it decides the objective.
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
