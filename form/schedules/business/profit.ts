import { days } from '../../../law/year';
import {
  aboveParts,
  all,
  any,
  uncounted,
  checks,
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
import { isTaxed, nothingToEnter, whatToEnter, noteOnInstitutions } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { ScheduleAI } from '../aggregate-income/fields';
import { ScheduleVDA, ScheduleVDADtls as Tokens } from '../virtual-assets/fields';
import { rents } from '../house-property/totals';
import { OtherSources } from '../other-sources/fields';
import { ScheduleVC } from '../contributions/fields';
import { received } from '../capital-gains/sale-totals';
import { CapGain2 } from '../../total-income/taxed-fields';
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

/** Whether there is income of other heads, which the profit in the accounts may include. */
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
        { ...sameProfit.ScheduleBP_Temp_InScheduleAI, countedBefore: 'IncCredPL_Temp_OthExempInc' },
        onlyWhen(hasOtherHeads, uncounted('', OrdinaryBusiness.HoldsOtherHeads)),
        minus('2a', OrdinaryBusiness.NetPLFromSpecBus),
        minus('2b', OrdinaryBusiness.PLUs35AD),
        minus('3a', Receipts.HouseProperty),
        minus('3b', Receipts.CapitalGains),
        aboveParts(
          minus(
            '3c',
            Receipts.OtherSources,
            line('i', Receipts.Dividend),
            line('ii', Receipts.OtherThanDividend),
            // Shows how much of this income is in Schedule VC. The rest belongs in Schedule OS, or in Schedule AI for a
            // trust.
            onlyWhen(
              all(
                any(isTaxed('other', 'any'), mustApplyIncome),
                any(greater(Receipts.OtherThanDividend, 0), isYes(OrdinaryBusiness.HoldsOtherHeads)),
                greater(contributions, 0),
              ),
              uncounted('', Receipts.InScheduleVC),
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
            aboveParts(line('5c', Exempt.OthExempInc, line('i', OtherExmptIncDtl.OperatingDividendAmt))),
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
      `Gains of ${rupees(Receipts.CapitalGains)} are taken out here, but sales in Schedule CG brought less. Enter missing sales there, exempt gains in line 5c. Is the rest taxed in another year, or from sold vehicles or machines, whose price lowers depreciation?`,
      `यहाँ ${rupees(Receipts.CapitalGains)} के अभिलाभ लाभ में से घटाए गए हैं, पर अनुसूची सीजी के विक्रयों से इससे कम मिला। छूटे हुए विक्रय वहाँ भरें, छूट प्राप्त अभिलाभ पंक्ति 5c में। क्या बाकी पर किसी अन्य वर्ष में कर लगता है, या वह बेचे गए वाहनों या मशीनों का है, जिनका मूल्य अवक्षयण घटाता है?`,
    ],
    compared: [CapGain2.SumofCapGains],
  }),
  notAbove(Receipts.InScheduleVC, lowerOf(Receipts.OtherThanDividend, contributions), [
    'This is more than line 3c ii, or than the contributions that Part B-TI counts. Correct it, or enter the missing contributions in Schedule VC.',
    'यह पंक्ति 3c ii से या भाग ख-टीआई में गिने गए अंशदानों से अधिक है। राशि सुधारें, या छूटे हुए अंशदान अनुसूची वीसी में भरें।',
  ]),
  warn(Receipts.Us115BBH, {
    brokenWhen: greater(Receipts.Us115BBH, total(ScheduleVDA.TotalVDAOfBP, ScheduleVDA.TotalVDAOfCG)),
    says: [
      `${rupees(Receipts.Us115BBH)} are taken out of the profit here, but Schedule VDA shows less. Every sale or exchange of the year belongs there. Is the rest taxed in another year?`,
      `यहाँ ${rupees(Receipts.Us115BBH)} लाभ में से घटाए गए हैं, पर अनुसूची वीडीए में इससे कम आय है। वर्ष का हर विक्रय या विनिमय वहाँ आता है। क्या बाकी पर किसी अन्य वर्ष में कर लगता है?`,
    ],
    compared: [ScheduleVDA.TotalVDAOfBP, ScheduleVDA.TotalVDAOfCG],
  }),
);

export const profitChecks = checks({
  // Section 10(34) no longer exempts dividends, since companies have ceased to pay tax on their distribution.
  IncCredPL_Temp_OthExempInc: warns(greater(OtherExmptIncDtl.OperatingDividendAmt, 0), [
    `Dividends declared since ${en(days.dividendsTaxed)} are taxable, even if the company deducted tax: they belong in line 3c i. Did it declare the ${rupees(OtherExmptIncDtl.OperatingDividendAmt)} in line 5c i before that day?`,
    `${hi(days.dividendsTaxed)} से घोषित लाभांश कर योग्य हैं, कंपनी ने कर काटा हो तब भी: वे पंक्ति 3c i में आते हैं। क्या पंक्ति 5c i के ${rupees(OtherExmptIncDtl.OperatingDividendAmt)} उस दिन से पहले घोषित हुए?`,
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
    noteOnInstitutions,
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
        'Rent of shops that are let belongs in Schedule HP, unless it is exempt. If the accounts of this business hold it, take it out in line 3a, exempt rent in line 5c.',
        'किराए पर दी गई दुकानों का किराया अनुसूची एचपी में आता है, छूट प्राप्त किराए को छोड़कर। यदि वह इस कारबार के लेखे में है, तो उसे पंक्ति 3a में घटाएँ, छूट प्राप्त किराया पंक्ति 5c में।',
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
