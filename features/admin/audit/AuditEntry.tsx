/*
 * Draws a page for one log row: a bar with the way back and the sentence of who did what, a card
 * with photo, date and age, and a card of labelled values. Nothing is fetched here: AuditLog hands
 * over the row, its wording and the way back, so the row is shown as it was when pressed. Optional
 * values bring a Field only when they are filled, and each entry of the metadata gets one under
 * its own raw key.
 */
import { StyleSheet, View } from 'react-native';

import type { AuditRow } from '@/contract/audit';
import { useTimely } from '@/core/clock/useTimely';
import { shortDate } from '@/core/format/shortDate';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { BackDisc } from '@/kit/buttons/BackDisc';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';

interface AuditEntryProps {
  row: AuditRow;
  /**
   * The system's word when the row has no actor name. The actor Field reads the row itself and
   * falls back to `actorKind` instead.
   */
  who: string;
  /**
   * Already worded for reading. The raw code is still shown from `row.action` in the second card.
   */
  action: string;
  /** The height of the phone's status bar. */
  topInset: number;
  onBack: () => void;
}

export const Field = ({ label, value }: { label: string; value: string }) => (
  <View style={{ gap: 2 }}>
    <Text variant="overline" tone="meta">
      {label}
    </Text>
    <Text variant="body">{value}</Text>
  </View>
);

/**
 * String() would turn an object into "[object Object]", so { a: 1 } is shown as {"a":1}. Strings,
 * numbers and booleans read as they are, and null reads "null".
 */
const asText = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);

/** All that is known about one line of the log. */
export function AuditEntry({ row, who, action, topInset, onBack }: AuditEntryProps) {
  const { common, growth } = useStrings();
  const words = growth.audit;
  const { fields } = words;
  const title = `${who} ${action}`;
  // The present moment is handed in by useTimely, so timeAgo does not read a clock of its own
  // here.
  const age = useTimely((now) => timeAgo(row.createdAt, now));
  return (
    <Screen
      blooms={false}
      bar={
        <View style={[styles.top, { marginTop: topInset }]}>
          <Press feel="round" role="button" aria-label={common.back} onPress={onBack}>
            <BackDisc />
          </Press>
          <Text role="heading" variant="rowTitle" weight="bold" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </View>
      }
    >
      <Stack>
        <Card style={styles.who}>
          <PersonPhoto name={who} size={44} />
          <Text variant="caption" tone="meta" style={styles.title}>
            {`${shortDate(row.createdAt)} · ${age}`}
          </Text>
          {/payout|session/.test(row.action) ? <Tag tone="line" label={words.security} /> : null}
        </Card>
        <Card style={{ gap: 14 }}>
          <Field label={fields.action} value={row.action} />
          <Field label={fields.actor} value={row.actorName || row.actorKind} />
          {row.subject ? (
            <Field label={row.targetKind?.replaceAll('_', ' ') ?? fields.about} value={row.subject} />
          ) : null}
          {row.reason ? <Field label={fields.reason} value={row.reason} /> : null}
          {Object.entries(row.metadata).map(([key, value]) => (
            <Field key={key} label={key} value={asText(value)} />
          ))}
        </Card>
      </Stack>
    </Screen>
  );
}

/**
 * `title` serves both the bar's sentence and the caption beside the photo: with minWidth 0 a long
 * text shrinks within its row instead of pushing its neighbours out.
 */
const styles = StyleSheet.create({
  top: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: pageX },
  title: { flex: 1, minWidth: 0 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
