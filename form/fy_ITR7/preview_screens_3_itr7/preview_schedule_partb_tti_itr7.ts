import { preview } from '../../define';
import taxesPaid from '../taxes_paid_itr7/taxes_paid_itr7';
import tax from '../ti_tti_itr7/partb_tti_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_partb_tti_itr7', tax.title, tax, taxesPaid);
