import { isAccentKey } from './accents';
import { isHueKey } from './hues';
import { PLACE_HUE_KEY, type PlaceHue, placeKey, type RememberedMode } from './placeKey';

/** A reloaded page starts in the colours it had: these can be read before the first paint. */
function remembered(): Record<string, unknown> {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(PLACE_HUE_KEY) ?? '{}');
    return stored && typeof stored === 'object' ? (stored as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

export function initialPlaceHue(): PlaceHue | null {
  const { place, hue, accent } = remembered();
  if (place !== placeKey(location.pathname)) return null;
  return { hue: isHueKey(hue) ? hue : null, accent: isAccentKey(accent) ? accent : null };
}

export function initialModePreference(): RememberedMode | null {
  const { preference } = remembered();
  return preference === 'light' || preference === 'dark' || preference === 'system' ? preference : null;
}

let worn: (PlaceHue & { preference: RememberedMode }) | undefined;

function write() {
  try {
    const place = placeKey(location.pathname);
    if (worn) localStorage.setItem(PLACE_HUE_KEY, JSON.stringify({ place, ...worn }));
  } catch {
    // A browser that keeps nothing starts in the standard colours.
  }
}

export function rememberPlaceHue(colours: PlaceHue & { preference: RememberedMode }) {
  worn = colours;
  write();
}

// The address follows a page a moment later, and the next page may wear the same colours.
document.addEventListener('visibilitychange', write);
