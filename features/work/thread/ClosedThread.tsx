/*
 * Shows one row that says since when the thread runs, and keeps the messages out of the tree until
 * that row is pressed. One open flag drives the fold mark, the expanded state for screen readers
 * and whether RequestThread is mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Fold } from '@/kit/forms/Fold';
import { Row } from '@/kit/rows/Row';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { RequestThread } from './RequestThread';
import { weekdayDate } from './workTimes';

/** The thread of a request that is over: folded away until somebody wants to look something up. */
export function ClosedThread({ r }: { r: WorkRequest }) {
  const { c } = useTheme();
  const { page } = useStrings().work;
  // Closed on each mount; closing it again unmounts the thread, so state held inside it is lost.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      <Card kind="list">
        <Row
          title={page.thread}
          meta={page.threadSince(weekdayDate(r.createdAt))}
          aria-expanded={open}
          right={<Fold open={open} size="s" color={c.ink3} />}
          onPress={() => setOpen(!open)}
        />
      </Card>
      {open ? <RequestThread r={r} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: gap.block } });
