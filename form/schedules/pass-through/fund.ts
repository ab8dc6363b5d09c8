/*
 * Enters the income of one trust or fund and checks it. The user first picks up to four heads, and
 * chosen, built from those choices and the amounts under each head, decides which sections of the
 * page are shown. The rules compute the net of each gain and of house property, and add the
 * detailed amounts up into the totals by head. The total of all gains is formed in the statement
 * at the end of the page, from the short-term and long-term totals of the rules.
 */
import { gainRates, rateOf, terms } from '../../../law/year';
import {
  aboveParts,
  all,
  check,
  compute,
  equal,
  formula,
  greater,
  grid,
  isFilled,
  isRepeated,
  line,
  not,
  note,
  notEqual,
  page,
  requiredAll,
  rowsInList,
  rules,
  section,
  shownWhen,
  statement,
  sum,
  total,
  warn,
  type Field,
} from '../../define';
import { chosenHeads } from '../../chosen-heads';
import { isPanOfAnother, warnsOfDuplicate } from '../../common-rules';
import { isExempt, whatToEnter } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { isNonResident } from '../../general/shared';
import { PassThroughFunds } from './fields';

const { SchedulePTIDtls: Own, NewSchPTI: Heads, SecBIncExmptDtl: Exempt } = PassThroughFunds;
const {
  ShortTermCG111A,
  ShortTermCGOth,
  LongTermCG112A,
  LongTermCGOth,
  HousepropertyPTI: House,
} = PassThroughFunds;
/**
 * House property has the same columns but is kept out of this list, since it is a head of its own.
 * Rules that concern both add it by name.
 */
const gains = [ShortTermCG111A, ShortTermCGOth, LongTermCG112A, LongTermCGOth];
/**
 * These three hold totals and are not typed in. Income and loss are added up separately and never
 * netted here.
 */
const { NewCapGainPTI: Gains, NewShortTermPTI: ShortTerm, NewLongTermPTI: LongTerm } = PassThroughFunds;
const {
  IncOthSrcDiv115O: Dividends,
  IncOthSrcOth: Other,
  NewOtherSourcesPTI: OtherSources,
} = PassThroughFunds;
/**
 * The total of the exempt rows, not to be confused with Exempt, which is the nested list of those
 * rows.
 */
const exempt = PassThroughFunds.NewIncClaimedToBeExemptPTI.CurrYrAmountOfInc;

/**
 * Gives each head everything entered under it. Losses and TDS are added, not subtracted, so that
 * no entry is hidden by another: house property with an income of 5,000 and a loss of 5,000 gives
 * 10,000, where the net would be 0. These sums are therefore no measure of income. The exempt
 * income is a list, so its columns are summed over the rows first.
 */
const chosen = chosenHeads(
  [Heads.NewHeadOfIncome, Heads.NewHeadOfIncome_1, Heads.NewHeadOfIncome_2, Heads.NewHeadOfIncome_3],
  {
    HP: total(House.CurrYrAmountOfInc, House.ShareOfCurrYrLoss, House.TDSAmount),
    CG: total(...gains.flatMap((gain) => [gain.CurrYrAmountOfInc, gain.ShareOfCurrYrLoss, gain.TDSAmount])),
    OS: total(...[Dividends, Other].flatMap((income) => [income.CurrYrAmountOfInc, income.TDSAmount])),
    EI: total(sum(Exempt.CurrYrAmountOfInc), sum(Exempt.TDSAmount)),
  },
);

/**
 * Accepts whatever has both fields, so one function serves the plain parts and the rows of exempt
 * income. TDS equal to the income passes; 1,200 on an income of 1,000 brings the warning. It is a
 * question and not an error, because the form of the fund may really show these amounts.
 */
const tdsAboveIncome = ({ TDSAmount, CurrYrAmountOfInc }: Record<'TDSAmount' | 'CurrYrAmountOfInc', Field>) =>
  warn(TDSAmount, {
    brokenWhen: greater(TDSAmount, CurrYrAmountOfInc),
    says: [
      'The TDS is more than the income from which it was deducted. Does the form of the trust or fund (64B, 64C or 64F) show both amounts so?',
      'टीडीएस उस आय से अधिक है जिससे वह काटा गया। क्या न्यास या निधि के प्रपत्र (64ख, 64ग या 64च) में दोनों राशियाँ यही हैं?',
    ],
    compared: [CurrYrAmountOfInc],
  });

/**
 * The net is computed as soon as either side is above 0, so a loss without income gets one too. A
 * loss above 0 is refused unless the kind is 115UB. Short-term and long-term totals each add two
 * lines, income and loss apart: 30,000 under section 111A and 20,000 of others give 50,000. The
 * exempt total comes from the nested rows, and the check after it asks for an amount when the head
 * EI is chosen but the total is 0. Each exempt section may occur once, so several incomes under
 * 10(23FBB) belong in one row.
 */
