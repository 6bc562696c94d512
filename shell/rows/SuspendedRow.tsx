/*
 * Draws a suspended community as a row with a faded logo, a red word in place of a preview, and a
 * small button. The row and its button share one handler, which pushes the page about the
 * suspension, with the community's id in the path.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { logoOf } from '../communities/communityLook';
import { toHref } from '../toHref';

/** Stands in for a suspended community, and leads to why it is. */
export function SuspendedRow({ community }: { community: MyCommunity }) {
  const { c } = useTheme();
  const { edge } = useStrings().shell;
  const router = useRouter();
  // A push keeps the list beneath, so going back returns to it.
  const open = () => router.push(toHref(`/(app)/community-suspended/${community.id}`));
  // The title is an element here, not a string, so the label spells out the name and the state for
  // screen readers.
  return (
    <Row
      leading={
        <View style={styles.faded}>
          <Logo uri={logoOf(community)} name={community.name} of={community} />
        </View>
      }
      title={
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink2 }]}>
          {community.name}
        </Text>
      }
      meta={<GroupTypeLine tone="red" text={edge.suspendedWord} />}
      right={<Button variant="mini" title={edge.why} onPress={open} />}
      accessibilityLabel={`${community.name}, ${edge.suspendedWord}`}
      onPress={open}
    />
  );
}

/**
 * Wraps the logo alone; the words and the button keep their full strength.
 */
const styles = StyleSheet.create({ faded: { opacity: 0.45 } });
