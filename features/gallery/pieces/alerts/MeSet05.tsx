/*
 * Draws a settings screen for quiet hours: a switch with the two times that bound it, then a list
 * of communities whose rows may carry a switch of their own. One record feeds the screen; MeSet05
 * spreads it into the parts that take props, and each part picks out the fields it needs. No part
 * keeps state, so a press only calls the record's callback and the new values must come back
 * through the record. Labels come from useStrings, while the times, the community names and the
 * section title come with the record.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import type { RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

/**
 * A boolean toggle gives the row a switch, and false means a switch that is off. With null or no
 * value the row has no switch.
 */
type QuietRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode'> & { toggle?: boolean | null };

interface Hours {
  /** The hours in words. */
  meta?: string;
  quietHoursOn?: boolean;
  onToggleQuietHours?: (on: boolean) => void;
  fromValue?: string;
  onChangeFrom?: () => void;
  untilValue?: string;
  onChangeUntil?: () => void;
}

interface Communities {
  inTheseCommunitiesTitle: string;
  inTheseCommunities?: readonly QuietRow[];
  onOpen?: (row: QuietRow) => void;
  onToggle?: (row: QuietRow, on: boolean) => void;
}

export interface MeSet05Record extends Hours, Communities {
  onBack?: () => void;
}

const useWords = () => useStrings().convNotifs.meSet05;

export function MeSet05Header({ onBack }: Pick<MeSet05Record, 'onBack'>) {
  const words = useWords();
  return <SubTop title={words.titleQuietHours} subtitle={words.subNotificationsSettings} onBack={onBack} />;
}

export const MeSet05Purpose = () => <PurposeLine text={useWords().purposeCreatorAlertsWait} />;
// Runs once, when the module loads, and hands over the component itself, not a rendered element.
purposeBlock(MeSet05Purpose);

export function MeSet05Form(props: Hours) {
  // A missing flag counts as off. The rows for the two times are drawn in either state.
  const { meta, quietHoursOn = false, onToggleQuietHours } = props;
  const words = useWords();
  // A plain function called during render, not a component, so it must not call hooks. The value
  // is shown as it was passed, with no parsing, and the press sits on the button, not on the row.
  const time = (label: string, value?: string, onChange?: () => void) => (
    <Row
      title={label}
      meta={value}
      right={
        <Button variant="mini" miniTone="soft" on="card" title={words.actionChange} onPress={onChange} />
      }
    />
  );
  return (
    <Card kind="list">
      <Row
        title={words.titleQuietHours}
        meta={meta}
        right={
          <Toggle
            value={quietHoursOn}
            onValueChange={onToggleQuietHours}
            accessibilityLabel={words.titleQuietHours}
          />
        }
      />
      {time(words.labelFrom, props.fromValue, props.onChangeFrom)}
      {time(words.labelUntil, props.untilValue, props.onChangeUntil)}
    </Card>
  );
}

interface MeSet05RowProps {
  it: QuietRow;
  onOpen?: () => void;
  onToggle?: (on: boolean) => void;
}

export function MeSet05Row({ it, onOpen, onToggle }: MeSet05RowProps) {
  const { text, meta, toggle, lead, leadNode } = it;
  // leadNode wins when it is set. Otherwise a lead of kind 'logo' is drawn at size 40, and another
  // kind of lead, or none, leaves the slot empty.
  return (
    <Row
      leading={leadNode ?? (lead?.k === 'logo' && <Logo name={lead.name} uri={lead.uri} size={40} />)}
      title={text}
      meta={meta}
      right={
        typeof toggle === 'boolean' ? (
          <Toggle value={toggle} onValueChange={onToggle} accessibilityLabel={text} />
        ) : null
      }
      onPress={onOpen}
    />
  );
}

export const MeSet05Section1 = (props: Communities) => {
  const { inTheseCommunitiesTitle, inTheseCommunities = [], onOpen, onToggle } = props;
  // The callbacks are wrapped so that they bring their row along, but only if the caller gave
  // them: a missing onOpen stays undefined and does not turn into a function that does nothing.
  // Rows without a key fall back to their place in the list.
  return (
    <>
      <SectionLabel text={inTheseCommunitiesTitle} />
      <Card kind="list">
        {inTheseCommunities.map((row, at) => (
          <MeSet05Row
            key={row.key ?? at}
            it={row}
            onOpen={onOpen && (() => onOpen(row))}
            onToggle={onToggle && ((on) => onToggle(row, on))}
          />
        ))}
      </Card>
    </>
  );
};

/** The hours at night in which alerts wait. */
export const MeSet05 = (record: MeSet05Record) => (
  <>
    <MeSet05Header {...record} />
    <MeSet05Purpose />
    <MeSet05Form {...record} />
    <MeSet05Section1 {...record} />
  </>
);

/**
 * Without "as const", k would widen to string and no longer fit the lead type that asks for
 * 'logo'. The name serves twice, as the row's text and as the logo's name.
 */
const logo = (name: string, key: string) =>
  ({ text: name, lead: { k: 'logo', name, uri: `/v1/public/assets/${key}` } }) as const;

/**
 * The last community has toggle false, so it shows a switch that is off.
 */
export const meSet05Demo: MeSet05Record = {
  meta: '10:00 pm to 7:00 am',
  quietHoursOn: true,
  fromValue: '10:00 pm',
  untilValue: '7:00 am',
  inTheseCommunitiesTitle: 'In these communities',
  inTheseCommunities: [
    {
      ...logo('Riverside Runners', 'e959a02d-e5b1-55b4-a6b5-e33851861d32'),
      meta: 'Held overnight',
      toggle: true,
    },
    {
      ...logo('Chalk & Talk Maths', '3eb0eb99-1a06-5550-a4b6-800c8e3ae152'),
      meta: 'Held overnight',
      toggle: true,
    },
    {
      ...logo('Tadka Table', '26fa6817-d4be-5495-aaec-8b1a43862917'),
      meta: 'Rings at any time',
      toggle: false,
    },
  ],
};
