interface Traverse extends Event {
  navigationType: string;
  userInitiated: boolean;
  destination: { index: number };
}

interface Navigation extends EventTarget {
  currentEntry: { index: number } | null;
}

/** Wider windows show what opens beside the page, not in its place; a modal dialog covers it at every width. */
const PHONE = '(max-width: 599px)';

/** What pages do first when people go back, the newest last. */
export const stepsBack = new Set<() => void>();

const escape = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));

/** The back button closes what lies over the page, as it does in an installed app. */
export function backClosesWindow() {
  const { navigation } = window as { navigation?: Navigation };
  navigation?.addEventListener('navigate', (event) => {
    const { navigationType, userInitiated, destination, cancelable } = event as Traverse;
    const isBack = navigationType === 'traverse' && destination.index < (navigation.currentEntry?.index ?? 0);
    if (!isBack || !userInitiated || !cancelable) return;
    const isOver = document.querySelector('[role=dialog][aria-modal=true]');
    const step = isOver ? escape : matchMedia(PHONE).matches ? [...stepsBack].at(-1) : undefined;
    if (!step) return;
    event.preventDefault();
    step();
  });
}
