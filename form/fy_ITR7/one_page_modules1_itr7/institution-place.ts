import { byCode, compute, lookUp, required, section, type Element, type Field } from '../../define';
import { FilingStatus } from '../general1_itr7/fields';
import type { institution } from './institutions';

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

export const placeRules = (of: Institution) => [
  ...[
    of.ObjectiveOfInstitution,
    of.FlatDoorBlockNumber,
    of.AreaLocality,
    of.TownCityDistrict,
    of.StateCode,
    of.PinCode,
  ].map((field) => required(field)),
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
