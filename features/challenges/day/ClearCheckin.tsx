/*
 * Shows a small delete link that asks for confirmation, has the server clear one check-in and then
 * marks the community's challenges as out of date. Nothing is taken from the cache beforehand, so
 * the entry stays on the page until fresh data arrives.
 */
import { useQueryClient } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { challengesKey } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { showToast } from '@/kit/dialogs/showToast';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { type ChallengeIds, clearCheckin } from '../challengeCalls';

/** Takes back what was sent with a day: its words and its photo. */
export function ClearCheckin(ids: ChallengeIds & { checkinId: string }) {
  const { c } = useTheme();
  const client = useQueryClient();
  const { common, feed, challengePages } = useStrings();
  const clear = useMutation({
    mutationFn: () => clearCheckin(ids),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a failure too, so that the page goes back to what the server holds whichever way
    // the call ended.
    onSettled: () => client.invalidateQueries({ queryKey: challengesKey(ids.communityId) }),
  });
  // The call starts only from onConfirm; cancelling leaves everything as it was.
  const ask = () =>
    confirmAction({
      title: challengePages.clearTitle,
      message: challengePages.clearBody,
      confirmLabel: feed.delete,
      cancelLabel: common.cancel,
      onConfirm: () => clear.mutate(),
    });
  // Disabled while a call is under way, so the same check-in can't be cleared twice at once.
  return (
    <Press role="button" hitSlop={tapSlop(48, 20)} disabled={clear.isPending} onPress={ask}>
      <Text style={[typeStyle('metaSm'), { color: c.primaryStrong }]}>{feed.delete}</Text>
    </Press>
  );
}
