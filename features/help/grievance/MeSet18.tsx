import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row, type RowProps } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export type MeSet18Item = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends'>;

export interface MeSet18Record extends DesignButtons<'onEmail' | 'onFileAGrievance'> {
  subPart?: string;
  onBack?: () => void;
  /** The year of the rules. */
  purposePart?: string;
  /** The officer's address. */
  m?: string;
  steps?: readonly StepItem[];
  onStep?: (at: number) => void;
  yourGrievancesTitle?: string;
  yourGrievances?: readonly MeSet18Item[];
  onOpen?: (item: MeSet18Item) => void;
  mPart?: string;
}

export function MeSet18Header({ subPart, onBack }: MeSet18Record) {
  const words = useStrings().convMeB.meSet18;
  return (
    <SubTop
      maxWidth={ONE_COLUMN_MAX}
      title={words.titleGrievanceOfficer}
      subtitle={fmt(words.subHelp0, subPart)}
      onBack={onBack}
    />
  );
}

export const MeSet18Purpose = ({ purposePart }: MeSet18Record) => (
  <PurposeLine text={fmt(useStrings().convMeB.meSet18.purposeForComplaintsUnder, purposePart)} />
);

export function MeSet18Card(props: MeSet18Record) {
  const { m, steps = [], onStep } = props;
  const { c, mode } = useTheme();
  const words = useStrings().convMeB.meSet18;
  const blue = TILE_TONES[mode].blue;
  return (
    <Card style={styles.card}>
      <View style={styles.officer}>
        <View style={[styles.tile, { backgroundColor: blue.tint }]}>
          <KitIcon name="shield" size={22} color={blue.ink} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('name'), { color: c.ink }]}>
            {words.hGrievanceOfficerZelmora}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {m}
          </Text>
        </View>
        <Button
          small
          variant="mini"
          miniTone="soft"
          full={false}
          title={words.actionEmail}
          {...buttonOf(props, 'onEmail')}
        />
      </View>
      <StepLine flushEnd steps={stepsOf(steps, onStep)} />
    </Card>
  );
}

export function MeSet18End({ k, text }: EndItem) {
  const { c } = useTheme();
  if (k !== 'tag-gold') return null;
  return (
    <View style={[styles.pill, { backgroundColor: c.gold.tint }]}>
      <Text numberOfLines={1} style={[typeStyle('caption'), styles.due, { color: c.gold.ink }]}>
        {text}
      </Text>
    </View>
  );
}

interface MeSet18RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'onPress'> {
  it: MeSet18Item;
  onOpen?: () => void;
}

export function MeSet18Row({ it, onOpen, ...row }: MeSet18RowProps) {
  const { text, meta, lead, leadNode, ends = [] } = it;
  return (
    <Row
      title={text}
      meta={meta}
      leading={
        leadNode ?? (lead?.k === 'tile' ? <KitTile icon={lead.icon} tone={lead.tone} size={36} /> : null)
      }
      right={ends.map((end, at) => (
        <MeSet18End key={at} {...end} />
      ))}
      {...row}
      onPress={onOpen}
    />
  );
}

export const MeSet18Section1 = ({ yourGrievancesTitle = '', yourGrievances = [], onOpen }: MeSet18Record) => (
  <>
    <SectionLabel text={yourGrievancesTitle} />
    <Card kind="list" divided>
      {yourGrievances.map((it, at) => (
        <MeSet18Row key={it.key ?? at} it={it} onOpen={onOpen && (() => onOpen(it))} />
      ))}
    </Card>
  </>
);

export const MeSet18Block5 = (props: MeSet18Record) => (
  <View style={styles.file}>
    <Button
      title={useStrings().convMeB.meSet18.actionFileAGrievance}
      {...buttonOf(props, 'onFileAGrievance')}
    />
  </View>
);

export function MeSet18Block6({ mPart }: MeSet18Record) {
  const { c } = useTheme();
  return (
    <Text style={[typeStyle('meta'), styles.faster, { color: c.meta }]}>
      {fmt(useStrings().convMeB.meSet18.mFasterForMost, mPart)}
    </Text>
  );
}

/** Who hears formal complaints, how they go, and the reader's own. */
export const MeSet18 = (props: MeSet18Record) => (
  <Screen bar={<MeSet18Header {...props} />} style={styles.page}>
    <MeSet18Purpose {...props} />
    <MeSet18Card {...props} />
    <MeSet18Section1 {...props} />
    <MeSet18Block5 {...props} />
    <MeSet18Block6 {...props} />
  </Screen>
);

export const meSet18Demo: MeSet18Record = {
  subPart: 'Complaints',
  purposePart: '2021',
  m: 'grievance@zelmora.app',
  steps: [
    { title: 'You file it', meta: 'Here or by email', state: 'next' },
    { title: 'We confirm it', meta: 'Within 24 hours', state: 'next' },
    { title: 'You get the decision', meta: 'Within 15 days', state: 'next' },
  ],
  yourGrievancesTitle: 'Your complaints · 1',
  yourGrievances: [
    {
      text: 'My post about the lake run was removed',
      meta: 'Confirmed on 2 Jun',
      lead: { k: 'tile', icon: 'flag', tone: 'gold' },
      ends: [{ k: 'tag-gold', text: 'By 17 Jun' }],
    },
  ],
  mPart: '48',
};

const styles = StyleSheet.create({
  page: { paddingTop: 12 },
  card: { gap: 18 },
  officer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
  pill: { paddingVertical: 4, paddingHorizontal: 10, borderRadius: 99 },
  due: { fontFamily: font.rn.extrabold },
  file: { marginTop: 20 },
  faster: { marginTop: 14, textAlign: 'center' },
});
