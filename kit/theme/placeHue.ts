import type { PlaceHue, RememberedMode } from './placeKey';

/** Only a page in a browser is reloaded: the phone remembers no place. */
export const initialPlaceHue = (): PlaceHue | null => null;
export const initialModePreference = (): RememberedMode | null => null;
export const rememberPlaceHue = (_colours: PlaceHue & { preference: RememberedMode }) => undefined;
