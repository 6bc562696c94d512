import { Directory, File, Paths } from 'expo-file-system';

/** Downloads into a folder of the app's cache and gives the file's address. The newest of a name stays. */
export async function downloadFile(url: string, folder: string, name: string): Promise<string> {
  const target = new Directory(Paths.cache, folder);
  target.create({ intermediates: true, idempotent: true });
  const file = new File(target, name);
  if (file.exists) file.delete();
  return (await File.downloadFileAsync(url, file)).uri;
}
