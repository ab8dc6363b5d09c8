/*
 * The answers and the expected refund are taken from charitable-trust.ts, so a changed figure
 * there carries over, less the fee of 1,000. The filing day, the section and the registration row
 * are replaced here. The second mistake differs from the valid answers in nothing but the
 * effective date of that row.
 */
import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * The first mistake adds the remaining flag as 'Y', so the warning can name that one alone.
 */
const lost = {
  SecPrivisoSec10of23COr130f10Flag: 'Y',
  Clause15Sec2ProvisioFlag: 'N',
  SubClauseiSec12AViolateFlag: 'N',
  SubClauseiiSec12AViolateFlag: 'N',
};
/**
 * Approval stays 2005-06-01 in both uses; an effective date of 2021-04-01 is expected to pass,
 * 2005-04-01 to warn.
 */
const registered = (RegApprovalDate: string, EffectiveDate: string) => ({
  RegApprUnderITADtls: [
    row('RegApprUnderITADtls', { SectionRegistered: 'I', RegApprovalDate, EffectiveDate }),
  ],
});

/**
 * A trust keeps the exemption if it files within the time for belated returns (sections 12A(1)(ba) and 139(4)); the
 * delay only costs the late fee.
 */
export default {
  title: 'A trust that files three weeks after the due date',
  today: '2024-12-05',
  answers: { ...trust.answers, IncomeTaxSec: '12', ...registered('2005-06-01', '2021-04-01') },

  expected: {
    PartB_TI_TotalIncome: 40000,
    IntrstPay_LateFilingFee234F: 1000,
    Refund_RefundDue: trust.expected.Refund_RefundDue - 1000,
  },

  mistakes: [
    {
      title: 'It takes the exemption for lost',
      answers: { ...lost, SubSec1Sec12AViolateFlag: 'Y', PartB_TI3_TotExpIncrdInInd: 1335000 },
      errors: [],
      warnings: ['SubSec1Sec12AViolateFlag'],
    },
    {
      title: 'Its registration was never renewed',
      answers: registered('2005-06-01', '2005-04-01'),
      errors: [],
      warnings: ['RegApprUnderITADtls_RegApprovalDate'],
    },
  ],
} satisfies Scenario;
