import { toggled } from '@/core/format/toggled';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { integrationQuery } from '@/core/queries/sales';
import { subscriptionIntegrationQuery } from '@/core/queries/studio';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { TickRow } from '@/kit/rows/TickRow';
import { TextField } from '@/kit/fields/TextField';

import { GroupTick } from './GroupTick';
import { blankMapping, chosenOf, type MappingDraft, namedTwice, withMyChanges } from './mappings';

interface CourseChoice {
  id: string;
  name: string;
}

interface MappingsEditorProps {
  communityId: string;
  initial: MappingDraft[];
  /** They stand first, and wait for what they open. */
  unlisted: MappingDraft[];
  graceDays: number;
  groups: readonly Group[];
  courses: readonly CourseChoice[];
}

interface Typing {
  /** The list as it stood when the first plan was changed. */
  opened: MappingDraft[];
  /** The unlisted plans that stood before it. */
  unlisted: MappingDraft[];
  typed: MappingDraft[];
}

/** Each plan of the outside app, with the groups and courses that it opens. */
export function MappingsEditor(props: MappingsEditorProps) {
  const { communityId, initial, unlisted, graceDays, groups, courses } = props;
  const client = useQueryClient();
  const { forms, manageTab } = useStrings();
  const words = manageTab.planGroups;
  // Until something is typed, the list follows what colleagues save.
  const [typing, setTyping] = useState<Typing | null>(null);
  const shown = [...unlisted, ...initial];
  const drafts = typing?.typed ?? shown;
  const dirty = typing !== null;
  useLeaveGuard(typing);
  const save = useMutation({
    async mutationFn({ opened, unlisted: offered, typed }: Typing) {
      const now = await client.fetchQuery({ ...integrationQuery(communityId), staleTime: 0 });
      return answerOf(
        api.PUT('/v1/communities/{communityId}/integrations/subscription-api/mappings', {
          params: { path: { communityId } },
          body: { mappings: withMyChanges(now?.mappings ?? [], opened, chosenOf(typed, offered)) },
        }),
      );
    },
    onSuccess(saved, sent) {
      setTyping((last) =>
        last === sent ? null : last && { ...last, opened: chosenOf(sent.typed, sent.unlisted) },
      );
      client.setQueryData(integrationQuery(communityId).queryKey, saved);
      void client.invalidateQueries({ queryKey: subscriptionIntegrationQuery(communityId).queryKey });
      showToast(words.saved, { icon: 'check', tone: 'done' });
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  const write = (edit: (all: MappingDraft[]) => MappingDraft[]) =>
    setTyping((last) => {
      const before = last ?? { opened: initial, unlisted, typed: shown };
      return { ...before, typed: edit(before.typed) };
    });
  const change = (at: number, edit: Partial<MappingDraft>) =>
    write((all) => all.map((draft, place) => (place === at ? { ...draft, ...edit } : draft)));
  const hasTwins = drafts.some((_, at) => namedTwice(drafts, at));
  return (
    <Stack>
      {drafts.map((draft, at) => (
        <MappingCard
          // Plans have no lasting name of their own: their place in the list is it.
          key={at}
          draft={draft}
          isTwin={namedTwice(drafts, at)}
          groups={groups}
          courses={courses}
          onChange={(edit) => change(at, edit)}
          onRemove={() => write((all) => all.filter((_, place) => place !== at))}
        />
      ))}
      <Button
        variant="secondary"
        kitIcon="plus"
        title={words.add}
        onPress={() => write((all) => [...all, blankMapping])}
      />
      <Note kitIcon="clock" tone="meta" text={words.grace(graceDays)} />
      {dirty || save.isPending ? (
        <Button
          title={words.save}
          loading={save.isPending}
          whyNot={hasTwins ? words.twice : undefined}
          onPress={() => typing && save.mutate(typing)}
        />
      ) : null}
    </Stack>
  );
}

interface MappingCardProps extends Pick<MappingsEditorProps, 'groups' | 'courses'> {
  draft: MappingDraft;
  isTwin: boolean;
  onChange: (edit: Partial<MappingDraft>) => void;
  onRemove: () => void;
}

function MappingCard({ draft, isTwin, groups, courses, onChange, onRemove }: MappingCardProps) {
  const words = useStrings().manageTab.planGroups;
  const { externalPlanId, label, groupIds, courseIds } = draft;
  return (
    <Card style={{ gap: 12 }}>
      <SectionLabel first tight text={label.trim() || externalPlanId.trim() || words.newPlan} />
      <TextField
        label={words.planId}
        value={externalPlanId}
        autoCapitalize="none"
        autoCorrect={false}
        error={isTwin ? words.twice : null}
        hint={externalPlanId.trim() ? undefined : words.notSaved}
        onChangeText={(text) => onChange({ externalPlanId: text })}
      />
      <TextField label={words.label} value={label} onChangeText={(text) => onChange({ label: text })} />
      {groups.length > 0 ? <SectionLabel tight text={words.groups} /> : null}
      <View>
        {groups.map((group) => (
          <GroupTick
            key={group.id}
            group={group}
            on={groupIds.includes(group.id)}
            onPress={() => onChange({ groupIds: toggled(groupIds, group.id) })}
          />
        ))}
      </View>
      {courses.length > 0 ? <SectionLabel tight text={words.courses} /> : null}
      {courses.map(({ id, name }) => (
        <TickRow
          key={id}
          label={name}
          value={courseIds.includes(id)}
          onChange={() => onChange({ courseIds: toggled(courseIds, id) })}
        />
      ))}
      <Button variant="quiet" title={words.remove} onPress={onRemove} />
    </Card>
  );
}
