import trust from './accumulation';
import { row, type Scenario } from './scenario';

export const deposit = (DateDep: string, SrlNoOfChaln: string, Amount: number) =>
  row('DepositofTaxAccIncDtls', {
    DateDep,
    NameBankBranch: 'State Bank of India, Pune',
    BSRCode: '0004329',
    SrlNoOfChaln,
    Amount,
  });

/**
 * One of the trust's schools became a company in February, so tax is due on the assets that the school had
 * accumulated (section 115TD).
 */
export default {
  title: 'A trust that was converted in part',
  today: trust.today,
  answers: {
    ...trust.answers,
    itr7_schedule_wizard_td115Flg: true,
    Schedule115TD_Event: 'CONVERTED',
    Schedule115TD_FMVTotTrustInst: 5000000,
    Schedule115TD_LessTotLiaTrustInst: 2000000,
    Schedule115TD_SpecifiedDateUs115TD: '2024-02-20',
    DepositofTaxAccIncDtls: [deposit('2024-03-05', '00127', 1000000), deposit('2024-04-10', '00098', 50000)],
  },

  expected: {
    Schedule115TD_AccretedIncomeSection115TD: 3000000,
    // 30 % of the value of the assets, with 12 % surcharge and 4 % cess
    Schedule115TD_AddIncPay115TDMarginalRate: 1048320,
    // 1 % for March and April on the 48,320 that were unpaid after 14 days
    Schedule115TD_InterestPayable115TE: 966,
    Schedule115TD_NetPaybleRefble: -710,
    Ends_unpaid: 0,
    PartB_TI_TotalIncome: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [],
} satisfies Scenario;
