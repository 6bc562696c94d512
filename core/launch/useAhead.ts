import { useLoadedPart } from '../boot/useLoadedPart';
import { useSettled } from './useSettled';

/**
 * Loads what a page draws only at times, once it has come to rest: it is there at the press or the message that wants
 * it, and without a network.
 */
export function useAhead(load: () => Promise<unknown>) {
  useLoadedPart(useSettled(true), load);
}
