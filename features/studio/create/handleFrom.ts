import { inLatinLetters } from '@/contract/agreed/inLatinLetters';

const LONGEST = 30;

/** The web address that a name suggests. Names in scripts other than Latin and Devanagari suggest none. */
export const handleFrom = (name: string) =>
  inLatinLetters(name)
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[^a-z0-9_]/g, '')
    .replace(/^_+/, '')
    .slice(0, LONGEST);

export const isHandle = (handle: string) => /^[a-z0-9][a-z0-9_]{2,29}$/.test(handle);