export const fundRules = rules(
  requiredAll([Own.PTISection, Own.BusinessName, Own.BusinessPAN]),
  isPanOfAnother(Own.BusinessPAN),
  warnsOfDuplicate(
    PassThroughFunds,
    Own.BusinessPAN,
    ...[Dividends, Other, House, ...gains].map((income) => income.CurrYrAmountOfInc),
    ...[House, ...gains].map((income) => income.ShareOfCurrYrLoss),
  ),
  chosen.rules,
  [House, ...gains].flatMap((income) => [
    compute(income.AmountOfInc, formula`${income.CurrYrAmountOfInc} - ${income.ShareOfCurrYrLoss}`, {
      when: greater(total(income.CurrYrAmountOfInc, income.ShareOfCurrYrLoss), 0),
    }),
    check(income.ShareOfCurrYrLoss, {
      brokenWhen: all(greater(income.ShareOfCurrYrLoss, 0), notEqual(Own.PTISection, '115UB')),
      says: [
        'Only an investment fund, which gives Form 64C, passes losses on. If this is one, correct its kind. If not, delete this loss.',
        'केवल विनिधान निधि, जो प्रपत्र 64ग देती है, हानि आगे देती है। यदि यह वही है, तो उसका प्रकार सुधारें। यदि नहीं, तो यह हानि हटाएँ।',
      ],
    }),
  ]),
  // House property is not in this list, because its check is shown above the list of trusts and funds.
  [Dividends, Other, ...gains, Exempt].map(tdsAboveIncome),

  compute(
    ShortTerm.CurrYrAmountOfInc,
    total(ShortTermCG111A.CurrYrAmountOfInc, ShortTermCGOth.CurrYrAmountOfInc),
  ),
  compute(
    LongTerm.CurrYrAmountOfInc,
    total(LongTermCG112A.CurrYrAmountOfInc, LongTermCGOth.CurrYrAmountOfInc),
  ),
  compute(
    ShortTerm.ShareOfCurrYrLoss,
    total(ShortTermCG111A.ShareOfCurrYrLoss, ShortTermCGOth.ShareOfCurrYrLoss),
  ),
  compute(
    LongTerm.ShareOfCurrYrLoss,
    total(LongTermCG112A.ShareOfCurrYrLoss, LongTermCGOth.ShareOfCurrYrLoss),
  ),
  compute(OtherSources.CurrYrAmountOfInc, total(Dividends.CurrYrAmountOfInc, Other.CurrYrAmountOfInc)),
  compute(exempt, sum(Exempt.CurrYrAmountOfInc)),

  check(exempt, {
    brokenWhen: all(chosen.names('EI'), equal(exempt, 0)),
    says: [
      'Enter the exempt income by its section, or take this head away.',
      'छूट प्राप्त आय उसकी धारा के अनुसार भरें, या यह शीर्ष हटाएँ।',
    ],
  }),
  requiredAll([Exempt.SectionCode, Exempt.CurrYrAmountOfInc]),
  check(Exempt.SectionCode, {
    brokenWhen: isRepeated(Exempt, Exempt.SectionCode),
    says: [
      'This section is entered already. Add its income up in one row.',
      'यह धारा पहले ही भरी गई है। उसकी आय एक ही पंक्ति में जोड़ें।',
    ],
  }),
);

/**
 * The keys must be the field names of the parts, since they tell the grid what to put in each
 * column. Other sources picks two of them, because those parts have no share of loss.
 */
const columns = {
  CurrYrAmountOfInc: ['Income', 'आय'],
  ShareOfCurrYrLoss: ['Share of loss', 'हानि का हिस्सा'],
  TDSAmount: ['TDS', 'टीडीएस'],
} as const;

/**
 * Used under capital gains and under house property, the two heads with a column for losses. It
 * shows for 115UB alone, the same kind that the check in fundRules lets pass on a loss, so the two
 * conditions have to stay in step.
 */
const whoseLossesCount = shownWhen(
  equal(Own.PTISection, '115UB'),
  note(
    `Enter a share of loss only for units held for ${terms.monthsToShareLosses} months or more (section 115UB(2)).`,
    `हानि का हिस्सा केवल उन यूनिटों का भरें जो ${terms.monthsToShareLosses} महीने या उससे अधिक धारित थीं (धारा 115पख(2))।`,
  ),
);

/**
 * A section appears only under its chosen head, in the fixed order of this list and not in the
 * order of the choices. The notes on tax rates are left out when mustApplyIncome holds or the head
 * is exempt, since the rates they name would mislead there. They ask for part of an amount to be
 * entered in another schedule as well; the amount here stays as it is. The totals wait for the
 * first head. Only the gains are added up in this statement: 50,000 short-term and 70,000
 * long-term give 120,000. The other lines show what fundRules has computed.
 */
