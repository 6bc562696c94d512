import { View } from 'react-native';

import { Avatar } from './Avatar';
import { SvgDrawing } from '../icons/SvgDrawing';
import { svgDocument } from '../icons/svgDocument';
import { useTheme } from '../theme/useTheme';

interface CreatorAvatarProps {
  name: string;
  uri?: string | null;
  size?: number;
  /** A ring in the community's colour. */
  ring?: boolean;
  /** What shows between photo and ring: the surface behind. */
  ringGap?: string;
}

/** The round photo of a creator or host. */
export function CreatorAvatar({ name, uri, size = 36, ring = false, ringGap }: CreatorAvatarProps) {
  const { c } = useTheme();
  const outline = ring ? `0 0 0 2px ${ringGap ?? c.canvas}, 0 0 0 4px ${c.primary}` : undefined;
  return (
    <View style={{ width: size, height: size, borderRadius: size / 2, flexShrink: 0, boxShadow: outline }}>
      <Avatar name={name} uri={uri} size={size} shape="disc" />
    </View>
  );
}

const disc = '<circle cx="12" cy="12" r="10" fill="currentColor" stroke="none"/>';
const check = '<path d="m7.5 12.5 3 3 6-6.5" stroke="#FFFFFF"/>';

/** A coloured disc with a tick, beside a creator's name. */
export const Tick = ({ color, size = 16 }: { color: string; size?: number }) => (
  <View style={{ width: size, height: size, flexShrink: 0 }}>
    <SvgDrawing document={svgDocument(disc + check, color, 2.4)} width={size} height={size} />
  </View>
);
