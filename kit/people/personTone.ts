import { TILE_TONES, type TileTone } from '../theme/tileTones';
import type { ThemeMode } from '../theme/grounds';

const tones: readonly TileTone[] = ['teal', 'gold', 'violet', 'blue', 'pink', 'green'];
const solids: Record<ThemeMode, readonly string[]> = {
  light: ['#2563EB', '#0D111C', '#E8481C'],
  dark: ['#2563EB', '#4A5266', '#E8481C'],
};

/** The same name gives the same number on every phone and after every start. */
export const hashOf = (name: string) =>
  [...name].reduce((hash, character) => (Math.imul(hash, 31) + character.charCodeAt(0)) >>> 0, 0);

const pick = <Value>(list: readonly Value[], name: string) => list[hashOf(name) % list.length] as Value;

export const personTone = (name: string): TileTone => pick(tones, name);
export const personColours = (name: string, mode: ThemeMode) => TILE_TONES[mode][personTone(name)];
export const solidLetterColour = (name: string, mode: ThemeMode) => pick(solids[mode], name);
