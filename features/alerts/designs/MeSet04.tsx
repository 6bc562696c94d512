/*
 * Draws the settings for phone notifications: a header, a line on their purpose, four switches, a
 * card of further rows and a closing note. MeSet04 spreads one record over the parts, and each
 * takes the fields that it knows. No part keeps state: values come in through the record and
 * changes go out through its handlers.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type Switch = (on: boolean) => void;
/**
 * Rows take just these fields of a RowItem, so a list made for other designs fits as long as it
 * has them.
 */
type SettingsRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode'>;

/**
 * Each switch is a pair of value and handler. The caller must pass the new value back in, or the
 * switch stays as it was.
 */
interface Switches {
  messagesAndRepliesOn?: boolean;
  onToggleMessagesAndReplies?: Switch;
  newPostsOn?: boolean;
  onToggleNewPosts?: Switch;
  ordersAndPaymentsOn?: boolean;
  onToggleOrdersAndPayments?: Switch;
  eventsAndRemindersOn?: boolean;
  onToggleEventsAndReminders?: Switch;
}

interface Rows {
  rows1?: readonly SettingsRow[];
  onOpen?: (row: SettingsRow) => void;
}

/**
 * Each field is optional: an empty record still draws the whole page, with the switches off and no
 * rows.
 */
export interface MeSet04Record extends Switches, Rows {
  onBack?: () => void;
}

const useWords = () => useStrings().convNotifs.meSet04;

export function MeSet04Header({ onBack }: Pick<MeSet04Record, 'onBack'>) {
  const words = useWords();
  return <SubTop title={words.titleNotifications} subtitle={words.subSettingsApp} onBack={onBack} />;
}

export const MeSet04Purpose = () => <PurposeLine text={useWords().purposePhoneAlertsFor} />;
// Runs once when the module loads, and has to stay below the constant, which cannot be read before
// its own line.
purposeBlock(MeSet04Purpose);

export function MeSet04Form(props: Switches) {
  const words = useWords();
  // A plain function, not a component, so it must not call hooks. A missing value counts as off,
  // and the words beside the switch follow the same flag: true gives valueOn, false or undefined
  // gives valueOff.
  const row = (label: string, hint: string, on = false, onToggle?: Switch) => (
    <SwitchFormRow
      label={label}
      value={on ? words.valueOn : words.valueOff}
      hint={hint}
      on={on}
      onToggle={onToggle}
    />
  );
  return (
    <FormCard>
      {row(
        words.labelMessagesAndReplies,
        words.helpChatsWithCreators,
        props.messagesAndRepliesOn,
        props.onToggleMessagesAndReplies,
      )}
      {row(words.labelNewPosts, words.helpPostsAndChannel, props.newPostsOn, props.onToggleNewPosts)}
      {row(
        words.labelOrdersAndPayments,
        words.helpReceiptsRefundsAnd,
        props.ordersAndPaymentsOn,
        props.onToggleOrdersAndPayments,
      )}
      {row(
        words.labelEventsAndReminders,
        words.helpSessionsBookingsCourse,
        props.eventsAndRemindersOn,
        props.onToggleEventsAndReminders,
      )}
    </FormCard>
  );
}

export function MeSet04Row({ it, onOpen }: { it: SettingsRow; onOpen?: () => void }) {
  const { c } = useTheme();
  const { text, meta, lead, leadNode } = it;
  // False when there is no lead or it is not a tile; React then draws nothing in its place. A
  // leadNode goes before the icon, which takes the theme's primary colour, not the tone of the
  // lead.
  const icon = lead?.k === 'tile' && lead.icon;
  return (
    <Row
      chevron
      leading={leadNode ?? (icon && <KitIcon name={icon} size={22} color={c.primary} />)}
      title={text}
      meta={meta}
      onPress={onOpen}
    />
  );
}

/**
 * Rows without a key are keyed by their place, which suits a list whose order stays fixed. Without
 * onOpen each row gets undefined, not a function that does nothing.
 */
export const MeSet04Card = ({ rows1 = [], onOpen }: Rows) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <MeSet04Row key={row.key ?? at} it={row} onOpen={onOpen && (() => onOpen(row))} />
    ))}
  </Card>
);

export function MeSet04Note() {
  const words = useWords();
  return <Note kitIcon="shield" title={words.noteTitleAlwaysOn} text={words.noteMoneyAndAccount} />;
}

/** What the phone tells the person about. */
export const MeSet04 = (record: MeSet04Record) => (
  <>
    <MeSet04Header {...record} />
    <MeSet04Purpose />
    <MeSet04Form {...record} />
    <MeSet04Card {...record} />
    <MeSet04Note />
  </>
);

/**
 * Three switches on and one off show both states. The rows have no key, so they are keyed 0 and 1,
 * and with no handlers given a press changes nothing.
 */
export const meSet04Demo: MeSet04Record = {
  messagesAndRepliesOn: true,
  newPostsOn: true,
  ordersAndPaymentsOn: true,
  eventsAndRemindersOn: false,
  rows1: [
    {
      text: 'Quiet hours',
      meta: '10 pm to 7 am · 3 communities',
      lead: { k: 'tile', icon: 'moon', tone: 'violet' },
    },
    {
      text: 'One alert at a time',
      meta: 'Push, WhatsApp, SMS or email',
      lead: { k: 'tile', icon: 'sliders', tone: 'blue' },
    },
  ],
};
