import { useQueryClient } from '@tanstack/react-query';

import type { MyProfile, ProfileChange } from '@/contract/profile';
import { creatorProfileKey } from '@/core/queries/creators';
import { profileQuery } from '@/core/queries/me';
import { patchProfile } from '@/core/queries/myPage';
import { useMutation } from '@/core/writes/useMutation';

/** Saves a part of one's page. The answer is the whole page, which everything that shows it takes over. */
export function useSavePage(onSaved?: (profile: MyProfile) => void) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (change: ProfileChange) => patchProfile(change),
    networkMode: 'always',
    onSuccess(profile) {
      client.setQueryData(profileQuery().queryKey, profile);
      if (profile.handle) void client.invalidateQueries({ queryKey: creatorProfileKey(profile.handle) });
      onSaved?.(profile);
    },
  });
}
