/*
 * Describes an institution by its purpose and address. Each call of the function below builds new
 * field definitions, so two schedules can spread them into entities of their own, while the option
 * lists stay shared.
 */
import { choice, optionList, shown, text } from '../../define';
import { PIN_CODE } from '../../formats';
import { STATES } from '../../options/states';

/**
 * Each row gives the code, then the English and the Hindi label. The list stands outside the
 * function, so repeated calls don't declare it twice.
 */
const OBJECTIVES = optionList('objectivesOfInstitution', [
  ['1', 'Education', 'शिक्षा'],
  ['2', 'Medical treatment', 'चिकित्सा उपचार'],
]);

/** Fields about an institution that Schedules IE-3 and IE-4 have before the amounts. */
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