export default page('schedule_pti_itr7/add_pti_itr7', {
  title: ['Income passed through by a trust or fund', 'किसी न्यास या निधि से पास-थ्रू आय'],
  help: [
    'Copy the amounts from Form 64B, 64C or 64F, which the trust or fund sends to every unit holder. Enter the certificate of its TDS under “Taxes paid”, too: only then is the tax credited.',
    'राशियाँ प्रपत्र 64ख, 64ग या 64च से भरें, जो न्यास या निधि हर यूनिट धारक को भेजती है। उसके टीडीएस का प्रमाणपत्र "भुगतान किए गए कर" में भी भरें: तभी कर का क्रेडिट मिलता है।',
  ],
  edit: 'schedule_pti_itr7/edit_pti_itr7',
  row: PassThroughFunds,
  body: [
    section('Trust or fund', 'न्यास या निधि', Own, chosen.first),
    chosen.under(
      'OS',
      section(
        'Other sources',
        'अन्य स्रोत',
        ...whatToEnter('other'),
        grid(
          { columns: { CurrYrAmountOfInc: columns.CurrYrAmountOfInc, TDSAmount: columns.TDSAmount } },
          line('a', Dividends, ['Dividends', 'लाभांश']),
          line('b', Other, ['Interest, rent and other income', 'ब्याज, किराया और अन्य आय']),
        ),
        shownWhen(
          all(isNonResident, equal(Own.PTISection, '115UA'), not(mustApplyIncome), not(isExempt('other'))),
          note(
            `Enter the interest in line 2d of Schedule OS, too: it is taxed at ${rateOf('PTI_5A1aiiac')}%.`,
            `ब्याज को अनुसूची ओएस की पंक्ति 2d में भी भरें: उस पर ${rateOf('PTI_5A1aiiac')} % कर लगता है।`,
          ),
        ),
      ),
    ),
    chosen.under(
      'CG',
      section(
        'Capital gains',
        'पूंजी अभिलाभ',
        ...whatToEnter('gains'),
        grid(
          { columns },
          line('a i', ShortTermCG111A, ['Short term, section 111A', 'अल्पकालिक, धारा 111क']),
          line('a ii', ShortTermCGOth, ['Short term, others', 'अल्पकालिक, अन्य']),
          line('b i', LongTermCG112A, ['Long term, section 112A', 'दीर्घकालिक, धारा 112क']),
          line('b ii', LongTermCGOth, ['Long term, others', 'दीर्घकालिक, अन्य']),
        ),
        whoseLossesCount,
        shownWhen(
          all(isNonResident, not(mustApplyIncome), not(isExempt('gains'))),
          note(
            `A foreign institutional investor pays ${gainRates.ofInvestors}% on line a ii: enter it in Schedule CG, too, under “Gains passed through by funds”.`,
            `विदेशी संस्थागत विनिधानकर्ता के लिए पंक्ति a ii पर कर ${gainRates.ofInvestors} % है: उसे अनुसूची सीजी के "निधियों से पास-थ्रू अभिलाभ" में भी भरें।`,
          ),
        ),
        shownWhen(
          all(not(mustApplyIncome), not(isExempt('gains'))),
          note(
            `Line b ii is taxed at ${rateOf('PTI_LTCG20P')}%. Enter what of it is taxed at ${rateOf('PTI_LTCG10P')}% in Schedule CG, too, under “Gains passed through by funds”.`,
            `पंक्ति b ii पर ${rateOf('PTI_LTCG20P')} % कर लगता है। इसमें से जिस पर ${rateOf('PTI_LTCG10P')} % लगता है, उसे अनुसूची सीजी के "निधियों से पास-थ्रू अभिलाभ" में भी भरें।`,
          ),
        ),
      ),
    ),
    chosen.under(
      'HP',
      section(
        'House property',
        'गृह संपत्ति',
        ...whatToEnter('house'),
        grid({ columns }, line('', House, ['House property', 'गृह संपत्ति'])),
        whoseLossesCount,
      ),
    ),
    chosen.under('EI', rowsInList(['Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'], Exempt)),
    chosen.others,
    shownWhen(
      isFilled(Heads.NewHeadOfIncome),
      statement(
        'Totals',
        'योग',
        aboveParts(
          line(
            '',
            Gains.CurrYrAmountOfInc,
            line('', ShortTerm.CurrYrAmountOfInc),
            line('', LongTerm.CurrYrAmountOfInc),
          ),
        ),
        line('', OtherSources.CurrYrAmountOfInc),
        line('', exempt),
        aboveParts(
          line(
            '',
            Gains.ShareOfCurrYrLoss,
            line('', ShortTerm.ShareOfCurrYrLoss),
            line('', LongTerm.ShareOfCurrYrLoss),
          ),
        ),
      ),
    ),
  ],
});
