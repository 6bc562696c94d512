import * as Brightness from 'expo-brightness';

const ignore = () => undefined;

/** Turns the screen up fully. The function it gives puts it back. */
export function raiseBrightness(): () => void {
  let ended = false;
  let before: number | undefined;
  Brightness.getBrightnessAsync()
    .then((level) => {
      if (ended) return undefined;
      before = level;
      return Brightness.setBrightnessAsync(1);
    })
    .catch(ignore);
  return () => {
    ended = true;
    (before === undefined
      ? Brightness.restoreSystemBrightnessAsync()
      : Brightness.setBrightnessAsync(before)
    ).catch(ignore);
  };
}
