/*
 * Shows one of two short notes, and only for the niche `ai_tools`; another niche, null or
 * undefined gives nothing. The words come as a pair, a bold lead and the rest, spread into the
 * shared AiNote.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import type { NicheKey } from '@/kit/theme/niches';
import { useTheme } from '@/kit/theme/useTheme';

interface NicheProps {
  niche?: NicheKey | null;
}

/** Helps communities about AI tools to keep their topics apart. */
export function TopicNote({ niche }: NicheProps) {
  // Read before the niche is checked, since a hook may not depend on a condition.
  const { topicNote } = useStrings().nicheB.ai;
  return niche === 'ai_tools' ? <AiNote {...topicNote} /> : null;
}

/** Tells communities about AI tools what makes a good pick. */
export function PickNote({ niche }: NicheProps) {
  const { pickNote } = useStrings().nicheB.ai;
  return niche === 'ai_tools' ? <AiNote {...pickNote} /> : null;
}

/**
 * The space between the two parts is set here, so neither string has to carry it.
 */
function AiNote({ word, rest }: { word: string; rest: string }) {
  const { c } = useTheme();
  return (
    <Note kitIcon="ai" style={{ marginTop: 12 }}>
      <Text style={[typeStyle('meta'), { color: c.meta, fontFamily: font.rn.regular }]}>
        <Text style={{ color: c.ink2, fontFamily: font.rn.bold }}>{word}</Text> {rest}
      </Text>
    </Note>
  );
}
