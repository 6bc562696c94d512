import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { manageEventHref } from '../manageHrefs';
import { useCancelEvent } from '../useCancelEvent';

export function CancelEventRow({ event, onCancelled }: { event: Event; onCancelled: () => void }) {
  const router = useRouter();
  const words = useStrings().eventForm;
  const cancel = useCancelEvent(event, () => {
    onCancelled();
    router.dismissTo(toHref(manageEventHref(event.communityId, event.id)));
  });
  return (
    <>
      <Card kind="list">
        <Row
          wrap
          title={words.cancelRow(cancel.word)}
          meta={words.cancelRowMeta}
          right={<Button variant="mini" miniTone="d" {...cancel.button} />}
        />
      </Card>
      {cancel.dialog}
    </>
  );
}
