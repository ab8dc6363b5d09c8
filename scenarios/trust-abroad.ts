/*
 * Adds a foreign bank account, shares and a house to the answers of another trust, and checks that
 * the income from abroad raises its aggregate income and tax. The assets are built as rows first,
 * so that the mistakes can copy one and change a few fields. Income stands twice, in the row of
 * the asset and in the ScheduleAI totals, and both places have to agree.
 */
import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * The account was open long before the year reported, and its closing balance stays below the
 * peak. One mistake moves the opening to 2024-01-15, past the end of the calendar year 2023, and
 * clears the account number, so each of these two fields should raise an error.
 */
const bank = row('DetailsForiegnBank', {
  CountryCode: '44',
  Bankname: 'Lloyds Bank',
  AddressOfBank: '25 Gresham Street, London',
  ZipCode: 'EC2V 7HN',
  ForeignAccountNumber: 'GB29LOYD30963412345678',
  OwnerStatus: 'D',
  AccOpenDate: '2012-03-05',
  PeakBalanceDuringYear: 1860000,
  ClosingBalance: 1420000,
  IntrstAccured: 36000,
});

/**
 * The 24,000 credited here is the same amount as ScheduleAI_DividendIncome in the answers. Gross
 * proceeds are zero because nothing was sold.
 */
const shares = row('DtlsForeignEquityDebtInterest', {
  CountryCode: '2',
  NameOfEntity: 'Northern Rail Holdings Inc',
  AddressOfEntity: '400 Lake Shore Drive, Chicago',
  ZipCode: '60611',
  NatureOfEntity: 'Listed company',
  InterestAcquiringDate: '2018-11-20',
  InitialValOfInvstmnt: 700000,
  PeakBalanceDuringPeriod: 1150000,
  ClosingBalance: 1100000,
  TotGrossAmtPaidCredited: 24000,
  TotGrossProceeds: 0,
});

/**
 * The rent of 4,80,000 appears as income derived, as amount taxed and again as ScheduleAI_Rent, so
 * change all three together. The last three text fields tell where it is offered; a mistake clears
 * them while the amounts stay, and each is then expected to be reported.
 */
const house = row('DetailsImmovableProperty', {
  CountryCode: '44',
  AddressOfProperty: '8 Belgrave Road, Leicester',
  ZipCode: 'LE4 6AS',
  Ownership: 'D',
  DateOfAcq: '2009-07-01',
  TotalInvestment: 9500000,
  IncDrvProperty: 480000,
  NatureOfInc: 'Rent',
  IncTaxAmt: 480000,
  IncTaxSch: 'AI',
  IncTaxSchNo: '4',
});

/**
 * The answers of the trust are spread first, so the entries after them win where names coincide.
 * In the last mistake both accounts lack income figures, but only the one flagged 'Y' owes them.
 */
export default {
  title: 'A trust with a bank account, shares and a house abroad',
  today: '2024-07-10',

  answers: {
    ...trust.answers,
    AssetOutsideIndiaFlg: 'Y',
    DetailsForiegnBank: [bank],
    DtlsForeignEquityDebtInterest: [shares],
    DetailsImmovableProperty: [house],
    ScheduleAI_Rent: 480000,
    ScheduleAI_DividendIncome: 24000,
    ScheduleAI_InterestIncome: 100000,
  },

  expected: {
    itr7_schedule_wizard_faFlg: true,
    // 11,50,000 from the school, 1,00,000 interest, 24,000 dividend and 4,80,000 rent.
    ScheduleAI_TotalofAggregateIncomes: 1754000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 164818,
    TaxPaid_BalTaxPayable: 119820,
  },

  mistakes: [
    {
      title: 'An account opened after the calendar year, without its number',
      answers: {
        DetailsForiegnBank: [
          {
            ...bank,
            DetailsForiegnBank_AccOpenDate: '2024-01-15',
            DetailsForiegnBank_ForeignAccountNumber: null,
          },
        ],
      },
      errors: ['DetailsForiegnBank_AccOpenDate', 'DetailsForiegnBank_ForeignAccountNumber'],
    },
    {
      title: 'Rent that is offered nobody knows where',
      answers: {
        DetailsImmovableProperty: [
          {
            ...house,
            DetailsImmovableProperty_NatureOfInc: null,
            DetailsImmovableProperty_IncTaxSch: null,
            DetailsImmovableProperty_IncTaxSchNo: null,
          },
        ],
      },
      errors: [
        'DetailsImmovableProperty_NatureOfInc',
        'DetailsImmovableProperty_IncTaxSch',
        'DetailsImmovableProperty_IncTaxSchNo',
      ],
    },
    {
      title: 'Signing authority in two accounts: the income of one is taxable and not told',
      answers: {
        DetailsOfAccntsHvngSigningAuth: ['Y', 'N'].map((IncAccuredTaxFlag) => ({
          IncAccuredTaxFlag,
          ...row('DetailsOfAccntsHvngSigningAuth', {
            CountryCode: '44',
            NameOfInstitution: 'Lloyds Bank',
            AddressOfInstitution: '25 Gresham Street, London',
            NameMentionedInAccnt: 'Friends of Shanti',
            InstitutionAccountNumber: '12345678',
            PeakBalanceOrInvestment: 90000,
          }),
        })),
      },
      errors: [
        'DetailsOfAccntsHvngSigningAuth_IncAccuredInAcc',
        'DetailsOfAccntsHvngSigningAuth_IncOfferedAmt',
      ],
    },
  ],
} satisfies Scenario;
