import { create } from 'zustand';

import type { TextToShare } from '../links/shareText';

interface PendingText extends TextToShare {
  done: () => void;
}

/** The text that the app's own share window shows now. */
export const useTextToCopy = create<{ text: PendingText | null }>(() => ({ text: null }));

/** Done when the window has closed. */
export const askToCopy = (text: TextToShare) =>
  new Promise<void>((resolve) => {
    useTextToCopy.getState().text?.done();
    const done = () => {
      useTextToCopy.setState({ text: null });
      resolve();
    };
    useTextToCopy.setState({ text: { ...text, done } });
  });
