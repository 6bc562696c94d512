/*
 * Lays out a moderation overview: a header, a purpose line and three titled lists for held posts,
 * member reports and the viewer's role. Each exported part takes the same record and picks the
 * fields it needs, so the parts can be used alone or together through `ManageSafe11`. Item
 * callbacks travel from the record through `Rows`, which binds each one to its item, down to the
 * row and its button.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { TabTop } from '@/kit/top/TabTop';

export type ManageSafe11Item = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action'>;
type OnItem = (item: ManageSafe11Item) => void;

/**
 * All fields are optional: a missing title becomes an empty string and a missing list an empty
 * card.
 */
export interface ManageSafe11Record {
  onHeaderSliders?: () => void;
  purpose?: string;
  heldTitle?: string;
  held?: readonly ManageSafe11Item[];
  reportedByMembersTitle?: string;
  reportedByMembers?: readonly ManageSafe11Item[];
  yourRoleTitle?: string;
  yourRole?: readonly ManageSafe11Item[];
  /**
   * One handler serves all three lists and receives just the item, so the caller has to tell from
   * the item which list it came from.
   */
  onOpen?: OnItem;
  onAction?: OnItem;
}

/**
 * Without `onHeaderSliders` the button is not drawn at all.
 */
export function ManageSafe11Header({ onHeaderSliders }: ManageSafe11Record) {
  const words = useStrings().convModeration.manageSafe11;
  return (
    <TabTop
      title={words.titleModeration}
      right={
        onHeaderSliders && (
          <TopButton kitIcon="sliders" label={words.labelOpenSafety} onPress={onHeaderSliders} />
        )
      }
    />
  );
}

export const ManageSafe11Purpose = ({ purpose = '' }: ManageSafe11Record) => <PurposeLine text={purpose} />;

/**
 * `onPress` is omitted from the accepted row props because `onOpen` takes its place.
 */
interface ManageSafe11RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: ManageSafe11Item;
  onOpen?: () => void;
  onAction?: () => void;
}

/** Whatever else it is given takes the place of the row's own. */
export function ManageSafe11Row({ it, onOpen, onAction, ...row }: ManageSafe11RowProps) {
  const { text, meta, lead, leadNode, action } = it;
  // `leadNode` wins over `lead`, and a `lead` of a kind other than photo draws nothing. `row` is
  // spread last so that a caller can replace any prop set before it.
  return (
    <Row
      leading={leadNode ?? (lead?.k === 'photo' ? <PersonPhoto {...lead} size={40} /> : null)}
      title={text}
      meta={meta}
      right={
        action && (
          <Button
            variant="mini"
            on="card"
            miniTone={action.primary ? 'p' : 'soft'}
            title={action.label}
            onPress={onAction}
          />
        )
      }
      onPress={onOpen}
      {...row}
    />
  );
}

interface RowsProps {
  rows?: readonly ManageSafe11Item[];
  onOpen?: OnItem;
  onAction?: OnItem;
}

/**
 * A missing handler is passed on as undefined instead of being wrapped, so the row does not get a
 * press handler that does nothing. Items without a `key` fall back to their position, which ties a
 * row to its place and not its item when the list is reordered.
 */
const Rows = ({ rows = [], onOpen, onAction }: RowsProps) => (
  <Card kind="list" divided>
    {rows.map((it, at) => (
      <ManageSafe11Row
        key={it.key ?? at}
        it={it}
        onOpen={onOpen && (() => onOpen(it))}
        onAction={onAction && (() => onAction(it))}
      />
    ))}
  </Card>
);

export const ManageSafe11Section1 = ({ heldTitle = '', held, ...on }: ManageSafe11Record) => (
  <>
    <SectionLabel first text={heldTitle} />
    <Rows rows={held} onOpen={on.onOpen} onAction={on.onAction} />
  </>
);

export const ManageSafe11Section2 = (props: ManageSafe11Record) => (
  <>
    <SectionLabel text={props.reportedByMembersTitle ?? ''} />
    <Rows rows={props.reportedByMembers} onOpen={props.onOpen} onAction={props.onAction} />
  </>
);

/**
 * Passes no `onAction`, so rows here can be opened but report no action.
 */
export const ManageSafe11Section3 = ({ yourRoleTitle = '', yourRole, onOpen }: ManageSafe11Record) => (
  <>
    <SectionLabel text={yourRoleTitle} />
    <Rows rows={yourRole} onOpen={onOpen} />
  </>
);

export const ManageSafe11 = (props: ManageSafe11Record) => (
  <Screen>
    <ManageSafe11Header {...props} />
    <ManageSafe11Purpose {...props} />
    <ManageSafe11Section1 {...props} />
    <ManageSafe11Section2 {...props} />
    <ManageSafe11Section3 {...props} />
  </Screen>
);

/**
 * Builds a sample item. Without a label the spread adds nothing, so `action` is absent and the row
 * has no button; with "Look" it becomes a soft button, and with `primary` true a primary one.
 */
const row = (name: string, meta: string, label?: string, primary = false): ManageSafe11Item => ({
  text: name,
  meta,
  lead: { k: 'photo', name },
  ...(label && { action: { label, primary } }),
});

/**
 * The empty slider handler is there to make the header button appear in the sample.
 */
export const manageSafe11Demo: ManageSafe11Record = {
  onHeaderSliders: () => undefined,
  purpose: 'You help Meera look after Riverside Runners.',
  heldTitle: '2 held posts',
  held: [
    row('Dev Chaudhary', 'First 5K · “call him on 98220 …”', 'Review', true),
    row('Shabnam Ansari', 'First 5K · a phone number', 'Review', true),
  ],
  reportedByMembersTitle: '2 reports',
  reportedByMembers: [
    row('Dev Chaudhary', 'Spam, three times', 'Look'),
    row('First 5K', '“That is not kind”', 'Look'),
  ],
  yourRoleTitle: 'Your role',
  yourRole: [row('Meera Joshi', 'Moderator · members and posts, no orders')],
};
