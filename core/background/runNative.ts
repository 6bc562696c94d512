/*
 * Starts a background refresh with the phone's own storage, network and clock.
 */
import { nativeDeps } from './nativeDeps';
import { runBackgroundRefresh } from './runBackgroundRefresh';

export const runNative = () => runBackgroundRefresh(nativeDeps);
