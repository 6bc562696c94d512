import { StyleSheet } from 'react-native';

import { MutedNote } from '@/features/moderation/MutedNote';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import type { useSilence } from '../writing/useSilence';

interface SilenceLineProps {
  communityId: string;
  silence: NonNullable<ReturnType<typeof useSilence>>;
}

/** Stands in the place of a field that would refuse what is written. */
export function SilenceLine({ communityId, silence }: SilenceLineProps) {
  const { c } = useTheme();
  if (silence.why === 'muted')
    return <MutedNote communityId={communityId} until={silence.until} record={silence.record} />;
  if (silence.why === 'suspended') return <SuspendedNotice communityId={communityId} />;
  return <Text style={[typeStyle('meta'), styles.line, { color: c.meta }]}>{silence.text}</Text>;
}

const styles = StyleSheet.create({ line: { textAlign: 'center', paddingVertical: 14 } });
