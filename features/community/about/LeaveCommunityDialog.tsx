/*
 * Confirms and carries out leaving a community. Opening the dialog starts a read of the person's
 * subscriptions, so that leavingMeans can say whether a plan is affected. Confirming posts the
 * leave request; on success the dialog closes, the person lands on the home tab and the caches are
 * brought in line. On failure it stays open with the error and can be tried again.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { publicCommunityKey } from '@/auth/community/publicCommunity';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { typedKey } from '@/core/cache/typedKey';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { myCommunitiesKey } from '@/core/queries/keys';
import { subscriptionsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { leavingMeans } from './leavingMeans';

interface LeaveCommunityDialogProps {
  community: MyCommunity;
  open: boolean;
  onClose: () => void;
}

/** Asks before a person leaves a community, and takes them home afterwards. */
export function LeaveCommunityDialog({ community, open, onClose }: LeaveCommunityDialogProps) {
  const { id, name, handle } = community;
  const client = useQueryClient();
  const words = useStrings().communityAbout.leave;
  const explain = useErrorText();
  // Read only while the dialog is open. Until the answer is there, leavingMeans gets undefined and
  // mentions plans to be on the careful side.
  const plans = useQuery({ ...subscriptionsQuery(), enabled: open }).data;
  // Gives a new list without this community. The default covers a list that is absent from the
  // cache.
  const others = <Each extends { id: string }>(all: Each[] = []) => all.filter((each) => each.id !== id);
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: () =>
      answerOf(api.POST('/v1/communities/{communityId}/leave', { params: { path: { communityId: id } } })),
    networkMode: 'always',
    // The person is taken away from the community before its cached data is touched, so its
    // screens are not left in front while their data goes stale.
    onSuccess() {
      onClose();
      goToTab(PLACE_HREF.index);
      showToast(words.done(name), { tone: 'done' });
      // Takes the community out of both lists at once, without waiting for the server. If the list
      // was never loaded, the updater returns undefined and the cache stays as it is.
      client.setQueryData(
        myCommunitiesKey,
        (mine) => mine && { ...mine, joined: others(mine.joined), staffing: others(mine.staffing) },
      );
      // Marks everything under 'me' as stale and reads again what is on screen. Nothing waits for
      // it, hence the void.
      void client.invalidateQueries({ queryKey: ['me'] });
      // Not read again now: the platform would refuse. Whoever comes back gets them fresh.
      for (const queryKey of [
        typedKey('communities', id),
        publicCommunityKey(id),
        publicCommunityKey(handle),
      ])
        void client.invalidateQueries({ queryKey, refetchType: 'none' });
    },
  });
  // A request under way cannot be called back, so the dialog refuses to close until it ends. The
  // reset clears an old error, which would otherwise greet the person at the next opening.
  const stay = () => {
    if (isPending) return;
    reset();
    onClose();
  };
  return (
    <ModalDialog
      open={open}
      onClose={stay}
      icon="logout"
      title={words.title(name)}
      body={leavingMeans(words, community, plans)}
    >
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {explain(error)}
        </Text>
      ) : null}
      <Button variant="danger" title={words.yes} loading={isPending} onPress={() => mutate()} />
      <Button variant="secondary" title={words.no} onPress={stay} />
    </ModalDialog>
  );
}
