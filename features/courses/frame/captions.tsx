import { View } from 'react-native';

import { PurposeLine } from '@/kit/page/PurposeLine';
import { asStackLabel } from '@/kit/page/stackLabels';
import { MicRow } from '@/kit/rows/MicRow';

interface CaptionProps {
  text: string;
}

/** A small caption above a block. */
export const Mic = ({ text }: CaptionProps) => <MicRow text={text} />;

/** The same above a page's first block. */
export const FirstMic = ({ text }: CaptionProps) => (
  <View style={{ marginTop: -16 }}>
    <MicRow text={text} />
  </View>
);

/** Says at its top what a page is for. */
export const PagePurpose = ({ text }: CaptionProps) => <PurposeLine text={text} />;

for (const caption of [Mic, FirstMic, PagePurpose]) asStackLabel(caption);
