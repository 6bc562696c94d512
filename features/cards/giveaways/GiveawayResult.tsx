import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GiveawayWinner } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { giveawayQuery } from '@/core/queries/giveaways';
import { Tag } from '@/kit/marks/Tag';
import { initialsOf } from '@/kit/people/initialsOf';
import { LetterDisc } from '@/kit/people/LetterDisc';
import { hashOf } from '@/kit/people/personTone';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { WinnerRow } from './WinnerRow';

/** Disc and letters, light and dark. */
const PASTELS = [
  { light: ['#DBF3EE', '#0D9488'], dark: ['#123230', '#5FD3C2'] },
  { light: ['#FDF3D7', '#B07A00'], dark: ['#352B12', '#F2C766'] },
  { light: ['#FDE8EF', '#DB2777'], dark: ['#3A1A2A', '#FF8FBF'] },
  { light: ['#E9F1FE', '#2563EB'], dark: ['#1C2A44', '#8DB8FF'] },
  { light: ['#EDE8FD', '#6D28D9'], dark: ['#271F42', '#B9A2FF'] },
  { light: ['#DDF6EC', '#0B7A5C'], dark: ['#13302A', '#5FD3A8'] },
  { light: ['#FDEEDD', '#C2410C'], dark: ['#3A2717', '#FFB27A'] },
] as const;

function PastelDisc({ name }: { name: string }) {
  const { mode } = useTheme();
  const [tint, ink] = PASTELS[hashOf(name) % PASTELS.length]![mode];
  return (
    <LetterDisc {...{ name, tint, ink }} letters={initialsOf(name)} size={40} fontSize={14} lineHeight={18} />
  );
}

export function GiveawayResultHead({ communityId, giveawayId }: { communityId: string; giveawayId: string }) {
  const { c } = useTheme();
  const { give } = useStrings().community;
  const { data } = useQuery(giveawayQuery(communityId, giveawayId));
  if (!data) return null;
  return (
    <View style={styles.head}>
      <Tag tone="line" label={give.drawn} />
      <ScaledText numberOfLines={1} style={[typeStyle('meta'), styles.free, { color: c.meta }]}>
        {give.resultMeta(data.title, data.entrantCount)}
      </ScaledText>
    </View>
  );
}

interface ResultRowsProps {
  winners: readonly Pick<GiveawayWinner, 'position' | 'alias'>[];
  communityId?: string;
  giveawayId?: string;
  /** What stands at the end of a winner's row. */
  endOf?: (position: number) => ReactNode;
}

export function GiveawayResultRows({ winners, communityId = '', giveawayId = '', endOf }: ResultRowsProps) {
  const { c } = useTheme();
  const { give } = useStrings().community;
  const { data } = useQuery(giveawayQuery(communityId, giveawayId));
  return (
    <View>
      {winners.map(({ position, alias }) => (
        <WinnerRow
          key={position}
          {...{ position, alias }}
          entries={data?.winners.find((winner) => winner.position === position)?.entries}
          disc={<PastelDisc name={alias} />}
          end={endOf?.(position)}
          inPost
        />
      ))}
      <ScaledText style={[typeStyle('meta'), { color: c.meta }]}>{give.howDrawn}</ScaledText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 4 },
  free: { flex: 1 },
});
