import { foldText } from './foldText';

/** The child's name, however it was typed; adults have none. */
export const nameOf = (name: string | null) => name && foldText(name).trim().replaceAll(/\s+/g, ' ');

export const isSameName = (a: string | null, b: string | null) => nameOf(a) === nameOf(b);
