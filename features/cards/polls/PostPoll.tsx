import { StyleSheet, View } from 'react-native';

import type { MessagePoll } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { pop } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { type PollOption, pollView } from './pollView';
import { useChatColours } from '@/kit/chat/useChatColours';

interface PostPollProps {
  poll: MessagePoll;
  /** Its author sees how it stands from the start. */
  own: boolean;
  onVote?: (option: number) => void;
}

/** A question with its answers; a press votes. */
export function PostPoll({ poll, own, onVote }: PostPollProps) {
  const { c } = useTheme();
  const words = useStrings().feed.poll;
  const { options, votes, closed, open } = pollView(poll, own);
  return (
    <View style={styles.poll}>
      <ScaledText style={[typeStyle('name'), { color: c.ink }]}>{poll.question}</ScaledText>
      <View role={poll.multiple ? 'group' : 'radiogroup'} style={styles.options}>
        {options.map((option) => (
          <Option
            key={option.at}
            option={option}
            open={open}
            multiple={poll.multiple}
            onPress={onVote && !closed ? () => onVote(option.at) : undefined}
          />
        ))}
      </View>
      <ScaledText style={[typeStyle('metaTight'), { color: c.meta }]}>
        {words.votes(votes)}
        {closed ? ` · ${words.closed}` : ''}
      </ScaledText>
    </View>
  );
}

interface OptionProps {
  option: PollOption;
  open: boolean;
  multiple: boolean;
  onPress?: () => void;
}

function Option({ option, open, multiple, onPress }: OptionProps) {
  const { c } = useTheme();
  const colours = useChatColours();
  const { text, percent, mine, leads, verdict } = option;
  const bar = verdict === 'right' ? c.mint.tint : leads ? colours.pollLead : colours.tint;
  const mark = verdict === 'wrong' ? c.danger : verdict === 'right' ? c.mint.ink : colours.tintInk;
  const vote = () => {
    pop();
    onPress?.();
  };
  return (
    <Press
      feel="wide"
      role={multiple ? 'checkbox' : 'radio'}
      accessibilityLabel={open ? `${text}, ${percent}%` : text}
      accessibilityState={{ checked: mine, disabled: !onPress }}
      disabled={!onPress}
      onPress={vote}
      style={[styles.option, { backgroundColor: colours.pollRest }]}
    >
      {open ? <View style={[styles.bar, { width: `${percent}%`, backgroundColor: bar }]} /> : null}
      {mine || verdict === 'right' ? (
        <KitIcon name={verdict === 'wrong' ? 'x' : 'check'} size={16} stroke={2.4} color={mark} />
      ) : open ? null : (
        <View style={[styles.ring, multiple && styles.box, { borderColor: colours.ring }]} />
      )}
      <ScaledText style={[styles.words, mine && styles.mine, { color: c.ink }]}>{text}</ScaledText>
      {open ? <ScaledText style={[styles.percent, { color: c.ink }]}>{percent}%</ScaledText> : null}
    </Press>
  );
}

const { pollHeight, pollRadius } = CHAT.size;
const styles = StyleSheet.create({
  poll: { gap: 10 },
  options: { gap: 6 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: pollHeight,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: pollRadius,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  ring: { width: 18, height: 18, borderRadius: 9, borderWidth: 1.5 },
  box: { borderRadius: 5 },
  words: {
    flex: 1,
    fontFamily: font.rn.medium,
    fontSize: fs.pollOption,
    lineHeight: lh.pollOption,
  },
  mine: { fontFamily: font.rn.bold },
  percent: { fontFamily: font.rn.bold, fontSize: 13, lineHeight: 18, fontVariant: ['tabular-nums'] },
});
