/*
 * Draws the tools of a review with their verdicts, and the notes on prices and sponsorship. These
 * notes have two forms: small print inside the card in a list, or separate boxes from
 * `ReviewNotes` on the post's own page. The caller must pass `thread` and add `ReviewNotes`
 * together, or the notes would be missing or shown twice.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Verdict } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { BoldRuns } from '@/kit/text/BoldRuns';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import type { Review } from './reviewOf';

/**
 * The record covers the whole `Verdict` type, so a new verdict does not compile until it has a
 * tone here.
 */
const TONES: Record<Verdict, TagTone> = { pick: 'mint', good: 'soft', ok: 'line', skip: 'gold' };

/** The verdicts of a review. On the post's own page its notes stand apart, as `ReviewNotes`. */
export function ReviewCard({ review, thread = false }: { review: Review; thread?: boolean }) {
  const words = useStrings().nicheB.p25;
  // The position is part of each row's key because one tool may be listed twice, and the hairline
  // is skipped before the first row. With `thread` the card ends after the verdicts; otherwise the
  // small print follows.
  return (
    <View style={[styles.card, !thread && styles.below]}>
      {review.verdicts.map(({ tool, line, verdict }, at) => (
        <Fragment key={`${at} ${tool}`}>
          {at > 0 ? <Hair /> : null}
          <View style={styles.row}>
            <View style={styles.fill}>
              <Text style={styles.tool}>{tool}</Text>
              {line ? <Text variant="m">{line}</Text> : null}
            </View>
            <Tag label={words.verdicts[verdict]} tone={TONES[verdict]} style={styles.verdict} />
          </View>
        </Fragment>
      ))}
      {thread ? null : (
        <>
          <Hair />
          {review.priceNote ? (
            <SmallPrint icon="info" parts={['', words.pricesChange, ` ${review.priceNote}`]} />
          ) : null}
          {review.paid ? null : <SmallPrint icon="shield" parts={[words.notSponsored]} />}
        </>
      )}
    </View>
  );
}

/**
 * The icon stays beside the text, which takes the remaining width and wraps there.
 */
function SmallPrint({ icon, parts }: { icon: 'info' | 'shield'; parts: string[] }) {
  const { c } = useTheme();
  return (
    <View style={styles.note}>
      <KitIcon name={icon} size={16} color={c.meta} />
      <View style={styles.fill}>
        <BoldRuns parts={parts} />
      </View>
    </View>
  );
}

/**
 * Each note depends on its own condition. A paid review never gets the note about sponsorship,
 * while its price note still shows; this is the same rule as in the card's small print.
 */
export function ReviewNotes({ review }: { review: Review }) {
  const words = useStrings().nicheB.p25;
  return (
    <View style={styles.card}>
      {review.priceNote ? (
        <Note kitIcon="rupee">
          <BoldRuns parts={['', words.pricesChange, ` ${review.priceNote}`]} />
        </Note>
      ) : null}
      {review.paid ? null : (
        <Note kitIcon="info">
          <BoldRuns parts={[`${words.notSponsoredLead} `, words.adLabel, '.']} />
        </Note>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 9 },
  below: { marginTop: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tool: { ...typeStyle('row'), fontSize: fs.body },
  verdict: { alignSelf: 'center' },
  note: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
});
