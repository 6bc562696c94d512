import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { stepsOf } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row, type RowProps } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { SubTop } from '@/kit/top/SubTop';

type GroupItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'action' | 'lead' | 'leadNode'>;

export interface ManageSet08Record {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly GroupItem[];
  onOpen?: (row: GroupItem) => void;
  onAction?: (row: GroupItem) => void;
  steps?: readonly StepItem[];
  onStep?: (index: number) => void;
}

interface RowInput extends Partial<Omit<RowProps, 'onPress'>> {
  it: GroupItem;
  onOpen?: () => void;
  onAction?: () => void;
  onToggle?: unknown;
  onStep?: unknown;
}

const useWords = () => useStrings().convStudioB.manageSet08;

export function ManageSet08Header({ subPart, onBack }: ManageSet08Record) {
  const words = useWords();
  return <SubTop title={words.titlePaidGroups} subtitle={fmt(words.subSettings0, subPart)} onBack={onBack} />;
}

export const ManageSet08Purpose = () => <PurposeLine text={useWords().purposeTheseStarterGroups} />;

export function ManageSet08Row({ it, onOpen, onAction, onToggle: _toggle, onStep: _step, ...row }: RowInput) {
  const { lead, action } = it;
  return (
    <Row
      leading={it.leadNode ?? (lead?.k === 'mark' ? <GroupMark {...lead} size={40} /> : null)}
      title={it.text}
      meta={it.meta}
      right={
        action ? (
          <Button
            variant="mini"
            on="card"
            miniTone={action.primary ? 'p' : 'soft'}
            title={action.label}
            accessibilityLabel={`${action.label}, ${it.text}`}
            onPress={onAction}
          />
        ) : null
      }
      onPress={onOpen}
      {...row}
    />
  );
}

export const ManageSet08Card = ({ rows1, onOpen, onAction }: ManageSet08Record) => (
  <Card kind="list">
    {rows1?.map((it, at) => (
      <ManageSet08Row
        key={it.key ?? at}
        it={it}
        onOpen={onOpen && (() => onOpen(it))}
        onAction={onAction && (() => onAction(it))}
      />
    ))}
  </Card>
);

export const ManageSet08Section1 = ({ steps = [], onStep }: ManageSet08Record) => (
  <>
    <SectionLabel text={useWords().sectionWhyTheyWait} />
    <Card>
      <StepLine steps={stepsOf(steps, onStep)} flushEnd />
    </Card>
  </>
);

export const ManageSet08 = (props: ManageSet08Record) => (
  <Screen bar={<ManageSet08Header {...props} />}>
    <Stack>
      <ManageSet08Purpose />
      <ManageSet08Card {...props} />
      <ManageSet08Section1 {...props} />
    </Stack>
  </Screen>
);

export const manageSet08Demo: ManageSet08Record = {
  subPart: 'Monsoon Readers',
  rows1: [
    {
      text: 'Inner circle',
      meta: 'Free now · ₹199 a month later',
      action: { label: 'Switch on', primary: true },
      lead: { k: 'mark', name: 'Inner circle', letters: 'IC', tone: 'violet' },
    },
    {
      text: 'Writers’ room',
      meta: 'Free now · ₹349 a month later',
      action: { label: 'Switch on', primary: true },
      lead: { k: 'mark', name: 'Writers’ room', letters: 'WR', tone: 'teal' },
    },
  ],
  steps: [
    { title: 'Your topic was set up', meta: 'On 2 July', state: 'done', mark: 'check' },
    { title: 'You were verified', meta: 'On 5 July', state: 'done', mark: 'check' },
    { title: 'Switch them on', meta: 'Members pay from then on', state: 'now' },
  ],
};
