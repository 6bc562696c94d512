import { StyleSheet, View } from 'react-native';

import type { MessageAuthor } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';

import { isTeamAuthor, staffTagLabel } from '../author/isTeamAuthor';
import { postedWords } from '../postedWords';

interface SpeakerLineProps {
  name: string;
  comment: Pick<MessageAuthor, 'isStaff' | 'staffRole'> & { createdAt: string };
}

/** Who says something under a reel or in a live session, and when. Anybody can take the creator's name, but not the mark. */
export function SpeakerLine({ name, comment }: SpeakerLineProps) {
  const strings = useStrings();
  return (
    <View style={styles.line}>
      <Text variant="m" style={styles.name}>
        {name} · {postedWords(comment.createdAt, strings)}
      </Text>
      {comment.isStaff ? (
        <Tag
          tone="accent"
          label={isTeamAuthor(comment) ? staffTagLabel(strings, comment) : strings.gammaChat.creator}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  name: { flexShrink: 1 },
});
