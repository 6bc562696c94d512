import type { RecentPhoto } from './recentPhotos';

/** A browser shows no page the person's photos. */
export const recentPhotos = async (_first: number) => ({ total: 0, photos: [] as RecentPhoto[] });
