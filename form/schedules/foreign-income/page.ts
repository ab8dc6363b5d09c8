/*
 * Lists the countries entered and leads to the pages that add or edit one, with the relief of each
 * head in its own column.
 */
import { page, rowsOnPages } from '../../define';
import { IncomeByCountry } from './fields';

/**
 * The add and edit names are the last parts of the paths in country.ts and country-edit.ts and
 * have to change with them.
 */
export default page('schedule_fsi_itr7/schedule_FSI_itr7', {
  title: ['Income from outside India', 'भारत के बाहर से आय'],
  help: [
    'File Form 67 too: without it there is no relief for tax paid abroad (rule 128).',
    'प्रपत्र 67 भी भरें: उसके बिना विदेश में चुकाए गए कर पर राहत नहीं मिलती (नियम 128)।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_fsi_itr7',
  body: [
    rowsOnPages(['Countries', 'देश'], IncomeByCountry, {
      add: 'add_fsi_itr7',
      edit: 'edit_fsi_itr7',
      columns: [
        IncomeByCountry.CountryCode,
        IncomeByCountry.IncFromHP.TaxReliefinInd,
        IncomeByCountry.IncFromBusiness.TaxReliefinInd,
        IncomeByCountry.IncCapGain.TaxReliefinInd,
        IncomeByCountry.IncOthSrc.TaxReliefinInd,
        IncomeByCountry.TotalScheduleFSIIncType.IncFrmOutsideInd,
      ],
      totals: [IncomeByCountry.TotalScheduleFSIIncType.IncFrmOutsideInd],
      csv: true,
    }),
  ],
});
