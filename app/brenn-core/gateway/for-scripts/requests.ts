import { call, handled, type Call, type RequestOptions } from '../../platform/call';
import { gateway } from '../state';

export { handleError } from '../../platform/call';
export { hasPortalServices as envType, onDesktop as isOffline } from '../../platform/where';

export interface CallOptions extends RequestOptions {
  async?: boolean;
  /** How often a failed request is sent again. */
  retry?: number;
}

/**
 * Without options, returns a request that the caller has to start. With options it is sent at once, unless they contain
 * `async: false`.
 */
export function callApi<T>(
  method: string,
  address: string,
  input?: unknown,
  options: CallOptions = { headers: gateway.httpOptions, responseType: 'json', async: false },
): Call<T> | Promise<T> {
  options.async ??= true;
  options.body = input;
  if (options.async) return asyncService(method, address, options);
  const { start } = call<T>(method, address, options);
  return handled({ start: () => repeated(start, Math.trunc(options.retry ?? 0)) });
}

const repeated = <T>(send: () => Promise<T>, retries: number): Promise<T> =>
  send().catch((failure) => {
    if (retries <= 0) throw failure;
    return repeated(send, retries - 1);
  });

export const asyncService = <T>(method: string, address: string, options: CallOptions): Promise<T> =>
  handled(call<T>(method, address, options)).start();
