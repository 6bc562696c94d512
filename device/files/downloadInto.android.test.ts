import { DownloadTask, File, Paths } from 'expo-file-system';

import { downloadInto } from './downloadInto';

jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: { SHA256: 'SHA-256' },
  digestStringAsync: async (_: string, text: string) => text.replace(/\W/g, ''),
}));

const FILM = 'The whole film, which somebody has paid for';

const film = () => new File(Paths.cache, 'film.mp4');

/** The phone's own client, on a line that breaks after so many letters. */
function lineThatBreaks(after: number, breaks: number) {
  const asked: number[] = [];
  async function load(to: File, from: number) {
    asked.push(from);
    if (from >= FILM.length) throw new Error('Unable to download a file: HTTP 416');
    const isBroken = asked.length <= breaks;
    const come = FILM.slice(from, isBroken ? from + after : undefined);
    const part = new File(to.uri);
    part.writeSync((from ? part.textSync().slice(0, from) : '') + come);
    if (isBroken) throw new Error('Unable to download a file: unexpected end of stream');
    return to.uri;
  }
  Object.assign(Object.getPrototypeOf(new DownloadTask('', film())['_nativeTask']), {
    start: (_: string, to: File) => load(to, 0),
    resume: (_: string, to: File, from: string) => load(to, Number(from)),
  });
  return asked;
}

test('a film goes on where its line broke, and is whole', async () => {
  const asked = lineThatBreaks(20, 2);
  const uri = await downloadInto(film(), 'https://api.example/one');
  expect(new File(uri).textSync()).toBe(FILM);
  expect(asked).toEqual([0, 20, 40]);
});

test('on a dead line it fails under no name of its own, and the next press goes on', async () => {
  if (film().exists) film().delete();
  const asked = lineThatBreaks(0, 1);
  await expect(downloadInto(film(), 'https://api.example/two')).rejects.toThrow('end of stream');
  expect(film().exists).toBe(false);
  new File(Paths.cache, 'httpsapiexampletwo.part').writeSync(FILM.slice(0, 30));
  expect(new File(await downloadInto(film(), 'https://api.example/two')).textSync()).toBe(FILM);
  expect(asked).toEqual([0, 30]);
});

test('one that was whole when the app was ended is read anew', async () => {
  const asked = lineThatBreaks(0, 0);
  new File(Paths.cache, 'httpsapiexamplethree.part').writeSync(FILM);
  expect(new File(await downloadInto(film(), 'https://api.example/three')).textSync()).toBe(FILM);
  expect(asked).toEqual([FILM.length, 0]);
});
