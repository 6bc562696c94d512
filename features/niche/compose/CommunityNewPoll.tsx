/*
 * Lets a poll be written, aimed at a group and sent now or at a planned time. The form, the group
 * and the time are kept together under a key for the community and restored together. Sending goes
 * through `useSendToGroup`, whose error and progress the page shows.
 */
import { useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { isPollReady, PollFields } from '@/features/chat/poll/PollFields';
import { EMPTY_POLL, type PollForm, pollMessage } from '@/features/chat/poll/pollMessage';
import { PollSettings } from '@/features/chat/poll/PollSettings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';

import { ComposePage } from './ComposePage';
import { pollRows } from './pollRows';
import { TargetRow } from './TargetRow';
import { useSendToGroup } from './useSendToGroup';
import { useTarget } from './useTarget';
import { useWhen } from './useWhen';
import { WhenRow } from './WhenRow';

/** A poll for any group of the community, now or later. */
export function CommunityNewPoll({ communityId }: { communityId: string }) {
  const { feed, newPost } = useStrings();
  const target = useTarget(communityId);
  const when = useWhen();
  const [form, setForm] = useState(EMPTY_POLL);
  // Turned on by a first try to send an unfinished poll; `PollFields` is told from then on.
  const [isChecked, setChecked] = useState(false);
  const { send, isSending, error } = useSendToGroup({ communityId, target, when, form });
  const to = target.pickedId;
  // A group that is already picked wins over the kept one; the form and the time are replaced.
  useKeptForm(`poll.${communityId}`, { form, to, at: when.at }, (kept) => {
    setForm(kept.form);
    when.restore(kept.at);
    if (kept.to && !target.pickedId) target.pick(kept.to);
  });
  const { question, options, quiz } = form;
  // Changes are merged into the latest form, so two in a row do not undo each other. The options
  // pass through `pollRows` each time, even when only the question changed.
  const set = (changes: Partial<PollForm>) =>
    setForm((now) => ({ ...now, ...changes, options: pollRows(changes.options ?? now.options) }));

  // The first message is built with the planned time, or with the present one if none is set. The
  // second has 0 in its place and so does not carry the clock's value.
  const post = () =>
    isPollReady(form)
      ? send(pollMessage(form, when.at ? Date.parse(when.at) : platformTime()), pollMessage(form, 0))
      : setChecked(true);

  return (
    <ComposePage
      communityId={communityId}
      error={error}
      title={newPost.pollTitle}
      send={{ title: when.at ? newPost.schedule : feed.poll.send, loading: isSending, onPress: post }}
    >
      <TargetRow target={target} />
      <PollFields {...{ question, options, quiz, isChecked }} growsByItself onChange={set} />
      <PollSettings form={form} onChange={set}>
        <WhenRow when={when} />
      </PollSettings>
    </ComposePage>
  );
}
