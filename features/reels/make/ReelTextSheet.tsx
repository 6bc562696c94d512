import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { changeReel, showReel } from './reelCalls';

/** The words of a reel, to write on or to put right. All else about it stays as it is. */
export function ReelTextSheet({ reel, onClose }: { reel: Reel; onClose: () => void }) {
  const client = useQueryClient();
  const { reels, reelPost, forms } = useStrings();
  const [caption, setCaption] = useState(reel.caption ?? '');
  const guard = useLeaveGuard(caption);
  const save = useMutation({
    mutationFn: () => changeReel(reel, { caption: caption.trim() || null }),
    onSuccess(next) {
      showReel(client, next);
      guard.release();
      onClose();
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  return (
    <Sheet
      open
      title={reels.editText}
      onClose={() => guard.leave(onClose)}
      footer={<Button title={reels.captions.save} loading={save.isPending} onPress={() => save.mutate()} />}
    >
      <FormRow label={reelPost.caption}>
        <RowInput
          multiline
          aria-label={reelPost.caption}
          placeholder={reelPost.captionPh}
          value={caption}
          onChangeText={setCaption}
          maxLength={2000}
        />
      </FormRow>
    </Sheet>
  );
}
