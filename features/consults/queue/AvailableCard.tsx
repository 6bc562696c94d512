/*
 * Lets the team switch itself on or off for chats and keeps that switch in step with the server.
 * Settings are read again at intervals while a change is sent as a save of its own, whose answer
 * replaces the cached settings. Where chats are not enabled or have no price, a button to the page
 * of the rates takes the switch's place.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { consultKeys, consultSettingsQuery } from '@/core/queries/consults';
import { useScreenPoll } from '@/core/realtime/polling';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';

import { InRow, RowsCard } from '../cards/rows';
import { consultHref } from '../consultHrefs';

/** The switch by which the team is there for chats. Without a price there is nothing to switch on. */
export function AvailableCard({ communityId }: { communityId: string }) {
  const router = useRouter();
  const client = useQueryClient();
  const words = useStrings().convConsult.chat;
  // The platform switches it off by itself after a while.
  const { data: s } = useQuery({
    ...consultSettingsQuery(communityId),
    refetchInterval: useScreenPoll(30_000),
  });
  const change = useMutation({
    // Sends the one field alone, so a save from here does not carry along an older copy of the
    // price or the other terms.
    mutationFn: (onlineNow: boolean) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/consult/settings', {
          params: { path: { communityId } },
          body: { onlineNow },
        }),
      ),
    async onSuccess(saved) {
      const queryKey = consultKeys.settings(communityId);
      // A read that began earlier would turn the switch back.
      await client.cancelQueries({ queryKey });
      // Must come after the cancelling above; in the other order, a slow read could still land on
      // top of this answer.
      client.setQueryData(queryKey, saved);
    },
    // Nothing has to be undone in the cache, since it is written only on success.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Also holds when the first read fails: the card stays away without a message, and a later read
  // can still bring it.
  if (!s) return null;
  if (!s.enabled || s.chatRatePaise === 0)
    return (
      <RowsCard>
        <InRow
          icon="rupee"
          title={words.available}
          meta={words.noRate}
          right={
            <Button
              variant="mini"
              miniTone="p"
              title={words.setRate}
              onPress={() => router.push(consultHref(communityId, 'rates'))}
            />
          }
        />
      </RowsCard>
    );
  // While a save runs, the switch shows what was asked for. Once it has failed, the cached value
  // counts again and the switch goes back.
  const isOn = change.isPending ? change.variables : s.onlineNow;
  // Full hours are told as hours: 120 minutes become 2 hours, while 90 stay 90 minutes. This is
  // the time after which the switch goes off by itself.
  const whole = s.autoOfflineMinutes % 60 === 0;
  const time = whole ? words.hours(s.autoOfflineMinutes / 60) : words.minutes(s.autoOfflineMinutes);
  return (
    <RowsCard>
      <InRow
        icon="chat"
        title={words.available}
        meta={isOn ? words.availableOn(time) : words.availableOff}
        right={
          <Toggle
            value={isOn}
            disabled={change.isPending}
            onValueChange={(on) => change.mutate(on)}
            accessibilityLabel={words.available}
          />
        }
      />
    </RowsCard>
  );
}
