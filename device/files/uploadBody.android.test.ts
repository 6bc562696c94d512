import { Directory, File, Paths } from 'expo-file-system';
import { type HttpRequest, Upload } from 'tus-js-client';

import { fileReader, uploadBody } from './uploadBody';

const PART = 3_000_000;

/** A platform that takes what the phone's network is given: the address of a file on the disk. */
function platformFor(size: number) {
  const taken = Buffer.alloc(size);
  const parts: string[] = [];
  let offset = 0;
  const answer = (status: number, headers: Record<string, string>) => ({
    getStatus: () => status,
    getHeader: (name: string) => headers[name],
    getBody: () => '',
    getUnderlyingObject: () => null,
  });
  const createRequest = (method: string, url: string): HttpRequest => ({
    getMethod: () => method,
    getURL: () => url,
    setHeader: () => undefined,
    getHeader: () => undefined,
    setProgressHandler: () => undefined,
    abort: async () => undefined,
    getUnderlyingObject: () => null,
    send: async (body: { uri: string } | null) => {
      if (!body) return answer(201, { Location: '/film' });
      parts.push(body.uri);
      offset += Buffer.from(new File(body.uri).bytesSync()).copy(taken, offset);
      return answer(204, { 'Upload-Offset': String(offset) });
    },
  });
  return { taken, parts, httpStack: { createRequest, getName: () => 'test' } };
}

test.each([
  ['a photo goes out as it lies there', 1000, 1],
  ['a film goes out in parts, which leave nothing behind', 2 * PART + 500, 3],
])('%s', async (_, size, count) => {
  const file = new File(Paths.cache, 'film.mp4');
  const film = Uint8Array.from({ length: size }, (__, at) => at % 251);
  file.create({ overwrite: true });
  file.writeSync(film);
  const body = await uploadBody({ uri: file.uri, name: 'film.mp4', mimeType: 'video/mp4', size });
  const { taken, parts, httpStack } = platformFor(size);
  await new Promise<void>((onSuccess, onError) => {
    const endpoint = 'https://api.example/files';
    const options = { endpoint, httpStack, fileReader, chunkSize: PART, retryDelays: null };
    new Upload(body, { ...options, onSuccess: () => onSuccess(), onError }).start();
  });
  expect(taken.equals(film)).toBe(true);
  expect([parts.length, parts[0] === file.uri]).toEqual([count, count === 1]);
  const copies = new Directory(Paths.cache, 'shared');
  expect(copies.exists && copies.list().length > 0).toBe(false);
});
