import { beforeAll, expect, test, vi } from 'vitest';
import trust from '../charitable-trust';
import { row, type Answers } from '../scenario';
import { toldOf } from './told';

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const house = {
  Incomes_house: true,
  PropertyDetails: [row('PropertyDetails', { AnnualLetableValue: 600000, ifLetOut: 'L' })],
};

test.each<[fact: string, told: string, parted: Answers, agreed: Answers]>([
  [
    'rent',
    'PropertyDetails_AnnualLetableValue',
    { ...house, ScheduleAI_Rent: 600000 },
    { ScheduleAI_Rent: 600000 },
  ],
  [
    'rent of a house that is no property of the trust',
    'PropertyDetails_AnnualLetableValue',
    house,
    { ...house, ScheduleAI_Rent: 0 },
  ],
])('a trust hears where its %s parts', (_, told, parted, agreed) => {
  expect(toldOf(trust, told, parted, agreed)).toEqual([true, false]);
});
