import { File, Paths } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';

import { fitPicture, resizePicture } from './resizePicture';

jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: {} }));

const small = new File(Paths.cache, 'small.jpg');

function draw(...bytes: number[]) {
  small.create({ overwrite: true });
  small.writeSync(Uint8Array.from(bytes));
  const saveAsync = async () => ({ uri: small.uri });
  const context = {
    resize: () => context,
    renderAsync: async () => ({ saveAsync, width: 216, height: 1600 }),
  };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(context as never);
  return resizePicture('file:page', 1600, 1200);
}

test('of a large photo no more comes into memory than its copy needs', async () => {
  expect(await draw(0xff, 0xd8, 1, 2, 3, 0xff, 0xd9)).toEqual({ uri: small.uri });
  expect(ImageManipulator.manipulate).toHaveBeenCalledWith('file:page', { maxWidth: 1600, maxHeight: 1200 });
});

test('a long screenshot of unknown size stays wide enough to be read', async () => {
  await draw(0xff, 0xd8, 0xff, 0xd9);
  await fitPicture('file:report', 1600, 720);
  expect(ImageManipulator.manipulate).toHaveBeenLastCalledWith('file:report', {
    maxWidth: 5333,
    maxHeight: 5333,
  });
});

test.each([[[]], [[0xff, 0xd8, 1, 2]]])(
  'what a full phone has written of a page is not taken for it: %j',
  async (bytes) => {
    await expect(draw(...bytes)).rejects.toThrow('no room');
  },
);
