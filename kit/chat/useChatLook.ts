import { CHAT } from '../theme/chatLook';
import type { ThemeMode } from '../theme/grounds';
import type { Stops } from '../theme/palette';
import { useIsDark } from '../theme/useTheme';

type Entry = Exclude<keyof typeof CHAT, 'seats' | 'size' | 'fieldShadow'>;

/** The fixed colours of group chats in one mode. */
export type ChatLook = { dark: boolean; fieldShadow: string } & {
  readonly [Name in Entry]: (typeof CHAT)[Name]['light'] extends string ? string : Stops;
};

function lookOf(mode: ThemeMode) {
  const { seats: _, size: __, fieldShadow, ...entries } = CHAT;
  const colours = Object.entries(entries).map(([name, both]) => [name, both[mode]]);
  const dark = mode === 'dark';
  return { ...Object.fromEntries(colours), dark, fieldShadow: dark ? 'none' : fieldShadow } as ChatLook;
}

/** Rows compare these records by identity. */
const looks = { light: lookOf('light'), dark: lookOf('dark') };

export const useChatLook = (): ChatLook => looks[useIsDark() ? 'dark' : 'light'];
