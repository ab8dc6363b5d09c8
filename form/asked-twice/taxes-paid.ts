import {
  all,
  anyRow,
  equal,
  fact,
  formula,
  greater,
  isFilled,
  not,
  rules,
  rupees,
  total,
  warn,
} from '../define';
import { isInterestTaxed, isTaxed } from '../exempt-heads';
import { FilingStatus } from '../general/fields';
import { isNonResident } from '../general/shared';
import { Houses } from '../schedules/house-property/fields';
import { OtherSources } from '../schedules/other-sources/fields';
import { PassThroughFunds as Fund } from '../schedules/pass-through/fields';
import { Certified, ROUNDING } from '../schedules/taxes-paid/certified-checks';
import { TaxesPaid } from '../schedules/taxes-paid/fields';
import {
  Deductors,
  Payers,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from '../schedules/taxes-paid/tds-fields';
import { deducted, prefilledTaxes } from '../schedules/taxes-paid/totals';

const receipts = [Deductors, TDSOthThanSalaryDtls2, TDSOthThanSalaryDtls4, TDSOthThanSalaryDtls5, Payers];
const { WinningsLottery, WinningsOnlineGames } = OtherSources;
const { PANTANofTenant } = Houses.TenantDetails;
/** DELA12345B is one, AAATA1234C a PAN. */
const hasTan = formula`/^.{4}[0-9]/.test(${PANTANofTenant})`;

export default rules(
  /** What the portal knows of: the pre-filled rows may have been deleted or mistyped. */
  prefilledTaxes.map(({ line, known, how: [how, hindi], notHere, isLess }) =>
    warn(line, {
      brokenWhen: isLess,
      says: [
        `By the pre-filled data ${rupees(known)} of tax were ${how}, more than is entered. Are all rows entered, as Form 26AS has them? ${notHere[0]}`,
        `पहले से भरे डेटा में ${hindi} ${rupees(known)} है, भरी गई राशि से अधिक। क्या सभी पंक्तियाँ प्रपत्र 26AS के अनुसार भरी गई हैं? ${notHere[1]}`,
      ],
    }),
  ),

  receipts.flatMap((receipt) => [
    /** Whether a receipt is exempt. It may be by a section of its own, such as 10(1): then its certificate says so. */
    ...fact(
      [receipt.HeadOfIncome, FilingStatus.SecExemptionClaimed],
      warn(receipt.HeadOfIncome, {
        when: greater(receipt.TaxClaimedOwnHands, 0),
        brokenWhen: all(equal(receipt.HeadOfIncome, 'EI'), isInterestTaxed),
        says: [
          `Are these ${rupees(receipt.GrossAmount)} exempt? The organisation has no exemption for interest, dividends and rent: they belong under their own head, and in its schedule.`,
          `क्या इन ${rupees(receipt.GrossAmount)} पर छूट है? ब्याज, लाभांश और किराए पर संगठन को छूट नहीं है: वे अपने शीर्ष में और उसकी अनुसूची में आते हैं।`,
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
          `${rupees(receipt.GrossAmount)} look like what was left after 10% of tax. Do they hold the ${rupees(receipt.TaxClaimedOwnHands)} of tax, here and where this income is entered?`,
          `${rupees(receipt.GrossAmount)} 10 % कर कटने के बाद की राशि लगती है। क्या इसमें ${rupees(receipt.TaxClaimedOwnHands)} का कर शामिल है, यहाँ भी और जहाँ यह आय भरी है वहाँ भी?`,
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
        `30% of tax was deducted from ${rupees(Certified.prizes)}, as from prizes. Was none of that won? Prizes belong here or in line 2a ii, not in line 1.`,
        `${rupees(Certified.prizes)} से 30 % कर काटा गया, जैसा जीत से कटता है। क्या इसमें कोई जीत नहीं है? जीत की राशि यहाँ या पंक्ति 2a ii में आती है, पंक्ति 1 में नहीं।`,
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
          `No certificate under “Taxes paid” is for rent. Did this tenant deduct no tax? If he did, his Form ${form} belongs there, with the head “House property”, or that tax is not credited.`,
          `"भुगतान किए गए कर" में किराए का कोई प्रमाणपत्र नहीं है। क्या इस किराएदार ने कर नहीं काटा? यदि काटा, तो उसका प्रपत्र ${hindi} वहाँ "गृह संपत्ति" शीर्ष के साथ आता है, नहीं तो उस कर का क्रेडिट नहीं मिलता।`,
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
        `By Schedule PTI, funds have deducted ${rupees(Certified.byFunds)}, and ${rupees(TaxesPaid.TDS)} is claimed in all. Are all their certificates entered here?`,
        `अनुसूची पीटीआई के अनुसार निधियों ने ${rupees(Certified.byFunds)} कर काटा, और कुल दावा ${rupees(TaxesPaid.TDS)} का है। क्या उनके सभी प्रमाणपत्र यहाँ भरे गए हैं?`,
      ],
    }),
  ),
);
