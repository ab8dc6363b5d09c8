import {
  all,
  any,
  anyRow,
  equal,
  formula,
  greater,
  hasEntriesIn,
  hasRows,
  isEmpty,
  isFilled,
  isYes,
  less,
  not,
  notEqual,
  rupees,
  sum,
  type Field,
  type Test,
  type Text,
} from '../define';
import { isExempt, isEntered, isRefundInterestExempt, type Head } from '../exempt-heads';
import { Applies, Incomes, ScheduleWizard as S } from '../ticks';
import { Prefilled } from '../tables/prefill';
import { FilingStatus, OrgFirmInfo, FilingQuestions } from '../general/fields';
import { Agreement } from '../schedules/balance-sheet/fields';
import { ScheduleVDA, ScheduleVDADtls } from '../schedules/virtual-assets/fields';
import { NatureOfBusiness } from '../schedules/business/nature-fields';
import { OrdinaryBusiness } from '../schedules/business/fields';
import { ScheduleHP } from '../schedules/house-property/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { SplCodeRateTax } from '../schedules/special-rates/fields';
import { TaxableHeads } from '../schedules/institutions/ie-1-2-fields';
import { Held as HeldOtherwise } from '../schedules/funds/totals';
import { deemedIncome } from '../schedules/specified-income/totals';
import { ScheduleI } from '../schedules/accumulated-income/fields';
import { ScheduleD } from '../schedules/deemed-application/fields';
import { accumulatedInExcess, spentAbroad } from '../total-income/application-totals';
import { lacksInstitutions } from '../total-income/head-totals';
import { CapGain2, PartB_TI2 } from '../total-income/taxed-fields';
import { AbroadQuestions as Held } from '../tax/fields';
import { passedTo } from '../schedules/pass-through/totals';
import { GroupChecks, TakenOut, Wizard } from './fields';
import { SUB_STATUS } from '../options/assessee';

/** A schedule that the user chooses by its tick. */
export interface Choice {
  flag: Field;
  /**
   * While this condition holds, the schedule is ticked automatically, until the user decides otherwise. Entries keep it
   * ticked, too.
   */
  needed?: Test;
  /**
   * While this condition holds, the schedule is ticked automatically; if the user unticks it while it is empty, the
   * text says why it is needed.
   */
  missed?: [when: Test, says: Text];
  /** Ticked by default, unless the question about it is answered with No. */
  usual?: boolean;
  /** Other parts read figures from this schedule, so it is in the return exactly while it is needed. */
  carries?: boolean;
  /** The question in “Help me choose” whose Yes ticks the schedule. */
  asked?: Field;
  /**
   * The heads under which the income of the schedule counts. For each: the field of the income; a test whether the
   * schedule has income or a loss of its own, not one copied from another schedule; and, if each row names its head, a
   * test whether any row names this one.
   */
  under?: [Head, income?: Field, counts?: Test, hasRows?: Test][];
  /** The taxpayers who can have this schedule. It is hidden from others unless it is ticked. */
  only?: Test;
  /**
   * Taxpayers excluded by `only` can't file this schedule at all, so its tick is removed while they are excluded, and
   * restored afterwards.
   */
  goes?: boolean;
  /** Taxpayers excluded by `only` whose entries keep the schedule ticked all the same, so that they still see them. */
  keptFor?: Test;
}

interface Group {
  title: Text;
  whole: Field;
  /** Parts that are in every return. */
  always?: Field[];
  choices: Choice[];
  /** The yes/no question at the end of the group. Its answer is computed from the ticks. */
  question?: Field;
  /** The field that stores which ticks the answer No removed, so that a Yes can restore them. */
  takenOut?: Field;
}

const everybody = formula`true`;
const trust = isYes(Applies.trust);
const funds = isYes(Applies.funds);
const { SecExemptionClaimed } = FilingStatus;
/** Whether there is rent, interest or dividends: one question covers them all, so a Yes ticks the schedules of each. */
const hasReceipts = isYes(Wizard.schAI_flg);
/**
 * Whether an association has taxed income under a head. Associations are asked this for each head that their exemption
 * does not cover.
 */
const isTaxable = (answer: Field) => all(isYes(Applies.associations), isYes(answer));
/**
 * The schedule of a head is required if some of its income may be taxed and an answer says that there is such income.
 */
const told = (head: Head, ...reasons: Test[]) => all(isEntered(head), any(...reasons));
const hasHeads = any(
  ...[Incomes.house, Incomes.business, Incomes.gains, Incomes.other, S.VDAFlg].map((flag) => isYes(flag)),
);

/** Whether other schedules show income that section 115BBI taxes. */
export const hasSpecifiedIncome = any(
  greater(deemedIncome, 0),
  greater(sum(ScheduleD.AmountNotAppliedCurrAY), 0),
  greater(spentAbroad, 0),
);

