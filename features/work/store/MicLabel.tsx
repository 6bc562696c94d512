import { View } from 'react-native';

import { SectionLabel } from '@/kit/page/SectionLabel';

/** A section's label, tight above the block that follows it; both stand in a column with gaps. */
export const MicLabel = ({ text }: { text: string }) => (
  <View style={{ marginTop: 4, marginBottom: -14 }}>
    <SectionLabel text={text} />
  </View>
);
