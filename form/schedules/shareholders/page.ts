/*
 * Lays out the main page of the shareholder schedule as three lists, one for each table in
 * fields.ts. Each list names the pages on which its rows are added and edited. The year and its
 * last day come from law/year, so the headings follow that module.
 */
import { days, previousYear } from '../../../law/year';
import { en, hi, page, rowsOnPages } from '../../define';
import {
  DtlsEquityShareEndPrvYr as Applicant,
  DtlsSHEndPreviousYearUC as Holder,
  SHDtlsAnyTimePrevYearUC as Former,
} from './fields';

/**
 * The add and edit names are the last parts of the paths under la_et_sh_itr7 that the row pages
 * declare, so renaming a page means changing it here as well. A person belongs in the first or the
 * third list depending on whether shares were still held on the last day. The third list shows the
 * cessation date where the others show the amount received, since that date is what sets its rows
 * apart.
 */
export default page('la_et_sh_itr7/schedule_sh_itr7', {
  title: ['Shareholders of an unlisted company', 'असूचीबद्ध कंपनी के शेयरधारक'],
  help: [
    'Companies registered under section 8 of the Companies Act and companies limited by guarantee leave this empty.',
    'कंपनी अधिनियम की धारा 8 के अधीन पंजीकृत कंपनियाँ और गारंटी द्वारा सीमित कंपनियाँ इसे खाली छोड़ती हैं।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_sh_itr7',
  body: [
    rowsOnPages([`Shareholders on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेयरधारक`], Holder, {
      add: 'add_details_previous_year_sh',
      edit: 'Edit_details_previous_year_sh',
      columns: [Holder.ShareholderName, Holder.ShareType, Holder.NumberOfShares, Holder.AmountReceived],
      csv: true,
    }),
    rowsOnPages(
      [
        `Application money pending allotment on ${en(days.yearEnds)}`,
        `${hi(days.yearEnds)} को आबंटन की प्रतीक्षा में आवेदन राशि`,
      ],
      Applicant,
      {
        add: 'add_details_money_pending_sh',
        edit: 'Edit_details_money_pending_sh',
        columns: [
          Applicant.ApplicantName,
          Applicant.ShareType,
          Applicant.NumberOfShares,
          Applicant.AmountReceived,
        ],
        csv: true,
      },
    ),
    rowsOnPages(
      [
        `Shareholders during ${previousYear} who held no shares on ${en(days.yearEnds)}`,
        `${previousYear} के शेयरधारक जिनके पास ${hi(days.yearEnds)} को शेयर नहीं थे`,
      ],
      Former,
      {
        add: 'add_details_any_time_sh',
        edit: 'Edit_details_any_time_sh',
        columns: [Former.ShareholderName, Former.ShareType, Former.NumberOfShares, Former.CessationDate],
        csv: true,
      },
    ),
  ],
});
