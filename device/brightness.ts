import * as Brightness from 'expo-brightness';

const ignore = () => undefined;

/**
 * Turns the screen up fully. The function it gives leaves it to the phone again: where that follows the light around,
 * no level can be read, and one put back by hand would stay, in the sun as at night. The phone does what it is asked in
 * turn: nothing may come between, as the next pass is shown while the last one closes.
 */
export function raiseBrightness(): () => void {
  Brightness.setBrightnessAsync(1).catch(ignore);
  return () => void Brightness.restoreSystemBrightnessAsync().catch(ignore);
}
