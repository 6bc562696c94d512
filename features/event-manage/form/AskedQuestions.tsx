import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { Event } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { removeItem } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { eventQuestionsQuery } from '@/features/events/eventQuestions';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';

/** What guests have sent in, for the hosts; nothing while there is none. */
export function AskedQuestions({ event: { communityId, id: eventId } }: { event: Event }) {
  const client = useQueryClient();
  const { forms, eventForm: words } = useStrings();
  const query = eventQuestionsQuery(communityId, eventId);
  const questions = useQuery(query);
  const remove = useMutation({
    mutationFn: (questionId: string) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/events/{eventId}/questions/{questionId}', {
          params: { path: { communityId, eventId, questionId } },
        }),
      ),
    networkMode: 'always',
    onSuccess: ({ id }) => removeItem(client, query.queryKey, id),
    onError: (error) => reportSaveFailure(error, forms),
  });
  const asked = questions.data;
  if (asked ? asked.length === 0 : !questions.error) return null;
  return (
    <>
      <SectionLabel text={words.asked} />
      {asked ? (
        <FirstRows rows={asked}>
          {(first) => (
            <Card kind="list" divided>
              {first.map(({ id, text, name }) => (
                <Row
                  key={id}
                  wrap
                  title={text}
                  meta={name}
                  right={
                    <Button
                      variant="mini"
                      miniTone="d"
                      title={words.clear}
                      loading={remove.isPending && remove.variables === id}
                      onPress={() => remove.mutate(id)}
                    />
                  }
                />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : (
        <ListState tight query={questions} />
      )}
    </>
  );
}
