/** Answers by their keys in the return; a table is a list of rows. */
export type Answers = Record<string, unknown>;

/**
 * A sample return: what was answered, what must come out, and what a mistake in it must lead to. Where it tells what is
 * due in the end, that was worked out from the Act a second time, from the answers alone.
 */
export interface Scenario {
  title: string;
  /** The day on which it is prepared. */
  today: string;
  answers: Answers;
  expected: Answers;
  /** Pages to which a link must lead. */
  links?: string[];
  /** The sample with something else answered, and the keys that must complain then; or some that must warn. */
  mistakes: { title: string; answers: Answers; errors: string[]; warnings?: string[] }[];
}

/** Writes a row with the short names of its columns: row('PartnerInFirmDtls', { PAN: 'AAAFS1234K' }). */
export const row = (table: string, columns: Answers): Answers =>
  Object.fromEntries(Object.entries(columns).map(([name, value]) => [`${table}_${name}`, value]));

/** A challan of the taxes paid: its day, its number and its amount. */
export const paid = (DateDep: string, SrlNoOfChaln: string, Amt: number) =>
  row('TaxPayment', { BSRCode: '0004329', DateDep, SrlNoOfChaln, Amt });

/** What sales brought at each rate; a loss is below zero. */
export type Gains = Partial<Record<'normal' | 'at20' | 'at15' | 'at10', number>>;
const COST = 1000000;

export const sold = ({ normal = 0, at20 = 0, at15 = 0, at10 = 0 }: Gains): Answers => ({
  Incomes_gains: true,
  SaleOnOtherAssets_FullValueConsdOthThanUnqshr: COST + normal,
  SaleOnOtherAssets_AquisitCost: COST,
  SaleofAssetNA_FullValueConsdRecvUnqshr: COST + at20,
  SaleofAssetNA_FairMrktValueUnqshr: null,
  SaleofAssetNA_AquisitCost: COST,
  EquityMFonSTT: [
    row('EquityMFonSTT', { SectionCode: '1A', FullConsideration: COST + at15, AquisitCost: COST }),
  ],
  Schedule112ADtls: [
    row('Schedule112ADtls', {
      ShareOnOrBefore: 'N',
      TotSaleValue_1: COST + at10,
      CostOfAcquisition: COST,
    }),
  ],
});
