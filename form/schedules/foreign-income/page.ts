import { page, rowsOnPages } from '../../define';
import { ScheduleFSIDtls as Country } from './fields';

export default page('schedule_fsi_itr7/schedule_FSI_itr7', {
  title: ['Income from outside India', 'भारत के बाहर से आय'],
  help: [
    'File Form 67 too: without it there is no relief for tax paid abroad (rule 128).',
    'प्रपत्र 67 भी भरें: उसके बिना विदेश में चुकाए गए कर पर राहत नहीं मिलती (नियम 128)।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_fsi_itr7',
  body: [
    rowsOnPages(['Countries', 'देश'], Country, {
      add: 'add_fsi_itr7',
      edit: 'edit_fsi_itr7',
      columns: [
        Country.CountryCode,
        Country.IncFromHP.TaxReliefinInd,
        Country.IncFromBusiness.TaxReliefinInd,
        Country.IncCapGain.TaxReliefinInd,
        Country.IncOthSrc.TaxReliefinInd,
        Country.TotalScheduleFSIIncType.IncFrmOutsideInd,
      ],
      totals: [Country.TotalScheduleFSIIncType.IncFrmOutsideInd],
      csv: true,
    }),
  ],
});
