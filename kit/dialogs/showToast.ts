import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';

import type { KitIconName } from '../icons/kitIcons';

export type ToastTone = 'done' | 'failed' | 'care' | 'info';

export interface ToastOptions {
  icon?: KitIconName;
  /** The distance from the window's bottom on a phone. */
  bottom?: number;
  action?: { label: string; run: () => void };
  sub?: string;
  tone?: ToastTone;
}

export interface ShownToast extends ToastOptions {
  /** An error is told in the language on screen. */
  text: string | Error;
  icon: KitIconName;
  bottom: number;
}

export const useToasts = create<{ shown: ShownToast | null }>(() => ({ shown: null }));

export const hideToast = () => useToasts.setState({ shown: null });

// Its button would act for the next person.
dropSteps.toast = () => useToasts.getState().shown?.action && hideToast();

/** Shows a short notice in place of the one on screen. It leaves by itself. */
export function showToast(text: string | Error, options: ToastOptions = {}) {
  useToasts.setState({
    shown: { ...options, text, icon: options.icon ?? 'info', bottom: options.bottom ?? 104 },
  });
}
