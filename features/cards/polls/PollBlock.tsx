import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import type { MessagePoll } from '@/contract/groupMessage';
import { platformTime } from '@/core/clock/platformTime';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { announce } from '@/device/announce';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { pop, tap } from '@/kit/feedback';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import type { Strings } from '@/strings/Strings';

import { HubKicker } from '../kit/text/HubHead';
import { V8 } from '../kit/V8';
import { BarRow, PillRow } from './OptionRows';
import { pollDeadline } from './pollDeadline';
import { isQuiz, type PollOption, pollView, quizVerdict } from './pollView';

export interface PollBlockProps {
  poll: MessagePoll;
  /** What a quiz asks about, such as a few lines of code. */
  body?: string | null;
  /** Its author sees how it stands from the start. */
  own?: boolean;
  /** It has a page to itself, and takes the taller rows. */
  standalone?: boolean;
  onVote?: (option: number) => void;
  onSeeResults?: () => void;
}

/** A pill would cut off more letters than these. */
const PILL_LETTERS = 22;
/** Further ahead, a weekday alone would be taken for this week's. */
const SIX_DAYS = 6 * 86_400_000;

/** What it is, and until when one can vote. */
export function statusOf(poll: MessagePoll, closed: boolean, strings: Strings, now = platformTime()) {
  const { polls } = strings.chatLines;
  const kind = isQuiz(poll) ? polls.quiz : polls.poll;
  if (closed) return [kind, strings.postLines.pollClosed];
  const end = poll.closesAt ? new Date(poll.closesAt) : null;
  const when =
    end && (end.getTime() - now < SIX_DAYS ? pollDeadline(end, strings) : shortDate(end.getTime()));
  return [poll.multiple ? polls.pickMany : kind, when && polls.closes(when)];
}

/** How I did in a quiz, once I have answered it. */
export function verdictOf(poll: MessagePoll, { chatLines }: Strings) {
  const verdict = quizVerdict(poll);
  if (!verdict) return null;
  const { right, wrong } = chatLines.polls;
  return verdict === 'right' ? right : wrong(poll.options[poll.correctOption ?? 0] ?? '');
}

/** A question with its answers; a press votes. */
export function PollBlock({ poll, body, own = false, standalone, onVote, onSeeResults }: PollBlockProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { polls } = strings.chatLines;
  const now = useNow(poll.closesAt ? 5000 : 3_600_000);
  const [tellsWhy, setTellsWhy] = useState(false);
  const { options, closed, locked, showsResults } = pollView(poll, own, now);
  const Row = standalone || poll.options.some(({ length }) => length > PILL_LETTERS) ? BarRow : PillRow;
  const verdict = verdictOf(poll, strings);
  const close = () => setTellsWhy(false);

  function choose({ at, mine }: PollOption) {
    if (locked) return setTellsWhy(true);
    if (!onVote) return;
    (mine ? tap : pop)();
    onVote(at);
    const said = verdictOf({ ...poll, myVotes: [at] }, strings);
    if (said) announce(said);
  }

  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <HubKicker parts={statusOf(poll, closed, strings, now)} />
        <ScaledText style={[styles.question, { color: c.ink }]}>{poll.question}</ScaledText>
      </View>
      {body ? (
        <ScaledText style={[styles.body, { color: c.ink, backgroundColor: c.inset }]}>{body}</ScaledText>
      ) : null}
      <View style={styles.options}>
        {options.map((option) => (
          <Row
            key={`${poll.id} ${option.at}`}
            {...{ option, showsResults, locked }}
            disabled={locked || !onVote}
            onPress={() => choose(option)}
          />
        ))}
      </View>
      {verdict ? (
        <ScaledText style={[V8.stateChat, { color: verdict === polls.right ? c.mint.ink : c.ink2 }]}>
          {verdict}
        </ScaledText>
      ) : null}
      {tellsWhy ? (
        <ModalDialog
          open
          onClose={close}
          title={closed ? polls.closedTitle : polls.answeredTitle}
          body={closed ? polls.closedBody : polls.answeredBody}
        >
          <Button title={polls.ok} onPress={close} />
          {onSeeResults ? (
            <Button
              title={polls.results}
              variant="quiet"
              onPress={() => {
                close();
                onSeeResults();
              }}
            />
          ) : null}
        </ModalDialog>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  head: { gap: 3 },
  question: { fontFamily: font.rn.bold, fontSize: fs.offerTitle, lineHeight: lh.offerTitle },
  body: {
    padding: 10,
    borderRadius: 10,
    fontFamily: Platform.OS === 'ios' ? 'Menlo' : 'monospace',
    fontSize: 13,
    lineHeight: 19,
  },
  options: { gap: 6 },
});
