/** @jest-environment node */
import { type RunningService, startService } from '../startService';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

/** PNG files tell their size behind the sixteenth byte. */
async function pngSize(path: string) {
  const answer = await fetch(platform.url + path);
  const bytes = Buffer.from(await answer.arrayBuffer());
  return [answer.status, bytes.readUInt32BE(16), bytes.readUInt32BE(20)];
}

// Drawing three cards takes a busy machine many seconds.
test('cards come in the asked size, and only of things that are there', async () => {
  expect(await pngSize('/j/RUN6AM/card?size=portrait&lang=hi&look=light')).toEqual([200, 1080, 1350]);
  expect(await pngSize('/@tadka/card?size=story&lang=en')).toEqual([200, 1080, 1920]);
  const link = await fetch(`${platform.url}/riverside/course/couch-to-5k-in-five-weeks/card?size=link`);
  expect(link.headers.get('content-type')).toBe('image/jpeg');
  expect((await fetch(`${platform.url}/riverside/course/none/card?size=link`)).status).toBe(404);
});
