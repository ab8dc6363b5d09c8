import { request, type RequestOptions } from './call';
import { jVersion } from './environment';

/** Loads a data file of the program, such as "json/options.json". */
export const loadAsset = <T>(file: string, options?: RequestOptions) =>
  request<T>('GET', `/assets/${file}?v=${jVersion}`, options);

const loaded: Record<string, Promise<unknown>> = {};

/** Loads a data file once and caches it; after a failure it is requested again. */
export function loadOnce<T>(file: string, options?: RequestOptions) {
  loaded[file] ??= loadAsset(file, options).catch((error) => {
    delete loaded[file];
    throw error;
  });
  return loaded[file] as Promise<T>;
}
