import { request } from './call';
import { jVersion } from './environment';

/** A data file of the program: "json/options.json". */
export const loadAsset = <T>(file: string) => request<T>('GET', `/assets/${file}?v=${jVersion}`);

const loaded: Record<string, Promise<unknown>> = {};

/** The same for a file that does not change while the program runs; what failed is tried again the next time. */
export function loadOnce<T>(file: string) {
  loaded[file] ??= loadAsset(file).catch((error) => {
    delete loaded[file];
    throw error;
  });
  return loaded[file] as Promise<T>;
}
