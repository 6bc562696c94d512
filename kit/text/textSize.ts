import { createContext, useContext } from 'react';
import { PixelRatio } from 'react-native';
import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

export const TEXT_SIZE_STEPS = [0.84, 0.92, 1, 1.08, 1.16] as const;
export type TextSizeStep = 0 | 1 | 2 | 3 | 4;
export const DEFAULT_TEXT_SIZE_STEP: TextSizeStep = 2;
/** No text is drawn smaller. */
export const TEXT_SIZE_FLOOR = 10.5;
/** The phone's own font scale is followed up to here, on top of the step. */
export const MAX_FONT_SCALE = 1.2;
export const TEXT_SIZE_KEY = 'zelmora.text-size.v4';

/** Anything but a whole step of the scale counts as the standard size. */
export function textSizeStep(value: unknown): TextSizeStep {
  const step = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof step === 'number' && Number.isInteger(step) && step in TEXT_SIZE_STEPS
    ? (step as TextSizeStep)
    : DEFAULT_TEXT_SIZE_STEP;
}

export const textSizeScale = (step: TextSizeStep): number => TEXT_SIZE_STEPS[step];

export const scaleTextSize = (value: number, factor: number, floor = TEXT_SIZE_FLOOR) =>
  // Letter spacing of large titles is negative: with no floor it stays so.
  floor === 0 ? value * factor : Math.max(value * factor, floor);

interface TextSizeState {
  step: TextSizeStep;
  setStep: (value: unknown) => void;
  hydrate: () => Promise<void>;
}

export const useTextSize = create<TextSizeState>((set) => ({
  step: DEFAULT_TEXT_SIZE_STEP,
  setStep: (value) => {
    const step = textSizeStep(value);
    set({ step });
    storage.set(TEXT_SIZE_KEY, String(step)).catch(() => undefined);
  },
  hydrate: async () => {
    const stored = await storage.get(TEXT_SIZE_KEY).catch(() => null);
    if (stored !== null) set({ step: textSizeStep(stored) });
  },
}));

/** The root provides the factor of the chosen step, so that every text follows it. */
export const TextScaleContext = createContext<number>(textSizeScale(DEFAULT_TEXT_SIZE_STEP));
export const useTextScale = () => useContext(TextScaleContext);

/** By how much letters are larger than usual, by the step chosen here and the phone's own setting: widths follow it. */
export const useLetterScale = () => useTextScale() * Math.min(PixelRatio.getFontScale(), MAX_FONT_SCALE);

export const useLargeLetters = () => useLetterScale() > 1;

/** How many lines a row's words may take: a second one where large letters would cut them off. */
export const useRowLines = () => (useLargeLetters() ? 2 : 1);
