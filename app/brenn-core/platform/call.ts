import { authenticationInterceptor, isProgram, isProgramThere, programIs } from './connection';
import { wholeNumbers } from './whole-numbers';

/** A request that is sent whenever `start` is called. */
export interface Call<T> {
  start(): Promise<T>;
}

export interface RequestOptions {
  body?: unknown;
  headers?: Record<string, string>;
  /** The type of the result; a blob contains the bytes as they are. */
  responseType?: 'json' | 'text' | 'blob';
  /** Whether to send the cookies of the portal login. */
  withCredentials?: boolean;
}

/** A failed request: the status and body of the reply, or status 0 if there was none. */
export class RequestFailure extends Error {
  constructor(
    readonly status: number,
    readonly body: string,
  ) {
    super(`${status}: ${body}`);
  }
}

/**
 * The time limit for requests to the portal, which may not answer on its busiest days. Requests to the local back end
 * have no limit, since it always answers when it is done.
 */
const LONGEST_WAIT = 60_000;

const unanswered = (cause: Error): never => {
  throw new RequestFailure(0, cause.message);
};

export async function request<T>(
  method: string,
  address: string,
  { body, headers, responseType = 'json', withCredentials }: RequestOptions = {},
): Promise<T> {
  // The check is awaited only if necessary, since a window that is closing can't wait before it sends a request.
  if (isProgram(address) && programIs.value !== 'there' && !(await isProgramThere()))
    unanswered(new Error('The program has ended.'));
  // Browsers refuse to send a body with GET.
  const content = body === undefined || /^get$/i.test(method) ? undefined : JSON.stringify(body);
  const reply = await fetch(address, {
    method,
    body: content,
    credentials: withCredentials ? 'include' : 'omit',
    signal: isProgram(address) ? undefined : AbortSignal.timeout(LONGEST_WAIT),
    headers: {
      ...(content !== undefined && { 'Content-Type': 'application/json' }),
      ...headers,
      ...authenticationInterceptor(address),
    },
  }).catch(unanswered);
  if (responseType === 'blob' && reply.ok) return (await reply.blob().catch(unanswered)) as T;
  const text = await reply.text().catch(unanswered);
  if (!reply.ok) throw new RequestFailure(reply.status, text);
  return responseType === 'json'
    ? parsed(isProgram(address) ? text : wholeNumbers(text), reply.status)
    : (text as T);
}

function parsed(text: string, status: number) {
  try {
    return text && JSON.parse(text);
  } catch {
    throw new RequestFailure(status, text);
  }
}

export const call = <T>(method: string, address: string, options?: RequestOptions): Call<T> => ({
  start: () => request<T>(method, address, options),
});

/** Logs why a request failed and throws a general error, so that the caller learns only that it failed. */
export function handleError(failure: unknown): never {
  if (failure instanceof RequestFailure)
    console.error(`Backend returned code ${failure.status}, body was: ${failure.body}`);
  else console.error('An error occurred:', (failure as Error).message);
  throw new Error('Something bad happened; please try again later.');
}

export const handled = <T>({ start }: Call<T>): Call<T> => ({ start: () => start().catch(handleError) });
