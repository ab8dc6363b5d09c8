import { days } from '../../../law/year';
import {
  above,
  all,
  any,
  beside,
  checks,
  countedLast,
  en,
  greater,
  group,
  hi,
  isYes,
  line,
  lowerOf,
  minus,
  not,
  note,
  onlyWhen,
  page,
  required,
  rowsInList,
  rules,
  rupees,
  shownWhen,
  statement,
  sum,
  through,
  total,
  warn,
  warns,
} from '../../define';
import { notAbove } from '../../common-rules';
import { isTaxed, nothingToEnter, whatToEnter, withoutInstitutions } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { ScheduleAI } from '../aggregate-income/fields';
import { ScheduleVDA, ScheduleVDADtls as Tokens } from '../virtual-assets/fields';
import { rents } from '../house-property/totals';
import { OtherSources } from '../other-sources/fields';
import { ScheduleVC } from '../contributions/fields';
import { received } from '../capital-gains/sale-totals';
import { sameProfit } from './checks';
import { contributions, countsContributions } from './totals';
import {
  OrdinaryBusiness,
  ExpDebToPLOthHeads as Expenses,
  IncCredPL as Exempt,
  IncRecCredPLOthHeadDtls as Receipts,
  OtherExmptIncDtl,
  OtherExmptIncDtls as OtherExempt,
} from './fields';

/** What the accounts of the business may hold, too. */
const hasOtherHeads = greater(
  total(
    rents,
    received,
    OtherSources.GrossIncChrgblTaxAtAppRate,
    sum(Tokens.Consideration),
    ScheduleAI.Rent,
    ScheduleAI.DividendIncome,
    ScheduleAI.InterestIncome,
  ),
  0,
);

const profit = statement(
  'Profit by the accounts',
  'लेखे के अनुसार लाभ',
  line(
    '',
    OrdinaryBusiness.AfterDepreciation,
    line(
      '10',
      OrdinaryBusiness.AdjustedPL,
      line(
        '6',
        OrdinaryBusiness.Balance,
        line('1', OrdinaryBusiness.ProfBfrTaxPL),
        ...countedLast(sameProfit.ScheduleBP_Temp_InScheduleAI),
        onlyWhen(hasOtherHeads, beside('', OrdinaryBusiness.HoldsOtherHeads)),
        minus('2a', OrdinaryBusiness.NetPLFromSpecBus),
        minus('2b', OrdinaryBusiness.PLUs35AD),
        minus('3a', Receipts.HouseProperty),
        minus('3b', Receipts.CapitalGains),
        above(
          minus(
            '3c',
            Receipts.OtherSources,
            line('i', Receipts.Dividend),
            line('ii', Receipts.OtherThanDividend),
            // The rest of it must stand in Schedule OS, or AI of a trust.
            onlyWhen(
              all(
                any(isTaxed('other', 'any'), mustApplyIncome),
                any(greater(Receipts.OtherThanDividend, 0), isYes(OrdinaryBusiness.HoldsOtherHeads)),
                greater(contributions, 0),
              ),
              beside('', Receipts.InScheduleVC),
            ),
          ),
        ),
        minus('3d', Receipts.Us115BBH),
        minus('4', OrdinaryBusiness.PLUs44sChapXIIG),
        minus(
          '5d',
          Exempt.TotExempInc,
          line('5a', Exempt.FirmShareInc),
          line('5b', Exempt.AOPBOISharInc),
          through(
            (dividends) => total(dividends, sum(OtherExempt.OperatingRevenueAmt)),
            above(line('5c', Exempt.OthExempInc, line('i', OtherExmptIncDtl.OperatingDividendAmt))),
          ),
        ),
      ),
      group(
        'Expenses in the accounts that are not of this business',
        'लेखे के व्यय जो इस कारबार के नहीं हैं',
        line(
          '7',
          OrdinaryBusiness.TotExpDebPL,
          line('7a', Expenses.HouseProperty),
          line('7b', Expenses.CapitalGains),
          line('7c', Expenses.OtherSources),
          line('7d', Expenses.Us115BBH),
        ),
        line('8', OrdinaryBusiness.ExpExemptInc),
      ),
    ),
    group(
      'Depreciation of this business',
      'इस कारबार का अवक्षयण',
      line('', OrdinaryBusiness.DepreciationDebited),
      minus('', OrdinaryBusiness.DepreciationAllowed),
    ),
  ),
);

