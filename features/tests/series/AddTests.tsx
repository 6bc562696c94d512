/*
 * Shows a modal page in which tests are picked and then added to one series in a single go. The
 * picked ids live in AddTests: TestPicks changes them, the bar's action counts them, and the
 * mutation passes them to the function from `useAddTests`. A call that resolves closes the window,
 * while one that throws skips that step and leaves the picks in place.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Test } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { showToast } from '@/kit/dialogs/showToast';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Stack } from '@/kit/page/Stack';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useTestsCtx } from '../frame/useTestsCtx';
import { ModalBar } from './bars';
import { TestPicks } from './TestPicks';
import { useAddTests } from './useAddTests';

interface AddTestsProps {
  productId: string;
  tests: readonly Test[];
  onNew: () => void;
  onClose: () => void;
}

/** Picks tests for a series that is there. */
export function AddTests({ productId, tests, onNew, onClose }: AddTestsProps) {
  const { c } = useTheme();
  const { communityId } = useTestsCtx();
  const { tests: words, common } = useStrings();
  // Ids of the picked tests. An empty list disables the action, so `addTests` is not called from
  // the bar with nothing to add.
  const [picked, setPicked] = useState<string[]>([]);
  const addTests = useAddTests(communityId);
  const column = useOneColumn();
  const paddingBottom = useSafeBottom() + 24;
  const add = useMutation({
    mutationFn: () => addTests(productId, picked),
    // A false `isWhole` comes from a call that resolved, so it lands here and not in an error
    // path: a toast tells of it, and the window closes all the same.
    onSuccess(isWhole) {
      if (!isWhole) showToast(words.notAdded, { tone: 'failed' });
      onClose();
    },
  });
  return (
    <ModalWindow open isPage label={words.addTest} animation="slide" onClose={onClose}>
      <View style={[styles.window, { backgroundColor: c.bg }]}>
        <ModalBar
          title={words.addTest}
          cancel={common.cancel}
          onCancel={onClose}
          action={words.addPicked(picked.length)}
          onAction={() => add.mutate()}
          actionDisabled={picked.length === 0 || add.isPending}
        />
        <ScrollView contentContainerStyle={[styles.body, column, { paddingBottom }]}>
          <Stack>
            <TestPicks tests={tests} picked={picked} onChange={setPicked} />
            <Button variant="secondary" kitIcon="plus" title={words.newTest} onPress={onNew} />
          </Stack>
        </ScrollView>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  body: { paddingHorizontal: pageX, paddingTop: 12 },
});
