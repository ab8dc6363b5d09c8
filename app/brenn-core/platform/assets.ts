import { request, type RequestOptions } from './call';
import { jVersion } from './environment';

/** A data file of the program: "json/options.json". */
export const loadAsset = <T>(file: string, options?: RequestOptions) =>
  request<T>('GET', `/assets/${file}?v=${jVersion}`, options);

const loaded: Record<string, Promise<unknown>> = {};

/** A data file that does not change while the program runs, loaded once; what failed is tried again the next time. */
export function loadOnce<T>(file: string, options?: RequestOptions) {
  loaded[file] ??= loadAsset(file, options).catch((error) => {
    delete loaded[file];
    throw error;
  });
  return loaded[file] as Promise<T>;
}
