import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { useWideKind } from '@/kit/layout/windowKind';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { toHref } from '../toHref';

interface EmptyNoteProps {
  title: string;
  body: string;
  action?: string;
  actionIcon?: KitIconName;
  onAction?: () => void;
  /** Above the title. */
  lead?: ReactNode;
}

/** What an empty page could hold, and how to begin. */
export function EmptyNote({ title, body, action, actionIcon = 'search', onAction, lead }: EmptyNoteProps) {
  const { c } = useTheme();
  const isPhone = useWideKind() === 'phone';
  return (
    <Card style={styles.card}>
      {lead}
      <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
        {title}
      </Text>
      <Text style={[typeStyle('body'), styles.body, { color: c.ink2 }]}>{body}</Text>
      {action && onAction ? (
        <View style={styles.action}>
          <Button full={isPhone} kitIcon={actionIcon} title={action} onPress={onAction} />
        </View>
      ) : null}
    </Card>
  );
}

/** Opens the page on which people find communities. */
export function useFindCommunities() {
  const router = useRouter();
  return () => router.push(toHref('/(app)/discover?tab=communities'));
}

const styles = StyleSheet.create({
  card: { marginTop: 8, gap: 0 },
  body: { marginTop: 6 },
  action: { marginTop: 14 },
});
