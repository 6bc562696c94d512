import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { BatchSession } from '@/contract/batches';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { sessionTime } from '../dateWords';
import type { BatchIds } from './batchCalls';

interface ClassesProps extends BatchIds {
  /** Newest first. */
  past: readonly BatchSession[];
  /** Earliest first, with those that were called off: somebody may be about to leave for one. */
  coming: readonly BatchSession[];
}

/** The last class and the next ones, each with its page; a press shows all. */
export function Classes({ communityId, batchId, past, coming }: ClassesProps) {
  const router = useRouter();
  const strings = useStrings();
  const words = strings.batches;
  const lang = useLocale();
  const [all, setAll] = useState(false);
  const held = past.filter(({ cancelledAt, draft }) => !cancelledAt && !draft);
  const shown = all ? [...held.toReversed(), ...coming] : [...held.slice(0, 1), ...coming.slice(0, 2)];
  if (shown.length === 0) return null;
  const hasMore = shown.length < held.length + coming.length;
  return (
    <Stack>
      <SectionLabel
        text={words.classes}
        {...(hasMore && { action: words.allClasses, onAction: () => setAll(true) })}
      />
      <Card kind="list" divided>
        {shown.map(({ id, startsAt, location, topic, fileCount, cancelledAt }) => (
          <Row
            key={id}
            chevron={!cancelledAt}
            right={cancelledAt ? <Tag label={words.run.cancelled} /> : null}
            wrap
            title={sessionTime({ startsAt, location }, strings, lang)}
            meta={[topic, fileCount > 0 && words.classFiles(fileCount)].filter(Boolean).join(' · ')}
            onPress={() => router.push(toHref(`/community/${communityId}/batches/${batchId}/sessions/${id}`))}
          />
        ))}
      </Card>
    </Stack>
  );
}
