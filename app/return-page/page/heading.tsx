import { t } from '../../brenn-core/texts/translate';
import { useLevel } from './context';

export function Heading({ text, id }: { text: string; id?: string }) {
  const Tag = `h${useLevel()}` as 'h2';
  return <Tag id={id}>{t(text)}</Tag>;
}
