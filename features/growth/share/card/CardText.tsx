/*
 * Draws the lettering of a share card from one table of text styles. CardText looks its variant up
 * in that table and multiplies each length by k, so the small preview and the large off-screen
 * copy break and space their words alike. CardLink stacks two such texts, the invitation above the
 * address it leads to.
 */
import { View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { font, type FontFace } from '@/kit/theme/font';
import { shownUrl } from '@/shell/menu/linkPage';

interface Written {
  size: number;
  line: number;
  face: FontFace;
}

/**
 * `line` is a multiple of the size; 18 / 13 on a size of 13 gives a line of exactly 18 at k = 1.
 */
export const CARD_TEXT = {
  heading: { size: 20, line: 1.3, face: 'bold' },
  note: { size: 13, line: 18 / 13, face: 'regular' },
  caption: { size: font.size.xs, line: font.lineHeight.normal, face: 'medium' },
  label: { size: 15, line: 22 / 15, face: 'bold' },
} satisfies Record<string, Written>;

interface CardTextProps {
  /** All lengths are this many times those of the design. */
  k: number;
  variant: keyof typeof CARD_TEXT;
  color: string;
  dim?: number;
  center?: boolean;
  lines?: number;
  text: string;
}

/** The words of a card keep their size: they belong to a picture. */
export function CardText({ k, variant, color, dim = 1, center, lines = 1, text }: CardTextProps) {
  // With k = 4/3 a heading gets 20 * 4/3 = 26.67 for its size and 26 * 4/3, rounded to 35, for its
  // line. The shadow depends on the exact text '#FFFFFF'; another spelling of white gets none.
  const { size, line, face } = CARD_TEXT[variant];
  return (
    <Text
      allowFontScaling={false}
      numberOfLines={lines}
      style={{
        alignSelf: 'stretch',
        fontFamily: font.rn[face],
        fontSize: size * k,
        lineHeight: Math.round(size * line * k),
        color,
        opacity: dim,
        textAlign: center ? 'center' : 'left',
        ...(color === '#FFFFFF' && {
          textShadowColor: 'rgba(0,0,0,0.35)',
          textShadowOffset: { width: 0, height: k },
          textShadowRadius: 6 * k,
        }),
      }}
    >
      {text}
    </Text>
  );
}

interface CardLinkProps {
  k: number;
  url: string;
  ink: string;
  join: string;
  center?: boolean;
}

/** Where the card leads. */
export const CardLink = ({ k, url, ink, join, center }: CardLinkProps) => (
  <View
    style={{
      alignSelf: 'stretch',
      gap: 2 * k,
      marginTop: 6 * k,
      alignItems: center ? 'center' : 'flex-start',
    }}
  >
    <CardText k={k} variant="caption" color={ink} dim={0.8} center={center} text={join} />
    <CardText k={k} variant="label" color={ink} center={center} text={shownUrl(url)} />
  </View>
);
