/*
 * Decides which schedules are ticked and compares the ticks with answers and entries made
 * elsewhere. The answers in `Wizard` and the tests of each `Choice` pass through `proposed` into
 * the flag of the schedule; the flags then give the count of schedules, the answer to each group's
 * question and the box for the whole group. Further rules read the flags back and report a tick
 * that contradicts an answer, an amount or the exemption. The last rules propose the section of
 * the return and a Yes to the question about gains, which in turn feeds the proposal for the
 * schedule of gains.
 */
import { days, rateOf } from '../../law/year';
import {
  all,
  any,
  anyRow,
  check,
  compute,
  en,
  equal,
  formula,
  greater,
  hasEntriesIn,
  hasRows,
  hi,
  ifElse,
  isEmpty,
  isFilled,
  isNo,
  isNoneOf,
  isOneOf,
  isYes,
  not,
  rules,
  rupees,
  total,
  warn,
} from '../define';
import { SoldProperty } from '../begin/fields';
import { exemptsInstitutions, hasBrokenClause, isExempt } from '../exempt-heads';
import { Applies, Incomes, ScheduleWizard as S } from '../ticks';
import { FilingStatus, FilingQuestions, OrgFirmInfo } from '../general/fields';
import { mayBeConverted } from '../general/shared';
import { Agreement } from '../schedules/balance-sheet/fields';
import { NatureOfBusiness } from '../schedules/business/nature-fields';
import { OrdinaryBusiness } from '../schedules/business/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { accumulatedInExcess } from '../total-income/application-totals';
import { Unapplied, Wizard } from './fields';
import {
  always,
  choices,
  groups,
  hasSpecifiedIncome,
  holdsIdleEntries,
  isCovered,
  isFilledIn,
  isInSight,
  isNeededByExemption,
  isPossible,
  staysAfterNo,
  type Choice,
} from './groups';

/**
 * The clause that is claimed, stored as a code. Besides the warning about Schedule AI, it decides
 * the section proposed at the end of the rules: '11' and '13B' give '4A', '13A' gives '4B', and a
 * code in `isListed`, such as '23CIV', gives '4C'. No code belongs to two of these cases, so the
 * order of the tests does not matter. For any other code there is no branch, and no section is
 * proposed.
 */
const { SecExemptionClaimed } = FilingStatus;

/** The clauses of section 10 that section 139(4C) lists. */
// prettier-ignore
const isListed = isOneOf(
  SecExemptionClaimed,
  '21', '23A', '23AAA', '23B', '23CIIIAB', '23CIIIAC', '23CIIIAD', '23CIIIAE', '23CIV', '23CV', '23CVI', '23CVIA',
  '23D', '23DA', '23EC', '23ED', '23EE', '23FB', '24', '29A', '46', '47',
);

/**
 * The business code of a row. `isOfObjects` tests it twice: some row must have a code from the
 * list below, and no row may have a filled code outside it. Rows without a code are ignored, so
 * '17001' beside a blank row passes, while '17001' beside a code that is not listed fails. An
 * empty table fails, too, because the first test finds no row.
 */
const { Code } = NatureOfBusiness;
/** The business codes of education and medical relief, which are charitable by themselves (section 2(15)). */
// prettier-ignore
const schoolsAndHospitals =
  ['17001', '17002', '17003', '17004', '17005', '18001', '18002', '18003', '18017'] as const;
/**
 * Whether the only businesses entered are schools and hospitals that the exemption covers. They were probably entered
 * before an exemption was claimed, and now belong in Schedule AI or IE-4.
 */
const isOfObjects = all(
  any(isYes(Applies.trust), all(isYes(Applies.smallInstitutions), not(hasBrokenClause))),
  anyRow(NatureOfBusiness, isOneOf(Code, ...schoolsAndHospitals)),
  not(anyRow(NatureOfBusiness, all(isFilled(Code), isNoneOf(Code, ...schoolsAndHospitals)))),
);

/** While this condition holds, a schedule with entries is ticked by default. */
const mayCount = (choice: Choice) =>
  choice.keptFor ? any(isPossible(choice), choice.keptFor) : isPossible(choice);

