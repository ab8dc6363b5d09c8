/** The answers of a return by their keys; a table is an array of rows. */
export type Answers = Record<string, unknown>;

/**
 * A sample return: its answers, the expected results, and mistakes that the check must find. Expected taxes were also
 * worked out by hand from the Act and the answers.
 */
export interface Scenario {
  title: string;
  /** The day on which the return is prepared. Interest and the late fee depend on it. */
  today: string;
  answers: Answers;
  expected: Answers;
  /** Pages to which the return must show a link. */
  links?: string[];
  /** Changes to the answers, with the keys of the fields that must then show an error or a warning. */
  mistakes: { title: string; answers: Answers; errors: string[]; warnings?: string[] }[];
}

/** Creates a table row from short column names: row('PartnerInFirmDtls', { PAN: 'AAAFS1234K' }). */
export const row = (table: string, columns: Answers): Answers =>
  Object.fromEntries(Object.entries(columns).map(([name, value]) => [`${table}_${name}`, value]));

/** A challan in the table of taxes paid: paid('2024-07-20', '00127', 127580). */
export const paid = (DateDep: string, SrlNoOfChaln: string, Amt: number) =>
  row('TaxPayment', { BSRCode: '0004329', DateDep, SrlNoOfChaln, Amt });

/** The capital gains at each tax rate; negative amounts are losses. */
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
