/*
 * Draws a tappable notice that leads to the plan page, with two buttons if it can be dismissed.
 * Dismissing changes the cached plan and tells the server. The card does not hide itself: it goes
 * away because whoever rendered it reads the same cached plan and finds the flag cleared.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { PlanNotice } from '@/contract/plans';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { InCardContext } from '@/kit/contexts';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

const GoldTile = () => (
  <View style={styles.tile}>
    <Grad colors={['#FFE7A3', '#FFC94D']} radius={11} />
    <KitIcon name="star" size={22} color="#7A5200" />
  </View>
);

interface NoticeCardProps {
  title: string;
  /**
   * Null or empty text draws no line, so callers may pass a hint they could not fill.
   */
  hint?: string | null;
  /** Gives the card its two buttons. */
  dismiss?: { notice: PlanNotice; label: string };
  /**
   * Only adds space above the card.
   */
  onHome?: boolean;
}

/**
 * Taken once for all cards. It must be the key the plan is read under, or a dismissal would change
 * an entry that no notice looks at.
 */
const { queryKey } = planQuery();

/** A word about the plan outside its page, to which it leads. */
export function NoticeCard({ title, hint, dismiss, onHome = false }: NoticeCardProps) {
  const { c } = useTheme();
  const router = useRouter();
  const texts = useStrings().growth.plan;
  // Shared by the card and its first button, so both lead to the same page.
  const open = () => router.push(toHref('/(app)/growth/plan'));
  const dismissal = useOptimisticMutation({
    // Sends just the name of the notice; the new flags are worked out on the device below.
    mutationFn: (notice: PlanNotice) => answerOf(api.POST('/v1/me/plan/dismiss', { body: { notice } })),
    keys: [queryKey],
    // With no plan in the cache the updater returns undefined, which TanStack Query takes as no
    // change. Any notice other than 'welcome' clears showSaving, so a further kind would need a
    // branch of its own. Clearing showWelcome also lifts the condition that holds the saving
    // banner back on home.
    apply: (client, notice) =>
      client.setQueryData(
        queryKey,
        (plan) =>
          plan && { ...plan, ...(notice === 'welcome' ? { showWelcome: false } : { showSaving: false }) },
      ),
  });
  return (
    <Press
      role="link"
      onPress={open}
      style={[styles.card, { backgroundColor: c.sheet }, onHome && styles.onHome]}
    >
      <GoldTile />
      <View style={styles.words}>
        <Text variant="h">{title}</Text>
        {hint ? <Text variant="m">{hint}</Text> : null}
        {dismiss ? (
          <InCardContext value>
            <View style={styles.buttons}>
              <Button variant="secondary" small full={false} title={texts.seePro} onPress={open} />
              <Button
                variant="quiet"
                small
                full={false}
                title={dismiss.label}
                onPress={() => dismissal.mutate(dismiss.notice)}
              />
            </View>
          </InCardContext>
        ) : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 14, borderRadius: 18, borderCurve: 'continuous' },
  onHome: { marginTop: 20 },
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
});
