import * as Brightness from 'expo-brightness';

const ignore = () => undefined;

/**
 * Turns the screen up fully. The function it gives leaves it to the phone again: where that follows the light around,
 * no level can be read, and one put back by hand would stay, in the sun as at night.
 */
export function raiseBrightness(): () => void {
  const raised = Brightness.setBrightnessAsync(1).catch(ignore);
  return () => void raised.then(() => Brightness.restoreSystemBrightnessAsync()).catch(ignore);
}
