import { vi } from 'vitest';

export interface Sent {
  method: string;
  address: string;
  body: Record<string, string>;
  headers: Record<string, string>;
  credentials?: string;
}

/** Answers the requests of a test, with 200 unless the answer is a status, and keeps them. */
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
