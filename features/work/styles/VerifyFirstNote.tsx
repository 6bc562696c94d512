import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useSellBlocked } from '@/features/selling/sellGate';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { toHref } from '@/shell/toHref';

/** Tells a creator who may not sell yet what to do first. */
export function VerifyFirstNote({ show = true }: { show?: boolean }) {
  const router = useRouter();
  const { canSell } = useStrings();
  const isBlocked = useSellBlocked();
  if (!isBlocked || !show) return null;
  return (
    <Note
      icon="shield"
      tone="gold"
      title={canSell.noteTitle}
      text={canSell.noteText}
      action={
        <Button
          variant="mini"
          accent
          icon="shield"
          title={canSell.verifyNow}
          onPress={() => router.push(toHref('/verification'))}
        />
      }
    />
  );
}