/** Proposes the tick of a schedule, from the exemption and the answers to the questions. */
const proposed = (choice: Choice) => {
  // These parts of the choice settle both whether the schedule gets a rule and which kind:
  // `carries` leads to a fixed computation, all others to a proposal that the user can override.
  const { flag, usual, needed, missed, carries, asked } = choice;
  // One reason is enough. A Yes counts only while some income of the schedule may be taxed: for
  // Schedule VDA it has no effect if business and gains are both exempt, but it does if only one
  // is. A schedule without `under` is never covered, so there a Yes suffices. With `usual`, a
  // question that is still unanswered ticks the schedule as well, and only a No takes this reason
  // away. `needed` and the test in `missed` are not filtered by `isCovered`, so they must consider
  // exempt heads themselves where that matters.
  const reasons = [
    ...(asked ? [all(isYes(asked), not(isCovered(choice)))] : []),
    ...(asked && usual ? [not(isNo(asked))] : []),
    ...(needed ? [needed] : []),
    ...(missed ? [missed[0]] : []),
  ];
  // A choice without any reason gets no rule here, so nothing proposes its tick. This is the case
  // for `Incomes.passThrough`, which has only `under`.
  if (reasons.length === 0) return [];
  // No options are passed, so the tick follows the reasons in both directions and is not a mere
  // proposal. Schedule CYLA, for example, stays ticked while Schedule BP is, even if its question
  // is answered No. `isPossible` is not tested here, so a choice that gets both `carries` and
  // `only` would be ticked for excluded taxpayers, too.
  if (carries) return compute(flag, any(...reasons));
  // There is no else branch, so the proposal is either a tick or nothing, and never `false`.
  // `isInSight` depends on this: it shows the box of Schedule AI to excluded taxpayers as soon as
  // the flag is not null. `keptWhile` is wider than the condition for the proposal, as it asks for
  // no reason: entries hold the tick when the answer behind it changes, as long as `mayCount` is
  // true.
  return compute(flag, ifElse(all(isPossible(choice), any(...reasons)), formula`true`), {
    proposes: true,
    keptWhile: mayCount(choice),
  });
};

/**
 * The user can change most ticks, and the box for a whole group. The answer to the question of a group is computed from
 * its ticks.
 */
