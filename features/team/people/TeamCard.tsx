/*
 * Lays out the page of one person: a back button, a card with photo, name, phone and role, and
 * below it the form that edits the grant. It keeps no edits itself; apart from onBack, its props
 * pass straight through to TeamGrantForm. The summary reads the member from the cached list, so
 * the role tag shows the grant and not a choice still being made in the form.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useWrittenPhone } from '@/auth/phone/useWrittenPhone';
import { useStrings } from '@/core/locale/useStrings';
import { BackDisc } from '@/kit/buttons/BackDisc';
import { Card } from '@/kit/cards/Card';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Avatar } from '@/kit/people/Avatar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { roleName, shownNameOf } from './roles';
import { TeamGrantForm, type TeamGrantFormProps } from './TeamGrantForm';

/** One person of the team. */
export function TeamCard({ onBack, ...form }: TeamGrantFormProps & { onBack: () => void }) {
  const { c } = useTheme();
  // Team hides the route's header for this view, so the bar has to clear the status bar by itself.
  // With an inset of 24 it takes 24 + 56 = 80 in height.
  const { top } = useSafeAreaInsets();
  const { common, team: words } = useStrings();
  const { member } = form;
  const phone = useWrittenPhone(member.phone);
  const name = shownNameOf(member);
  // The back button goes through leaveUnlessAsked, as the step back in Team does, so both ways out
  // treat unsaved edits alike. Calling onBack directly would skip that question.
  return (
    <Screen
      blooms={false}
      bar={
        <View style={[styles.top, { marginTop: top }]}>
          <Press feel="round" role="button" aria-label={common.back} onPress={() => leaveUnlessAsked(onBack)}>
            <BackDisc />
          </Press>
        </View>
      }
    >
      <Stack>
        <Card style={styles.who}>
          <Avatar name={name} uri={publicAssetUrl(member.avatarKey)} size={48} shape="disc" />
          <View style={styles.words}>
            <Text role="heading" numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
              {name}
            </Text>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{phone}</Text>
          </View>
          <Tag tone="soft" label={roleName(words, member.role)} style={{ alignSelf: 'center' }} />
        </Card>
        <TeamGrantForm key={member.grantId} {...form} />
      </Stack>
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: pageX },
  who: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
