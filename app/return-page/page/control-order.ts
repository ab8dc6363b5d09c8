import type { FieldData } from '../../../form/define';
import { Control, type Group } from '../../brenn-core/return/form';
import { Table } from './table';

/** Sorts fields: what the form does not have comes behind the rest, for scripts that go by position. */
export const byCountedLast = (one: FieldData, other: FieldData) =>
  Number(!!one.countedLast) - Number(!!other.countedLast);

/** The keys of controls and tables in the order in which scripts count them, wherever they are drawn. */
export function keysInScriptOrder(members: Group['controls'], first: string[] = []): string[] {
  const keys = Object.keys(members);
  const drawn = new Map(keys.map((key, position) => [key, position]));
  const placeOf = (key: string): number => {
    // Some pages name what comes first.
    if (first.includes(key)) return first.indexOf(key) - first.length;
    const member = members[key];
    const { field, place } = member instanceof Control ? member : {};
    // What is asked for a row while it is entered stands before its list.
    const next =
      member instanceof Table ? member.definition.countedBefore : (field?.countedBefore ?? place?.table);
    // A review has few of the controls.
    if (next && drawn.has(next)) return placeOf(next) - 0.1;
    return drawn.get(key)! + (field?.countedLast ? keys.length : 0);
  };
  const places = new Map(keys.map((key) => [key, placeOf(key)]));
  return keys.sort((one, other) => places.get(one)! - places.get(other)!);
}
