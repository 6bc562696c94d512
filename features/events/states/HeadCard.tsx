import type { ReactNode } from 'react';
import { View } from 'react-native';

import { asInIndia, lastDayOf } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { dayWords } from '../calls/callWords';
import { dayRange } from '../finish/dayRange';
import { useLook } from '../finish/useLook';
import { tripDayCount } from '../trip';
import { SummaryCard } from './SummaryCard';

interface HeadCardProps {
  event: Event;
  communityId: string;
  tag: ReactNode;
  children?: ReactNode;
}

export function HeadCard({ event, communityId, tag, children }: HeadCardProps) {
  const { startsAt, endsAt, location, title, coverAssetId } = event;
  const cover = publicAssetUrl(coverAssetId);
  const look = useLook(communityId);
  const last = lastDayOf(startsAt, endsAt ?? startsAt);
  const days =
    tripDayCount(startsAt, last) > 1 ? dayRange(asInIndia(startsAt), asInIndia(last)) : dayWords(startsAt);
  const line = [days, location].filter(Boolean).join(' · ');
  return (
    <View style={{ marginTop: 8 }}>
      <SummaryCard cover={cover ?? look.cover} tag={tag} line={line} title={title}>
        {children}
      </SummaryCard>
    </View>
  );
}
