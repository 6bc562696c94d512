/*
 * Builds the menu of one community: a head with two ways into the studio, the things that wait,
 * and the tools in sections. `CreatorMenu` settles which community is meant and wraps `Menu` in
 * its colours. `Menu` then joins the sections with the community's own tools and with the badge
 * counts, all matched by tool key. Touching a tile starts its reads, and the finished press runs
 * through `go`, which calls `onLeave` before the router. The head's buttons run through
 * `toStudio`, which switches tabs instead of pushing a page.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type Href, usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrent } from '@/core/communities/useCurrent';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { TOOL } from '@/kit/creatorTools/toolColours';
import type { IconName } from '@/kit/icons/glyphNames';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useSecondTap } from '@/kit/press/useSecondTap';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { logoOf } from '@/shell/communities/communityLook';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goToTab } from '@/shell/goToTab';
import { useMenuKey } from '@/shell/paths/menuKey';
import { toHref } from '@/shell/toHref';
import type { ToolSection } from '@/shell/tools/toolSectionAtPath';

import { type Need, useManageNeeds } from '../home/useManageNeeds';
import { prefetchTool } from '../prefetchTool';
import { creatorMenuSections } from '../tools/manageTools';
import { useTools } from '../tools/useTools';
import { MenuTile, NeedRow, RoundButton } from './menuPieces';
import { useBadges } from './useBadges';

/**
 * `satisfies` makes the compiler ask for a colour as soon as `ToolSection` gains a member.
 */
const COLOURS = {
  sell: TOOL.orange,
  community: TOOL.purple,
  content: TOOL.pink,
  money: TOOL.green,
  grow: TOOL.teal,
  insights: TOOL.blue,
  settings: TOOL.slate,
} satisfies Record<ToolSection, string>;

/**
 * Icon and colour for each kind of need, read by position below. The full `Record` means that a
 * new kind does not compile until it has a mark here.
 */
const MARKS: Record<Need['kind'], [IconName, string]> = {
  priority: ['dollar-sign', TOOL.orange],
  held: ['shield', TOOL.blue],
  requests: ['users', TOOL.purple],
  orders: ['package', TOOL.green],
  memberHelp: ['help-circle', TOOL.orange],
  atRisk: ['heart', TOOL.pink],
  help: ['help-circle', TOOL.slate],
  verify: ['award', TOOL.green],
  photos: ['image', TOOL.pink],
};

interface CreatorMenuProps {
  /** Called before a page opens, so that a window around the menu can close. */
  onLeave?: () => void;
}

/** The short way to every tool of the community on the page; elsewhere, of the one that the creator chose last. */
export function CreatorMenu({ onLeave }: CreatorMenuProps) {
  const { run, picked } = useRunCommunities();
  const { current } = useCurrent();
  // `run` is searched rather than `current` used directly, so a community on the page that is not
  // in that list falls back to `picked`.
  const community = run.find(({ id }) => id === current?.id) ?? picked;
  // The key on `Menu` mounts it afresh when the community changes, so no hook state passes from
  // one to the next. With no community at all, nothing is drawn.
  return community ? (
    <InCommunityColour theme={community.theme}>
      <Menu key={community.id} community={community} onLeave={onLeave} />
    </InCommunityColour>
  ) : null;
}

function Menu({ community, onLeave }: CreatorMenuProps & { community: MyCommunity }) {
  const { id, name } = community;
  const { pick } = useRunCommunities();
  const strings = useStrings();
  const { creatorMenu, shell } = strings;
  const client = useQueryClient();
  const router = useWarmRouter();
  const open = useMenuKey(usePathname());
  // The wider type lets any tile's key be looked up; a tool without a count gives undefined and so
  // no badge.
  const badges: Partial<Record<string, number>> = useBadges(id);
  const { needs } = useManageNeeds(id, community.role === 'creator');
  const mine = new Set(useTools(community).map(({ key }) => key));
  const isSecondTap = useSecondTap(id);
  // A press taken for a second tap is dropped before `onLeave`, so it neither closes the window
  // again nor pushes the page twice. Without an `href` the press still closes the window and opens
  // nothing.
  const go = (href: Href | undefined) => {
    if (isSecondTap()) return;
    onLeave?.();
    if (href) router.push(href);
  };
  const toStudio = (params: Record<string, string>) => {
    onLeave?.();
    // The studio shows the one that was chosen last.
    pick(id);
    // The time in `at` makes the params of a later press differ from the earlier ones, even when
    // `search` is '1' both times.
    goToTab({ pathname: '/(app)/(tabs)/studio', params: { ...params, at: String(Date.now()) } });
  };
  return (
    <View style={{ gap: 22 }}>
      <View style={styles.head}>
        <Logo uri={logoOf(community)} name={name} of={community} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={typeStyle('row')}>
            {name}
          </Text>
          <Text numberOfLines={1} tone="meta" style={typeStyle('meta')}>
            {shell.home.members(community.memberCount)}
          </Text>
        </View>
        <RoundButton icon="search" label={creatorMenu.find} onPress={() => toStudio({ search: '1' })} />
        <RoundButton filled icon="manage" label={creatorMenu.studio} onPress={() => toStudio({})} />
      </View>
      {needs.length ? (
        <Card kind="list">
          {needs.map(({ kind, title, meta, href }) => (
            <NeedRow
              key={kind}
              icon={MARKS[kind][0]}
              color={MARKS[kind][1]}
              title={title}
              sub={meta}
              onPress={() => go(href)}
            />
          ))}
        </Card>
      ) : null}
      {creatorMenuSections(strings).map((section) => {
        // The sections list tools in general; only those that `useTools` gave for this community
        // remain.
        const tiles = section.tiles.filter(({ key }) => mine.has(key));
        // A section with no tile left goes together with its label, so no heading stands over an
        // empty space.
        return tiles.length ? (
          <View key={section.key}>
            <SectionLabel first tight text={section.title} />
            <View style={styles.tiles}>
              {tiles.map(({ key, icon, label, href }) => (
                <MenuTile
                  key={key}
                  icon={icon}
                  color={COLOURS[section.key]}
                  name={label}
                  badge={badges[key]}
                  on={key === open}
                  onPressIn={() => prefetchTool(client, key, id)}
                  onPress={() => go(toHref(href(id)))}
                />
              ))}
            </View>
          </View>
        ) : null;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
