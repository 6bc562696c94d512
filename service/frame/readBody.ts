import type { IncomingMessage } from 'node:http';
import { refuse } from './Refusal';

const LARGEST = 64 * 1024 * 1024;

/** JSON as its value, anything else as bytes, nothing as undefined. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > LARGEST) refuse(413, 'request.too_large', 'This is too large');
    chunks.push(chunk);
  }
  const bytes = Buffer.concat(chunks);
  if (!request.headers['content-type']?.includes('json')) return bytes.length ? bytes : undefined;
  if (!bytes.length) return undefined;
  try {
    return JSON.parse(bytes.toString());
  } catch {
    return refuse(400, 'request.bad_json', 'The request is not valid JSON');
  }
}
