/*
 * Builds the cards at the top of the Me tab, for creators and for members, from shared parts: a
 * pressable identity, a line of figures and the address of the person's page. Names, figures and
 * the address come from useMeData and useMyPage; the address then goes into usePageLink, whose
 * flag and actions are handed to rows and buttons. The copied flag belongs to the component that
 * called the hook, so two cards would not share it. Members have two cards, one with everything in
 * it and one with slots that the caller fills.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { creatorRecordLine } from '@/auth/community/creatorRecordLine';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { StatColumns } from '@/kit/figures/StatColumns';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { EDITOR, shownUrl } from '@/shell/menu/linkPage';
import { toHref } from '@/shell/toHref';
import { grouped } from '@/strings/grouped';

import { MemberPageButtons, PageButtons, PageLinkRow } from './PageLink';
import { useMeData, useMyPage } from './useMeData';
import { usePageLink } from './usePageLink';

interface IdentityProps {
  name: string;
  avatarKey?: string | null;
  verified?: boolean;
  /**
   * Null, undefined and an empty string all leave the line out, and the name then stands alone
   * beside the photo.
   */
  line?: string | null;
}

/** The photo and the name lead to where both are changed. */
function Identity({ name, avatarKey, verified = false, line }: IdentityProps) {
  const { c } = useTheme();
  const lines = useRowLines();
  const router = useWarmRouter();
  const { editProfile } = useStrings().shell.me;
  // The whole block is one button, so its label joins the person's name with what the press does.
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={`${name}, ${editProfile}`}
      onPress={() => router.push(toHref('/(app)/profile'))}
      style={styles.identity}
    >
      <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={72} />
      <View style={styles.words}>
        <View style={styles.name}>
          <Text numberOfLines={lines} style={[typeStyle('title'), styles.shrinks, { color: c.ink }]}>
            {name}
          </Text>
          {verified ? <VerifiedTick /> : null}
        </View>
        {line ? (
          <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
            {line}
          </Text>
        ) : null}
      </View>
      <KitIcon name="chev" size="s" color={c.ink3} />
    </Press>
  );
}

/** As high as the line that comes. */
const COMING = '\u00A0';

/** The creator's own card: who they are, and their page. */
export function MeCardColumnCreator({ onCopied }: { onCopied?: (share: () => void) => void }) {
  const strings = useStrings();
  const { account } = useMeData();
  // The profile comes from a query, the account from the session. Until the profile is there, the
  // name and photo of the account fill in, and an empty name if there is no account either.
  const { profile, url } = useMyPage();
  // One call serves both the address row and the share button, so they act on the same address.
  // The members' parts call the hook without a listener.
  const [copied, copy, share] = usePageLink(url, onCopied);
  const router = useWarmRouter();
  // Three states: without a profile, a blank line and an empty block hold the room and the page
  // buttons already show; with a profile and an address, the address row joins them; with a
  // profile but no address, a single button leads to the editor. The non-breaking space is needed
  // because Identity would drop an empty string. The tagline is chosen with `||`, so an empty one
  // gives way to the bio.
  return (
    <Card style={styles.card}>
      <Identity
        name={profile?.displayName ?? account?.displayName ?? ''}
        avatarKey={profile?.avatarKey ?? account?.avatarKey}
        verified={profile?.verified}
        line={
          profile
            ? creatorRecordLine(
                strings,
                profile.tagline || profile.bio || null,
                profile.experienceYears ?? null,
              )
            : COMING
        }
      />
      {url ? <PageLinkRow url={url} copied={copied} onCopy={copy} /> : null}
      {profile ? null : <View style={styles.coming} />}
      {url || !profile ? (
        <PageButtons onShare={share} />
      ) : (
        <Button
          small
          variant="secondary"
          kitIcon="link"
          title={strings.shell.me.bioLink}
          onPress={() => router.push(EDITOR)}
        />
      )}
    </Card>
  );
}

/**
 * Three separate reads feed these figures and may end at different times, so each shows its own
 * dash until its number is there.
 */
