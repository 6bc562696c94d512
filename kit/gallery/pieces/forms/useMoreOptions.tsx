/*
 * Keeps one open flag for the component that calls the hook and hands it back with a finished row
 * that flips it. A press on that row renders the calling component again, since the state lives
 * there. The flag starts closed and is lost when that component unmounts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';
import { Fold } from '../../../forms/Fold';

/** Puts the less common rows of a form away: the form draws `row`, and its further rows while `open`. */
export function useMoreOptions(summary?: string) {
  // Flipped through an updater, so two presses before the next render cancel out instead of both
  // setting the same value.
  const [open, setOpen] = useState(false);
  return {
    open,
    row: <MoreRow open={open} summary={summary} onPress={() => setOpen((was) => !was)} />,
  };
}

/**
 * Stands outside the hook on purpose: defined inside, it would be a new component type on each
 * render, and React would mount the row anew. The summary is also joined to the spoken label,
 * because that label is read in place of the texts within.
 */
function MoreRow({ open, summary, onPress }: { open: boolean; summary?: string; onPress: () => void }) {
  const { c } = useTheme();
  const { moreOptions } = useStrings().alertsForms;
  return (
    <Press
      role="button"
      feel="row"
      accessibilityState={{ expanded: open }}
      aria-label={summary ? `${moreOptions}: ${summary}` : moreOptions}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: c.inset }]}
    >
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{moreOptions}</Text>
        {summary ? <Text style={[typeStyle('meta'), { color: c.meta, marginTop: 2 }]}>{summary}</Text> : null}
      </View>
      <Fold open={open} size="s" color={c.ink3} />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  words: { flex: 1, minWidth: 0 },
});
