import { chapter } from '../define';
import * as PartBTTI from './fields';
import { TaxesPaid } from '../schedules/taxes-paid/fields';

export const partBTTI = chapter('Tax on total income', 'कुल आय पर कर', {
  code: ['Part B-TTI', 'भाग ख-टीटीआई'],
  pages: ['partb_tti_itr7'],
  entities: [TaxesPaid, ...Object.values(PartBTTI)],
});
