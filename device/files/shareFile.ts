import { Directory, File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

import { downloadInto } from './downloadInto';

export interface FileToShare {
  /** A plain file name. */
  name: string;
  /** What lies at an address goes straight into the file: a film would fill a phone's memory. */
  data: Uint8Array | string | URL;
  /** What opens the address. */
  headers?: Record<string, string>;
  mimeType: string;
  /** Heads the window in which the person chooses where the file goes. */
  title: string;
  /** To be read at once, where the phone has an app for it: its share window offers only those that send or keep it. */
  opens?: boolean;
}

/** A phone takes names of 255 bytes, and a letter of Hindi has three: titles of lessons are longer. */
function shortName(name: string) {
  const ending = /\.\w{1,9}$/.exec(name)?.[0] ?? '';
  const stem = name.slice(0, name.length - ending.length);
  return stem.slice(0, 80).replace(/[\uD800-\uDBFF]$/, '') + ending;
}

/** Writes the file into a folder of the app's cache; the newest of a name stays. */
async function writeCacheFile({ name, data, headers }: FileToShare) {
  const target = new Directory(Paths.cache, 'shared');
  target.create({ intermediates: true, idempotent: true });
  const file = new File(target, shortName(name));
  if (file.exists) file.delete();
  if (data instanceof URL) return downloadInto(file, data.href, headers);
  file.create();
  await file.write(data);
  // A full phone takes the part that it has room for, and says nothing.
  if (file.size < data.length) throw new Error('There was no room for the whole file');
  return file.uri;
}

/** Opens the file, or hands it over to the phone's share window and waits until that closes. Gives its address. */
export async function shareFile(wanted: FileToShare): Promise<string> {
  const { mimeType, title, opens } = wanted;
  const uri = await writeCacheFile(wanted);
  const file = new File(uri);
  if (opens && (await file.canPreview({ mimeType }))) await file.preview({ mimeType, title });
  else if (await isAvailableAsync()) await shareAsync(uri, { mimeType, dialogTitle: title });
  else await Share.share({ url: uri, message: uri, title }, { dialogTitle: title });
  return uri;
}
