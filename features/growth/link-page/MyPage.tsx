/*
 * Loads the profile and shows one of two page builders, depending on whether the person is a
 * creator, with a preview button below. On the creator's side the link list keeps its own draft,
 * while the sheet for one more link saves at once and then passes that link to the open editor
 * through a ref. Changes to blocks also skip the draft and go straight to the mutation for
 * arranging.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyProfile, PageBlockKey } from '@/contract/profile';
import { useErrorText } from '@/core/api/useErrorText';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { pageStatsQuery } from '@/core/queries/myPage';
import { useOpened } from '@/core/writes/useOpened';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { PREVIEW } from '@/shell/menu/linkPage';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';
import { grouped } from '@/strings/grouped';

import { MyShareCard } from '../share/card/MyShareCard';
import { LinksEditor, type LinksEditorCalls } from './LinksEditor';
import { LinkSheet } from './LinkSheet';
import { MemberLinkPage } from './MemberLinkPage';
import { PageAddress } from './PageAddress';
import { PageBlocks } from './PageBlocks';
import { PageBlockSheet } from './PageBlockSheet';
import { useArrangePage, useSavePage } from './useSavePage';

/** Where people build their public page. */
export function MyPage() {
  const router = useRouter();
  const { linkPage, manageTab } = useStrings();
  const { all } = useMyCommunities();
  // Another phone may have changed the links: the editor starts from those of now.
  const query = useOpened(profileQuery());
  // Undefined until the query has data; the list state stands in the page until then.
  const profile = query.data;
  // The first community that this person runs. Its name goes into the purpose line, and it may be
  // undefined even for a creator.
  const run = all.find(({ role }) => role === 'creator');
  // The profile decides once it is there. Until then the title area goes by whether the person
  // runs a community, so a creator does not first see the member's wording.
  const isCreator = profile ? profile.kind === 'creator' : run !== undefined;
  return (
    <SubPage
      title={linkPage.bioLink}
      purpose={isCreator ? manageTab.linkPage.purpose(run?.name) : linkPage.bioLinkShort}
    >
      {profile ? (
        <View style={styles.page}>
          {isCreator ? <CreatorMyPage p={profile} /> : <MemberLinkPage profile={profile} />}
          <Button
            variant="secondary"
            kitIcon="eye"
            title={linkPage.preview}
            onPress={() => router.push(PREVIEW)}
          />
        </View>
      ) : (
        <ListState query={query} skeleton={<SkeletonList count={4} />} />
      )}
    </SubPage>
  );
}

function CreatorMyPage({ p }: { p: MyProfile }) {
  const router = useRouter();
  const explain = useErrorText();
  const { linkPage, manageTab } = useStrings();
  // Null means closed. The block sheet is mounted only while a block is set, so each opening
  // begins with fresh state inside it.
  const [block, setBlock] = useState<PageBlockKey | null>(null);
  // Turned on only when the page has a handle; without one the press shows a toast instead of a
  // sheet.
  const [adding, setAdding] = useState(false);
  // Null until the editor has mounted, which is why the call through it is optional.
  const editor = useRef<LinksEditorCalls>(null);
  const arrange = useArrangePage();
  // The request is made from the profile's links plus the new one, not from the editor's rows, so
  // unsaved typing is not sent with it.
  const add = useSavePage((_, { links }) => {
    // The added link is the last of the list that was sent, because onSave below puts it at the
    // end. That list has at least this one link, which is what the second assertion relies on. The
    // editor has to be told, since with unsaved changes it does not take over the profile's new
    // list.
    editor.current?.add(links!.typed.at(-1)!);
    setAdding(false);
  });
  return (
    <>
      <PageAddress profile={p} />
      <Stats />
      <LinksEditor ref={editor} profile={p} />
      <PageBlocks
        p={p}
        title={manageTab.linkPage.blocks}
        onSave={arrange.mutate}
        onAddLink={() => (p.handle ? setAdding(true) : showToast(linkPage.needHandle, { icon: 'info' }))}
        onOpen={setBlock}
      />
      <Card kind="list">
        <Row
          chevron
          leading={<KitTile icon="users" />}
          title={linkPage.communityLinks}
          meta={linkPage.communityLinksSub}
          onPress={() => router.push(toHref('/(app)/growth/links'))}
        />
      </Card>
      <MyShareCard />
      {block ? (
        <PageBlockSheet p={p} open={block} onClose={() => setBlock(null)} onSave={arrange.mutate} />
      ) : null}
      <LinkSheet
        target={adding ? { mode: 'other' } : null}
        busy={add.isPending}
        error={add.error && explain(add.error)}
        onClose={() => setAdding(false)}
        onSave={(link) => add.mutate({ links: { opened: p.links, typed: [...p.links, link] } })}
        onRemove={() => setAdding(false)}
      />
    </>
  );
}

/** What the page did lately. */
function Stats() {
  const { linkPage } = useStrings();
  const { data: stats, isLoading } = useQuery(pageStatsQuery());
  // No data and no loading, as after a failed first request, leaves the whole section out, so the
  // page does not show three dashes for good.
  if (!stats && !isLoading) return null;
  // A dash means that the count is not known yet. Zero is a real count and goes through the number
  // format, so a page without views reads as zero.
  const figure = (count: number | undefined) => (count === undefined ? '–' : grouped(count));
  return (
    <View>
      <SectionLabel first text={linkPage.stats} />
      <StatTiles
        centred
        stats={[
          { label: linkPage.views, value: figure(stats?.views) },
          { label: linkPage.linkTaps, value: figure(stats?.linkTaps) },
          { label: linkPage.joins, value: figure(stats?.joins) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 28 } });
