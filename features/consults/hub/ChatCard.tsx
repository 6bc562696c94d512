/*
 * Shows the price and terms of a live chat, and under them the one step that fits the member's
 * state. The card decides nothing about money or presence itself: the settings and the flags come
 * from its parent, and each press goes back through a callback. The states are tried in a fixed
 * order: staff get no step, then comes a creator who is away, then too few credits, and last the
 * button that starts or resumes a chat. Disc is shared with other consult cards by its export.
 */
import { StyleSheet, View } from 'react-native';

import type { ConsultSettings } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { creditRupees } from '../billing';
import { freeWords } from '../consultTimes';
import { firstName } from '../consultWords';

interface ChatCardProps {
  s: ConsultSettings;
  /**
   * Staff see the price and terms without any button.
   */
  staff: boolean;
  /** The member has too few credits for the shortest chat. */
  low: boolean;
  /** Without a chat the way on is a written report. */
  inWriting: boolean;
  /**
   * Also called to go back into a running chat, so the parent must tell the two apart.
   */
  onStart: () => void;
  onTopUp: () => void;
  /**
   * Serves both "leave a request" and "order a written report"; the parent picks which by the same
   * condition that sets inWriting.
   */
  onLeave: () => void;
}

/** The offer of a live chat, with what a member can do about it now. */
export function ChatCard({ s, staff, low, inWriting, onStart, onTopUp, onLeave }: ChatCardProps) {
  const { c } = useTheme();
  const {
    nicheA: { consult: words },
    convConsult,
  } = useStrings();
  // Null when no time is free; the filter below then drops that term together with its separator.
  // 300 seconds read as "5 min".
  const free = freeWords(s.freeSeconds);
  const terms = [words.paidWith, free && words.minFree(free), words.minMinimum(s.minMinutes)];
  // A running chat goes before the other checks: its member can return to it even if the creator
  // now shows as away or the credits have run low.
  const isIn = Boolean(s.myLiveSessionId);
  // Used in two branches with different titles but the same callback. Where credits are low it
  // stands beside the way to add some, so a member who won't pay now still has something to do.
  const leave = (title: string) => <Button small variant="secondary" title={title} onPress={onLeave} />;
  return (
    <Card>
      <View style={styles.row}>
        <Disc icon="chat" />
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{words.chatLine(rupees(s.chatRatePaise))}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{terms.filter(Boolean).join(' · ')}</Text>
        </View>
      </View>
      {/* Nobody is there to answer: a chat would be refused now. */}
      {staff ? null : !isIn && !s.onlineNow ? (
        <>
          <Text style={[typeStyle('meta'), { color: c.ink2 }]}>
            {convConsult.chat[inWriting ? 'awayWrites' : 'away'](firstName(s.creator.name))}
          </Text>
          {leave(inWriting ? convConsult.chat.orderWritten : words.leaveRequest)}
        </>
      ) : !isIn && low ? (
        <>
          <Text style={[typeStyle('meta'), { color: c.red.ink }]}>
            {words.lowLine(s.minMinutes, creditRupees(s.chatRateCredits * s.minMinutes, s.paisePerCredit))}
          </Text>
          <ButtonRow>
            {leave(words.leaveRequest)}
            <Button small kitIcon="zap" title={words.addCredits} onPress={onTopUp} />
          </ButtonRow>
        </>
      ) : (
        <Button
          full
          kitIcon="chat"
          exactHeight={48}
          fit={{ fontSize: 15.5 }}
          title={isIn ? words.backToChat : words.startChat}
          onPress={onStart}
        />
      )}
    </Card>
  );
}

/** A white icon on the community's colour. */
export function Disc({ icon, size = 48 }: { icon: KitIconName; size?: number }) {
  // Half the size as radius makes a circle at whatever size is asked for. The icon does not scale
  // along: it is 24 at size 56 and 22 at every other.
  const { c } = useTheme();
  return (
    <View
      style={[
        styles.disc,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: c.primarySolid },
      ]}
    >
      <KitIcon name={icon} size={size === 56 ? 24 : 22} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  disc: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
});