export default rules(
  [...always, S.all_general].map((flag) => compute(flag, formula`true`)),
  // These two questions are also asked in the general information. An answer that is changed there changes here, too.
  compute(Wizard.StatusOrCompanyType, formula`${OrgFirmInfo.StatusOrCompanyType}`, { answerable: true }),
  compute(Wizard.ResidentialStatus, formula`${FilingStatus.ResidentialStatus}`, { answerable: true }),
  compute(S.SchCountFlg, total(...always, ...choices.map(({ flag }) => flag))),
  groups.flatMap(({ question, takenOut, whole, choices }) => {
    // The group “General” has no question and no field for removed ticks; its box is set to true
    // by the first rule.
    if (!question || !takenOut) return [];
    const ticked = any(...choices.map(({ flag }) => isYes(flag)));
    // Schedules that stay in the return after a No do not contradict that answer.
    const chosen = choices.filter((choice) => !staysAfterNo(choice) && !choice.carries);
    // A tick that a No would remove makes the answer Yes at once. If only other ticks are left,
    // `takenOut` decides. Take a trust with nothing but Schedule A ticked under “Exemption”: the
    // answer is Yes while `takenOut` is empty. Once a No has removed Schedule D and noted it
    // there, the answer is No, although Schedule A is still ticked. Without this second test, that
    // No would turn back into a Yes.
    const isTrue = any(...chosen.map(({ flag }) => isYes(flag)), all(ticked, isEmpty(takenOut)));
    // A box that the user cannot see counts as done, since otherwise he could never complete the
    // group. A schedule without `only` is in sight for everybody, so it has to be ticked.
    const isWhole = all(...choices.map((choice) => any(isYes(choice.flag), not(isInSight(choice)))));
    return [
      compute(question, ifElse(isTrue, 'Y', 'N'), { answerable: true }),
      compute(whole, isWhole, { answerable: true }),
      check(question, {
        brokenWhen: all(isYes(question), not(ticked)),
        asksForMore: true,
        says: [
          'Tick what applies. Answer No only if nothing does.',
          'जो लागू हो, उस पर निशान लगाएँ। "नहीं" तभी चुनें, जब कुछ लागू न हो।',
        ],
      }),
    ];
  }),
  choices.flatMap(proposed),
  choices.filter(isFilledIn).map((choice) =>
    warn(choice.flag, {
      when: choice.flag === Incomes.business ? not(isYes(Applies.trust)) : isPossible(choice),
      brokenWhen: holdsIdleEntries(choice),
      says: [
        'It holds entries, but without its tick none of them count. Is the return complete without them? If not, tick it.',
        'इसमें प्रविष्टियाँ हैं, पर निशान के बिना वे गिनी नहीं जातीं। क्या विवरणी उनके बिना पूरी है? यदि नहीं, तो निशान लगाएँ।',
      ],
    }),
  ),
  choices.flatMap(({ flag, under = [] }) =>
    under.flatMap(([head, income, counts]) => {
      // Pass-through income names its heads without a field or a test, so there is neither an
      // amount to show nor a condition to check.
      if (!income || !counts) return [];
      // The warning depends on `counts`, not on the amount, because a head can include income
      // copied from Schedule VDA. If gains are 50,000 and all of it comes from there, Schedule CG
      // stays silent and the warning appears at Schedule VDA. If gains are 70,000, Schedule CG
      // warns, too, and names the full 70,000. Schedule VDA has an entry for each of two heads, so
      // it can show two of these warnings.
      return warn(flag, {
        brokenWhen: all(isExempt(head), counts),
        says: [
          `The exemption you claim covers this income, but entered here it changes the tax: ${rupees(income)}, or a loss. Is it from before or after the time of the exemption, or taxed by an order? If not, take it out here.`,
          `इस आय पर छूट का दावा है, पर यहाँ भरने से कर बदलता है: ${rupees(income)}, या हानि। क्या यह छूट की अवधि से पहले या बाद की है, या आदेश से कर योग्य? यदि नहीं, तो इसे यहाँ से हटाएँ।`,
        ],
      });
    }),
  ),
  warn(Incomes.business, {
    when: isYes(Applies.trust),
    brokenWhen: all(not(isYes(Incomes.business)), hasEntriesIn(Incomes.business)),
    says: [
      'Schedule BP has entries, but is not ticked, so they do not count. Schools, hospitals, halls and the like belong in Schedule AI, as does the profit of a business with its own books that serves the objects. Is it entered there? If not, tick this schedule.',
      'अनुसूची बीपी में प्रविष्टियाँ हैं, पर उस पर निशान नहीं है, इसलिए वे नहीं गिनी जातीं। विद्यालय, अस्पताल, हॉल आदि अनुसूची एआई में आते हैं, और उद्देश्यों के लिए चलने वाले ऐसे कारबार का लाभ भी जिसकी लेखा बहियाँ अलग हैं। क्या वह वहाँ भरा जा चुका है? यदि नहीं, तो इस अनुसूची पर निशान लगाएँ।',
    ],
  }),
  warn(Incomes.business, {
    brokenWhen: all(isOfObjects, greater(OrdinaryBusiness.NetIncome, 0)),
    says: [
      `The exemption covers schools and hospitals that serve the objects, but ${rupees(OrdinaryBusiness.NetIncome)} of one will be taxed here. Is it outside the objects, or taxed by an order? If not, its receipts belong in the schedules of the exemption.`,
      `छूट उन विद्यालयों और अस्पतालों पर है जो संगठन के उद्देश्यों के लिए चलते हैं, पर ऐसे एक के ${rupees(OrdinaryBusiness.NetIncome)} पर यहाँ कर लगेगा। क्या वह उद्देश्यों से बाहर है, या किसी आदेश से उस पर कर लगता है? यदि नहीं, तो उसकी प्राप्तियाँ छूट की अनुसूचियों में आती हैं।`,
    ],
  }),
  // A warning about entries in Schedule AI. It is shown at the choice of the exemption, since that choice leaves them
  // out of the return.
  warn(SecExemptionClaimed, {
    brokenWhen: all(isYes(Applies.taxedIncome), hasEntriesIn(S.aiFlg)),
    says: [
      `Schedule AI counts only under the exemption of a trust: with the choice made here its ${rupees(ScheduleAI.TotalofAggregateIncomes)} are left out of the return. Do Schedules HP, BP, CG and OS hold what is taxed of them?`,
      `अनुसूची एआई केवल न्यास की छूट के साथ गिनी जाती है: यहाँ किए गए चयन के साथ उसके ${rupees(ScheduleAI.TotalofAggregateIncomes)} विवरणी में नहीं आते। क्या उनमें से कर योग्य राशि अनुसूची एचपी, बीपी, सीजी और ओएस में है?`,
    ],
    causes: [
      [
        [
          'Another exemption was meant, such as section 11 for a registered trust: choose it here',
          'कोई दूसरी छूट चाहिए थी, जैसे पंजीकृत न्यास के लिए धारा 11: उसे यहाँ चुनें',
        ],
        SecExemptionClaimed,
      ],
      [
        [
          'Something taxed is missing there: rent belongs in Schedule HP, business in BP, gains in CG, interest and the like in OS',
          'कोई कर योग्य राशि वहाँ नहीं है: किराया अनुसूची एचपी में आता है, कारबार बीपी में, अभिलाभ सीजी में, ब्याज आदि ओएस में',
        ],
        Incomes.other,
      ],
    ],
  }),
  choices.filter(isNeededByExemption).map(({ flag, needed }) =>
    warn(flag, {
      brokenWhen: all(needed!, not(isYes(flag)), not(hasEntriesIn(flag))),
      says: [
        'The exemption that is claimed needs this schedule, even where there is nothing to enter. Tick it.',
        'जिस छूट का दावा है उसके लिए यह अनुसूची आवश्यक है, भरने को कुछ न हो तब भी। इस पर निशान लगाएँ।',
      ],
    }),
  ),
  choices.flatMap(({ flag, missed }) => {
    // Only choices with their own text get this warning; a schedule that the exemption itself
    // requires is handled by the rule before.
    if (!missed) return [];
    // `when` is the same test that serves as a reason in `proposed`. While it holds, the tick is
    // already proposed to everybody who can have the schedule, so the message is mainly for a user
    // who has taken the tick away.
    const [when, says] = missed;
    // The schedule must be empty, because the warning about entries without a tick covers those
    // that may be taxed, and two messages at one box would overlap. For example, if Schedule BP is
    // ticked and Schedule OA is unticked and empty, this text appears; with entries in Schedule
    // OA, the other one does.
    return warn(flag, { when, brokenWhen: all(not(isYes(flag)), not(hasEntriesIn(flag))), says });
  }),
  // An error and not a warning: without this schedule, the tax on accreted income would not be paid.
  check(S.td115Flg, {
    brokenWhen: all(isYes(Wizard.schTD_flg), not(isYes(S.td115Flg))),
    says: [
      'Under “Help me choose” you said that the organisation was closed, merged or converted, or lost its registration. Tick this schedule if tax on accreted income is due. If not, answer No there: that question and its help name the cases.',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि संगठन बंद, विलीन या संपरिवर्तित हुआ, या उसका पंजीकरण समाप्त हुआ। यदि अनुवृद्ध आय पर कर देय है, तो इस अनुसूची पर निशान लगाएँ। यदि नहीं, तो वहाँ "नहीं" चुनें: ऐसे मामले उस प्रश्न और उसकी सहायता में दिए गए हैं।',
    ],
    elsewhere: [Wizard.schTD_flg],
  }),
  check(S.td115Flg, {
    brokenWhen: all(isYes(Agreement.IsTaxedAtEnd), not(isYes(S.td115Flg))),
    says: [
      'Under “Sources of funds” you said that others than registered or approved bodies got assets of the organisation. Tick this schedule for the tax on them, or answer No there if it never had a registration or approval under section 12A, 12AA, 12AB or 10(23C)(iv) to (via), or if that tax was due in an earlier year.',
      '"निधियों के स्रोत" में आपने बताया कि संगठन की आस्तियाँ पंजीकृत या अनुमोदित निकायों से भिन्न किसी को मिलीं। उन पर कर के लिए इस अनुसूची पर निशान लगाएँ, या यदि धारा 12क, 12कक, 12कख या 10(23ग)(iv) से (viक) के अधीन संगठन का पंजीकरण या अनुमोदन कभी था ही नहीं, या वह कर किसी पिछले वर्ष में देय था, तो वहाँ "नहीं" चुनें।',
    ],
  }),
  // The answer No does not untick a schedule with entries, so the warning says that they are still taxed.
  warn(S.td115Flg, {
    brokenWhen: all(isYes(S.td115Flg), isNo(Wizard.schTD_flg)),
    says: [
      'By “Help me choose” no tax on accreted income is due, but this schedule charges it. The question there and its help name all cases, new objects too. If it is due, correct the answer; if not, untick the schedule.',
      '"चुनने में मेरी सहायता करें" के अनुसार अनुवृद्ध आय पर कर देय नहीं है, पर इस अनुसूची से वह लगता है। सभी मामले वहाँ के प्रश्न और उसकी सहायता में दिए गए हैं, नए उद्देश्यों का भी। यदि कर देय है, तो उत्तर सुधारें; यदि नहीं, तो अनुसूची का निशान हटाएँ।',
    ],
  }),
  warn(S.td115Flg, {
    when: isYes(Applies.trust),
    brokenWhen: all(mayBeConverted, not(isYes(S.td115Flg)), isEmpty(Wizard.schTD_flg)),
    says: [
      `Do the new objects fit the registration, or was a new one applied for by ${en(days.yearEnds)}, and not refused? If not, tax on accreted income is due by this schedule, and the exemption cannot be claimed (section 115TD(3)).`,
      `क्या नए उद्देश्य पंजीकरण के अनुरूप हैं, या नए पंजीकरण का आवेदन ${hi(days.yearEnds)} तक किया गया और अस्वीकृत नहीं हुआ? यदि नहीं, तो इस अनुसूची के अनुसार अनुवृद्ध आय पर कर देय है, और छूट का दावा नहीं हो सकता (धारा 115नघ(3))।`,
    ],
  }),
  // An error and not a warning: without this schedule, the income would not be taxed.
  check(S.bbiFlg, {
    when: isYes(Applies.trust),
    brokenWhen: all(hasSpecifiedIncome, not(isYes(S.bbiFlg))),
    says: [
      `Another schedule shows income that section 115BBI taxes at ${rateOf('5BBI')}%. Tick this schedule.`,
      `दूसरी अनुसूची में ऐसी आय है जिस पर धारा 115खखझ के अधीन ${rateOf('5BBI')} % कर लगता है। इस अनुसूची पर निशान लगाएँ।`,
    ],
  }),

  compute(Unapplied.kept, accumulatedInExcess),
  warn(S.bbiFlg, {
    when: isYes(Applies.exemptIncome),
    brokenWhen: all(greater(Unapplied.kept, 0), not(isYes(S.bbiFlg))),
    says: [
      `${rupees(Unapplied.kept)} of the income are neither applied nor accumulated. What is still there is taxed here, at ${rateOf('5BBI')}%. Did all of it pay old loans, or bills claimed earlier, or is it still to be received? If not, tick this schedule.`,
      `आय में से ${rupees(Unapplied.kept)} न उपयोजित हैं, न संचित। जो राशि अभी पास है उस पर इस अनुसूची में ${rateOf('5BBI')} % कर लगता है। क्या यह पूरी राशि पुराने ऋण या पिछले वर्षों में गिने जा चुके बिल चुकाने में गई, या अभी मिलनी बाकी है? यदि नहीं, तो इस अनुसूची पर निशान लगाएँ।`,
    ],
  }),

  compute(
    FilingQuestions.ReturnFurnishedSec,
    ifElse(
      isOneOf(SecExemptionClaimed, '11', '13B'),
      '4A',
      ifElse(equal(SecExemptionClaimed, '13A'), '4B', ifElse(isListed, '4C')),
    ),
    { proposes: true },
  ),
  // Sold property means capital gains, so Yes is proposed. Not if only schools or hospitals are exempt: the question is
  // then about other property only.
  compute(Wizard.schCG_flg, ifElse(all(hasRows(SoldProperty), not(exemptsInstitutions)), 'Y'), {
    proposes: true,
  }),
);
