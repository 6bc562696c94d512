/*
 * Lets somebody choose where members come from and where they arrive, then hands both to onStart.
 * The two choices live here as state and the request is the parent's, which reports back through
 * starting. The groups on offer come from a query and are narrowed to those this person may bring
 * members into.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ToolChips } from '@/kit/choices/ToolChips';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { StepHead } from './MoveCsv';

interface StartMoveProps {
  communityId: string;
  starting: boolean;
  onStart: (move: { source: string; groupId?: string }) => void;
}

/**
 * The keys serve both as the value handed to onStart and as the lookup into the labels, so a new
 * source needs a label under the same key.
 */
const SOURCES = ['whatsapp', 'telegram', 'facebook', 'other'] as const;
/**
 * Key of the chip that stands for no single group, and the choice at the start.
 */
const WHOLE = '';

/** Where the members come from, and where they arrive. */
export function StartMove({ communityId, starting, onStart }: StartMoveProps) {
  const words = useStrings().importer.start;
  const mine = useMine(communityId);
  const [source, setSource] = useState<string>(SOURCES[0]);
  const [groupId, setGroupId] = useState(WHOLE);
  // A group is offered if it is not premium, not archived, allows manual invites and this person
  // holds members.manage in it. Until the query has data the list is empty, and the whole
  // community is the one place to pick.
  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(
    ({ id, type, archivedAt, access }) =>
      type !== 'premium' && !archivedAt && access.manualInvitesAllowed && mayIn(mine, 'members.manage', id),
  );
  return (
    <Stack>
      <StepHead title={words.title} purpose={words.purpose} />
      <Card style={{ gap: 12 }}>
        <ToolChips
          options={SOURCES.map((key) => ({ key, label: words.sources[key] }))}
          isOn={(key) => key === source}
          onPick={setSource}
          variant="radio"
        />
        <SectionLabel tight text={words.into} />
        <ToolChips
          options={[
            { key: WHOLE, label: words.whole },
            ...groups.map(({ id, name }) => ({ key: id, label: name })),
          ]}
          isOn={(key) => key === groupId}
          onPick={setGroupId}
          variant="radio"
        />
        <Button
          title={words.make}
          loading={starting}
          onPress={() => onStart({ source, ...(groupId && { groupId }) })}
        />
      </Card>
    </Stack>
  );
}
