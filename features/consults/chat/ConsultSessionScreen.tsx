import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { DmWaiting } from '@/features/dm/talk/DmWaiting';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { MemberChat } from './MemberChat';
import { StaffChat } from './StaffChat';
import { useConsultBack } from './useConsultBack';
import { useConsultRoom } from './useConsultRoom';

interface ConsultSessionScreenProps {
  communityId: string;
  sessionId: string;
  /** Asks for a rating first. */
  rateNow?: boolean;
}

/** One paid chat, for the member who asked for it and for the team. */
export const ConsultSessionScreen = (props: ConsultSessionScreenProps) => (
  <Room key={props.sessionId} {...props} />
);

function Room({ communityId, sessionId, rateNow = false }: ConsultSessionScreenProps) {
  const { convConsult } = useStrings();
  const room = useConsultRoom(communityId, sessionId);
  const back = useConsultBack(communityId);
  const { data: chat, error, isError, dataUpdatedAt, refetch } = room.query;
  if (!chat || (isError && isMissing(error)))
    return (
      <Screen bar={<SubTop title={convConsult.chat.paid} onBack={back} />} scroll={false} blooms={false}>
        <View style={styles.fill}>
          {isError ? (
            <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
          ) : (
            <DmWaiting />
          )}
        </View>
      </Screen>
    );
  const props = { communityId, chat, room, readAt: dataUpdatedAt, onBack: back };
  return chat.isMine ? <MemberChat {...props} rateNow={rateNow} /> : <StaffChat {...props} />;
}

const styles = StyleSheet.create({ fill: { flex: 1, paddingTop: 12 } });
