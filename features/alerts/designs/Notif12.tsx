/*
 * Draws the page for one type of alert from a plain record: header, purpose, a form of channels, a
 * note and a bar with a reset button. Notif12 spreads the same record into the blocks that need
 * data, and a block reads from it just the fields its type picks. No state is held here: switch
 * positions come in as props and changes leave through the callbacks. Fixed words come from the
 * locale strings; title, purpose, email and number come from the record.
 */
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type Switch = (on: boolean) => void;

export interface Notif12Record extends DesignButtons<'onResetToDefault'> {
  /** The type of alert, and what it tells. */
  title: string;
  purpose: string;
  onBack?: () => void;
  emailValue?: string;
  whatsAppOn?: boolean;
  /** The number that is written to. */
  whatsAppValue?: string;
  onToggleWhatsApp?: Switch;
  sMSOn?: boolean;
  onToggleSMS?: Switch;
  phoneNotificationsOn?: boolean;
  onTogglePhoneNotifications?: Switch;
}

const useWords = () => useStrings().convNotifs.notif12;

export const Notif12Header = ({ title, onBack }: Pick<Notif12Record, 'title' | 'onBack'>) => (
  <SubTop title={title} subtitle={useWords().subAlertsSettings} onBack={onBack} />
);

export const Notif12Purpose = ({ purpose }: Pick<Notif12Record, 'purpose'>) => <PurposeLine text={purpose} />;
// Runs once as the module loads, and has to stand below the const above: a const can't be read
// before its own line has run.
purposeBlock(Notif12Purpose);

/**
 * The in-app and email rows carry a lock in place of a switch, so the record has neither an
 * on-value nor a callback for them.
 */
export function Notif12Form(props: Omit<Notif12Record, 'title' | 'purpose'>) {
  const { c } = useTheme();
  const words = useWords();
  const lock = <KitIcon name="lock" size="s" color={c.ink3} />;
  // The default steps in for undefined alone: a record without sMSOn draws that switch as off. The
  // phone row is written out below because it also needs disabled, which this helper doesn't pass.
  const toggle = (label: string, on = false, onToggle?: Switch) => (
    <Toggle value={on} onValueChange={onToggle} accessibilityLabel={label} />
  );
  return (
    <FormCard>
      <FormRow chevron={false} label={words.labelInTheApp} value={words.valueAlwaysOn} trailing={lock} />
      <FormRow
        chevron={false}
        label={words.labelEmail}
        value={props.emailValue}
        hint={words.helpAlwaysOnFor}
        trailing={lock}
      />
      <FormRow
        chevron={false}
        label={words.labelWhatsApp}
        value={props.whatsAppValue}
        trailing={toggle(words.labelWhatsApp, props.whatsAppOn, props.onToggleWhatsApp)}
      />
      <FormRow
        chevron={false}
        label={words.labelSMS}
        value={words.valueOnlyIfWhatsApp}
        trailing={toggle(words.labelSMS, props.sMSOn, props.onToggleSMS)}
      />
      <FormRow
        chevron={false}
        label={words.labelPhoneNotifications}
        value={words.valueComingInA}
        trailing={
          <Toggle
            disabled
            value={props.phoneNotificationsOn ?? false}
            onValueChange={props.onTogglePhoneNotifications}
            accessibilityLabel={words.labelPhoneNotifications}
          />
        }
      />
    </FormCard>
  );
}

export const Notif12Note = () => <Note kitIcon="moon" text={useWords().noteMoneyThatWent} />;

/**
 * The spread comes last, so a variant or title from buttonOf would win over those written here.
 */
export const Notif12ActionBar = (props: DesignButtons<'onResetToDefault'>) => (
  <ActionBar>
    <Button
      variant="secondary"
      title={useWords().actionResetToDefault}
      {...buttonOf(props, 'onResetToDefault')}
    />
  </ActionBar>
);

/** How one type of alert reaches the person. */
export const Notif12 = (record: Notif12Record) => (
  <>
    <Notif12Header {...record} />
    <Notif12Purpose {...record} />
    <Notif12Form {...record} />
    <Notif12Note />
    <Notif12ActionBar {...record} />
  </>
);

export const notif12Demo: Notif12Record = {
  title: 'Payout failed',
  purpose: 'Tells you when your bank sends a payout back.',
  emailValue: 'meera@example.com',
  whatsAppOn: true,
  whatsAppValue: '+91 98••• ••210',
  sMSOn: true,
  phoneNotificationsOn: false,
};
