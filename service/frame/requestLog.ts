export interface LoggedRequest {
  method: string;
  /** With its query. */
  path: string;
  /** 0 when the call was dropped. */
  status: number;
  ms: number;
  authorised: boolean;
  body?: unknown;
}

const SECRET = /password|token|secret|signature|^(code|otp|ticket)$/i;

/** A copy without passwords, codes and tokens. */
export function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (Buffer.isBuffer(value)) return `${value.length} bytes`;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, each]) =>
      SECRET.test(name) ? [] : [[name, withoutSecrets(each)]],
    ),
  );
}
