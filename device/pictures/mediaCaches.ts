import { Image } from 'expo-image';
import { clearVideoCacheAsync, getCurrentVideoCacheSize, setVideoCacheSizeAsync } from 'expo-video';

/** How much the player may keep of what it played. */
export const limitVideoCache = (bytes: number): Promise<void> => setVideoCacheSizeAsync(bytes);
export const videoCacheBytes = (): number => getCurrentVideoCacheSize();
export const clearVideoCache = (): Promise<void> => clearVideoCacheAsync();

/** Pictures have no limit of their own: on Android that would take native code. The phone clears them when it runs full. */
export const clearPictureCaches = (): Promise<unknown> =>
  Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache()]);
