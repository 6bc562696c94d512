/** @jest-environment node */
import { eventsOf } from '../events/storedEvents';
import { uploadsOf } from '../uploads/storedAssets';
import { pictureKey } from '../world/pictures';
import { communityByHandle, itemCard } from './cardContent';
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

test.each([
  ['ledger', 'Read your payslip in an hour', / pm · India time · /],
  ['riverside', 'Running form clinic', / am · ₹349$/],
])('the hour of what happens online says whose clock it is: %s', (handle, title, facts) => {
  const { world } = platform.service;
  const { id } = eventsOf(communityByHandle(world, handle)).find((event) => event.title === title)!;
  expect(itemCard(world, { handle, slug: 'event', id }, 'en').facts.join(' · ')).toMatch(facts);
});

test('a photo that cannot be drawn, or is not for everybody, gives way to the cover', async () => {
  const { artIn } = await import('./art');
  const { world } = platform.service;
  const upload = (id: string, mimeType: string, purpose: string) => {
    const bytes = () => new Uint8Array([1]);
    const file = { id, mimeType, purpose, bytes, filename: id, sizeBytes: 1, createdAt: '' };
    uploadsOf(world).set(id, { ...file, ownerId: null, communityId: null });
    return id;
  };
  const frame = { x: 0, y: 0, width: 10, height: 10 };
  const cover = pictureKey('scenes/river-sunrise');
  const shown = await artIn(world, [cover], frame);
  expect(shown).toContain('data:image/png');
  const closed = [upload('pot', 'image/webp', 'product_photo'), upload('private', 'image/jpeg', 'message')];
  expect(await artIn(world, [null, ...closed, cover], frame)).toBe(shown);
  const pot = upload('pot 2', 'image/jpeg', 'product_photo');
  expect(await artIn(world, [pot, cover], frame)).toContain('data:image/jpeg');
});
