import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { MediaKitChange } from '@/contract/brands';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { mediaKitQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { openShare } from '@/features/share/openShare';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { handleOfPageUrl } from '@/media/sharing/cards/shareCardUrl';

/** `onSaved` hears what stood in the form when it was sent: what is typed meanwhile is still to be saved. */
export function useSaveKit<Text>(text: Text, onSaved: (sent: Text) => void) {
  const client = useQueryClient();
  const { forms } = useStrings();
  return useMutation({
    mutationFn: (body: MediaKitChange) => answerOf(api.PATCH('/v1/me/media-kit', { body })),
    onMutate: () => ({ sent: text }),
    onSuccess(kit, _, { sent }) {
      client.setQueryData(mediaKitQuery().queryKey, kit);
      void client.invalidateQueries({ predicate: ({ queryKey }) => queryKey[2] === 'work-with-me' });
      onSaved(sent);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
}

/** Sends the creator's page for brands to other apps; null while it has no address. */
export function useShareKit() {
  const { home, shareNL } = useStrings();
  const kit = useQuery(mediaKitQuery()).data;
  const url = kit?.enquiryUrl;
  if (!url) return null;
  return () =>
    void openShare({
      card: { handle: handleOfPageUrl(url) ?? '', brands: true },
      kind: shareNL.kinds.brands,
      title: home.workTab,
      message: kit.shareText,
      url,
    });
}
