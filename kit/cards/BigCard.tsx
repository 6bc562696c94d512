import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from './Card';
import type { StatItem } from './statItem';
import { CARD_BLOCKS } from '../contexts';
import { StatColumns } from '../figures/StatColumns';
import { Mark } from '../people/Mark';
import { PersonPhoto } from '../people/PersonPhoto';
import { VerifiedTick } from '../people/VerifiedTick';
import { Img } from '../pictures/Img';
import { Text } from '../text/Text';
import { useTheme } from '../theme/useTheme';

interface Byline {
  name: string;
  photoUri?: string | null;
  line?: string | null;
  /** Under the title instead of above it. */
  under?: boolean;
  big?: boolean;
}

interface BigCardProps {
  /** "profile": the mark reaches into the cover. "plain": no cover. */
  kind?: 'course' | 'profile' | 'plain';
  /** `under` shows wherever the picture does not. */
  cover?: { uri?: string | null; height?: number; under?: ReactNode } | null;
  mark?: { name: string; uri?: string | null; person?: boolean } | null;
  title: string;
  verified?: boolean;
  sub?: string | null;
  by?: Byline | null;
  /** Round buttons beside the title. */
  icons?: ReactNode;
  counts?: readonly StatItem[];
  action?: ReactNode;
  children?: ReactNode;
}

const MARK = 72;

/** The head of a page about one thing or one person. */
export function BigCard(props: BigCardProps) {
  const { kind = 'course', cover, mark, title, verified, sub, by, icons, counts, action, children } = props;
  const { c } = useTheme();
  const covered = kind !== 'plain' && cover;
  const height = cover?.height ?? 120;
  return (
    <Card kind="bare">
      {covered ? (
        <View style={{ height, backgroundColor: c.primarySoft }}>
          {cover.under}
          {cover.uri ? (
            <Img uri={cover.uri} w={600} h={height} fallback={null} style={styles.picture} />
          ) : null}
        </View>
      ) : null}
      <View style={styles.body}>
        {mark ? (
          <View style={[styles.mark, covered && styles.raised]}>
            <Mark {...mark} size={MARK} round={mark.person} />
          </View>
        ) : null}
        {by && !by.under ? <By {...by} /> : null}
        <View style={styles.line}>
          <View style={styles.words}>
            <View style={styles.title}>
              <Text role="heading" variant="heading" style={styles.shrinks}>
                {title}
              </Text>
              {verified ? <VerifiedTick /> : null}
            </View>
            {sub ? <Text variant="m">{sub}</Text> : null}
          </View>
          {icons ? <View style={styles.title}>{icons}</View> : null}
        </View>
        {by?.under ? <By {...by} /> : null}
        {counts?.length ? <StatColumns stats={counts} divided /> : null}
        {action}
        {children}
      </View>
    </Card>
  );
}
CARD_BLOCKS.add(BigCard);

const By = ({ name, photoUri, line, big }: Byline) => (
  <View style={styles.line}>
    <PersonPhoto name={name} uri={photoUri} size={big ? 40 : 32} />
    <View style={styles.words}>
      <Text variant="rowTitle" numberOfLines={1}>
        {name}
      </Text>
      {line ? (
        <Text variant="m" numberOfLines={1}>
          {line}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  picture: { position: 'absolute', inset: 0, backgroundColor: 'transparent' },
  body: { padding: 16, gap: 14 },
  mark: { alignSelf: 'flex-start' },
  raised: { marginTop: -16 - MARK / 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});
