import type { Ref } from 'react';

export interface EditorPageHandle {
  /** Runs a script of ours in the page, once it is ready. */
  run: (script: string) => void;
  focus: () => void;
}

export interface EditorPageProps {
  /** The whole page. It speaks to the app through `window.tellApp(text)`. */
  html: string;
  height: number;
  label: string;
  /** Again when the phone had to begin the page anew: it is as `html` says then. */
  onReady: () => void;
  onMessage: (text: string) => void;
  ref: Ref<EditorPageHandle>;
}
