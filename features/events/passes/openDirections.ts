import { mapsUrl, mapsWebUrl } from '@/core/format/mapsUrl';
import { openMapApp } from '@/device/links/openMapApp';
import { openOutside } from '@/device/links/openOutside';

/** In a map app, or else on the web. Says whether either opened. */
export const openDirections = async (place: string) =>
  (await openMapApp(mapsUrl(place, 'android'))) || openOutside(mapsWebUrl(place));
