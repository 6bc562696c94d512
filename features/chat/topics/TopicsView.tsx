/*
 * Lists the topics of a group with their counts and lets the team change them. Each change takes
 * one path: a button or a row sets `asked`, which opens the form or the removal dialog, and the
 * answer goes through `save` to an action from useTopicActions. Opening a topic leaves the page
 * instead and hands the jump over in the usePinJump store. Adding depends on `isStaff`, renaming
 * and removing on the `posts.manage` right.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useMay } from '@/core/communities/useMay';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { EmptyState } from '@/kit/states/EmptyState';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { Sheet } from '@/kit/sheet/Sheet';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { TopicForm } from '../composer/TopicSheet';
import { useChatMe } from '@/features/posts/writing/useChatMe';
import { ListState } from '@/kit/states/ListState';
import { usePinJump } from '../feed/usePinJump';
import { topicCountsQuery } from './topicCountsQuery';
import { TopicNote } from './TopicNote';
import { TopicRow } from './TopicRow';
import { useTopicActions } from './useTopicActions';

interface TopicsViewProps {
  communityId: string;
  groupId: string;
  onBack: () => void;
}

/** What is open over the list: a form for a new topic or another name, or the question before one goes. */
type Asked = { kind: 'add' } | { kind: 'rename' | 'remove'; topicId: string; title: string };

/** The topics of a group's chat. The team keeps the list. */
export function TopicsView({ communityId, groupId, onBack }: TopicsViewProps) {
  const { c } = useTheme();
  const { feed, postLines } = useStrings();
  const words = feed.topic;
  const router = useRouter();
  const { isStaff } = useChatMe(communityId);
  const manages = useMay(communityId, groupId)('posts.manage');
  const { data: community } = useCommunity(communityId);
  const query = useQuery(topicCountsQuery(communityId, groupId));
  const actions = useTopicActions(communityId, groupId);
  // One value for all three questions, so the form and the dialog cannot be open together.
  const [asked, setAsked] = useState<Asked | null>(null);
  const [isBusy, setBusy] = useState(false);
  // Also empty while loading or after a failure, which is why ListState gets the query and not
  // just the empty state.
  const topics = query.data ?? [];

  // `ask('remove')` gives the handler that a row calls with its id. The title is copied, so the
  // open question keeps it through a refetch. An id that has left the list opens nothing.
  const ask = (kind: 'rename' | 'remove') => (topicId: string) => {
    const topic = topics.find((each) => each.topicId === topicId);
    if (topic) setAsked({ kind, topicId, title: topic.title });
  };
  const open = (topicId: string) => {
    // Stored before the navigation, so the jump is already there when the chat shows. getState
    // reads the store without the hook, which an event handler may not call.
    usePinJump.getState().go(groupId, topicId);
    // Goes back to the chat if it is already in the stack, rather than laying a second one on top.
    router.dismissTo(toHref(`/(app)/community/${communityId}/groups/${groupId}`));
  };
  // `change` has to resolve to false on failure, not reject: a rejection would skip the last line
  // and leave `isBusy` true. After false the question stays open, so the user can try again.
  async function save(change: () => Promise<boolean>) {
    setBusy(true);
    if (await change()) setAsked(null);
    setBusy(false);
  }
  // Shared by the page's create button and the empty state. The first needs at least one topic and
  // the second none, so they do not show together.
  const add = () => setAsked({ kind: 'add' });

  // In the dialog, `isBusy ||` ignores a dismissal while a removal is running.
  return (
    <Screen
      bar={<SubTop title={postLines.topics} line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />}
      create={isStaff && topics.length ? { title: words.add, onPress: add } : null}
    >
      <Text style={[typeStyle('body'), { color: c.meta, marginVertical: 16, marginHorizontal: 12 }]}>
        {words.purpose}
      </Text>
      {topics.length ? null : (
        <ListState
          query={query}
          skeleton={<SkeletonRows count={4} />}
          empty={
            <EmptyState
              icon="hash"
              title={words.empty}
              body={isStaff ? words.emptyStaff : words.emptyMember}
              action={isStaff ? words.add : null}
              onAction={add}
            />
          }
        />
      )}
      {topics.length ? (
        <Card kind="list">
          {topics.map((topic) => (
            <TopicRow
              key={topic.topicId}
              {...topic}
              onOpen={open}
              onRename={manages ? ask('rename') : undefined}
              onRemove={manages ? ask('remove') : undefined}
            />
          ))}
        </Card>
      ) : null}
      {isStaff ? <TopicNote niche={community?.niche} /> : null}

      <Sheet
        open={asked !== null && asked.kind !== 'remove'}
        onClose={() => setAsked(null)}
        title={asked?.kind === 'rename' ? words.renameTitle : words.add}
      >
        {asked && asked.kind !== 'remove' ? (
          <TopicForm
            start={asked.kind === 'rename' ? asked.title : ''}
            action={words.save}
            busy={isBusy}
            onDone={(title) =>
              void save(() =>
                asked.kind === 'rename' ? actions.rename(asked.topicId, title) : actions.add(title),
              )
            }
          />
        ) : null}
      </Sheet>
      {asked?.kind === 'remove' ? (
        <ModalDialog
          open
          title={words.removeTitle(asked.title)}
          body={words.removeBody}
          onClose={() => isBusy || setAsked(null)}
        >
          <ButtonStack>
            <Button
              title={words.remove}
              variant="danger"
              loading={isBusy}
              onPress={() => void save(() => actions.remove(asked.topicId))}
            />
            <Button title={words.keep} variant="quiet" onPress={() => setAsked(null)} />
          </ButtonStack>
        </ModalDialog>
      ) : null}
    </Screen>
  );
}
