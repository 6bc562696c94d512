import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';

import { useBuyerState } from './useBuyerState';

export interface PayChoiceOption {
  id: 'play' | 'razorpay';
  title: string;
  meta: string;
  price: string;
}

interface PayPrompt {
  /** The sheets are loaded with the first question. */
  wasAsked: boolean;
  state: ((code: string | null) => void) | null;
  choice: {
    options: PayChoiceOption[];
    image: string | null;
    resolve: (id: PayChoiceOption['id'] | null) => void;
  } | null;
}

/** The questions that a running checkout waits on; `PayPromptHost` draws them. */
export const usePayPrompt = create<PayPrompt>(() => ({ wasAsked: false, state: null, choice: null }));

export function answerState(code: string | null) {
  usePayPrompt.getState().state?.(code);
  usePayPrompt.setState({ state: null });
}

export function answerChoice(id: PayChoiceOption['id'] | null) {
  usePayPrompt.getState().choice?.resolve(id);
  usePayPrompt.setState({ choice: null });
}

/** Asked once on a phone. A new question ends the one before it as unanswered. */
export async function askStateOnHost() {
  const remembered = await useBuyerState.getState().load();
  if (remembered) return remembered;
  answerState(null);
  return new Promise<string | null>((state) => usePayPrompt.setState({ wasAsked: true, state }));
}

export function askChoiceOnHost(options: PayChoiceOption[], image: string | null) {
  answerChoice(null);
  return new Promise<PayChoiceOption['id'] | null>((resolve) =>
    usePayPrompt.setState({ wasAsked: true, choice: { options, image, resolve } }),
  );
}

dropSteps.payPrompts = () => {
  answerState(null);
  answerChoice(null);
};
