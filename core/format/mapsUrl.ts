/** A place in the browser's map, for devices without a map app. */
export const mapsWebUrl = (place: string) =>
  `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(place)}`;

/** Opens a place in the phone's own map app. */
export function mapsUrl(place: string, platform: string): string {
  if (platform === 'android') return `geo:0,0?q=${encodeURIComponent(place)}`;
  return platform === 'ios' ? `maps://?q=${encodeURIComponent(place)}` : mapsWebUrl(place);
}
