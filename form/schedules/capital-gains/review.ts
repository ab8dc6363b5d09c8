/*
 * Builds the read-only preview of the capital gains schedule. Tables with several rows are listed
 * here by term and by deduction, while pages that hold a single record lend their own `body`, so a
 * change to such a page also changes the preview. Most entries carry a condition that hides them
 * while they are empty. The shared income statement, the set-off of losses and the split by period
 * close the page.
 */
import {
  hasRows,
  isFilled,
  notEqual,
  preview,
  rowsToRead,
  section,
  shownWhen,
  type Entity,
  type Field,
  type Page,
  type Text,
} from '../../define';
import bonds from './bonds';
import slumpSale from './slump-sale';
import { single } from './page';
import summary from './assets-sold';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import { EquityMFonSTT } from './security-fields';
import { income, setOffOfLosses } from './shared';
import listed from './listed-securities';
import ofInvestors from './foreign-investors';
import inForeignCurrency from './shares-debentures';
import otherAssets from './other-assets';
import { NRIOnSec112and115Dtls } from './non-resident-fields';
import { heldBriefly } from './sales';
import passedThrough from './pass-through';
import { splitByPeriod } from './by-period';
import * as Deemed from './deemed-and-pass-through-fields';
import * as Reinvested from './deduction-fields';
import * as Treaty from './treaty-fields';

/**
 * The condition covers the title too, so an empty table leaves no bare heading behind.
 */
const rows = (table: Entity, ...title: Text) => shownWhen(hasRows(table), rowsToRead(title, table));
/** Shows sales, with the buyers of all of them in one list, as scripts expect it. */
const sales = (table: typeof LandHeldBriefly | typeof LandHeldLong, ...title: Text) =>
  shownWhen(hasRows(table), rowsToRead(title, table, { gathered: [table.TrnsfImmblPrprtyDtls] }));
/** Shows the content of a page with a single record, if that record exists. */
const record = ([, change]: (typeof single)['bonds'], { title: [english, hindi], body }: Page) =>
  shownWhen(change.when!, section(english, hindi, ...body));

/**
 * Tests each amount separately, so with 0 and 500 the second alone is shown. A negative amount
 * also passes, because the test is for a difference from 0. Callers spread the result, since it is
 * an array.
 */
const some = (...amounts: Field[]) => amounts.map((amount) => shownWhen(notEqual(amount, 0), amount));

/**
 * Both answers are tested below with `isFilled`, so they appear whatever the answer is, and stay
 * hidden while the question is open.
 */
const { UnutilizedStcgFlag, UnutilizedLtcgFlag } = Deemed.GainQuestions;

/**
 * A8 is not in this list: it arrives with the body of the pass-through page, through `record`.
 */
const shortTerm = [
  sales(LandHeldBriefly, 'A1 Land and buildings, short-term', 'A1 भूमि और भवन, अल्पकालिक'),
  rows(EquityMFonSTT, `A3 ${heldBriefly[0]}`, `A3 ${heldBriefly[1]}`),
  shownWhen(isFilled(UnutilizedStcgFlag), UnutilizedStcgFlag),
  rows(
    Deemed.ShortTermCapGain_UnutilizedCgPrvYrDtls,
    'A7 Deemed short-term gains',
    'A7 माने गए अल्पकालिक अभिलाभ',
  ),
  ...some(Deemed.ShortTermGains.AmtDeemedStcg, Deemed.ShortTermGains.TotalAmtDeemedStcg),
  rows(Treaty.ShortAtTreatyRates, 'A9 Short-term gains under treaties', 'A9 संधियों के अधीन अल्पकालिक अभिलाभ'),
];

/**
 * Mirrors the short-term list, and B11 likewise comes from the pass-through page.
 */
const longTerm = [
  sales(LandHeldLong, 'B1 Land and buildings, long-term', 'B1 भूमि और भवन, दीर्घकालिक'),
  rows(NRIOnSec112and115Dtls, 'B7 Securities of non-residents', 'B7 अनिवासियों की प्रतिभूतियाँ'),
  shownWhen(isFilled(UnutilizedLtcgFlag), UnutilizedLtcgFlag),
  rows(
    Deemed.LongTermCapGain_UnutilizedCgPrvYrDtls,
    'B10 Deemed long-term gains',
    'B10 माने गए दीर्घकालिक अभिलाभ',
  ),
  ...some(Deemed.LongTermGains.AmtDeemedLtcg, Deemed.LongTermGains.TotalAmtDeemedLtcg),
  rows(Treaty.LongAtTreatyRates, 'B12 Long-term gains under treaties', 'B12 संधियों के अधीन दीर्घकालिक अभिलाभ'),
];

/**
 * Every section has its own table, so a section without rows disappears without affecting the
 * others.
 */
const deductions = [
  rows(Reinvested.DeducClaimDtlsUs54D, 'Section 54D', 'धारा 54घ'),
  rows(Reinvested.DeducClaimDtlsUs54EC, 'Section 54EC', 'धारा 54ङग'),
  rows(Reinvested.DeducClaimDtlsUs54G, 'Section 54G', 'धारा 54छ'),
  rows(Reinvested.DeducClaimDtlsUs54GA, 'Section 54GA', 'धारा 54छक'),
];

/**
 * `...summary` must come before `body`, or the summary's own body would replace this one. Each
 * `record` call pairs an entry of `single` with its page by hand: a mismatched pair would show one
 * page under the condition of another.
 */
export default preview('preview_screens_2_itr7/preview_schedule_cg_itr7', {
  ...summary,
  body: [
    section('Short-term gains', 'अल्पकालिक अभिलाभ', ...shortTerm),
    section('Long-term gains', 'दीर्घकालिक अभिलाभ', ...longTerm),
    section('Deductions for new assets', 'नई आस्तियों के लिए कटौतियाँ', ...deductions),
    record(single.slumpSale, slumpSale),
    record(single.otherAssets, otherAssets),
    record(single.listed, listed),
    record(single.bonds, bonds),
    record(single.passedThrough, passedThrough),
    record(single.inForeignCurrency, inForeignCurrency),
    record(single.ofInvestors, ofInvestors),
    income,
    setOffOfLosses,
    splitByPeriod,
  ],
});
