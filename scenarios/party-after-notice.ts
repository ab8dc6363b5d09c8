import party from './political-party';
import { paid, row, type Scenario } from './scenario';

/**
 * The party of political-party.ts answers a notice about its press. Its first return was in time, so it keeps the
 * exemption, and only the press is taxed.
 */
export default {
  title: 'A political party with a business that answers a notice after a return in time',
  today: '2025-07-10',
  answers: {
    ...party.answers,
    IncomeTaxSec: '14',
    FilingStatus_UniqueNumNoticeUs: 'ITBA/AST/S/148/2025-26/1071',
    FilingStatus_NoticeDateUnderSec: '2025-06-12',

    Incomes_business: true,
    NatureOfBusiness: [row('NatureOfBusiness', { Code: '04034', TradeName1: 'Jan Ekta Press' })],
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    BusinessIncOthThanSpec_ProfBfrTaxPL: 25000000,

    Incomes_other: true,
    IncOthThanOwnRaceHorse_DividendOthThan22e: 10000000,
    DividendIncUs115BBDA_Up16Of6To15Of9: 10000000,
    IncOthThanOwnRaceHorse_InterestOther: 300000,
    ClaimUS9090A91Flg: 'Y',
    Incomes_foreign: true,
    ScheduleFSIDtls: [
      {
        ...row('ScheduleFSIDtls', {
          CountryCode: '65',
          TaxIdentificationNo: 'T24AB1234C',
          HeadOfIncome: 'OS',
        }),
        ...row('IncOthSrc', {
          IncFrmOutsideInd: 300000,
          TaxPaidOutsideInd: 46800,
          DTAAReliefUs90or90A: '11',
        }),
      },
    ],
    AssetOutsideIndiaFlg: 'Y',
    DetailsForiegnBank: [
      row('DetailsForiegnBank', {
        CountryCode: '65',
        Bankname: 'Straits Bank',
        AddressOfBank: '12 Marina Boulevard, Singapore',
        ForeignAccountNumber: '0123456789',
        OwnerStatus: 'D',
        AccOpenDate: '2015-08-10',
        PeakBalanceDuringYear: 7500000,
        ClosingBalance: 7000000,
        IntrstAccured: 300000,
      }),
    ],
    TaxPaidOutsideIndFlg: 'N',
    TaxPayment: [paid('2023-06-10', '00127', 9506250)],
  },

  expected: {
    Section13A_Return: 'KEPT',
    PartB_TI2_GrossTotalIncome: 25000000,
    // Includes contributions of 50 lakh and other exempt income
    Explained_WithExempt: 40300000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 2,40,00,000. The surcharge is 25 % on all of the tax,
    // because no dividends are taxed; the cess is 4 %.
    TaxPayableOnTI_TaxPayableOnTotInc: 7312500,
    ComputationOfTaxLiability_TotalSurcharge: 1828125,
    ComputationOfTaxLiability_GrossTaxLiability: 9506250,
    // There is no relief for the tax paid in Singapore, because the interest is exempt in India.
    TaxRelief_TotTaxRelief: 0,
    IntrstPay_TotalIntrstPay: 0,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [],
} satisfies Scenario;
