import { AccessibilityInfo } from 'react-native';

let listens = false;
AccessibilityInfo.isScreenReaderEnabled().then(
  (on) => {
    listens = on;
  },
  () => undefined,
);
AccessibilityInfo.addEventListener('screenReaderChanged', (on) => {
  listens = on;
});

/** Whether the person gets to a button past all others, by ear or by keys, and needs the time for it. */
export const stepsThere = () => listens;
