import {
  all,
  anyRow,
  equal,
  fact,
  formula,
  greater,
  isFilled,
  isYes,
  not,
  rules,
  rupees,
  total,
  warn,
} from '../define';
import { holdsForAmount } from '../common-rules';
import { isTaxed } from '../exempt-heads';
import { FilingStatus } from '../general/fields';
import { isNonResident } from '../general/shared';
import { Houses } from '../schedules/house-property/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { PassThroughFunds as Fund } from '../schedules/pass-through/fields';
import { Certified, isExemptInDoubt, ROUNDING } from '../schedules/taxes-paid/certified-checks';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import {
  Deductors,
  Payers,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from '../schedules/taxes-paid/tds-fields';
import { deducted, lessThanPrefilled, prefilledTaxes } from '../schedules/taxes-paid/totals';
import { Prefilled } from '../tables/prefill';

const receipts = [Deductors, TDSOthThanSalaryDtls2, TDSOthThanSalaryDtls4, TDSOthThanSalaryDtls5, Payers];
const { WinningsLottery, WinningsOnlineGames } = OtherSources;
const { PANTANofTenant } = Houses.TenantDetails;
/** DELA12345B is one, AAATA1234C a PAN. */
const hasTan = formula`/^.{4}[0-9]/.test(${PANTANofTenant})`;

export default rules(
  /** What the portal knows of: the pre-filled rows may have been deleted or mistyped. */
  prefilledTaxes.map(({ line, known, how: [how, hindi], isLess }) =>
    warn(line, {
      when: not(isYes(Prefilled.IsLessRight)),
      brokenWhen: isLess,
      says: [
        `By the pre-filled data ${rupees(known)} of tax were ${how}, more than is entered. Compare each row with Form 26AS. If the rest does not belong here, say so below the total.`,
        `पहले से भरे डेटा में ${hindi} ${rupees(known)} है, भरी गई राशि से अधिक। हर पंक्ति को प्रपत्र 26AS से मिलाएँ। यदि शेष यहाँ का नहीं है, तो कुल के नीचे बताएँ।`,
      ],
    }),
  ),

  holdsForAmount(Prefilled.IsLessRight, lessThanPrefilled),

  receipts.flatMap((receipt) => [
    /** Whether a receipt is exempt. It may be by a section of its own, such as 10(1): then its certificate says so. */
    ...fact(
      [receipt.HeadOfIncome, FilingStatus.SecExemptionClaimed],
      warn(receipt.HeadOfIncome, {
        when: all(greater(receipt.TaxClaimedOwnHands, 0), isExemptInDoubt(receipt)),
        brokenWhen: not(isYes(receipt.IsExemptItself)),
        says: [
          'The organisation has no exemption for interest, dividends or rent. Choose the head of such a receipt, and enter it in the schedule of that head. If this one is exempt all the same, say so below.',
          'संगठन को ब्याज, लाभांश या किराए पर छूट नहीं है। ऐसी प्राप्ति का शीर्ष चुनें और उसे उस शीर्ष की अनुसूची में भरें। यदि यह प्राप्ति फिर भी छूट प्राप्त है, तो नीचे बताएँ।',
        ],
      }),
    ),
    /** The receipt before tax. No rate is a ninth of it: 10% of the whole are. */
    ...fact(
      [receipt.GrossAmount, receipt.TaxClaimedOwnHands],
      warn(receipt.GrossAmount, {
        when: greater(receipt.TaxClaimedOwnHands, 100),
        brokenWhen: formula`Math.abs(${receipt.TaxClaimedOwnHands} * 9 - ${receipt.GrossAmount}) < 9`,
        says: [
          `${rupees(receipt.GrossAmount)} seems to be what was left after 10% of tax. Add the ${rupees(receipt.TaxClaimedOwnHands)} of tax, here and where this income is entered.`,
          `${rupees(receipt.GrossAmount)} कर (10 %) कटने के बाद की राशि लगती है। इसमें ${rupees(receipt.TaxClaimedOwnHands)} का कर जोड़ें, यहाँ भी और जहाँ यह आय भरी है वहाँ भी।`,
        ],
      }),
    ),
  ]),

  /** Prizes. Of other income only non-residents and investors in a securitisation trust bear 30% at source. */
  fact(
    [WinningsLottery, Deductors.GrossAmount],
    warn(WinningsLottery, {
      when: all(
        isTaxed('other', 'any'),
        not(isNonResident),
        not(anyRow(Fund, equal(Fund.SchedulePTIDtls.PTISection, '115TCA'))),
      ),
      brokenWhen: greater(
        formula`${Certified.prizes} - ${ROUNDING}`,
        total(WinningsLottery, WinningsOnlineGames),
      ),
      says: [
        `30% of tax was deducted from ${rupees(Certified.prizes)}, as from prizes. These belong here or in line 2a ii, not in line 1.`,
        `${rupees(Certified.prizes)} से 30 % कर काटा गया, जैसा जीत से कटता है। जीत यहाँ या पंक्ति 2a ii में भरी जाती है, पंक्ति 1 में नहीं।`,
      ],
    }),
  ),

  /** Tax that a tenant deducted: he is named by this number for that credit alone. With a TAN he gives Form 16A. */
  (
    [
      [hasTan, Deductors.TANOfDeductor, '16A', '16क'],
      [not(hasTan), Payers.PANOfBuyerTenant, '16C', '16ग'],
    ] as const
  ).flatMap(([isOfKind, deductor, form, hindi]) =>
    fact(
      [PANTANofTenant, deductor],
      warn(PANTANofTenant, {
        when: all(isFilled(PANTANofTenant), isOfKind),
        brokenWhen: equal(Certified.house, 0),
        says: [
          `This tenant has deducted tax, but no certificate under “Taxes paid” is for rent. Enter his Form ${form}, with the head “House property”. If he deducted nothing, delete this number.`,
          `इस किराएदार ने कर काटा है, पर "भुगतान किए गए कर" में किराए का कोई प्रमाणपत्र नहीं है। उसका प्रपत्र ${hindi} "गृह संपत्ति" शीर्ष के साथ भरें। यदि उसने कर नहीं काटा, तो यह संख्या हटाएँ।`,
        ],
      }),
    ),
  ),

  /** Tax that a fund deducted. */
  fact(
    [TaxesPaid.TDS, Fund.IncOthSrcOth.TDSAmount],
    warn(TaxesPaid.TDS, {
      brokenWhen: greater(Certified.byFunds, deducted),
      says: [
        `By Schedule PTI, funds have deducted ${rupees(Certified.byFunds)}, and ${rupees(TaxesPaid.TDS)} is claimed in all. Enter their certificates, too.`,
        `अनुसूची पीटीआई के अनुसार निधियों ने ${rupees(Certified.byFunds)} कर काटा, और कुल दावा ${rupees(TaxesPaid.TDS)} का है। उनके प्रमाणपत्र भी भरें।`,
      ],
    }),
  ),
);
