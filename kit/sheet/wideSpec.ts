import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useWideKind, type WideKind } from '../layout/windowKind';

const widths = {
  form: { tablet: 560, web: 480 },
  short: { tablet: 480, web: 480 },
  large: { tablet: 640, web: 620 },
  menu: { tablet: 320, web: 280 },
  drawer: { tablet: 420, web: 440 },
  panel: { tablet: 420, web: 440 },
};

export type WideSheetKind = keyof typeof widths;
export type WideSheetChoice = WideSheetKind | { web?: WideSheetKind; tablet?: WideSheetKind };
export type WideSheetWidth = number | { web?: number; tablet?: number };

export interface WideSpec {
  kind: WideSheetKind;
  width: number;
  web: boolean;
}

/** How a sheet is drawn on this window; null on a phone, where it rises from the bottom. */
export function wideSpecOf(
  windowKind: WideKind,
  windowWidth: number,
  wide: WideSheetChoice = 'form',
  width?: WideSheetWidth,
): WideSpec | null {
  if (windowKind === 'phone') return null;
  const side = windowKind === 'web' ? 'web' : 'tablet';
  const kind = typeof wide === 'string' ? wide : (wide[side] ?? 'form');
  const wanted = (typeof width === 'number' ? width : width?.[side]) ?? widths[kind][side];
  return { kind, width: Math.min(wanted, windowWidth - 32), web: side === 'web' };
}

/**
 * What a sheet was when it opened, it stays until it closes: turning the phone would empty it. A menu holds no words,
 * and where the finger was may lie outside the turned window.
 */
export function useWideSpec(open: boolean, wide?: WideSheetChoice, width?: WideSheetWidth) {
  const window = useWindowDimensions();
  const kind = useWideKind();
  const [opened, setOpened] = useState(kind);
  if (!open && opened !== kind) setOpened(kind);
  const [then, now] = [opened, kind].map((each) => wideSpecOf(each, window.width, wide, width));
  return then?.kind === 'menu' || now?.kind === 'menu' ? now : then;
}
