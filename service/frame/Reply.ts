/** An answer that is not plain JSON with status 200: a picture, a calendar file, a status without a body. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: unknown = undefined,
    readonly headers: Record<string, string> = {},
  ) {}
}

export const replyFile = (bytes: Uint8Array | string, type: string, headers: Record<string, string> = {}) =>
  new Reply(200, typeof bytes === 'string' ? Buffer.from(bytes) : bytes, {
    'content-type': type,
    ...headers,
  });
