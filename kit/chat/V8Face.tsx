import { StyleSheet, View } from 'react-native';

import { Avatar } from '../people/Avatar';
import { SvgDrawing } from '../icons/SvgDrawing';
import { svgDocument } from '../icons/svgDocument';

/** The badge keeps its blue in every community. */
const badge = svgDocument(
  '<circle cx="12" cy="12" r="11" fill="#2563EB" stroke-width="2.5"/><path d="m7 12.5 3.5 3.5L17 9"/>',
  '#FFFFFF',
  2.6,
);

interface V8FaceProps {
  name: string;
  uri?: string | null;
  size?: number;
  tick?: boolean;
}

/** A creator's photo with the tick of a verified person. */
export const V8Face = ({ name, uri, size = 36, tick = true }: V8FaceProps) => (
  <View style={{ width: size, height: size }}>
    <Avatar name={name} uri={uri} size={size} shape="disc" />
    {tick ? (
      <View style={styles.badge}>
        <SvgDrawing document={badge} width={14} height={14} />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  badge: { position: 'absolute', right: -3, bottom: -3, width: 14, height: 14, pointerEvents: 'none' },
});