function useMemberFigures() {
  const { me } = useStrings().shell;
  const { credits, orders } = useMeData();
  const { all, query } = useMyCommunities();
  // Nothing has been read yet: 0 would say that there are none.
  const figure = (count: number | undefined) => (count === undefined ? '–' : grouped(count));
  // `all` is a list even before the read has ended, so its length alone proves nothing. Asking for
  // the data first gives undefined, and so the dash, while loading; an empty list that has arrived
  // gives 0.
  return [
    { label: me.communities, value: figure(query.data && all.length) },
    { label: me.credits, value: figure(credits) },
    { label: me.orders, value: figure(orders) },
  ];
}

/**
 * Reads the account itself, so both member cards can place it without props. It does not wait for
 * the profile, and without an account it draws nothing.
 */
function MemberIdentity() {
  const { me } = useStrings().shell;
  const { account } = useMeData();
  if (!account) return null;
  return <Identity name={account.displayName} avatarKey={account.avatarKey} line={me.numberPrivate} />;
}

/** The member's card where there is room for all of it. */
export function MeCardMember() {
  // useMyPage is called inside the JSX below. That keeps to the rules of hooks as long as no
  // condition or early return comes before it.
  const figures = useMemberFigures();
  return (
    <Card style={styles.card}>
      <MemberIdentity />
      <StatColumns stats={figures} divided />
      <MemberPageButtons wide url={useMyPage().url} />
    </Card>
  );
}

interface LinkLineProps {
  /**
   * For the eye only. What gets copied is up to `onCopy`: MemberPageLink shows shownUrl(url) but
   * copies the url itself.
   */
  shown: string;
  copied: boolean;
  onCopy: () => void;
  /**
   * Without it the address is plain text, with neither a link role nor a press.
   */
  onOpen?: () => void;
}

/** The address of a page in one line. */
export function LinkLine({ shown, copied, onCopy, onOpen }: LinkLineProps) {
  const { c } = useTheme();
  const { me } = useStrings().shell;
  // The button takes its glyph from `icon` or from `kitIcon`, never from both: the copy sign at
  // rest, the tick for as long as `copied` holds.
  return (
    <View style={styles.link}>
      <KitIcon name="link" size={15} color={c.primaryStrong} />
      <Text
        numberOfLines={1}
        role={onOpen && 'link'}
        onPress={onOpen}
        style={[typeStyle('meta'), styles.address, { color: c.primaryStrong }]}
      >
        {shown}
      </Text>
      <Button
        variant="mini"
        icon={copied ? undefined : 'copy'}
        kitIcon={copied ? 'check' : undefined}
        miniTone={copied ? 'p' : 'soft'}
        title={copied ? me.copied : me.copy}
        onPress={onCopy}
      />
    </View>
  );
}

/** The member's card on a phone: `link` is their page, `foot` the way to work that waits for them. */
export function MemberHeaderCard({ link, foot }: { link?: ReactNode; foot?: ReactNode }) {
  // The padding sits on the inner view, so the hairline and `foot` lie outside it. A null `foot`
  // takes the hairline away as well, and a missing `link` is replaced by the buttons for somebody
  // without a page.
  const figures = useMemberFigures();
  return (
    <Card kind="list">
      <View style={[styles.card, styles.padded]}>
        <MemberIdentity />
        <StatColumns stats={figures} divided />
        {link ?? <MemberPageButtons url={null} />}
      </View>
      {foot ? (
        <>
          <Hair />
          {foot}
        </>
      ) : null}
    </Card>
  );
}

/** The page of a member who has one, with its two buttons. */
export function MemberPageLink({ url }: { url: string }) {
  const { me } = useStrings().shell;
  const router = useWarmRouter();
  // The url cannot be null here, so both actions have an address to work on; the caller checks
  // before mounting this.
  const [copied, copy, share] = usePageLink(url);
  return (
    <View style={styles.link}>
      <View style={styles.address}>
        <LinkLine shown={shownUrl(url)} copied={copied} onCopy={copy} onOpen={() => router.push(EDITOR)} />
      </View>
      <Button variant="mini" kitIcon="shareArrow" title={me.sharePage} onPress={share} />
    </View>
  );
}

/**
 * The 28 of `coming` is also the height of the copy button in PageLinkRow, whose place it holds
 * while the profile loads; change the two together.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  padded: { padding: 16 },
  identity: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  coming: { height: 28 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { flex: 1, minWidth: 0 },
});
