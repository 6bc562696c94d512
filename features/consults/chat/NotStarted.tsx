import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';
import { writeDraft } from '@/features/posts/writing/textDrafts';

import { firstName } from '../consultWords';
import { leaveRequest } from '../leaveRequest';
import { useBirthLine } from '../pieces/useBirthLine';
import type { ChatViewProps } from './ChatViewProps';
import { memberWordsKey, ownWordsIn } from './firstWords';

/** Nobody picked up, or the member thought better of it. */
export function NotStarted({ communityId, chat, onBack }: ChatViewProps) {
  const router = useRouter();
  const {
    convConsult,
    nicheA: { consult: consultPages },
  } = useStrings();
  const words = convConsult.chat;
  const { creator, endReason, intakeAnswerId } = chat.session;
  const born = useBirthLine(communityId, null, intakeAnswerId);
  const first = firstName(creator.name);
  function tryAgain() {
    const said = chat.messages[0]?.body;
    if (said) writeDraft(memberWordsKey(communityId), ownWordsIn(said, born));
    router.replace(toHref(`/community/${communityId}/consult/start`));
  }
  const leave = () => leaveRequest(communityId, router, consultPages.requestLeft);
  return (
    <Screen bar={<SubTop title={words.startTitle(first)} onBack={onBack} />}>
      <View style={styles.body}>
        {endReason === 'member' ? (
          <EmptyState
            kitIcon="chat"
            title={words.takenBack}
            body={words.nothingPaid}
            action={words.tryAgain}
            onAction={tryAgain}
          />
        ) : (
          <EmptyState
            kitIcon="clock"
            title={words.missed(first)}
            body={words.nothingPaid}
            action={consultPages.leaveRequest}
            onAction={leave}
            secondary={words.tryAgain}
            onSecondary={tryAgain}
          />
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 16 } });