export const profitRules = rules(
  required(OrdinaryBusiness.ProfBfrTaxPL),
  required(OtherExempt.OperatingRevenueName),
  required(OtherExempt.OperatingRevenueAmt),
  warn(Receipts.CapitalGains, {
    when: isTaxed('gains', 'any'),
    brokenWhen: greater(Receipts.CapitalGains, received),
    says: [
      `${rupees(Receipts.CapitalGains)} are more than all sales in Schedule CG brought in. Does it hold all sales? Exempt gains belong in line 5c.`,
      `${rupees(Receipts.CapitalGains)} अनुसूची सीजी के सभी विक्रयों की प्राप्तियों से अधिक हैं। क्या सभी विक्रय वहाँ हैं? छूट प्राप्त अभिलाभ पंक्ति 5c में आते हैं।`,
    ],
  }),
  notAbove(Receipts.InScheduleVC, lowerOf(Receipts.OtherThanDividend, contributions), [
    'This is more than line 3c ii, or than the contributions that Part B-TI counts. Correct it.',
    'यह पंक्ति 3c ii से या भाग ख-टीआई में गिने गए अंशदानों से अधिक है। राशि सुधारें।',
  ]),
  warn(Receipts.Us115BBH, {
    brokenWhen: greater(Receipts.Us115BBH, total(ScheduleVDA.TotalVDAOfBP, ScheduleVDA.TotalVDAOfCG)),
    says: [
      `${rupees(Receipts.Us115BBH)} are more than the income in Schedule VDA. Does it hold all transfers?`,
      `${rupees(Receipts.Us115BBH)} अनुसूची वीडीए की आय से अधिक हैं। क्या सभी अंतरण वहाँ हैं?`,
    ],
  }),
);

export const profitChecks = checks({
  // Section 10(34) ended when companies ceased to pay tax on what they distribute.
  IncCredPL_Temp_OthExempInc: warns(greater(OtherExmptIncDtl.OperatingDividendAmt, 0), [
    `Did the company itself pay the tax on the ${rupees(OtherExmptIncDtl.OperatingDividendAmt)} in line 5c i? Other dividends received since ${en(days.dividendsTaxed)} are taxable.`,
    `क्या पंक्ति 5c i के ${rupees(OtherExmptIncDtl.OperatingDividendAmt)} पर कंपनी ने स्वयं कर चुकाया? ${hi(days.dividendsTaxed)} से प्राप्त अन्य लाभांश कर योग्य हैं।`,
  ]),
});

export default page('schedule_bp_itr7/Schedule_BP_PageOne_ITR7', {
  title: ['Profit of the business', 'कारबार का लाभ'],
  body: [
    ...whatToEnter('business'),
    shownWhen(
      mustApplyIncome,
      note(
        'If there is none, untick Schedule BP under “Schedules of the return”. Rent, interest and dividends of lines 3a and 3c belong in Schedule AI.',
        'यदि ऐसा कारबार नहीं है, तो "विवरणी की अनुसूचियाँ" में अनुसूची बीपी का निशान हटाएँ। पंक्ति 3a और 3c का किराया, ब्याज और लाभांश अनुसूची एआई में आते हैं।',
      ),
    ),
    nothingToEnter('business'),
    withoutInstitutions,
    shownWhen(
      all(countsContributions, greater(ScheduleVC.TotalContribution, 0)),
      note(
        'If the accounts of this business hold contributions, take them out in line 3c ii: they stand in Schedule VC.',
        'यदि इस कारबार के लेखे में अंशदान भी हैं, तो उन्हें पंक्ति 3c ii में घटाएँ: वे अनुसूची वीसी में हैं।',
      ),
    ),
    shownWhen(
      all(isTaxed('house', 'any'), not(mustApplyIncome)),
      note(
        'Rent of shops that are let belongs in Schedule HP. If the accounts of this business hold it, take it out in line 3a.',
        'किराए पर दी गई दुकानों का किराया अनुसूची एचपी में आता है। यदि वह इस कारबार के लेखे में है, तो उसे पंक्ति 3a में घटाएँ।',
      ),
    ),
    profit,
    rowsInList(['5c ii. Other exempt income', '5c ii. अन्य छूट प्राप्त आय'], OtherExempt, {
      totals: [OtherExempt.OperatingRevenueAmt],
      countedBefore: Exempt.TotExempInc,
    }),
    profitChecks,
  ],
});
