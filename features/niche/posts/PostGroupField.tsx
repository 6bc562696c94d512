/*
 * Lets the writer of a form choose the group it is posted in. Loading, a failed read and an empty
 * list each show their own state first; after that the choice is either a folded row or open
 * chips.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';

import type { PostGroup } from './usePostGroup';

const AT_A_GLANCE = 3;

/** A card of its own, in which a form's group is chosen. */
export function PostGroupField({ choice: { groups, group, pick, query } }: { choice: PostGroup }) {
  const words = useStrings().compose;
  // Never set back, so the chips stay open after the row was pressed. With five groups and none
  // chosen they show at once, and the first pick folds them into the row.
  const [isOpen, setOpen] = useState(false);
  if (query.isPending) return <SkeletonList count={1} />;
  // Tests the data, not the error, so groups already read stay usable when a later read fails.
  if (!query.data) return <ReadFailed tight error={query.error} onRetry={query.refetch} />;
  if (!groups.length) return <Note tone="gold" kitIcon="info" text={words.noGroup} />;
  if (group && !isOpen && groups.length > AT_A_GLANCE)
    return (
      <FormCard>
        <FormRow label={words.postIn} value={group.name} onPress={() => setOpen(true)} />
      </FormCard>
    );
  return (
    <FormCard>
      <FormRow label={words.postIn}>
        <PickChips
          options={groups.map(({ id, name }) => ({ key: id, label: name }))}
          value={group?.id}
          onChange={pick}
        />
      </FormRow>
    </FormCard>
  );
}
