/*
 * Builds up to four menu rows about what others see of the person and hands them to MenuRows under
 * a small heading. The profile's handle decides whether the link page row carries a preview
 * button, and community roles decide whether the community links row appears. `profileActions`
 * switches the profile and scan rows, and the heading with them.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { IconSquare } from '@/kit/icons/IconSquare';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { toHref } from '../../../toHref';
import { EDITOR, pageUrlOf, PREVIEW } from '../../../menu/linkPage';
import { type MenuRow, MenuRows } from './MenuRows';

interface PublicLinksProps {
  active?: string | null;
  /** With the rows that change the person's own profile. */
  profileActions?: boolean;
}

/** What others can see of the person: the profile, the link page, and the links of their communities. */
export function PublicLinks({ active, profileActions = true }: PublicLinksProps) {
  const { c } = useTheme();
  const { linkPage, me, myCommunities } = useStrings();
  const router = useRouter();
  const handle = useQuery(profileQuery()).data?.handle;
  // One community with the role 'creator' is enough; teamRole plays no part.
  const runsOne = useMyCommunities().all.some(({ role }) => role === 'creator');
  // `handle` is undefined until the profile has loaded, and pageUrlOf gets it as it is; a falsy
  // result leaves out the button. As the row's trailing control it opens the preview, while the
  // rest of the row opens the editor.
  const preview = pageUrlOf(handle) ? (
    <IconSquare icon="eye" label={linkPage.preview} onPress={() => router.push(PREVIEW)} />
  ) : null;
  // A condition that fails leaves `false` in its place, and the filter below drops it before
  // MenuRows reads any key. Without profileActions and without a community of their own, a person
  // sees the link-page row alone.
  const rows: (MenuRow | false)[] = [
    profileActions && {
      key: 'edit-profile',
      icon: 'edit-3',
      title: me.editProfile,
      sub: linkPage.editProfileSub,
      href: toHref('/(app)/profile'),
    },
    {
      key: 'link-page',
      icon: 'link',
      title: linkPage.bioLink,
      sub: linkPage.bioLinkShort,
      trailing: preview,
      href: EDITOR,
    },
    runsOne && {
      key: 'community-links',
      icon: 'users',
      title: linkPage.communityLinks,
      sub: linkPage.communityLinksSub,
      href: toHref('/(app)/growth/links'),
    },
    profileActions && {
      key: 'scan',
      icon: 'maximize',
      title: myCommunities.scanQr,
      sub: linkPage.scanQrSub,
      href: toHref('/(app)/scan-join'),
    },
  ];
  return (
    <View style={{ gap: 8 }}>
      <Text role="heading" style={[typeStyle('micro'), { color: c.ink3, paddingHorizontal: 14 }]}>
        {profileActions ? linkPage.profileAndLinks : linkPage.publicLinks}
      </Text>
      <MenuRows rows={rows.filter((row) => row !== false)} active={active} />
    </View>
  );
}
