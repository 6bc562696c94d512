import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageMem04Record extends DesignButtons<'onEditMessage'>, Omit<RowCallbacks, 'onToggle'> {
  subPart?: string;
  onBack?: () => void;
  /** Days of quiet, as is `mPart`. */
  purposePart?: string;
  mPart?: string;
  /** The first name in the sample message. */
  mPart2?: string;
  /** The message that will really go out; it takes the sample's place. */
  message?: string;
  quietNowTitle?: string;
  quietNow?: readonly RowItem[];
}

export function ManageMem04Header({ subPart, onBack }: ManageMem04Record) {
  const words = useStrings().convStudioB.manageMem04;
  return <SubTop title={words.titleGoingQuiet} subtitle={fmt(words.subMembers0, subPart)} onBack={onBack} />;
}

export const ManageMem04Purpose = ({ purposePart }: ManageMem04Record) => (
  <PurposeLine text={fmt(useStrings().convStudioB.manageMem04.purposeMembersWhoHave, purposePart)} />
);

export function ManageMem04Card(props: ManageMem04Record) {
  const { c } = useTheme();
  const words = useStrings().convStudioB.manageMem04;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text variant="rowTitle" weight="bold" numberOfLines={1}>
            {words.hSendANudge}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {fmt(words.mAfter0Quiet, props.mPart)}
          </Text>
        </View>
        <View aria-hidden style={[styles.pill, { backgroundColor: c.primary }]}>
          <View style={styles.knob} />
        </View>
      </View>
      <Text variant="body">{props.message ?? fmt(words.mHi0This, props.mPart2)}</Text>
      <View style={styles.edit}>
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="edit"
          title={words.actionEditMessage}
          {...buttonOf(props, 'onEditMessage')}
        />
      </View>
    </Card>
  );
}

export const ManageMem04Row = ({ it, ...row }: { it: RowItem } & RowCallbacks & DesignRowLook) => (
  <DesignRow row={it} {...row} />
);

export const ManageMem04Section1 = ({
  quietNowTitle = '',
  quietNow = [],
  onOpen,
  onAction,
}: ManageMem04Record) => (
  <>
    <SectionLabel text={quietNowTitle} />
    <Card kind="list" divided>
      {quietNow.map((it, at) => (
        <ManageMem04Row key={it.key ?? at} wrap {...{ it, onOpen, onAction }} />
      ))}
    </Card>
  </>
);

export const ManageMem04 = (props: ManageMem04Record) => (
  <Screen bar={<ManageMem04Header {...props} />}>
    <ManageMem04Purpose {...props} />
    <ManageMem04Card {...props} />
    <ManageMem04Section1 {...props} />
  </Screen>
);

const demoRow = (name: string, meta: string): RowItem => ({
  text: name,
  meta,
  lead: { k: 'photo', name },
  action: { label: 'Message' },
});

export const manageMem04Demo: ManageMem04Record = {
  subPart: 'Riverside Runners',
  purposePart: '14',
  mPart: '14',
  mPart2: 'Asha',
  quietNowTitle: 'Quiet now · 3',
  quietNow: [
    demoRow('Asha Rao', 'Paid · quiet for 21 days'),
    demoRow('Rohit Jain', 'Free · quiet for 17 days · nudged'),
    demoRow('Tara Singh', 'Paid · quiet for 15 days'),
  ],
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  pill: { width: 44, height: 26, borderRadius: 13, padding: 3, alignItems: 'flex-end' },
  knob: { width: 20, height: 20, borderRadius: 10, backgroundColor: '#FFFFFF' },
  edit: { flexDirection: 'row' },
});
