import { useRef, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import type { FilmCameraHandle } from '@/device/pictures/FilmCamera';
import { sizeOf } from '@/device/pictures/sizeOf';
import type { UploadFile } from '@/device/files/UploadFile';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { FilmBox } from './FilmBox';

interface FilmSheetProps {
  title: string;
  maxSeconds: number;
  firstLens?: 'front' | 'back';
  /** How the film's name begins. */
  namedAfter?: string;
  onFilm: (film: UploadFile) => void;
  onClose: () => void;
}

/** Films something longer. Who closes it while it films keeps what was filmed. */
export function FilmSheet(props: FilmSheetProps) {
  const { title, maxSeconds, firstLens, namedAfter = 'work', onFilm, onClose } = props;
  const words = useStrings().reels.camera;
  const camera = useRef<FilmCameraHandle>(null);
  const [state, setState] = useState<'ready' | 'filming' | 'failed'>('ready');
  return (
    <Sheet open tall title={title} onClose={() => (state === 'filming' ? camera.current?.stop() : onClose())}>
      <FilmBox
        handle={camera}
        length="long"
        {...{ maxSeconds, firstLens }}
        onStart={() => setState('filming')}
        onFilm={({ uri, ending, mimeType }, durationSeconds) => {
          onClose();
          const name = `${namedAfter}-${Date.now()}.${ending}`;
          onFilm({ uri, name, mimeType, size: sizeOf(uri), durationSeconds });
        }}
        onFailure={() => setState('failed')}
      />
      {state === 'failed' ? (
        <Text role="alert" variant="m" tone="danger">
          {words.recordFailed}
        </Text>
      ) : null}
    </Sheet>
  );
}
