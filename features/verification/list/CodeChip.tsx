/*
 * Copies a code to the clipboard and confirms it with a toast. The logic sits in the `useCopyCode`
 * hook, apart from `CodeChip`, so another control can copy in the same way with its own look.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Copies the code, and says so each time. */
export function useCopyCode(code: string | undefined) {
  const { codeCopied } = useStrings().manageTab.verify;
  // Turns true at the first successful copy and stays so while the component is mounted; later
  // copies are confirmed by the toast alone.
  const [copied, setCopied] = useState(false);
  async function copy() {
    // A missing or empty code, or a copy that did not succeed, ends here, so neither the check
    // icon nor the toast claims a copy that was not made.
    if (!code || !(await copyText(code))) return;
    setCopied(true);
    showToast(codeCopied, { icon: 'check' });
  }
  return { copied, copy: () => void copy() };
}

/** A code that a press copies. */
export function CodeChip({ code }: { code: string }) {
  const { c } = useTheme();
  const { copyCode } = useStrings().manageTab.verify;
  const { copied, copy } = useCopyCode(code);
  // The chip is at least 36 high, and a `hitSlop` of 6 on each side makes the touch area at least
  // 48.
  return (
    <Press
      role="button"
      aria-label={copyCode}
      onPress={copy}
      hitSlop={6}
      style={[styles.chip, { backgroundColor: c.primarySoft }]}
    >
      <Text weight="bold" style={[typeStyle('meta'), { color: c.primaryStrong }]}>
        {code}
      </Text>
      <KitIcon name={copied ? 'check' : 'copy'} size={16} color={c.primaryStrong} />
    </Press>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
  },
});
