/*
 * Draws one request to join a group: who asks, their standing, the question and answer, a payment
 * if there is one, and the buttons to decide. The card keeps no state and writes nothing itself.
 * Presses go up through onDecide and onCall, and what changes comes back as new props. Optional
 * parts of the request decide which lines appear.
 */
import { StyleSheet, View } from 'react-native';

import type { JoinRequest } from '@/contract/members';
import { wholeRupees } from '@/core/format/money';
import { shortDate } from '@/core/format/shortDate';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { useHandsOnKeys } from '@/device/window/useHandsOnKeys';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { tenureWords } from './tenureWords';

interface RequestCardProps {
  request: JoinRequest;
  /**
   * Handed in by the list and not read from a clock here, so the tenure and the waiting time on
   * all cards are counted from the same moment.
   */
  now: number;
  /**
   * True lets the person in, false declines. Neither button asks for a confirmation first.
   */
  onDecide: (approve: boolean) => void;
  onCall: () => void;
  /** Somebody is being asked for a call. */
  isCalling: boolean;
}

/** Keeps a part of the line whole. */
const whole = (text: string) => text.replaceAll(' ', '\u00A0');

/** Somebody who wants to join a group, with what they wrote. */
export function RequestCard({ request, now, onDecide, onCall, isCalling }: RequestCardProps) {
  const card = useHandsOnKeys();
  const { c } = useTheme();
  const { members: words, p17Members } = useStrings();
  const { requests } = p17Members;
  // A request without a strike count is treated as zero strikes, so the standing line has a number
  // to word.
  const { groupName, memberSince, strikes = 0, payment, callRequestedAt } = request;
  // An empty displayName falls back to the alias too, which ?? would not do. The name also goes
  // into the button labels for screen readers, since each card repeats the same three titles.
  const name = request.displayName || request.alias;
  // Tenure and strikes are shown just for those with a memberSince; for others the line is the
  // group name alone. The strikes get non-breaking spaces, so the line may wrap between its parts
  // but not inside that one.
  const standing = memberSince
    ? requests.meta(
        groupName,
        tenureWords(memberSince, now, requests.tenure),
        whole(requests.strikes(strikes)),
      )
    : groupName;
  const quiet = [typeStyle('meta'), { color: c.meta }];
  // A missing question or answer is replaced by standard words, and a missing answer is also drawn
  // in a paler ink. Once callRequestedAt is set, the date of that call takes the place of the call
  // button, so a second one cannot be asked for from here. The payment arrives in paise and is
  // worded through wholeRupees.
  return (
    <Card ref={card} kind="bare" role="article" style={styles.card}>
      <View style={styles.who}>
        <PersonPhoto name={name} size={40} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {name}
          </Text>
          <Text style={quiet}>{`${standing} · ${whole(timeAgo(request.createdAt, now))}`}</Text>
        </View>
      </View>
      <View style={styles.answer}>
        <Text style={quiet}>{request.question ?? words.question}</Text>
        <Text variant="body" style={{ color: request.answer ? c.ink : c.ink3 }}>
          {request.answer ?? words.noAnswer}
        </Text>
      </View>
      {payment ? (
        <Text variant="body" weight="semibold" style={{ color: c.mint.ink }}>
          {words.paid(wholeRupees(payment.totalPaise), shortDate(payment.paidAt))}
        </Text>
      ) : null}
      {callRequestedAt ? (
        <Text style={quiet}>{requests.callAsked(shortDate(callRequestedAt))}</Text>
      ) : (
        <View style={styles.call}>
          <Button
            variant="mini"
            miniTone="soft"
            kitIcon="phone"
            full={false}
            title={requests.askCall}
            accessibilityLabel={`${requests.askCall}, ${name}`}
            disabled={isCalling}
            onPress={onCall}
          />
        </View>
      )}
      <View style={styles.buttons}>
        <View style={styles.half}>
          <Button
            small
            variant="danger"
            title={words.decline}
            accessibilityLabel={`${words.decline}, ${name}`}
            onPress={() => onDecide(false)}
          />
        </View>
        <View style={styles.half}>
          <Button
            small
            title={words.approve}
            accessibilityLabel={`${words.approve}, ${name}`}
            onPress={() => onDecide(true)}
          />
        </View>
      </View>
    </Card>
  );
}

/**
 * In the columns, minWidth 0 lets long text shrink inside its row instead of pushing past the
 * edge; the two decision buttons share the width equally.
 */
const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  answer: { gap: 4 },
  call: { flexDirection: 'row' },
  buttons: { flexDirection: 'row', gap: 8 },
  half: { flex: 1, minWidth: 0 },
});
