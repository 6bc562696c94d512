import { PurposeLine } from '@/kit/page/PurposeLine';
import { asStackLabel } from '@/kit/page/stackLabels';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface CaptionProps {
  text: string;
}

/** A heading as on other pages, with a second line for the long names of modules. */
function Caption({ text, top }: CaptionProps & { top: number }) {
  const { c } = useTheme();
  return (
    <Text
      role="heading"
      numberOfLines={2}
      style={[typeStyle('section'), { color: c.ink, marginTop: top, marginBottom: gap.micBottom }]}
    >
      {text}
    </Text>
  );
}

/** The heading above a block. */
export const Mic = ({ text }: CaptionProps) => <Caption text={text} top={gap.micTop} />;

/** The same above a page's first block. */
export const FirstMic = ({ text }: CaptionProps) => <Caption text={text} top={0} />;

/** Says at its top what a page is for. */
export const PagePurpose = ({ text }: CaptionProps) => <PurposeLine text={text} />;

for (const caption of [Mic, FirstMic, PagePurpose]) asStackLabel(caption);
