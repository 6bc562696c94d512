/*
 * Lists the questions a guest has sent to the hosts and sends the next one. The typed text goes
 * through `send`, which posts it by way of `once`; the answer is then added to the cached question
 * list, from which `mine` is drawn again. The query key is shared by the reading, the fresh fetch
 * and the cache update, so all three work on one list.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Event } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { createEachOnce } from '@/features/selling/createOnce';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { eventQuestionsQuery } from '../eventQuestions';

/** What somebody has asked the hosts, and their next question. */
export function AskForm({ event: { communityId, id: eventId } }: { event: Event }) {
  const client = useQueryClient();
  const { eventBooking: words, formsEvents, forms } = useStrings();
  const [text, setText] = useState('');
  // Trimmed, so a field with nothing but spaces passes an empty string, the same as an untouched
  // one.
  useLeaveGuard(text.trim());
  const query = eventQuestionsQuery(communityId, eventId);
  // Somebody of the team reads the other guests' questions, too.
  const mine = useQuery(query).data?.filter((question) => question.mine) ?? [];
  // Kept in state with an initialiser, so one instance lasts through all renders and isn't
  // replaced while somebody types.
  const [once] = useState(() =>
    createEachOnce(async () => {
      // A `staleTime` of 0 forces a request instead of an answer from the cache, which might lack
      // a question that has just arrived. Without retries a failure comes back at once.
      const all = await client.fetchQuery({ ...query, staleTime: 0, retry: false });
      return all.filter((question) => question.mine);
    }),
  );
  const send = useMutation({
    mutationFn: () =>
      once({
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/events/{eventId}/questions', {
              params: { path: { communityId, eventId } },
              body: { text },
            }),
          ),
        // Recognises a question by its text, as the id isn't known before an answer comes. Spaces
        // at the ends make no difference.
        isIt: (asked) => asked.text.trim() === text.trim(),
      }),
    networkMode: 'always',
    // Runs with the question as the server returned it, whether or not the list holds it already;
    // the check by id keeps it from showing twice. If the list was never loaded, it starts empty.
    onSuccess(asked) {
      client.setQueryData(query.queryKey, (list = []) =>
        list.some(({ id }) => id === asked.id) ? list : [...list, asked],
      );
      // What was typed since is the next question.
      setText((now) => (now.trim() === asked.text.trim() ? '' : now));
    },
    // The text stays in the field after a failure, so it can be sent again.
    onError: (error) => reportSaveFailure(error, forms),
  });
  return (
    <FormCard>
      {mine.map(({ id, text: asked }) => (
        <FormRow key={id} label={words.youAsked} value={asked} />
      ))}
      <FormRow label={words.askAhead} hint={words.askAheadHint}>
        <FieldInput
          aria-label={words.askAhead}
          multiline
          grow
          maxLength={500}
          value={text}
          onChangeText={setText}
        />
      </FormRow>
      <Button
        variant="secondary"
        title={formsEvents.send}
        disabled={!text.trim()}
        loading={send.isPending}
        onPress={() => send.mutate()}
      />
    </FormCard>
  );
}
