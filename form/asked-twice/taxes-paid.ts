import {
  all,
  anyRow,
  compute,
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
/** The fifth character tells a TAN (DELA12345B) from a PAN (AAATA1234C). */
const hasTan = formula`/^.{4}[0-9]/.test(${PANTANofTenant})`;

export default rules(
  /**
   * Warns of taxes in the pre-filled data that are missing in the return: their rows may have been deleted or changed
   * by mistake.
   */
  prefilledTaxes.flatMap(({ line, missing, difference, how: [how, hindi], mayBelongElsewhere }) => [
    compute(missing, difference),
    warn(line, {
      brokenWhen: greater(missing, 0),
      says: [
        `By the pre-filled data ${rupees(missing)} more tax was ${how} than is entered. Enter the missing rows of Form 26AS, or it is lost. ${mayBelongElsewhere[0]}`,
        `पहले से भरे डेटा के अनुसार ${hindi} में से ${rupees(missing)} यहाँ नहीं भरे गए हैं। प्रपत्र 26AS की छूटी पंक्तियाँ भरें, नहीं तो इसका क्रेडिट नहीं मिलता। ${mayBelongElsewhere[1]}`,
      ],
    }),
  ]),

  receipts.flatMap((receipt) => [
    /**
     * Warns of a receipt marked as exempt if the exemption does not cover interest, dividends and rent. This is no
     * error, since the receipt may be exempt under another section, such as 10(1).
     */
    ...fact(
      [receipt.HeadOfIncome, FilingStatus.SecExemptionClaimed],
      warn(receipt.HeadOfIncome, {
        when: greater(receipt.TaxClaimedOwnHands, 0),
        brokenWhen: all(equal(receipt.HeadOfIncome, 'EI'), isInterestTaxed),
        says: [
          `The organisation pays tax on interest, dividends and rent: choose their own head, and enter them in its schedule. Are these ${rupees(receipt.GrossAmount)} something else, which is exempt, such as rent of land let for farming?`,
          `ब्याज, लाभांश और किराए पर संगठन को कर देना होता है: उनका अपना शीर्ष चुनें, और उन्हें उसकी अनुसूची में भरें। क्या ये ${rupees(receipt.GrossAmount)} कुछ और हैं, जिस पर छूट है, जैसे खेती के लिए दी गई भूमि का किराया?`,
        ],
      }),
    ),
    /**
     * Warns if the amount after deduction of tax seems to be entered instead of the amount before it. At the usual rate
     * of 10%, the tax is exactly one ninth of what is left.
     */
    ...fact(
      [receipt.GrossAmount, receipt.TaxClaimedOwnHands],
      warn(receipt.GrossAmount, {
        when: greater(receipt.TaxClaimedOwnHands, 100),
        brokenWhen: formula`Math.abs(${receipt.TaxClaimedOwnHands} * 9 - ${receipt.GrossAmount}) < 9`,
        says: [
          `${rupees(receipt.GrossAmount)} looks like what was left after ${rupees(receipt.TaxClaimedOwnHands)} of tax. The amount before tax belongs here, and in the schedule of this income. Does the certificate name ${rupees(receipt.GrossAmount)} as the amount paid or credited?`,
          `${rupees(receipt.GrossAmount)} वह राशि लगती है जो ${rupees(receipt.TaxClaimedOwnHands)} कर कटने के बाद बची। यहाँ और इस आय की अनुसूची में कर कटने से पहले की राशि आती है। क्या प्रमाणपत्र में भुगतान या जमा की गई राशि ${rupees(receipt.GrossAmount)} ही लिखी है?`,
        ],
      }),
    ),
  ]),

  /**
   * Warns if Schedule OS has lower prizes than the certificates. Receipts with a deduction of 30% are taken for prizes,
   * except for non-residents and investors in a securitisation trust, who have 30% deducted from other income, too.
   */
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
        `30% of tax was deducted from ${rupees(Certified.prizes)}, as from prizes of lotteries, games and races. They belong here or in line 2a ii, not in line 1. Does the certificate name another section than 194B, 194BA and 194BB?`,
        `${rupees(Certified.prizes)} से 30 % कर काटा गया, जैसा लॉटरी, खेल और दौड़ की जीत से कटता है। जीत की राशि यहाँ या पंक्ति 2a ii में आती है, पंक्ति 1 में नहीं। क्या प्रमाणपत्र पर धारा 194ख, 194खक और 194खख छोड़कर कोई अन्य धारा है?`,
      ],
    }),
  ),

  /**
   * Warns if a tenant's PAN or TAN is entered without a certificate for rent. A tenant with a TAN issues Form 16A, one
   * without it Form 16C.
   */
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
          `This number stands for tax that the tenant deducted, but “Taxes paid” has no certificate with the head “House property”. If his Form ${form} is there, correct its head; if not, enter it. If he deducted nothing, delete this number.`,
          `यह संख्या किराएदार के काटे कर के लिए है, पर "भुगतान किए गए कर" में "गृह संपत्ति" शीर्ष का कोई प्रमाणपत्र नहीं है। यदि उसका प्रपत्र ${hindi} वहाँ है, तो उसका शीर्ष सुधारें; यदि नहीं, तो उसे भरें। यदि उसने कर नहीं काटा, तो यह संख्या हटाएँ।`,
        ],
      }),
    ),
  ),

  /** Warns if funds have deducted more tax, according to Schedule PTI, than is claimed in the return. */
  fact(
    [TaxesPaid.TDS, Fund.IncOthSrcOth.TDSAmount],
    warn(TaxesPaid.TDS, {
      brokenWhen: greater(Certified.byFunds, deducted),
      says: [
        `By Schedule PTI, funds have deducted ${rupees(Certified.byFunds)}, but this year’s certificates here show less. Enter those of the funds, too, or that tax is not credited. If Form 26AS does not have it, take it out of Schedule PTI.`,
        `अनुसूची पीटीआई के अनुसार निधियों ने ${rupees(Certified.byFunds)} कर काटा, पर यहाँ इस वर्ष के प्रमाणपत्रों में उससे कम है। निधियों के प्रमाणपत्र भी भरें, नहीं तो उस कर का क्रेडिट नहीं मिलता। यदि वह प्रपत्र 26AS में नहीं है, तो उसे अनुसूची पीटीआई से हटाएँ।`,
      ],
    }),
  ),
);
