import type { FieldData } from '../../../form/define';
import { Control, type Group } from '../../brenn-core/return/form';
import { Table } from './table';

/** Sorts fields for scripts that address them by position: fields that the official form lacks come last. */
export const byCountedLast = (one: FieldData, other: FieldData) =>
  Number(!!one.countedLast) - Number(!!other.countedLast);

/** The keys of controls and tables, in the order in which scripts count them. */
export function keysInScriptOrder(members: Group['controls'], first: string[] = []): string[] {
  const keys = Object.keys(members);
  const drawn = new Map(keys.map((key, position) => [key, position]));
  const placeOf = (key: string): number => {
    // The definition of a page may list controls that come first.
    if (first.includes(key)) return first.indexOf(key) - first.length;
    const member = members[key];
    const { field, place } = member instanceof Control ? member : {};
    // The fields of a row editor come before the table of the row, except those that are counted last.
    const next =
      member instanceof Table
        ? member.definition.countedBefore
        : (field?.countedBefore ?? (field?.countedLast ? undefined : place?.table));
    // This member is placed just before `next`. On a review page `next` may be missing; the member then keeps its own
    // place.
    if (next && drawn.has(next)) return placeOf(next) - 0.1;
    return drawn.get(key)! + (field?.countedLast ? keys.length : 0);
  };
  const places = new Map(keys.map((key) => [key, placeOf(key)]));
  return keys.sort((one, other) => places.get(one)! - places.get(other)!);
}
