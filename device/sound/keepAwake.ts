import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let count = 0;

/**
 * Keeps the screen on until the function that it answers is called: in the dark, recordings stop. Each caller holds a
 * name of its own, so none lets go for another.
 */
export function keepAwake() {
  count += 1;
  const name = `zelmora ${count}`;
  const held = activateKeepAwakeAsync(name).catch(() => undefined);
  return () => void held.then(() => deactivateKeepAwake(name)).catch(() => undefined);
}
