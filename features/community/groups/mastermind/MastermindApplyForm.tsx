/*
 * Finds the group, shows its application form and decides where the applicant goes once the form
 * reports an outcome.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';

import { groupHref, groupPageHref } from '../groupHref';
import { NoGroup } from '../NoGroup';
import { useGroupPage } from '../useGroupPage';
import { MastermindForm } from './MastermindForm';

export function MastermindApplyForm({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const { nicheB } = useStrings();
  const router = useRouter();
  const page = useGroupPage(communityId, groupId);
  const { group } = page;
  // Covers both a group that is not there, as while the list loads, and one without a mastermind.
  // Past this line `group` is known to be set, which onDone relies on.
  if (!group?.mastermind) return <NoGroup page={page} title={nicheB.mastermind.apply} />;
  return (
    <MastermindForm
      communityId={communityId}
      communityName={page.communityName}
      group={group}
      onDone={(outcome) => {
        // Replacing takes the form out of the history, so going back does not lead to it again.
        if (outcome === 'payment_required') router.replace(groupHref(communityId, group.id, true));
        // The join page mostly lies behind the form already: it is not stacked twice.
        else router.dismissTo(groupPageHref(communityId, group.id, 'join'));
      }}
    />
  );
}
