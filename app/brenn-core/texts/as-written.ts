import { inOurSigns } from './signs';

/** A text as it is compared with what people write: in any letter case and digits, and in Hindi without the dots they leave out. */
export const asWritten = (text: string) =>
  inOurSigns(text).normalize('NFD').toLowerCase().replaceAll('\u093c', '').replaceAll('ँ', 'ं');
