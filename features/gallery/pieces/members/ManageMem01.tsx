import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { InCardContext } from '@/kit/contexts';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { Row, type RowProps } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type MemberItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'time' | 'lead' | 'leadNode' | 'ends'>;

export interface ManageMem01Record extends DesignButtons<'onReview' | 'onInviteLink' | 'onAddByPhone'> {
  sub?: string;
  onBack?: () => void;
  onHeaderSearch?: () => void;
  payingValue?: string;
  new30DaysValue?: string;
  goingQuietValue?: string;
  /** The days in which somebody counts as new. */
  statPart?: string;
  /** Who waits to join. */
  div?: string;
  onBanner?: () => void;
  chip?: number;
  chipCounts?: readonly number[];
  onChip?: (at: number) => void;
  rows1?: readonly MemberItem[];
  onOpen?: (row: MemberItem) => void;
}

const useWords = () => useStrings().convMembers.manageMem01;

export function ManageMem01Header({ sub, onBack, onHeaderSearch }: ManageMem01Record) {
  const words = useWords();
  const search = onHeaderSearch ? (
    <TopButton kitIcon="search" label={words.labelSearch} onPress={onHeaderSearch} />
  ) : null;
  return <SubTop title={words.titleMembers} subtitle={sub} onBack={onBack} right={search} />;
}

export function ManageMem01Block2(props: ManageMem01Record) {
  const { payingValue = '', new30DaysValue = '', goingQuietValue = '', statPart } = props;
  const words = useWords();
  return (
    <StatTiles
      stats={[
        { label: words.statPaying, value: payingValue },
        { label: fmt(words.statNew0, statPart), value: new30DaysValue },
        {
          label: words.statGoingQuiet,
          value: goingQuietValue,
          tone: Number(goingQuietValue) > 0 ? 'red' : undefined,
        },
      ]}
    />
  );
}

export function ManageMem01Block3(props: ManageMem01Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Press feel="row" role="button" onPress={props.onBanner} style={[styles.banner, surfaceOf(c, false)]}>
      <InCardContext.Provider value>
        <KitIcon name="users" color={c.primary} />
        <View style={styles.words}>
          <Text weight="semibold" style={styles.line}>
            {props.div}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {words.mTheyAnsweredThe}
          </Text>
        </View>
        <Button variant="mini" title={words.actionReview} {...buttonOf(props, 'onReview')} />
      </InCardContext.Provider>
    </Press>
  );
}

export function ManageMem01Block4(props: ManageMem01Record) {
  const words = useWords();
  return (
    <ButtonRow>
      <Button
        small
        variant="secondary"
        kitIcon="link"
        title={words.actionInviteLink}
        {...buttonOf(props, 'onInviteLink')}
      />
      <Button
        small
        variant="secondary"
        kitIcon="phone"
        title={words.actionAddByPhone}
        {...buttonOf(props, 'onAddByPhone')}
      />
    </ButtonRow>
  );
}

export function ManageMem01Chips({ chip, chipCounts, onChip }: ManageMem01Record) {
  const words = useWords();
  const labels = [words.chipAll, words.chipPaying, words.chipExpiring, words.chipMuted, words.chipRemoved];
  return (
    <ChipRow>
      {labels.map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={at === chip}
          count={chipCounts?.[at]}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

export function ManageMem01End({ k, text }: EndItem) {
  if (k !== 'tag-red' && k !== 'tag-gold') return null;
  return <Tag tone={k === 'tag-red' ? 'danger' : 'gold'} label={text} />;
}

interface ManageMem01RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: MemberItem;
  onOpen?: (row: MemberItem) => void;
  photoSize?: number;
}

export function ManageMem01Row({ it, onOpen, photoSize = 40, ...row }: ManageMem01RowProps) {
  const { lead } = it;
  return (
    <Row
      leading={it.leadNode ?? (lead?.k === 'photo' ? <PersonPhoto {...lead} size={photoSize} /> : null)}
      title={it.text}
      meta={it.meta}
      right={
        <>
          {it.time ? <RowEnd time={it.time} /> : null}
          {it.ends?.map((end, at) => (
            <ManageMem01End key={at} {...end} />
          ))}
        </>
      }
      onPress={onOpen && (() => onOpen(it))}
      {...row}
    />
  );
}

export const ManageMem01Card = ({ rows1 = [], onOpen }: ManageMem01Record) => (
  <Card kind="list">
    {rows1.map((it, at) => (
      <ManageMem01Row key={it.key ?? at} {...{ it, onOpen }} />
    ))}
  </Card>
);

export const ManageMem01 = (props: ManageMem01Record) => (
  <Screen bar={<ManageMem01Header {...props} />}>
    <View style={styles.page}>
      <ManageMem01Block2 {...props} />
      <ManageMem01Block3 {...props} />
      <ManageMem01Block4 {...props} />
      <ManageMem01Chips {...props} />
      <ManageMem01Card {...props} />
    </View>
  </Screen>
);

export const manageMem01Demo: ManageMem01Record = {
  sub: 'Community · Riverside Runners',
  payingValue: '5',
  new30DaysValue: '3',
  goingQuietValue: '5',
  statPart: '30',
  div: '2 people want to join',
  chip: 0,
  chipCounts: [42, 5, 5, 1, 1],
  rows1: [
    {
      text: 'Neha Kulkarni',
      meta: '10K squad · renews on 4 Jan',
      time: '2 h',
      lead: { k: 'photo', name: 'Neha Kulkarni' },
    },
    {
      text: 'Dev Chaudhary',
      meta: 'Joined 3 Nov',
      time: '19 Dec',
      lead: { k: 'photo', name: 'Dev Chaudhary' },
    },
    {
      text: 'Rohit Shinde',
      meta: '10K squad · payment failed',
      lead: { k: 'photo', name: 'Rohit Shinde' },
      ends: [{ k: 'tag-red', text: 'Ends 2 Jan' }],
    },
    {
      text: 'Harpreet Singh',
      meta: 'Joined 12 Aug',
      lead: { k: 'photo', name: 'Harpreet Singh' },
      ends: [{ k: 'tag-gold', text: 'Muted' }],
    },
  ],
};

const styles = StyleSheet.create({
  page: { gap: 14 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 24,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { fontSize: 16, lineHeight: 21 },
});
