import { body } from './professional-association';
import { row, type Scenario } from './scenario';

const hospital = row('DedUs35ADSubSec5Dtls', { DedUs35ADSubSec5: 'ab' });

/**
 * An association of physicians publishes a journal, runs a new hospital, trades in shares within the day and hires
 * out a lorry. The notification under section 10(42) names none of this income, so all of it is taxed.
 */
export default {
  title: 'An association with a speculative loss and a new hospital',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Malwa Association of Physicians',
    OrgFirmInfo_PAN: 'AABAM4321D',
    FilingStatus_SecExemptionClaimed: '42',

    NatureOfBusiness: [
      row('NatureOfBusiness', { Code: '04034', TradeName1: 'Malwa Medical Journal' }),
      row('NatureOfBusiness', { Code: '18001' }),
    ],
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    ScheduleOA_ProfDeviatDueAcctMeth: -8000,

    BusinessIncOthThanSpec_ProfBfrTaxPL: 1850000,
    BusinessIncOthThanSpec_NetPLFromSpecBus: -120000,
    BusinessIncOthThanSpec_PLUs35AD: 600000,
    BusinessIncOthThanSpec_PLUs44sChapXIIG: 40000,
    IncCredPL_AOPBOISharInc: 30000,
    OtherExmptIncDtls: [
      row('OtherExmptIncDtls', {
        OperatingRevenueName: 'Interest on tax-free bonds',
        OperatingRevenueAmt: 20000,
      }),
    ],
    ExpDebToPLOthHeads_OtherSources: 7000,
    BusinessIncOthThanSpec_ExpExemptInc: 5000,
    BusinessIncOthThanSpec_DepreciationDebited: 200000,
    BusinessIncOthThanSpec_DepreciationAllowed: 260000,
    BusinessIncOthThanSpec_DisallowedUs37: 10000,
    BusinessIncOthThanSpec_DisallowedUs40: 30000,
    BusinessIncOthThanSpec_DeemIncUs41: 15000,
    BusinessIncOthThanSpec_NowAllowedUs43B: 45000,
    DeemedProfitBusUs_Section44AE: 90000,

    SpecBusinessInc_AdditionUs28to44DA: 10000,
    SpecifiedInc_Additions: 25000,
    SpecifiedInc_Deductions: 15000,
    SpecifiedInc_DeductionUs35AD: 900000,
    DedUs35ADSubSec5Dtls: [hospital],
  },

  expected: {
    // Profit of 18,50,000, plus the speculative loss of 1,20,000, less 6,00,000 from the new hospital, 40,000 from the
    // lorry and exempt income of 50,000. All of these are computed separately.
    BusinessIncOthThanSpec_Balance: 1280000,
    // Expenses of 12,000 are added, because they belong to other income. Depreciation of 60,000 is subtracted, because
    // more is allowed than was entered in the accounts.
    BusinessIncOthThanSpec_AfterDepreciation: 1232000,
    BusinessIncOthThanSpec_TotAdditions: 55000,
    // 45,000 that are allowed only this year (section 43B), and 8,000 under the income computation standards
    BusinessIncOthThanSpec_TotDeductions: 53000,
    // 12,34,000, and 7,500 a month for the lorry, whose profit is estimated by the Act (section 44AE)
    BusinessIncOthThanSpec_NetIncome: 1324000,
    SpecBusinessInc_AdjustedPLFrmSpecuBus: -110000,
    // The new hospital: profit of 6,00,000 + 25,000 added - 15,000 subtracted - 9,00,000 deducted for its cost (section
    // 35AD)
    SpecifiedInc_NetIncome: -290000,
    // The losses from speculation and from the new hospital can't be set off against other business income.
    ScheduleBP_IncomeOfHead: 1324000,
    PartB_TI2_GrossTotalIncome: 1324000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 237817,
    TaxPaid_BalTaxPayable: 237820,
  },

  mistakes: [
    {
      title: 'The hospital stands there twice, and an exempt income without its nature',
      answers: {
        DedUs35ADSubSec5Dtls: [hospital, hospital],
        OtherExmptIncDtls: [row('OtherExmptIncDtls', { OperatingRevenueAmt: 20000 })],
      },
      errors: [
        'DedUs35ADSubSec5Dtls_DedUs35ADSubSec5',
        'DedUs35ADSubSec5Dtls_DedUs35ADSubSec5',
        'OtherExmptIncDtls_OperatingRevenueName',
      ],
    },
    {
      title: 'The accounts give no profit',
      answers: { BusinessIncOthThanSpec_ProfBfrTaxPL: null },
      errors: ['BusinessIncOthThanSpec_ProfBfrTaxPL'],
    },
  ],
} satisfies Scenario;
