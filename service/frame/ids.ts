import { createHash, randomUUID } from 'node:crypto';

export const nextId = () => randomUUID();

/** The id that a thing of the demo world has at every start, from a name that is unique there. */
export function demoId(name: string): string {
  const hex = createHash('sha1').update(name).digest('hex');
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-5${hex.slice(13, 16)}-a${hex.slice(17, 20)}-${hex.slice(20, 32)}`;
}
