/*
 * Shows a short list of reasons and files a report with a single tap on one of them. `target` both
 * opens the sheet and says what is reported; null closes it. Reasons does the sending and keeps
 * the state of the attempt. On success it calls `onClose` first and then `onReported` with the
 * report's id.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { reportCategoryOf } from '@/core/prefetch/reportCategoryOf';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';

import { fileReport } from './reports';

/**
 * Both parts go into the report unchanged, as `targetKind` and `targetId`.
 */
export interface ReportTarget {
  kind: string;
  id: string;
}

interface ReportSheetProps {
  target: ReportTarget | null;
  onClose: () => void;
  onReported: (childSafety: boolean, reportId: string) => void;
  /** Below the reasons: what helps without a report. */
  children?: ReactNode;
}

/**
 * The keys are the reasons on offer, in the order in which they are shown. Each needs its words
 * under the same key in `postActs.reasons`.
 */
const ICONS: Record<'child' | 'scam' | 'spam' | 'hurtful' | 'other', KitIconName> = {
  child: 'alert',
  scam: 'lock',
  spam: 'filter',
  hurtful: 'chat',
  other: 'flag',
};

/** Why something is reported. A report can be taken back, so that one tap is enough. */
export function ReportSheet({ target, onClose, onReported, children }: ReportSheetProps) {
  const { postActs } = useStrings();
  return (
    <Sheet
      open={target !== null}
      onClose={onClose}
      title={postActs.reportTitle}
      subtitle={postActs.reportBody}
    >
      {target ? <Reasons key={target.id} {...{ target, onClose, onReported }} /> : null}
      {children}
    </Sheet>
  );
}

/**
 * Keyed by the target's id, so that another target starts without the error or the disabled rows
 * of the last one.
 */
function Reasons({ target, onClose, onReported }: ReportSheetProps & { target: ReportTarget }) {
  const client = useQueryClient();
  const { postActs } = useStrings();
  const explain = useErrorText();
  const [isSending, setSending] = useState(false);
  const [error, setError] = useState<string | null>(null);

  async function send(reason: string) {
    // A reason that has no category still goes out, as “other”.
    const category = reportCategoryOf(reason) ?? 'other';
    // Disables the rows, so that a second tap doesn't file a second report.
    setSending(true);
    setError(null);
    try {
      const id = await fileReport(client, { targetKind: target.kind, targetId: target.id, category });
      onClose();
      onReported(category === 'child_safety', id);
    } catch (failure) {
      setError(explain(failure as Error));
      // Only a failure frees the rows for another try; after a success they stay disabled while
      // the sheet closes.
      setSending(false);
    }
  }
  return (
    <View style={{ gap: 12 }}>
      <SheetList
        items={Object.entries(ICONS).map(([reason, icon]) => ({
          ...postActs.reasons[reason as keyof typeof ICONS],
          key: reason,
          icon,
          disabled: isSending,
          onPress: () => void send(reason),
        }))}
      />
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {error}
        </Text>
      ) : null}
    </View>
  );
}
