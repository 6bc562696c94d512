import { StyleSheet, View } from 'react-native';

import type { PublicCommunityHit } from '@/contract/search';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Logo } from '@/kit/marks/Logo';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { PressIn } from '@/kit/press/PressIn';
import { useDescribed } from '@/kit/press/useDescribed';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';
import { logoOf } from '@/shell/communities/communityLook';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { Home10Row as FoundCommunity } from '../Home10';
import { shortAbout } from './shortAbout';

interface HitRowProps {
  item: PublicCommunityHit;
  meta: string;
  onOpen: (item: PublicCommunityHit) => void;
  onPressIn: (item: PublicCommunityHit) => void;
}

interface FindRowProps extends HitRowProps {
  members: string;
  joined: boolean;
}

function CommunityFindRowIn({ item, meta, members, joined, onOpen, onPressIn }: FindRowProps) {
  const words = useStrings().final1121WhatsOn;
  const lines = useRowLines();
  const { name, description, creator } = item;
  const facts = [meta, members].filter(Boolean).join(' · ');
  const said = useDescribed([facts, description].filter(Boolean).join(', '));
  const about = (
    <View {...said.words}>
      <Text variant="m" numberOfLines={lines}>
        {facts}
      </Text>
      {description ? (
        <Text variant="rowSub" tone="muted" numberOfLines={lines}>
          {shortAbout(description)}
        </Text>
      ) : null}
    </View>
  );
  return (
    <Row
      {...said.control}
      accessibilityLabel={name}
      leading={<Logo size={56} uri={logoOf(item)} name={name} of={item} />}
      title={
        <View style={styles.title}>
          <Text variant="rowTitle" numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {creator.verified ? <VerifiedTick /> : null}
        </View>
      }
      meta={about}
      right={
        <Button
          variant="mini"
          miniTone="soft"
          title={joined ? words.open : words.join}
          onPress={() => onOpen(item)}
        />
      }
      onPressIn={() => onPressIn(item)}
      onPress={() => onOpen(item)}
    />
  );
}

/** A community for someone who is looking around. */
export const CommunityFindRow = (props: FindRowProps) => (
  <InCommunityColour theme={props.item.theme}>
    <CommunityFindRowIn {...props} />
  </InCommunityColour>
);

/** A community that a search has found. */
export function ResultRow({ item, meta, action, onOpen, onPressIn }: HitRowProps & { action: string }) {
  const { name, theme, creator } = item;
  return (
    <InCommunityColour theme={theme}>
      <PressIn onPressIn={() => onPressIn(item)}>
        <FoundCommunity
          it={{
            text: name,
            meta,
            verified: creator.verified,
            lead: { k: 'logo', name, uri: logoOf(item), of: item },
            action: { label: action },
          }}
          accessibilityLabel={name}
          onOpen={() => onOpen(item)}
          onAction={() => onOpen(item)}
        />
      </PressIn>
    </InCommunityColour>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
});
