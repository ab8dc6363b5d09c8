/** An error whose message and HTTP status are sent to the client. */
export const refusal = (statusCode: number, message: string) =>
  Object.assign(new Error(message), { statusCode });
