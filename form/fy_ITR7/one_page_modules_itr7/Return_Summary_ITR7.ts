import { isYes, page, person, section, shownWhen, to, values } from '../../define';
import { Address } from '../general1_itr7/contact';
import { AssesseeName, AssesseeRep, FilingStatus, OrgFirmInfo, Questions } from '../general1_itr7/fields';
import { TaxesPaid } from '../taxes_paid_itr7/fields';
import { SummaryChecks, Verifier } from './fields';

export default page('one_page_modules_itr7/Return_Summary_ITR7', {
  title: ['Summary of the return', 'विवरणी का सारांश'],
  body: [
    section(
      'Organisation',
      'संगठन',
      values(
        AssesseeName.SurNameOrOrgName,
        OrgFirmInfo.PAN,
        OrgFirmInfo.StatusOrCompanyType,
        FilingStatus.ResidentialStatus,
        Address.EmailAddress,
        Address.MobileNo,
      ),
      shownWhen(
        isYes(Questions.AsseseeRepFlg),
        values(AssesseeRep.RepName),
        person('PAN and Aadhaar number', 'पैन और आधार संख्या', AssesseeRep.RepPAN, AssesseeRep.RepAadhaar),
      ),
    ),
    section(
      'Return',
      'विवरणी',
      values(Questions.ReturnFurnishedSec, Questions.IncomeTaxSec, FilingStatus.SecExemptionClaimed),
    ),
    section('Taxes paid', 'भुगतान किए गए कर', values(TaxesPaid.TotalTaxesPaid)),
    section('Submission', 'जमा करना', SummaryChecks.Schedule_IE_I_Check_mandatory, Verifier.Prefill_Rep_PAN),
  ],
  leave: {
    next: to('preview_itr7', 'validated'),
    back: to('taxes_paid_itr7', 'saved'),
  },
});
