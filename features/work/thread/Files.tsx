/*
 * Renders files as a column of rows that can be opened, each with the short facts that fileMeta
 * words for it.
 */
import { View } from 'react-native';

import type { WorkFile } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';

import { OpenableFile } from '../pieces/OpenableFile';
import { fileMeta } from './workStatus';

export function Files({ files }: { files: readonly WorkFile[] }) {
  const strings = useStrings();
  // Null for an empty list, so callers can pass `files` without checking its length first.
  return files.length === 0 ? null : (
    <View>
      {files.map((file) => (
        <OpenableFile
          key={file.id}
          id={file.id}
          name={file.name}
          mime={file.mimeType}
          meta={fileMeta(strings, file)}
          locked={file.locked}
        />
      ))}
    </View>
  );
}
