import { StyleSheet } from 'react-native';

import { Press } from '@/kit/press/Press';

import type { HubBodyProps } from '../frame/hubBody';
import { HubMeta } from '../kit/text/HubHead';
import { HubSection } from '../kit/text/HubSection';
import { PollBlock, type PollBlockProps } from './PollBlock';

export interface PollData extends Omit<PollBlockProps, 'standalone'> {
  meta?: string | null;
}

export function PollChannel({ data: { meta, ...block } }: HubBodyProps<PollData>) {
  const line = <HubMeta text={meta} lines={1} />;
  return (
    <HubSection rule={false} gap={8}>
      <PollBlock {...block} standalone={false} />
      {meta && block.onSeeResults ? (
        <Press
          role="button"
          accessibilityLabel={meta}
          hitSlop={8}
          onPress={block.onSeeResults}
          style={styles.meta}
        >
          {line}
        </Press>
      ) : (
        line
      )}
    </HubSection>
  );
}

const styles = StyleSheet.create({ meta: { alignSelf: 'flex-start' } });
