import { GroupMark } from './GroupMark';
import { Img } from '../pictures/Img';
import { initialsOf } from './initialsOf';
import { LetterDisc } from './LetterDisc';
import { personColours } from './personTone';
import { hues, isHueKey } from '../theme/hues';
import type { NicheKey } from '../theme/niches';
import { usePaletteFor, useTheme } from '../theme/useTheme';

interface AvatarProps {
  name: string;
  uri?: string | null;
  size?: number;
  shape?: 'tile' | 'disc';
  /** In the colour of the community in sight. */
  primary?: boolean;
  /** In a community's own colour. */
  hue?: string | null;
  niche?: NicheKey | null;
}

/** A photo, or what stands for it: letters in the person's or the community's colour. */
export function Avatar({ name, uri, size = 40, shape = 'tile', primary, hue, niche }: AvatarProps) {
  const { c, mode } = useTheme();
  const own = usePaletteFor(hue);
  // Tile corners scale from 14 at size 46: size 40 gives 12.17, rounded to 12.
  const radius = shape === 'disc' ? size / 2 : Math.round((size * 14) / 46);
  // A given `hue` wins over `primary`, which then changes nothing.
  const community = hue ? own : c;
  const look = primary || hue ? { tint: community.primarySolid, ink: '#FFFFFF' } : personColours(name, mode);
  // Size 40 gives letters of 14 on a line of 18; size 24 would give 9 and is held at 11.
  const letterSize = Math.max(11, Math.round(size * 0.36));
  const instead = niche ? (
    <GroupMark
      name={name}
      niche={niche}
      size={size}
      round={shape === 'disc'}
      accent={isHueKey(hue) ? hues[hue].primary : undefined}
    />
  ) : (
    <LetterDisc
      {...look}
      name={name}
      letters={initialsOf(name)}
      size={size}
      fontSize={letterSize}
      lineHeight={Math.round(letterSize * 1.3)}
      style={{ borderRadius: radius }}
    />
  );
  const box = { width: size, height: size, borderRadius: radius, flexShrink: 0 };
  return <Img uri={uri} w={size} h={size} accessibilityLabel={name} style={box} fallback={instead} />;
}
