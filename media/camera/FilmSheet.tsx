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
  onFilm: (film: UploadFile) => void;
  onClose: () => void;
}

/** Films something longer. Who closes it while it films keeps what was filmed. */
export function FilmSheet({ title, maxSeconds, onFilm, onClose }: FilmSheetProps) {
  const words = useStrings().reels.camera;
  const camera = useRef<FilmCameraHandle>(null);
  const [state, setState] = useState<'ready' | 'filming' | 'failed'>('ready');
  return (
    <Sheet open tall title={title} onClose={() => (state === 'filming' ? camera.current?.stop() : onClose())}>
      <FilmBox
        handle={camera}
        length="long"
        maxSeconds={maxSeconds}
        onStart={() => setState('filming')}
        onFilm={({ uri, ending, mimeType }, durationSeconds) => {
          onClose();
          onFilm({ uri, name: `work-${Date.now()}.${ending}`, mimeType, size: sizeOf(uri), durationSeconds });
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
