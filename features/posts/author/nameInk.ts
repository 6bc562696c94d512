import { textHash } from '@/core/format/textHash';

export const NAME_INKS = {
  light: ['#1E7FC0', '#C2410C', '#0F7B55', '#B4236B', '#8A5A00', '#0E7490', '#6D28D9', '#B91C1C'],
  dark: ['#6CB8F0', '#FB923C', '#34D399', '#F472B6', '#FACC15', '#22D3EE', '#C4B5FD', '#F87171'],
} as const;

/** The colour in which a name is written wherever it stands. */
export function nameInk(name: string, dark: boolean): string {
  const inks = NAME_INKS[dark ? 'dark' : 'light'];
  return inks[textHash(name) % inks.length] ?? inks[0];
}
