/*
 * Draws one session as a row with photo, name and a single button. The status decides both the
 * meta line and the button: a requested session shows the minutes waited and can be accepted, and
 * any other status shows billed minutes and can be opened. The parent owns the clock and both
 * actions.
 */
import type { ConsultSession } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface WaitingRowProps {
  x: Pick<ConsultSession, 'status' | 'createdAt' | 'member' | 'billedMinutes'>;
  now: number;
  onAccept: () => void;
  onOpen: () => void;
  busy?: boolean;
}

/**
 * Never reports less than 1 minute: 20 seconds round to 0 and become 1, 90 seconds round to 2. A
 * creation time slightly ahead of the device clock gives 1 as well.
 */
export const waitedMinutes = (createdAt: string, now: number) =>
  Math.max(1, Math.round((now - Date.parse(createdAt)) / 60_000));

/** A member who waits for a chat, or is in one. */
export function WaitingRow({ x, now, onAccept, onOpen, busy = false }: WaitingRowProps) {
  const words = useStrings().nicheA.consultManage;
  const { member, status, createdAt, billedMinutes } = x;
  // The photo letter comes from spreading this name, which splits by code point, so a leading
  // emoji isn't cut in half.
  const name = member.name ?? member.alias;
  const waits = status === 'requested';
  return (
    <Row
      wrap
      leading={
        <PersonPhoto
          name={name}
          letters={[...name][0]?.toUpperCase()}
          uri={publicAssetUrl(member.avatarKey)}
          size={44}
        />
      }
      title={name}
      meta={waits ? words.waitingLine(waitedMinutes(createdAt, now)) : words.inChatLine(billedMinutes)}
      right={
        waits ? (
          <Button variant="mini" miniTone="p" title={words.accept} loading={busy} onPress={onAccept} />
        ) : (
          <Button variant="mini" title={words.open} onPress={onOpen} />
        )
      }
    />
  );
}
