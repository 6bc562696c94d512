import { create } from 'zustand';

import { notePainted } from '@/core/boot/firstPaint';
import { hasContent } from '@/device/hasContent';

const usePaint = create(() => ({ screens: new Set<string>(), app: false }));

let waiting = 0;

/** True once the screen of this name has shown its content; it stays true. */
export const useScreenPainted = (name: string) => usePaint((paint) => paint.screens.has(name));

/** True once the app's first screen is on the display. */
export const useFirstPainted = () => usePaint((paint) => paint.app);

function noteAppPainted() {
  notePainted();
  usePaint.setState({ app: true });
}

/** For a screen that draws at once and fills up: its content shows now. */
export const noteScreenPainted = (name: string) =>
  usePaint.setState(({ screens }) => (screens.has(name) ? {} : { screens: new Set(screens).add(name) }));

/** For a screen that begins with a skeleton. Gives what to call when its content shows, or when it goes away. */
export function openScreenPaint(name: string) {
  let open = true;
  waiting += 1;
  return (painted: boolean) => {
    if (!open) return;
    open = false;
    waiting -= 1;
    if (!painted) return;
    noteScreenPainted(name);
    noteAppPainted();
  };
}

/** Most screens draw at once and say nothing: without one that still waits, the display shows the app. */
export function watchFirstScreen(quietMs: number) {
  let timer: ReturnType<typeof setTimeout>;
  const look = () => {
    if (waiting === 0 && hasContent()) noteAppPainted();
    else timer = setTimeout(look, quietMs);
  };
  timer = setTimeout(look, quietMs);
  return () => clearTimeout(timer);
}
