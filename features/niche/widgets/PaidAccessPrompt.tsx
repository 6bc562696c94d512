/*
 * Shows the first group on the server's waiting list with its price, and enables it on a press.
 * Success makes the list stale, and the refetched list brings up the next group or, once empty,
 * takes the card away. No progress is kept here: the list alone decides what is shown. The
 * renewals and the community's groups are refreshed along with it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { typedKey } from '@/core/cache/typedKey';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey } from '@/core/queries/keys';
import { renewalsQuery } from '@/core/queries/sales';
import { useMutation } from '@/core/writes/useMutation';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { WidgetBlock } from './pieces/WidgetBlock';
import { WidgetMini } from './pieces/WidgetMini';
import { widgetStyles } from './pieces/widgetStyles';

/** Asks the creator to switch on the paid groups that the niche's set-up has left waiting, one at a time. */
export function PaidAccessPrompt({ communityId, flush }: { communityId: string; flush?: boolean }) {
  const { c } = useTheme();
  const texts = useStrings().niche.widget;
  const explain = useErrorText();
  const askToVerify = useAskToVerify(communityId);
  const client = useQueryClient();
  const queryKey = typedKey('communities', communityId, 'paid-pending');
  const pending = useQuery({
    queryKey,
    // Only the groups are taken out of the answer, so the cached value is a plain array and its
    // first entry is the one on show.
    queryFn: async () => {
      const params = { path: { communityId } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/niche/paid-pending', { params }))).groups;
    },
    staleTime: 60_000,
    // It names a price that a press makes real: never one that was saved days ago.
    meta: { persist: false },
  });
  const enable = useMutation({
    mutationFn: (groupId: string) => {
      const params = { path: { communityId, groupId } };
      return answerOf(
        api.POST('/v1/communities/{communityId}/niche/paid-pending/{groupId}/enable', { params }),
      );
    },
    onSuccess: async () => {
      // Awaited, so that the list has been asked again before the handler goes on. Presses are
      // ignored while the mutation is pending, which keeps the group just enabled from being sent
      // twice.
      await client.invalidateQueries({ queryKey });
      // Whoever has paid elsewhere is in at once.
      void client.invalidateQueries({ queryKey: renewalsQuery(communityId).queryKey });
      await client.invalidateQueries({ queryKey: groupsKey(communityId) });
    },
    // It is switched on here afterwards, not by itself.
    onError: (error) => {
      // This comes on top of the message: whatever the error, its text also appears in the card
      // through enable.error.
      if (isUnverifiedError(error)) askToVerify({ saved: true });
    },
  });

  // After a failed refetch the query still holds its old data beside the error. Checking isError
  // hides the card then, so that no outdated price is offered.
  const group = pending.isError ? undefined : pending.data?.[0];
  if (!group) return null;
  return (
    <WidgetBlock flush={flush}>
      <Text style={[widgetStyles.titleLarge, { color: c.ink }]}>{texts.paidTitle(group.name)}</Text>
      <Text style={[widgetStyles.sub, { color: c.meta }]}>{texts.paidBody(rupees(group.pricePaise))}</Text>
      {enable.error ? (
        <Text role="alert" style={[widgetStyles.sub, { color: c.red.ink }]}>
          {explain(enable.error)}
        </Text>
      ) : null}
      <View style={widgetStyles.actions}>
        <WidgetMini
          solid
          title={enable.isPending ? '…' : texts.paidAction}
          onPress={() => {
            // The button only changes its title while the call runs and can still be pressed, so
            // the guard has to stand here.
            if (!enable.isPending) enable.mutate(group.groupId);
          }}
        />
      </View>
    </WidgetBlock>
  );
}
