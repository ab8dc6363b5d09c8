/** What Schedules IE-3 and IE-4 tell of each institution before its figures. */
import {
  byCode,
  choice,
  compute,
  lookUp,
  optionList,
  required,
  section,
  shown,
  text,
  type Element,
  type Field,
} from '../../define';
import { PIN_CODE } from '../../formats';
import { STATES } from '../../options/states';
import { FilingStatus } from '../general1_itr7/fields';

const OBJECTIVES = optionList('objectivesOfInstitution', [
  ['1', 'Education', 'शिक्षा'],
  ['2', 'Medical treatment', 'चिकित्सा उपचार'],
]);

export const institution = () => ({
  ObjectiveOfInstitution: choice('Objective of the institution', 'संस्था का उद्देश्य', OBJECTIVES),
  FlatDoorBlockNumber: text('Flat, door or block number', 'फ़्लैट, द्वार या ब्लॉक संख्या', { length: 50 }),
  PremisesBuildingName: text('Name of premises, building or village', 'परिसर, भवन या गाँव का नाम', {
    length: 50,
  }),
  RoadStreetPostOffice: text('Road, street or post office', 'सड़क, गली या डाकघर', { length: 50 }),
  AreaLocality: text('Area or locality', 'क्षेत्र या मोहल्ला', { length: 50 }),
  TownCityDistrict: text('Town, city or district', 'कस्बा, शहर या ज़िला', { length: 50 }),
  StateCode: choice('State', 'राज्य', STATES),
  DispStateCode: shown('StateCode'),
  PinCode: text('PIN code', 'पिन कोड', { format: PIN_CODE }),
});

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
