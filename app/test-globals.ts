/** For tests: defines the global names of the program, without a back end that could answer. */
globalThis.fetch = async () => new Response('{}');
await import('./globals');
export {};
