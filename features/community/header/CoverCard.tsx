/*
 * Draws a community's cover, logo, name and creator as one card from a HeaderInfo. The logo's row
 * is pulled up over the lower edge of the cover, while the words beside it are pushed down to
 * clear it. The name always passes through SwitchName, which gets onSwitch, and the creator's row
 * can be pressed only if there is something to open. All data comes in as props; only the theme,
 * the strings and the window's kind are read here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { useWideKind } from '@/kit/layout/windowKind';
import { nameFit } from '@/kit/people/nameFit';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useCoverFallback } from '@/shell/covers/coverColours';

import { type OpenSwitcher, SwitchName } from '../switcher/openers';
import type { HeaderInfo } from './HeaderInfo';

/** On a phone, where the card is about 358 wide. */
const COVER_HEIGHT = 104;

interface CoverCardProps {
  info: HeaderInfo;
  /** At the end of the creator's row. */
  creatorAction?: ReactNode;
  /** Opens whoever runs the community. */
  onCreator?: () => void;
  /** Makes the name lead to the other communities. */
  onSwitch?: OpenSwitcher;
}

export function CoverCard({ info, creatorAction, onCreator, onSwitch }: CoverCardProps) {
  const { c } = useTheme();
  const { page } = useStrings().community;
  const { name, logoUri, coverUri, niche, theme, verified, line, creator } = info;
  const colours = useCoverFallback(theme);
  // Phones get a fixed height of 104. Wider windows keep the same proportions instead: a card 716
  // wide has a cover 716 / (358 / 104) = 208 high, so the picture is not squeezed into a thin
  // strip.
  const cover = useWideKind() === 'phone' ? styles.cover : styles.wideCover;
  // The fit is reckoned from the name style's own size and line height. Its style is applied after
  // styles.name, so whatever it sets wins, and it also gives the number of lines allowed.
  const fit = nameFit(name, styles.name.fontSize, styles.name.lineHeight);
  // Built once and placed in either a Press or a plain View, so the row looks the same whether or
  // not it leads anywhere. The creator's role is nested in the name's Text, so both share one line
  // and are cut together.
  const who = (
    <>
      <PersonPhoto name={creator.name} uri={creator.photoUri} size={28} />
      <Text numberOfLines={1} style={[styles.creatorName, { color: c.ink }]}>
        {creator.name}
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{` · ${page.creator}`}</Text>
      </Text>
    </>
  );
  // creatorAction stands beside the pressable part and not inside it, so pressing it does not also
  // open the creator.
  return (
    <Card kind="bare" style={styles.card}>
      <View style={cover}>
        <CoverArt uri={coverUri} niche={niche} colors={colours} w={600} />
      </View>
      <View style={styles.face}>
        <Logo ring uri={logoUri} name={name} of={info} size={66} />
        <View style={styles.words}>
          <SwitchName name={name} onOpen={onSwitch}>
            <View style={styles.line}>
              <Text
                role="heading"
                numberOfLines={fit.lines}
                style={[styles.name, fit.style, { color: c.ink }]}
              >
                {name}
              </Text>
              {verified ? <VerifiedBadge size={16} /> : null}
            </View>
          </SwitchName>
          {line ? (
            <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
              {line}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={styles.creator}>
        {onCreator ? (
          <Press role="button" hitSlop={10} onPress={onCreator} style={styles.who}>
            {who}
          </Press>
        ) : (
          <View style={styles.who}>{who}</View>
        )}
        {creatorAction}
      </View>
    </Card>
  );
}

/**
 * The face's margin of -28 lifts the row over the cover, and the words' padding of 34 brings them
 * back to 34 - 28 = 6 below the cover's edge. Change one and the other has to follow. The name may
 * shrink, so a long one gives way to the badge; minWidth 0 lets the columns get narrower than
 * their text.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 18 },
  cover: { height: COVER_HEIGHT, overflow: 'hidden' },
  wideCover: { aspectRatio: 358 / COVER_HEIGHT, overflow: 'hidden' },
  face: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginTop: -28, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0, paddingTop: 34, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 23, flexShrink: 1 },
  name: { ...typeStyle('header'), flexShrink: 1 },
  creator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    paddingTop: 10,
    paddingBottom: 12,
  },
  who: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  creatorName: { ...typeStyle('itemStrong'), flex: 1 },
});
