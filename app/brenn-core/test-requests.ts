import { vi } from 'vitest';

export interface Sent {
  method: string;
  address: string;
  body: Record<string, string>;
  headers: Record<string, string>;
  credentials?: string;
}

/**
 * Replaces `fetch` in a test and returns the list of requests that were sent. A numeric answer is a failure with that
 * status; all others are replies with status 200.
 */
export function answerRequests(answer: (request: Sent) => unknown = () => ({ errorMsg: 'OK' })): Sent[] {
  const sent: Sent[] = [];
  vi.stubGlobal('fetch', async (address: string, options: RequestInit = {}) => {
    const request: Sent = {
      method: options.method ?? 'GET',
      address,
      body: options.body && JSON.parse(String(options.body)),
      headers: options.headers as Record<string, string>,
      credentials: options.credentials,
    };
    sent.push(request);
    const reply = await answer(request);
    if (reply instanceof Response) return reply;
    return typeof reply === 'number' ? new Response('out of order', { status: reply }) : Response.json(reply);
  });
  return sent;
}