export const groups: Group[] = [
  {
    title: ['General', 'सामान्य'],
    whole: S.all_general,
    always: [S.gen1Flg, S.gen2Flg],
    choices: [],
  },
  {
    title: ['Income', 'आय'],
    whole: S.all_income,
    choices: [
      { flag: S.vcFlg, usual: true, asked: Wizard.schVC_flg },
      {
        flag: S.aiFlg,
        needed: trust,
        asked: Wizard.schAI_flg,
        only: trust,
        // Under other exemptions this income belongs in the schedules of its heads. Entries made here stay visible, and
        // a warning says where they belong.
        keptFor: isYes(Applies.taxedIncome),
      },
      {
        flag: Incomes.house,
        needed: any(told('house', isTaxable(TaxableHeads.HPIncome), hasReceipts), passedTo.house),
        under: [['house', ScheduleHP.IncChargeableFrmHP, notEqual(ScheduleHP.IncChargeableFrmHP, 0)]],
      },
      {
        flag: Incomes.business,
        needed: any(
          told('business', isTaxable(TaxableHeads.BPIncome)),
          lacksInstitutions,
          all(not(isExempt('business')), anyRow(NatureOfBusiness, isFilled(NatureOfBusiness.Code))),
        ),
        asked: Wizard.schOA_flg,
        under: [
          [
            'business',
            PartB_TI2.ProfGainNoSpecBus,
            any(
              greater(PartB_TI2.ProfGainNoSpecBus, ScheduleVDA.TotalVDAOfBP),
              less(OrdinaryBusiness.NetIncome, 0),
            ),
          ],
        ],
      },
      {
        flag: Incomes.gains,
        needed: any(told('gains', isTaxable(TaxableHeads.CGIncome), isYes(Wizard.schCG_flg)), passedTo.gains),
        missed: [
          greater(ScheduleVDA.TotalVDAOfCG, 0),
          [
            `Schedule VDA shows a capital gain of ${rupees(ScheduleVDA.TotalVDAOfCG)}. Without this schedule the interest under section 234C can be too high. Tick it.`,
            `अनुसूची वीडीए में ${rupees(ScheduleVDA.TotalVDAOfCG)} का पूंजी अभिलाभ है। इस अनुसूची के बिना धारा 234ग का ब्याज अधिक हो सकता है। इस पर निशान लगाएँ।`,
          ],
        ],
        under: [['gains', CapGain2.SumofCapGains, greater(CapGain2.SumofCapGains, ScheduleVDA.TotalVDAOfCG)]],
      },
      {
        flag: Incomes.other,
        needed: any(told('other', isTaxable(TaxableHeads.OSIncome), hasReceipts), passedTo.other),
        missed: [
          told('other', all(greater(Prefilled.RefundInterest, 0), not(isRefundInterestExempt))),
          [
            `The portal knows of ${rupees(Prefilled.RefundInterest)} of interest on income-tax refunds, which belongs in this schedule. Did the return of an earlier year already have it? If not, tick this schedule.`,
            `पोर्टल के डेटा में आयकर प्रतिदाय पर ${rupees(Prefilled.RefundInterest)} का ब्याज है, जो इस अनुसूची में आता है। क्या वह किसी पिछले वर्ष की विवरणी में भरा जा चुका है? यदि नहीं, तो इस अनुसूची पर निशान लगाएँ।`,
          ],
        ],
        under: [
          [
            'other',
            PartB_TI2.TotIncFromOS,
            any(greater(PartB_TI2.TotIncFromOS, 0), less(OtherSources.BalanceNoRaceHorse, 0)),
          ],
        ],
      },
      { flag: Incomes.passThrough, under: [['house'], ['gains'], ['other']] },
      {
        flag: S.VDAFlg,
        asked: Wizard.schVDA_flg,
        under: [
          [
            'business',
            ScheduleVDA.TotalVDAOfBP,
            greater(ScheduleVDA.TotalVDAOfBP, 0),
            hasEntriesIn(S.VDAFlg, ScheduleVDADtls.HeadOfIncome, 'CG'),
          ],
          [
            'gains',
            ScheduleVDA.TotalVDAOfCG,
            greater(ScheduleVDA.TotalVDAOfCG, 0),
            hasEntriesIn(S.VDAFlg, ScheduleVDADtls.HeadOfIncome, 'BP'),
          ],
        ],
      },
      {
        flag: S.siFlg,
        needed: any(hasHeads, hasRows(SplCodeRateTax)),
        carries: true,
        asked: Wizard.schSI_flg,
      },
      { flag: S.td115Flg, needed: isYes(Agreement.IsTaxedAtEnd), asked: Wizard.schTD_flg },
      {
        flag: S.bbiFlg,
        needed: any(
          hasSpecifiedIncome,
          greater(HeldOtherwise.Untaxed, 0),
          all(isYes(Applies.exemptIncome), greater(accumulatedInExcess, 0)),
        ),
        asked: Wizard.schBBI_flg,
        only: trust,
        goes: true,
      },
      { flag: S.cylaFlg, needed: hasHeads, carries: true, asked: Wizard.schCYLA_flg },
    ],
    question: GroupChecks.schIncome_check,
    takenOut: TakenOut.schIncome_out,
  },
  {
    title: ['Exemption', 'छूट'],
    whole: S.all_exemption,
    choices: [
      {
        flag: S.iaFlg,
        needed: greater(sum(ScheduleI.AmountTaxedInAnyEarlierAY), 0),
        asked: Wizard.schIA_flg,
        only: funds,
        goes: true,
      },
      { flag: S.dFlg, asked: Wizard.schD_flg, only: trust, goes: true },
      {
        flag: S.daFlg,
        needed: greater(sum(ScheduleD.AmountTaxedEarlierAY), 0),
        asked: Wizard.schIA_flg,
        only: trust,
        goes: true,
      },
      { flag: S.AFlg, needed: trust, asked: Wizard.schA_flg, only: trust, goes: true },
    ],
    question: GroupChecks.schExempt_check,
    takenOut: TakenOut.schExempt_out,
  },
  {
    title: ['Tax', 'कर'],
    whole: S.all_tax,
    always: [S.ttiFlg],
    choices: [{ flag: S.tdsFlg, usual: true, asked: Wizard.schTDS_flg }],
    question: GroupChecks.schTax_check,
    takenOut: TakenOut.schTax_out,
  },
  {
    title: ['Others', 'अन्य'],
    whole: S.all_others,
    choices: [
      { flag: S.rFlg, needed: funds, asked: Wizard.schR_flg, only: funds, goes: true },
      {
        flag: S.oaFlg,
        missed: [
          isYes(Incomes.business),
          [
            'Schedule BP is ticked, and this schedule is filled in together with it. Tick it, too.',
            'अनुसूची बीपी पर निशान है, और यह अनुसूची उसके साथ भरी जाती है। इस पर भी निशान लगाएँ।',
          ],
        ],
      },
      {
        flag: S.faFlg,
        needed: isYes(Held.AssetOutsideIndiaFlg),
        asked: Wizard.schFA_flg,
        only: notEqual(FilingStatus.ResidentialStatus, 'NRI'),
        goes: true,
      },
      {
        flag: Incomes.foreign,
        missed: [
          isYes(FilingQuestions.ClaimUS9090A91Flg),
          [
            'Under “General information” relief is claimed for tax paid abroad, and only this schedule gives it. Tick it; if no tax was paid abroad, or the organisation is not resident in India, answer No there.',
            '"सामान्य जानकारी" में विदेश में चुकाए गए कर की राहत का दावा है, जो केवल इस अनुसूची से मिलती है। इस पर निशान लगाएँ; यदि विदेश में कर नहीं चुकाया गया, या संगठन भारत में निवासी नहीं है, तो वहाँ "नहीं" चुनें।',
          ],
        ],
      },
      {
        flag: S.shFlg,
        asked: Wizard.schSH_flg,
        only: equal(OrgFirmInfo.SubStatus, SUB_STATUS.domesticCompany),
        goes: true,
      },
    ],
    question: GroupChecks.schOthr_check,
    takenOut: TakenOut.schOthr_out,
  },
];

