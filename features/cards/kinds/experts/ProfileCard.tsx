/*
 * Lays out a person's profile card: photo, name with an optional badge, tagline, and a footer
 * whose button opens the profile. The data carries no action, so the button is built here from the
 * card's onOpen and a text from the app's strings.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMeta } from '../../kit/text/HubHead';
import { HubSection, HubSide } from '../../kit/text/HubSection';

export interface ProfileData {
  name: string;
  photoUri?: string | null;
  /**
   * Missing counts as not verified, and the badge is then left out.
   */
  verified?: boolean;
  tagline?: string | null;
  /**
   * Goes to the left of the footer, in the place where other cards put who is going.
   */
  meta?: string | null;
}

export function ProfileChannel({ data, onOpen }: HubBodyProps<ProfileData>) {
  const { c } = useTheme();
  const { hubLinks } = useStrings();
  return (
    <>
      <HubSection rule={false}>
        <HubSide thumb={<CreatorAvatar name={data.name} uri={data.photoUri} size={64} />}>
          <View style={styles.nameLine}>
            <ScaledText numberOfLines={2} style={[styles.name, { color: c.ink }]}>
              {data.name}
            </ScaledText>
            {data.verified ? <VerifiedBadge size={18} /> : null}
          </View>
          <HubMeta text={data.tagline} lines={3} />
        </HubSide>
      </HubSection>
      <HubFooter left={data.meta} action={{ title: hubLinks.viewProfile, icon: 'user', onPress: onOpen }} />
    </>
  );
}

/**
 * The name can shrink, so a long one wraps to its two lines and leaves room for the badge beside
 * it.
 */
const styles = StyleSheet.create({
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...typeStyle('title'), flexShrink: 1 },
});
