import { TEMP_DIRS, tempToDelete } from '@/core/budgets/tempToDelete';
import { cacheFiles, deleteFile } from '@/device/files/cacheFiles';

import { heldFiles } from './holdFile';

/** Deletes what pickers, cameras and shares left behind, but nothing in use. Gives the bytes that it freed. */
export const sweepTempFiles = (force = false): number =>
  tempToDelete(cacheFiles(TEMP_DIRS), Date.now(), heldFiles(), { force }).reduce(
    (freed, uri) => freed + deleteFile(uri),
    0,
  );
