/*
 * Shows the chosen option in a form row and opens a sheet with all options when pressed. The
 * choice itself belongs to the caller, through `value` and `onPick`; only whether the sheet is
 * open is kept here.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { FormRow } from '../fields/FormRow';
import { SelectTile } from '../choices/SelectTile';
import { Sheet } from '../sheet/Sheet';

interface PickRowProps<Key extends string> {
  label: string;
  /**
   * Wider than Key on purpose of type: a value that matches no option is allowed and shows as
   * empty.
   */
  value: string | null | undefined;
  /**
   * Keys must be unique, as they find the chosen label and identify the tiles. An empty list
   * leaves the row unpressable.
   */
  options: readonly { key: Key; label: string; subtitle?: string }[];
  onPick: (key: Key) => void;
  trailing?: ReactNode;
  hint?: string;
}

/** A row of a form that opens its few options. */
export function PickRow<Key extends string>(props: PickRowProps<Key>) {
  const { label, value, options, onPick, trailing, hint } = props;
  const [isOpen, setOpen] = useState(false);
  const chosen = options.find((option) => option.key === value);
  return (
    <>
      <FormRow
        label={label}
        value={chosen?.label ?? ''}
        trailing={trailing}
        hint={hint}
        chevron={false}
        // The only one can still be to choose: a draft may have named another, which is gone.
        onPress={options.some(({ key }) => key !== value) ? () => setOpen(true) : undefined}
      />
      <Sheet open={isOpen} title={label} onClose={() => setOpen(false)}>
        <View role="radiogroup" style={{ gap: 8, paddingBottom: 16 }}>
          {options.map((option) => (
            <SelectTile
              key={option.key}
              selected={option.key === value}
              title={option.label}
              subtitle={option.subtitle}
              onPress={() => {
                // Runs for the option already selected as well, so onPick must bear the same key
                // again.
                onPick(option.key);
                setOpen(false);
              }}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}
