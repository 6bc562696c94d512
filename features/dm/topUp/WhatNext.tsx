import { View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { StepLine } from '@/kit/rows/StepLine';

interface WhatNextProps {
  cost: number;
  creatorName: string;
  hours: number;
}

/** What a paid question gets. */
export function WhatNext({ cost, creatorName, hours }: WhatNextProps) {
  const { dm } = useStrings();
  const first = firstName(creatorName);
  return (
    <View style={{ gap: 8 }}>
      <SectionLabel first text={dm.nextTitle} />
      <StepLine
        flushEnd
        steps={[
          { state: 'next', title: dm.nextSend(cost), meta: dm.nextSendMeta(first) },
          { state: 'next', title: dm.nextReply(first), meta: dm.nextReplyMeta(hours) },
          { state: 'next', title: dm.nextLate, meta: dm.nextLateMeta },
        ]}
      />
    </View>
  );
}
