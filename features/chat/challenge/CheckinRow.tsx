import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { ChallengeCheckin } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { V8 } from '@/features/cards/kit/V8';
import { challengesKey } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { pop, tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { showToast } from '@/kit/dialogs/showToast';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { cheerCheckin } from './cheerCheckin';

interface CheckinRowProps {
  communityId: string;
  challengeId: string;
  checkin: ChallengeCheckin;
  /** Shows the whole note. */
  whole?: boolean;
}

/** Someone's day, to be cheered. */
export function CheckinRow({ communityId, challengeId, checkin, whole = false }: CheckinRowProps) {
  const { c } = useTheme();
  const words = useStrings().group.checkin;
  const client = useQueryClient();
  const cheer = useMutation({
    mutationFn: (on: boolean) => cheerCheckin({ communityId, challengeId, checkinId: checkin.id, on }),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => client.invalidateQueries({ queryKey: challengesKey(communityId) }),
  });
  // The cheer shows at once, and goes again when it is refused.
  const on = cheer.isPending ? cheer.variables : checkin.cheered;
  const count = checkin.cheers + Number(on) - Number(checkin.cheered);
  const name = checkin.isMe ? words.you : checkin.alias;
  return (
    <View style={styles.row}>
      <PersonPhoto name={checkin.alias} size={30} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
          {name}
        </Text>
        {checkin.note ? (
          <Text numberOfLines={whole ? undefined : 1} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {checkin.note}
          </Text>
        ) : null}
      </View>
      <Press
        role="button"
        accessibilityLabel={words.cheer(name)}
        accessibilityState={{ selected: on, disabled: checkin.isMe }}
        hitSlop={tapSlop(48, 30)}
        disabled={checkin.isMe || cheer.isPending}
        onPress={() => {
          if (on) tap();
          else pop();
          cheer.mutate(!on);
        }}
        style={[styles.cheer, { backgroundColor: on ? c.primarySoft : c.inset }]}
      >
        <KitIcon name="zap" size={15} filled={on} color={on ? c.primaryStrong : c.meta} />
        <Text style={[V8.react, { color: on ? c.primaryStrong : c.ink2 }]}>{count}</Text>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 7 },
  words: { flex: 1 },
  cheer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 30,
    minWidth: 48,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 15,
  },
});
