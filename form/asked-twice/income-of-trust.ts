import { all, any, equal, fact, greater, isEmpty, rules, rupees, sum, warn } from '../define';
import { mustApplyIncome } from '../schedules';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { Houses } from '../schedules/house-property/fields';

const rentOfHouses = sum(Houses.AnnualLetableValue);

export default rules(
  /** Rent. It parts rightly where a house is no property of the trust: then line 3 has the other rent, or 0. */
  fact(
    [Houses.AnnualLetableValue, ScheduleAI.Rent],
    warn(Houses.AnnualLetableValue, {
      when: all(mustApplyIncome, greater(Houses.AnnualLetableValue, 0)),
      brokenWhen: any(isEmpty(ScheduleAI.Rent), equal(ScheduleAI.Rent, rentOfHouses)),
      says: [
        `Rent of the property of the trust or institution stands only in line 3 of Schedule AI, which has ${rupees(ScheduleAI.Rent)}: enter it there and delete it here. If this house is not its property, leave it, and enter in line 3 the rent of its own property, or 0.`,
        `न्यास या संस्था की संपत्ति का किराया केवल अनुसूची एआई की पंक्ति 3 में आता है, जहाँ ${rupees(ScheduleAI.Rent)} है: उसे वहाँ भरें और यहाँ से हटाएँ। यदि यह मकान उसकी संपत्ति नहीं है, तो इसे रहने दें, और पंक्ति 3 में उसकी अपनी संपत्ति का किराया भरें, या 0।`,
      ],
    }),
  ),
);
