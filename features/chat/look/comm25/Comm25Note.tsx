import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** How posts that wait go out. */
export function Comm25Note() {
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm25;
  return (
    <Note kitIcon="info" tone="meta">
      <Text style={[typeStyle('meta'), { color: c.meta }]}>
        <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{words.noteTitleScheduled}</Text>{' '}
        {words.notePostsGoOut}
      </Text>
    </Note>
  );
}
