import { useEffect } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { keepAwake } from '@/device/sound/keepAwake';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { ChatComing } from './ChatComing';
import { isLive } from './consultChat';
import { MemberChat } from './MemberChat';
import { useConsultBack } from './useConsultBack';
import { useConsultRoom } from './useConsultRoom';
import { useTellItGoesOn } from './useTellItGoesOn';

interface ConsultSessionScreenProps {
  communityId: string;
  sessionId: string;
  /** Asks for a rating first. */
  rateNow?: boolean;
}

const loadStaff = () => import('./StaffChat');

/** One paid chat, for the member who asked for it and for the team. */
export const ConsultSessionScreen = (props: ConsultSessionScreenProps) => (
  <Room key={props.sessionId} {...props} />
);

function Room({ communityId, sessionId, rateNow = false }: ConsultSessionScreenProps) {
  const room = useConsultRoom(communityId, sessionId);
  const back = useConsultBack(communityId);
  const { data: chat, error, isError, dataUpdatedAt, refetch } = room.query;
  useTellItGoesOn(communityId, sessionId);
  const isInIt = useScreenFocused() && chat !== undefined && isLive(chat.session);
  // Whose phone goes dark has left the chat.
  useEffect(() => (isInIt ? keepAwake() : undefined), [isInIt]);
  const staff = useLoadedPart(chat?.isMine === false, loadStaff);
  if (isError && (!chat || isMissing(error)))
    return (
      <ChatComing onBack={back}>
        <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
      </ChatComing>
    );
  const props = chat && { communityId, chat, room, readAt: dataUpdatedAt, onBack: back };
  if (props?.chat.isMine) return <MemberChat {...props} rateNow={rateNow} />;
  return props && staff ? <staff.StaffChat {...props} /> : <ChatComing onBack={back} />;
}
