/*
 * Shows a creator's photo and name with the first line of their public tagline. The tick stands
 * once at most: beside the name, or at the row's end when there is a label.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { publicCreatorQuery } from '@/auth/community/publicCommunity';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface CreatorPhotoRowProps {
  name: string;
  handle: string | null;
  photo: string | null;
  verified: boolean;
  /** Stands at the row's end, and takes the tick with it. */
  label?: string;
}

export function CreatorPhotoRow({ name, handle, photo, verified, label }: CreatorPhotoRowProps) {
  // The tagline counts as fresh for 300,000 ms, five minutes, so reopening the page within that
  // time need not fetch it again.
  const bio = useQuery({ ...publicCreatorQuery(handle ?? undefined), staleTime: 300_000 }).data?.tagline;
  // "Coach\nSpeaker" gives "Coach". A missing tagline or a blank first line draws no text, and the
  // name stands alone.
  const line = bio?.split('\n')[0]?.trim();
  return (
    <Card style={styles.row}>
      <PersonPhoto name={name} uri={photo} size={46} />
      <View style={styles.words}>
        <View style={styles.ticked}>
          <Text style={[typeStyle('row'), styles.name]}>{name}</Text>
          {verified && !label ? <VerifiedTick /> : null}
        </View>
        {line ? (
          <Text variant="m" numberOfLines={1}>
            {line}
          </Text>
        ) : null}
      </View>
      {label ? (
        <View style={styles.ticked}>
          {verified ? <VerifiedTick /> : null}
          <Text variant="m">{label}</Text>
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  ticked: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
});
