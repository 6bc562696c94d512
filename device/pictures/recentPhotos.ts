import { AssetField, MediaType, Query } from 'expo-media-library';

export interface RecentPhoto {
  id: string;
  uri?: string;
  width: number;
  height: number;
  /** As the photo library calls it. */
  name?: string;
}

const photos = () => new Query().eq(AssetField.MEDIA_TYPE, MediaType.IMAGE);

/** The newest photos that the person shares with the app, and how many there are in all. */
export async function recentPhotos(first: number): Promise<{ total: number; photos: RecentPhoto[] }> {
  try {
    const newest = photos().orderBy({ key: AssetField.CREATION_TIME, ascending: false }).limit(first);
    const [all, shown] = await Promise.all([photos().exeForMetadata(), newest.exe()]);
    const infos = await Promise.all(shown.map((asset) => asset.getInfo()));
    return { total: all.length, photos: infos.map(({ filename, ...info }) => ({ ...info, name: filename })) };
  } catch {
    return { total: 0, photos: [] };
  }
}
