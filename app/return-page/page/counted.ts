import type { FieldData } from '../../../form/define';
import { Control, type Group } from '../../brenn-core/return/form';
import { Table } from './table';

/** Sorts fields: what the form does not have comes behind the rest, for scripts that go by position. */
export const lastOfAll = (one: FieldData, other: FieldData) =>
  Number(!!one.countedLast) - Number(!!other.countedLast);

/** The keys of controls and tables in the order in which scripts count them, wherever they are drawn. */
export function asCounted(members: Group['controls']): string[] {
  const keys = Object.keys(members);
  const drawn = new Map(keys.map((key, position) => [key, position]));
  const places = keys.map((key): [key: string, place: number] => {
    const member = members[key];
    const field = member instanceof Control ? member.field : undefined;
    const next = member instanceof Table ? member.definition.countedBefore : field?.countedBefore;
    // A review has its tables, but no controls.
    const before = drawn.get(next ?? '');
    if (before !== undefined) return [key, before - 0.5];
    return [key, drawn.get(key)! + (field?.countedLast ? keys.length : 0)];
  });
  return places.sort(([, one], [, other]) => one - other).map(([key]) => key);
}
