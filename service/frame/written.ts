import type { Person } from '../world/Person';
import type { World } from '../world/World';

export interface Written {
  world: World;
  me: Person;
  /** The endpoint, as the contract names it. */
  line: string;
  path: Record<string, string>;
  body: unknown;
  answer: unknown;
}

const listeners: ((written: Written) => void)[] = [];

/** Hears of every write that went through. */
export const onWritten = (listener: (written: Written) => void) => void listeners.push(listener);

export const tellWritten = (written: Written) => {
  for (const listener of listeners) listener(written);
};
