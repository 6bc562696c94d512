import { renderHook, waitFor } from '@testing-library/react-native';

import type { Task } from '@/contract/tasks';
import { keepFile, keptFile } from '@/device/files/browserFiles';
import { storage } from '@/device/storage/storage';

import { filesKey, forgetFiles, type TakenFile, useKeptFiles } from './useKeptFiles';

let made = 0;
URL.createObjectURL = () => `blob:${(made += 1)}`;

const task = { id: 'proof' } as Task;
const photo = (name: string, assetId: string | null): TakenFile => ({
  file: { uri: keepFile(new Blob([name]), 'picked', name), name, mimeType: 'image/jpeg', size: name.length },
  assetId,
});
const stored = async () => (await storage.keys()).filter((key) => /unsent-file|draft\.task/.test(key));

/** Opens the task, with what was taken there. */
async function open(first: TakenFile[] = []) {
  const putBack = jest.fn<void, [TakenFile[]]>();
  const { rerender, unmount, result } = await renderHook(
    (taken: TakenFile[]) => useKeptFiles(filesKey(task, 'pages'), taken, putBack),
    { initialProps: first },
  );
  await waitFor(() => expect(result.current).toBe(true));
  return { putBack, rerender, unmount };
}

test('pages are there again in their order, without those that were removed, until the try is sent', async () => {
  const [one, two, three] = [photo('one', 'asset'), photo('two', null), photo('three', null)];
  const { rerender, unmount } = await open();
  await rerender([one, two, three]);
  await waitFor(async () => expect(await stored()).toHaveLength(4));
  await rerender([one, three]);
  await waitFor(async () => expect(await stored()).toHaveLength(3));
  await unmount();

  const { putBack } = await open();
  const [files] = putBack.mock.calls[0]!;
  expect(files.map(({ file, assetId }) => [file.name, assetId])).toEqual([
    ['one', 'asset'],
    ['three', null],
  ]);
  // The address of the last run leads nowhere.
  expect(files[1]!.file.uri).not.toBe(three!.file.uri);
  expect(keptFile(files[1]!.file.uri)).toBeDefined();

  forgetFiles(task);
  await waitFor(async () => expect(await stored()).toEqual([]));
});
