import { createContext, useContext } from 'react';

import { Avatar } from './Avatar';
import { initialsOf } from './initialsOf';
import { LetterDisc } from './LetterDisc';
import { personColours, solidLetterColour } from './personTone';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

/** True where letter discs take solid colours with white letters. */
export const SolidLetterDiscsContext = createContext(false);

interface PersonPhotoProps {
  name: string;
  uri?: string | null;
  size?: number;
  /** In the soft colours of the community. */
  soft?: boolean;
  letters?: string;
  /** Letters in the larger look of a single one. */
  tile?: boolean;
}

/** A person at the start of a row: the photo, or initials in a colour that stays theirs. */
export function PersonPhoto({ name, uri, size = 40, soft = false, letters, tile = false }: PersonPhotoProps) {
  const { c, mode } = useTheme();
  const isSolid = useContext(SolidLetterDiscsContext);
  if (uri) return <Avatar name={name} uri={uri} size={size} shape="disc" />;
  const shown = letters ?? initialsOf(name);
  const isSmall = size < 32;
  const type =
    tile || [...shown].length === 1
      ? { fontSize: isSmall ? fs.meta : fs.body, lineHeight: lh.body }
      : { fontSize: isSmall ? fs.caption : fs.chip, lineHeight: 22 };
  const look = soft
    ? { tint: c.primarySoft, ink: c.primaryStrong }
    : isSolid
      ? { tint: solidLetterColour(name, mode), ink: '#FFFFFF' }
      : personColours(name, mode);
  return <LetterDisc name={name} letters={shown} size={size} {...look} {...type} />;
}