export const choices = groups.flatMap(({ choices }) => choices);
export const always = groups.flatMap(({ always = [] }) => always);

/**
 * Makes a condition about the exemption true until the exemption is chosen, since every schedule may be needed until
 * then.
 */
const maybe = (test: Test) => any(isEmpty(SecExemptionClaimed), test);
export const maybeTrust = maybe(trust);
export const maybeFunds = maybe(funds);

/** Whether everybody who can have the schedule also needs it. */
export const isNeededByExemption = ({ needed, only }: Choice) => !!needed && needed === only;

/**
 * Whether a schedule stays ticked after the answer No to its group. Schedule 115BBI does, too: without it, the tax on
 * unspent income would be too low.
 */
export const staysAfterNo = (choice: Choice) => isNeededByExemption(choice) || choice.flag === S.bbiFlg;

/** Whether all income of a schedule is exempt under the clause that is claimed. */
export const isCovered = ({ under }: Choice) =>
  under ? all(...under.map(([head]) => isExempt(head))) : formula`false`;

/**
 * Whether the schedule has entries that may be taxed. Entries under an exempt head of income do not count; in a
 * schedule without heads, any entry counts.
 */
export const hasTaxableEntries = ({ flag, under }: Choice) =>
  under
    ? any(...under.map(([head, , , hasRows = hasEntriesIn(flag)]) => all(not(isExempt(head)), hasRows)))
    : hasEntriesIn(flag);

/**
 * Whether the user fills in the schedule himself. The rows of Schedules IA and DA are computed from other schedules.
 */
export const isFilledIn = ({ carries, flag }: Choice) => !carries && flag !== S.iaFlg && flag !== S.daFlg;

/** Whether an unticked schedule has entries that would count if it were ticked. */
export const holdsIdleEntries = (choice: Choice) => all(not(isYes(choice.flag)), hasTaxableEntries(choice));

/** Whether the taxpayer can have the schedule. Until the exemption is chosen, every schedule is possible. */
export const isPossible = ({ only }: Choice) => (only ? maybe(only) : everybody);

/**
 * Whether the tick box is shown. Once the schedule was ticked, or unticked by the user, the box stays visible, so that
 * he can change his mind.
 */
export const isInSight = (choice: Choice) =>
  choice.goes ? isPossible(choice) : any(formula`${choice.flag} !== null`, isPossible(choice));
