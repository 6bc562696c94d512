/*
 * Draws a horoscope post as a night band, a grid of signs, one sign's reading and its lucky facts.
 * One value, sign, steers all that lies below the grid. It is settled at each render from the
 * reader's press, the remembered sign and the sign in the horoscope query, so the card can fill in
 * by itself when the query answers. Without a sign, the foot asks for one instead.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HoroscopePayload, Sign } from '@/contract/nichePosts';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { horoscopeQuery } from '@/core/queries/nichePosts';
import { useRememberedSign } from '@/features/cards/niche/useRememberedSign';
import { horoscopeWhen } from '@/features/cards/niche/horoscopeDates';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import type { HubBodyProps } from '../../frame/hubBody';
import { HUB_PAD } from '../../frame/pads';
import { HubKicker } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { useHubCommunityId } from '../../kit/useHubCreator';
import { V7Facts, V7Foot } from '../../kit/v7/V7Blocks';
import { SignGrid } from './SignGrid';

const NIGHT = ['#1E1B4B', '#4C1D95', '#6D28D9'];
/**
 * Left and top of each star as shares of the band, so they spread with the card's width. The left
 * value is also the React key, so no two stars may share it.
 */
const STARS = [
  ['7%', '30%'],
  ['20%', '72%'],
  ['36%', '20%'],
  ['60%', '78%'],
  ['74%', '25%'],
  ['90%', '62%'],
] as const;

/**
 * The gradient comes first so that the stars, moon and word are painted over it. The word is held
 * to one line because the band has a fixed height.
 */
const Sky = ({ word }: { word: string }) => (
  <View style={styles.band}>
    <Grad colors={NIGHT} angle={135} />
    {STARS.map(([left, top]) => (
      <View key={left} style={[styles.star, { left, top }]} />
    ))}
    <KitIcon name="moon" color="#FFFFFF" cut="none" />
    <ScaledText numberOfLines={1} style={styles.word}>
      {word.toUpperCase()}
    </ScaledText>
  </View>
);

/** The twelve signs, and under them the reading of one: the reader's own, until another is pressed. */
export function Horoscope({ data, onOpen }: HubBodyProps<HoroscopePayload>) {
  const { c } = useTheme();
  const { offers, lightKinds } = useStrings();
  const words = offers.hubV7B.horoscope;
  const communityId = useHubCommunityId();
  // Undefined while the query loads, when it fails without data, or when there is no community and
  // it is disabled.
  const own = useQuery({ ...horoscopeQuery(communityId ?? ''), enabled: Boolean(communityId) }).data?.sign;
  // Starts undefined so that the sources below it count until a sign is pressed. It is this card's
  // own state, and the code here does not store it elsewhere.
  const [picked, setPicked] = useState<Sign>();
  const remembered = useRememberedSign(communityId ?? '').sign;
  // The order matters: a press must win over both others, or a late answer from the query could
  // replace the sign the reader has just chosen.
  const sign = picked ?? remembered ?? own;
  const now = useNow();
  // The first part goes into the band with the title; the second stands beside the sign's name
  // over the reading.
  const { when, span } = horoscopeWhen(data.date, data.period, words, now);
  // No sign, no details, or no entry for this sign all end in an empty object, so the three fields
  // are undefined and not an error.
  const { colour, number, bestTime } = (sign && data.details?.[sign]) ?? {};
  // Missing values become empty strings, which the filter before V7Facts removes. The number is
  // turned into text first, so 0 becomes "0" and is kept.
  const facts = [
    { label: words.colour, value: colour ?? '' },
    { label: words.number, value: String(number ?? '') },
    { label: words.bestTime, value: bestTime ?? '' },
  ];
  return (
    <>
      <Sky word={dotted(words.word, when)} />
      <HubSection rule={false}>
        <SignGrid value={sign} onPick={setPicked} />
      </HubSection>
      {sign ? (
        <HubSection>
          <HubKicker parts={[lightKinds.horoscope.signs[sign], span]} />
          <ScaledText style={[typeStyle('body'), { color: c.ink }]}>
            {data.variants[sign] || words.none}
          </ScaledText>
        </HubSection>
      ) : null}
      <V7Facts rows={facts.filter(({ value }) => value)} />
      <V7Foot meta={sign ? null : words.pick} action={{ title: words.open, icon: 'star', onPress: onOpen }} />
    </>
  );
}

/**
 * The stars are absolute children of the band, and its hidden overflow clips whatever reaches past
 * the edge.
 */
const styles = StyleSheet.create({
  band: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: HUB_PAD,
    overflow: 'hidden',
  },
  star: {
    position: 'absolute',
    width: 3,
    height: 3,
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  word: { ...typeStyle('itemStrong'), flexShrink: 1, letterSpacing: 1, color: '#FFFFFF' },
});
