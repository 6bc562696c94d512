/*
 * Shows one application to whoever decides on it: the person, the written answer, the form answers
 * and the buttons to accept, decline, ask for a call or undo. The request arrives as a prop, while
 * form answers are read separately, by their id, and only if there is one. The three writes are
 * independent mutations, so each button shows its own progress.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IntakeAnswerItem } from '@/contract/intake';
import type { JoinRequest } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myIntakeAnswerByIdQuery } from '@/core/queries/intake';
import { answerText, photoIds } from '@/features/intake/answers';
import { useAskForCall } from '@/features/moderation/acts/useAskForCall';
import { useDecideRequest, useTakeBackRefusal } from '@/features/moderation/acts/useDecideRequest';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Text } from '@/kit/text/Text';
import { PhotoGrid } from '@/media/private/PhotoGrid';
import { AssetFile } from '@/media/show/AssetFile';

interface ApplicationCardProps {
  communityId: string;
  groupId: string;
  request: JoinRequest;
}

/**
 * The frame shared by the free-text answer and the form answers, so both look alike.
 */
const Answer = ({ question, children }: { question: string; children: ReactNode }) => (
  <View style={styles.answer}>
    <Text variant="m">{question}</Text>
    {children}
  </View>
);

/** Photos and files are there to be looked at before the decision. */
function Given({ item: { label, type, value, deleted } }: { item: IntakeAnswerItem }) {
  // Deletion is checked before the type, because a deleted item may have no value left for the
  // photo, file or text branches to show.
  const { mastermind, intake } = useStrings();
  const { yes, no } = mastermind;
  if (deleted) return <Text variant="body">{intake.sent.deleted}</Text>;
  if (type === 'photos') return <PhotoGrid ids={photoIds(value)} label={label} logged />;
  // For an upload the value is the id of the stored file, turned into a string for AssetFile.
  if (type === 'upload') return <AssetFile assetId={String(value)} name={label} />;
  return <Text variant="body">{answerText(type, value, yes, no)}</Text>;
}

function FormAnswers({ communityId, answerId }: { communityId: string; answerId: string }) {
  const { data, error, refetch } = useQuery(myIntakeAnswerByIdQuery(communityId, answerId));
  // Without them the application would look as if nothing was answered.
  if (!data) return error ? <ReadFailed bare tight error={error} onRetry={refetch} /> : null;
  // Questions left blank are skipped. A deleted answer also may have a null value, but it keeps
  // its place and says that it was deleted.
  return data.items.map((item) =>
    item.value === null && !item.deleted ? null : (
      <Answer key={item.key} question={item.label}>
        <Given item={item} />
      </Answer>
    ),
  );
}

/** One application: who, what they wrote, and the decision. */
export function ApplicationCard(props: ApplicationCardProps) {
  const { communityId, groupId, request } = props;
  const { details, mastermind: words, p17Groups } = useStrings();
  const takeBack = useTakeBackRefusal(communityId);
  const decide = useDecideRequest(communityId, groupId);
  const call = useAskForCall(communityId);
  const { id, status, callRequestedAt, formAnswerId } = request;
  // The alias stands in when there is no display name. The name also goes into the accessibility
  // labels, since several cards may carry buttons with the same words.
  const name = request.displayName ?? request.alias;
  // Any decided status other than approved is labelled as declined.
  const accepted = status === 'approved';
  // Builds both the accept and the decline button. While a decision is being sent both are
  // disabled, which prevents a second, opposite one, but only the button whose approve value
  // matches the sent one shows progress.
  const decision = (title: string, approve: boolean) => (
    <Button
      variant="mini"
      miniTone={approve ? 'p' : 'd'}
      title={title}
      accessibilityLabel={`${title}, ${name}`}
      loading={decide.isPending && decide.variables.approve === approve}
      disabled={decide.isPending}
      onPress={() => decide.mutate({ id, approve })}
    />
  );
  // Asking for a call is offered once: as soon as callRequestedAt is set the button goes, and the
  // line under the name gives the date of the call request in place of the date of sending. Undo
  // depends on canTakeBack from the request and not on the status shown here, so the card itself
  // does not work out when a refusal can still be taken back.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <PersonPhoto name={name} />
        <View style={styles.who}>
          <Text variant="rowTitle">{name}</Text>
          <Text variant="m">
            {callRequestedAt
              ? words.callAsked(shortDate(callRequestedAt))
              : p17Groups.application.sentOn(shortDate(request.createdAt))}
          </Text>
        </View>
        {status === 'pending' ? null : (
          <Tag tone={accepted ? 'mint' : 'plain'} label={accepted ? words.accepted : words.declined} />
        )}
      </View>
      {request.answer ? (
        <Answer question={request.question ?? p17Groups.application.noQuestion}>
          <Text variant="body">{request.answer}</Text>
        </Answer>
      ) : null}
      {formAnswerId ? <FormAnswers communityId={communityId} answerId={formAnswerId} /> : null}
      {status === 'pending' ? (
        <View style={styles.buttons}>
          {decision(words.accept, true)}
          {callRequestedAt ? null : (
            <Button
              variant="mini"
              title={words.askCall}
              accessibilityLabel={`${words.askCall}, ${name}`}
              loading={call.isPending}
              onPress={() => call.mutate(request)}
            />
          )}
          {decision(words.decline, false)}
        </View>
      ) : null}
      {request.canTakeBack ? (
        <View style={styles.buttons}>
          <Button
            variant="mini"
            title={details.undo}
            accessibilityLabel={`${details.undo}, ${name}`}
            loading={takeBack.isPending}
            onPress={() => takeBack.mutate(request)}
          />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  who: { flex: 1 },
  answer: { gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
