import { ImageManipulator } from 'expo-image-manipulator';

import { resizePicture } from './resizePicture';

jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: {} }));

test('of a large photo no more comes into memory than its copy needs', async () => {
  const saveAsync = async () => ({ uri: 'file:small' });
  const context = { resize: () => context, renderAsync: async () => ({ saveAsync }) };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(context as never);
  await resizePicture('file:page', 1600, 1200);
  expect(ImageManipulator.manipulate).toHaveBeenCalledWith('file:page', { maxWidth: 1600, maxHeight: 1200 });
});
