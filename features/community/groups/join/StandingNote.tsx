/*
 * Puts a standing into words as a note, or as nothing when there is no earlier try. JoinForm shows
 * it for whatever standing it holds, ApplicationStatus only for a removal.
 */
import { View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';

import type { Standing } from './standing';

/**
 * Drops null parts before joining, so a missing date leaves no stray space.
 */
const sentences = (...parts: (string | null)[]) => parts.filter(Boolean).join(' ');

interface StandingNoteProps {
  standing: Standing;
  creatorName: string;
  /**
   * Used by the pending note alone, which is why it may be left out elsewhere.
   */
  onSeeApplication?: () => void;
}

/** What came of my last try at this group. */
export function StandingNote({ standing, creatorName, onSeeApplication }: StandingNoteProps) {
  const { joinGroup: words, p17Groups } = useStrings();
  // A removal for good has no day. The null passes through and sentences drops it, leaving just
  // the removal text.
  const again = (day: string | null) => day && words.askAgainOn(shortDate(day));
  switch (standing.kind) {
    case 'none':
      return null;
    case 'in':
      return <Note kitIcon="check" tone="mint" text={words.inside} />;
    case 'pending':
      return (
        <Note icon="clock" tone="gold" title={words.pending}>
          <View style={{ alignItems: 'flex-start', gap: 8 }}>
            <Text variant="caption" tone="muted">
              {words.pendingHint}
            </Text>
            <Button
              variant="mini"
              miniTone="w"
              title={p17Groups.application.see}
              onPress={onSeeApplication}
            />
          </View>
        </Note>
      );
    case 'removed':
      return (
        <Note
          icon="x-circle"
          tone="red"
          title={words.removedTitle}
          text={sentences(words.removedBody(creatorName), again(standing.againAt))}
        />
      );
    case 'declined': {
      const { on, waits, againAt } = standing;
      // Example: with a date one day ahead, waits is true and the text names that day. Two days
      // later the same refusal says that asking again is possible now.
      const text = sentences(
        on && words.declinedOn(shortDate(on)),
        waits ? again(againAt) : words.askAgainNow,
      );
      return <Note icon="x-circle" tone="red" title={words.declined} text={text} />;
    }
  }
}
