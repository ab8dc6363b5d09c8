/*
 * Renders a heading whose tag follows the level in context, translating its text before the
 * everyday wording is applied.
 */
import { t } from '../../brenn-core/texts/translate';
import { inEverydayWords } from '../../brenn-core/texts/everyday';
import { useLevel, usePage } from './context';

export function Heading({ text, id }: { text: string; id?: string }) {
  const Tag = `h${useLevel()}` as 'h2';
  return <Tag id={id}>{inEverydayWords(t(text), usePage().definition.everydayWords)}</Tag>;
}
