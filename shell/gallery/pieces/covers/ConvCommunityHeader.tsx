/*
 * Lays a community's name, picture and figures over the foot of its cover, with a bar of buttons
 * above them. The cover is positioned absolutely and takes no room, so its height is worked out
 * from the same measures that place the bar and the body, and these have to change together. Two
 * choices shape the rest: whether the identity stands on a card, and whether the header is inside
 * a pane. A full-width header without a card also fades into the page below. Buttons whose
 * callbacks are missing are left out.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { usePane } from '@/kit/layout/panes';
import { useStatusInset } from '@/kit/layout/statusInset';
import { Logo } from '@/kit/marks/Logo';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { TopButton } from '@/kit/buttons/TopButton';

import { useCoverFallback } from '../../../covers/coverColours';
import { CoverFoot, CoverGlow } from './coverFades';
import { type CommunityFace, CoverSwitch, type Spot } from '../../../covers/CoverSwitch';
import { type CommunityAction, HeaderAction } from './HeaderAction';

interface ConvCommunityHeaderProps {
  info: CommunityFace & { coverUri?: string | null };
  /** Who leads it. */
  creator?: string | null;
  /**
   * The labels serve as keys, so no two may be the same. An empty list leaves out the whole line.
   */
  stats?: readonly { value: string; label: string }[];
  /**
   * Keyed by label as well, and shown in the given order between the back button and the switch.
   */
  actions?: readonly CommunityAction[];
  onSwitch?: (spot: Spot | null) => void;
  onBack?: () => void;
  /** The community stands on a card over the cover's foot. */
  card?: boolean;
  /**
   * Reaches the actions alone. The switch takes its plain look from a narrow window instead.
   */
  plain?: boolean;
}

/**
 * The space between the bar and the identity. It is also a part of the cover's height, so a change
 * here moves both.
 */
const BODY_TOP = 82;
/**
 * A window of exactly this width is not narrow yet.
 */
const NARROW = 360;

/** The head of a conversation with a community: its cover, its face, and what can be done here. */
export function ConvCommunityHeader(props: ConvCommunityHeaderProps) {
  const { info, creator, stats = [], actions = [], onSwitch, onBack, card = false, plain } = props;
  const { c } = useTheme();
  const { back } = useStrings().common;
  const inset = useStatusInset();
  const inPane = usePane() !== null;
  const narrow = useWindowDimensions().width < NARROW;
  const colours = useCoverFallback(info.theme);
  // Inside a pane the status inset is not added on top.
  const above = inPane ? 0 : inset;
  const logo = card ? 64 : 80;
  // The pane comes first: in a narrow window it still gets the bar of a pane, while the actions
  // turn compact.
  const bar = inPane ? styles.paneBar : narrow ? styles.narrowBar : styles.bar;
  // The 48 is the height of the bar. With an inset of 44 and no card, the cover is 44 + 82 + 48 +
  // 40 = 214 high. The logo begins at 44 + 48 + 82 = 174 and is 80 high, so the cover ends at its
  // middle.
  const coverHeight = above + BODY_TOP + 48 + logo / 2;
  /** A cover that reaches the edges has no edge of its own: it turns into the page. */
  const melts = !card && !inPane;
  // Without a card the words start 6 below the logo's middle, which puts the name under the
  // cover's edge and on the page. On a card both are centred on each other and need no such
  // margin.
  const identity = (
    <View style={[styles.identity, card && styles.centred]}>
      <View style={card ? styles.cardLogo : [styles.logo, { boxShadow: `0 0 0 4px ${c.sheet}` }]}>
        <Logo uri={info.logoUri} name={info.name} of={{ niche: info.niche, theme: info.theme }} size={logo} />
      </View>
      <View style={[styles.words, !card && { marginTop: logo / 2 + 6 }]}>
        <Text role="heading" numberOfLines={2} style={[typeStyle('title'), { color: c.ink }]}>
          {info.name}
        </Text>
        {creator ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {creator}
          </Text>
        ) : null}
        {stats.length ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {stats.map(({ value, label }, at) => (
              <Text key={label}>
                {at ? ' · ' : ''}
                <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{value}</Text> {label}
              </Text>
            ))}
          </Text>
        ) : null}
      </View>
    </View>
  );
  // The glow and the cover come first, so the bar and the identity are painted over them. The glow
  // starts at the height where the cover ends, and both fades are left out together.
  return (
    <View>
      {melts ? <CoverGlow top={coverHeight} /> : null}
      <View style={[styles.cover, { height: coverHeight }, inPane && styles.paneCover]}>
        <CoverArt uri={info.coverUri} niche={info.niche} colors={colours} w={600} />
        {melts ? <CoverFoot /> : null}
      </View>
      <View style={[bar, { marginTop: above }]}>
        {onBack ? <TopButton glass kitIcon="back" label={back} onPress={onBack} /> : null}
        <View style={styles.fill} />
        {actions.map((action) => (
          <HeaderAction key={action.label} action={action} compact={narrow} plain={plain} />
        ))}
        {onSwitch ? <CoverSwitch info={info} onSwitch={onSwitch} plain={narrow} /> : null}
      </View>
      {card ? <Card style={styles.card}>{identity}</Card> : <View style={styles.body}>{identity}</View>}
    </View>
  );
}

/**
 * The const assertion keeps the values literal, as the style types demand when the object is
 * spread.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * Both bars outside a pane are 48 high, the figure in the cover's height. In identity the later
 * alignItems has to follow the spread of row to win over its centring.
 */
const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  paneCover: { top: 16, left: 16, right: 16, borderRadius: 22, borderCurve: 'continuous' },
  bar: { ...row, height: 48, paddingHorizontal: 12, gap: 8 },
  narrowBar: { ...row, height: 48, paddingHorizontal: 8, gap: 4 },
  paneBar: { ...row, height: 72, paddingTop: 24, paddingHorizontal: 26, gap: 8 },
  fill: { flex: 1 },
  body: { paddingTop: BODY_TOP, paddingHorizontal: 20 },
  card: { marginTop: 42, marginHorizontal: 16, padding: 16, paddingBottom: 18, borderRadius: 22 },
  identity: { ...row, alignItems: 'flex-start', gap: 14 },
  centred: { alignItems: 'center' },
  logo: { borderRadius: 25, overflow: 'hidden' },
  cardLogo: { borderRadius: 20, overflow: 'hidden' },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
