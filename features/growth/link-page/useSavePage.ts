import { useQueryClient } from '@tanstack/react-query';

import type { MyProfile, ProfileChange, ProfileLink } from '@/contract/profile';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { creatorProfileKey } from '@/core/queries/creators';
import { profileQuery } from '@/core/queries/me';
import { patchProfile } from '@/core/queries/myPage';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { linksOnTopOf } from './linkList';

/** A whole list as it is to be, beside what was shown before the change. */
interface ListChange<Entry> {
  opened: Entry[];
  typed: Entry[];
}

export type PageChange = Omit<ProfileChange, 'links' | 'qualifications'> & {
  links?: ListChange<ProfileLink>;
  qualifications?: ListChange<string>;
};

const qualificationsOnTopOf = ({ qualifications }: MyProfile, { opened, typed }: ListChange<string>) =>
  onTopOf({ qualifications }, { opened: { qualifications: opened }, typed: { qualifications: typed } });

/** Answers the whole page as it is now. */
export async function sendChange({ links, qualifications, ...change }: PageChange) {
  if (!links && !qualifications) return patchProfile(change);
  const now = await answerOf(api.GET('/v1/me/profile'));
  return patchProfile({
    ...change,
    ...(links && { links: linksOnTopOf(now.links, links) }),
    ...(qualifications && qualificationsOnTopOf(now, qualifications)),
  });
}

/** Saves a part of one's page. The answer is the whole page, which everything that shows it takes over. */
export function useSavePage(onSaved?: (profile: MyProfile, change: PageChange) => void) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (change: PageChange) => sendChange(change),
    networkMode: 'always',
    onSuccess(profile, change) {
      client.setQueryData(profileQuery().queryKey, profile);
      if (profile.handle) void client.invalidateQueries({ queryKey: creatorProfileKey(profile.handle) });
      onSaved?.(profile, change);
    },
  });
}

export type Arrangement = Pick<PageChange, 'links' | 'order' | 'show' | 'featured'>;

/**
 * Moves, shows or hides parts of one's page. Each change shows at once and begins from the one before, also while that
 * is on its way; they are sent one after the other.
 */
export function useArrangePage() {
  const explain = useErrorText();
  const { queryKey } = profileQuery();
  return useOptimisticMutation({
    mutationFn: (change: Arrangement) => sendChange(change),
    scope: { id: 'my-page' },
    networkMode: 'always',
    keys: [queryKey],
    apply: (client, { featured: _featured, links, ...change }) =>
      editAnswer(client, queryKey, (page) => ({
        ...page,
        ...change,
        ...(links && { links: links.typed }),
        show: { ...page.show, ...change.show },
      })),
    reconcile(client, answer) {
      // Later moves wait to be sent: the answer does not know of them yet.
      editAnswer(client, queryKey, ({ links, order, show }) => ({ ...answer, links, order, show }));
      if (answer.handle) void client.invalidateQueries({ queryKey: creatorProfileKey(answer.handle) });
    },
    onError: (error) => showToast(explain(error), { icon: 'alert', tone: 'failed' }),
  });
}
