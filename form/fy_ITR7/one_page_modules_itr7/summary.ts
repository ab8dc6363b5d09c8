import { amount, checkLine, entity } from '../../define';

export const SummaryChecks = entity('TempEntity', false, {
  /** Its rule comes with the fields of Schedule IE-1. */
  Schedule_IE_I_Check_mandatory: checkLine({ silent: true }),
});

/** How the taxed income comes about, for readers who don't know the form. */
export const Explained = entity('Explained', false, {
  WithExempt: amount('Income of the year', 'वर्ष की आय'),
  Kept: amount('Spent on the objects, set apart or accumulated', 'उद्देश्यों पर खर्च, अलग रखी या संचित आय'),
  OtherTaxed: amount('Other income that is taxed', 'अन्य आय जिस पर कर लगता है', { signed: true }),
});
