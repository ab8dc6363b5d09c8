/** An error that the sender of a request is told, with the HTTP status that fits it. */
export const refusal = (statusCode: number, message: string) =>
  Object.assign(new Error(message), { statusCode });
