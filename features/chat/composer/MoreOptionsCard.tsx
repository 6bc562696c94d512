import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useTheme } from '@/kit/theme/useTheme';
import { Toggle } from '@/kit/choices/Toggle';

import type { MessageOptions } from './MessageOptions';
import { PickChip } from './PickChip';

interface MoreOptionsCardProps {
  options: MessageOptions;
  onChange: (options: MessageOptions) => void;
  groupCommentsDefault: boolean;
  canPin?: boolean;
  open: boolean;
  onToggle: () => void;
}

/** How the next message goes out: its comments, its alert, its pin, and when it leaves the chat. */
export function MoreOptionsCard(props: MoreOptionsCardProps) {
  const { options, onChange, groupCommentsDefault, canPin = false, open, onToggle } = props;
  const { c } = useTheme();
  const { feed } = useStrings();
  const { comments = groupCommentsDefault, silent, pin, archiveHours } = options;
  const set = (changes: Partial<MessageOptions>) => onChange({ ...options, ...changes });
  const setComments = (on: boolean) => set({ comments: on === groupCommentsDefault ? undefined : on });
  const toggle = (label: string, value: boolean, onValueChange: (on: boolean) => void) => (
    <Toggle value={value} onValueChange={onValueChange} accessibilityLabel={label} />
  );
  return (
    <FormCard>
      <FormRow
        label={feed.moreOptions}
        value={[feed.allowComments, feed.silent, canPin && feed.pinAfter, feed.archiveAfter]
          .filter(Boolean)
          .join(' · ')}
        chevron={false}
        onPress={onToggle}
        trailing={<KitIcon name={open ? 'chevUp' : 'chevDown'} size="s" color={c.ink3} />}
      />
      {open ? (
        <FormRow
          label={feed.allowComments}
          value={feed.commentsDefault(groupCommentsDefault)}
          trailing={toggle(feed.allowComments, comments, setComments)}
        />
      ) : null}
      {open ? (
        <FormRow
          label={feed.silent}
          value={feed.silentHint}
          trailing={toggle(feed.silent, silent, (on) => set({ silent: on }))}
        />
      ) : null}
      {open && canPin ? (
        <FormRow label={feed.pinAfter} trailing={toggle(feed.pinAfter, pin, (on) => set({ pin: on }))} />
      ) : null}
      {open ? (
        <FormRow label={feed.archiveAfter} optional hint={feed.archiveHint}>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 }}>
            {feed.archiveChoices.map(({ hours, label }) => (
              <PickChip
                key={hours}
                on="card"
                label={label}
                selected={hours === archiveHours}
                onPress={() => set({ archiveHours: hours })}
              />
            ))}
            <PickChip
              on="card"
              label={feed.archiveNever}
              selected={!archiveHours}
              onPress={() => set({ archiveHours: undefined })}
            />
          </View>
        </FormRow>
      ) : null}
    </FormCard>
  );
}
