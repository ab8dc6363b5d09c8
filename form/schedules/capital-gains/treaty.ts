/*
 * Builds the page on which gains are taken out of their items under a tax treaty. One function
 * lays out both tables, and the treaty rules calculate the totals shown with them. The edit page
 * reuses the title, the help, the field order and the tables, so changes to these reach it too.
 */
import { infoOf, page, rowsInEditor, type Field, type Text } from '../../define';
import { LongTermGains, ShortTermGains } from './deemed-and-pass-through-fields';
import { LongAtTreatyRates, ShortAtTreatyRates } from './treaty-fields';
import { itemChecks, saleChecks, shareChecks } from './treaty-rules';

/**
 * The columns are a short selection of what the editor of a row contains. The two working amounts,
 * at the treaty rate and its tax, are not offered, as they only feed the totals.
 */
const gains = (title: Text, treaty: typeof ShortAtTreatyRates | typeof LongAtTreatyRates, totals: Field[]) =>
  rowsInEditor(title, treaty, {
    popUp: true,
    columns: [treaty.ItemNoincl, treaty.CountryCodeExcludingIndia, treaty.DTAAamt, treaty.ApplicableRate],
    totals,
    elements: [
      treaty.DTAAamt,
      treaty.ItemNoincl,
      treaty.CountryCodeExcludingIndia,
      treaty.DTAAarticle,
      treaty.RateAsPerTreaty,
      treaty.TaxRescertifiedFlag,
      treaty.ApplicableRate,
      treaty.SecITAct,
      treaty.RateAsPerITAct,
    ],
  });

/**
 * The edit page picks the tables out of this body by their kind and drops the rest, so a check
 * group added here must also be added there.
 */
export default page('schedule_cg_itr7_2/cg_STCGandLTCG_7', {
  title: ['Gains under tax treaties', 'कर संधियों के अधीन अभिलाभ'],
  help: [
    'Enter each gain with its sale first. Here it is taken out of its item, wholly or in part, where a treaty frees it or taxes it at a lower rate.',
    'पहले हर अभिलाभ उसके विक्रय के साथ भरें। जहाँ संधि उसे कर से मुक्त करती है या कम दर पर कर लगाती है, वहाँ उसे पूरा या आंशिक रूप से यहाँ मद से निकाला जाता है।',
  ],
  // Scripts expect the fields of a short-term gain before all others.
  countedFirst: infoOf(ShortAtTreatyRates).fields,
  body: [
    itemChecks,
    shareChecks,
    saleChecks,
    gains(['A9 Short-term gains', 'A9 अल्पकालिक अभिलाभ'], ShortAtTreatyRates, [
      ShortTermGains.TotalAmtNotTaxUsDTAAStcg,
      ShortTermGains.TotalAmtTaxUsDTAAStcg,
    ]),
    gains(['B12 Long-term gains', 'B12 दीर्घकालिक अभिलाभ'], LongAtTreatyRates, [
      LongTermGains.TotalAmtNotTaxUsDTAALtcg,
      LongTermGains.TotalAmtTaxUsDTAALtcg,
    ]),
  ],
});
