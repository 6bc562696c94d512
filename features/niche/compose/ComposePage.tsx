/*
 * Frames a writing page: the form scrolls in `ManagePage`, and the footer holds the last error
 * above one or two send buttons. A suspended community changes both at once, with a notice above
 * the form and a reason on each button. What the frame does not use itself is passed on to
 * `ManagePage`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Text } from '@/kit/text/Text';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

interface SendButton {
  title: string;
  onPress: () => void;
  loading?: boolean;
  disabled?: boolean;
  /**
   * A reason why sending is not possible now; null or absent means there is none.
   */
  whyNot?: string | null;
}

interface ComposePageProps {
  communityId: string;
  title: string;
  purpose?: string;
  right?: ReactNode;
  /** Why the last try failed; it stands by the button, where the writer looks. */
  error: string | null;
  /**
   * The main button stands last in the row, after `second` if there is one.
   */
  send: SendButton;
  /** Another way to send, beside the main one. */
  second?: SendButton;
  children: ReactNode;
}

/** The frame of the pages on which the team writes a post. */
export function ComposePage({ error, send, second, children, ...page }: ComposePageProps) {
  const { suspended } = useSuspended(page.communityId);
  const words = useStrings().suspended;
  // Spread after the button's own props, so the suspension replaces any other reason, such as an
  // empty post. When not suspended this is false, and spreading false adds nothing.
  const held = suspended && { whyNot: words.title };
  return (
    <ManagePage
      {...page}
      footer={
        <ActionBar>
          {error ? (
            <Text role="alert" variant="caption" tone="danger" style={styles.error}>
              {error}
            </Text>
          ) : null}
          <ButtonRow>
            {second ? <Button send variant="secondary" {...second} {...held} /> : null}
            <Button send {...send} {...held} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <View style={styles.form}>
        <SuspendedNotice communityId={page.communityId} />
        {children}
      </View>
    </ManagePage>
  );
}

const styles = StyleSheet.create({ form: { gap: 12 }, error: { marginBottom: 8, textAlign: 'center' } });
