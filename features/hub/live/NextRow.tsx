import type { ReactNode } from 'react';

import type { LiveSession } from '@/contract/live';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Row } from '@/kit/rows/Row';

import { liveWhen } from './liveWords';
import { useLiveReminder } from './useLiveReminder';

interface NextRowProps {
  s: LiveSession;
  /** The host's. */
  photo: string | null;
  dateFirst: boolean;
  /** In place of the host or the art. */
  leading?: ReactNode;
  onOpen: () => void;
}

/** A session to come. */
export function NextRow({ s, photo, dateFirst, leading, onOpen }: NextRowProps) {
  const {
    community: { live: words },
    notifyMe,
  } = useStrings();
  const reminder = useLiveReminder(s);
  const when = s.scheduledAt ? liveWhen(s.scheduledAt, dateFirst ? ' · ' : ', ') : words.liveNow;
  const offer = dateFirst ? notifyMe.remindMe : words.notifyMini;
  const lead = dateFirst ? (
    <CreatorAvatar name={s.hostName ?? ''} uri={photo} size={40} />
  ) : (
    <KitTile icon="moon" art="violet" size={44} />
  );
  return (
    <Row
      wrap
      leading={leading ?? lead}
      title={dateFirst ? when : s.title}
      meta={dateFirst ? s.title : words.whenFreeShort(when)}
      onPress={onOpen}
      right={
        reminder ? (
          <Button
            variant="mini"
            miniTone={reminder.on ? 'n' : 'soft'}
            title={reminder.on ? words.reminderOn : offer}
            kitIcon={dateFirst && !reminder.on ? 'bell' : undefined}
            onPress={reminder.toggle}
          />
        ) : (
          <Button variant="mini" title={words.openMini} onPress={onOpen} />
        )
      }
    />
  );
}
