/*
 * Shows the member a request that came to nothing and offers ways to go on with what they had
 * written. The end reason picks one of two empty states: after 'member' or 'not_come' there is
 * just a new try, otherwise leaving a written request comes first and the new try second. Both
 * actions collect the text through allWords, which joins sent messages with the draft that the
 * start screen also reads.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';
import { readDraft, storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';

import { MyAnswers } from '../cards/MyAnswers';
import { firstName } from '../consultWords';
import { leaveRequest } from '../leaveRequest';
import { useBirthLine } from '../pieces/useBirthLine';
import type { ChatViewProps } from './ChatViewProps';
import { memberWordsKey, ownWordsIn } from './firstWords';

/** Nobody picked up, the two did not meet, or the member thought better of it. */
export function NotStarted({ communityId, chat, onBack }: ChatViewProps) {
  const router = useRouter();
  const {
    convConsult,
    nicheA: { consult },
  } = useStrings();
  const words = convConsult.chat;
  const { session, messages, balanceCredits } = chat;
  const { creator, endReason, intakeAnswerId } = session;
  const born = useBirthLine(communityId, null, intakeAnswerId);
  const first = firstName(creator.name);
  const body = balanceCredits ? words.balanceLeft(balanceCredits) : words.nothingPaid;
  const wordsKey = memberWordsKey(communityId);
  /** What the member has said in this chat, and what was not sent yet. */
  async function allWords() {
    // ownWordsIn gets the birth line along with the body, so what counts as the member's own words
    // depends on it. Messages that yield nothing are dropped before the join and leave no blank
    // lines.
    const said = messages
      .map((message) => ownWordsIn(message.body ?? '', born))
      .filter(Boolean)
      .join('\n');
    // After a reload it lies in the phone's storage.
    const unsent = readDraft(wordsKey) || ((await storedDraft(wordsKey)) ?? '');
    // A draft that already begins with the sent words is taken as it is. Pressing twice shows why:
    // the first tryAgain stores "Hi", and the second finds said "Hi" and unsent "Hi" and returns
    // "Hi", not the same line twice.
    return unsent.startsWith(said) ? unsent : [said, unsent].filter(Boolean).join('\n');
  }
  async function tryAgain() {
    // The draft has to be written before the route changes, because the start screen reads it as
    // it mounts.
    writeDraft(wordsKey, await allWords());
    router.replace(toHref(`/community/${communityId}/consult/start`));
  }
  async function leave() {
    await leaveRequest(communityId, router, consult.requestLeft, await allWords());
    // Cleared after the request has gone through; if leaveRequest rejects, this line is not
    // reached and the draft stays.
    writeDraft(wordsKey, '');
  }
  return (
    <Screen bar={<SubTop title={words.startTitle(first)} onBack={onBack} />}>
      <View style={styles.body}>
        {endReason === 'member' || endReason === 'not_come' ? (
          <EmptyState
            kitIcon="chat"
            title={endReason === 'member' ? words.takenBack : words.over}
            body={body}
            action={words.tryAgain}
            onAction={() => void tryAgain()}
          />
        ) : (
          <EmptyState
            kitIcon="clock"
            title={words.missed(first)}
            body={body}
            action={consult.leaveRequest}
            onAction={() => void leave()}
            secondary={words.tryAgain}
            onSecondary={() => void tryAgain()}
          />
        )}
        {intakeAnswerId ? <MyAnswers filesOnly communityId={communityId} answerId={intakeAnswerId} /> : null}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 16 } });
