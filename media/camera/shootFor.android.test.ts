import { lostShot, openCamera } from '@/device/pictures/pickMedia';

import { lostShotFor, shootFor } from './shootFor';

jest.mock('@/device/pictures/pickMedia');

test('a photo whose camera outlasted the app goes to the field that asked for it, once', async () => {
  jest.mocked(openCamera).mockReturnValue(new Promise(() => undefined));
  const page = { uri: 'file:///page.jpg', name: 'page.jpg', mimeType: 'image/jpeg', size: 9 };
  jest.mocked(lostShot).mockResolvedValue(page);
  void shootFor('task one', 'photo');
  const shots = [await lostShotFor('task two'), await lostShotFor('task one'), await lostShotFor('task one')];
  expect(shots).toEqual([null, page, null]);
});
