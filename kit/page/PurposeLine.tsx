import { useInCard, useOnPopup } from '../contexts';
import { useWideKind } from '../layout/windowKind';
import { headingBlock } from './purposeBlocks';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { gap } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface PurposeLineProps {
  text: string;
  /** The gap that the container puts under the line. */
  parentGap?: number;
}

/** What a page is for, in a line under its title. */
export function PurposeLine({ text, parentGap = 0 }: PurposeLineProps) {
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  const wide = useWideKind() !== 'phone';
  return (
    <Text
      style={[
        typeStyle('sheetSub'),
        { color: c.meta, marginTop: 2, marginBottom: gap.micBottom - parentGap },
        { marginHorizontal: inCard || onPopup ? 0 : 12 },
        wide && { maxWidth: 560 },
      ]}
    >
      {text}
    </Text>
  );
}
headingBlock(PurposeLine);
