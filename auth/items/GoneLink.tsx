/*
 * Tells the person that a linked thing is gone and offers what else its community has. The handle
 * leads to the public page, from which come the name, the theme, the alternatives and the wording
 * of the buttons. Until that page is there, or when it can't be read, the screen shows the general
 * not-found text and a way home, so it is usable from the first render.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { type Href, useRouter } from 'expo-router';

import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { EmptyPair } from '@/shell/EmptyPair';
import { goToTab } from '@/shell/goToTab';
import { SubPage } from '@/shell/SubPage';

import { publicPageOf } from '../community/publicPageOf';
import { itemIcon } from '../links/itemIcons';
import type { ShareSlug } from '../links/itemKinds';
import { openRoute } from '../links/itemPath';
import { type PublicAlternative, publicAlternatives } from './publicAlternatives';

interface GoneLinkProps {
  handle?: string;
  slug?: ShareSlug;
  id: string;
  refCode?: string;
}

/** What a link led to is gone; its creator may have something else. */
export function GoneLink({ handle, slug, id, refCode }: GoneLinkProps) {
  const router = useRouter();
  const { redirectNL, shareItem, shell } = useStrings();
  const { edge } = shell;
  const read = publicPageOf(handle ?? '');
  // A hook can't be called on a condition, so without a handle the query still exists, but
  // skipToken keeps it from fetching.
  const page = useQuery({ ...read, queryFn: handle ? read.queryFn : skipToken }).data;
  useCommunityTheme(page);
  const others = publicAlternatives(page, id);
  const name = page?.name ?? '';
  // No page covers three cases alike: no handle, still loading, and a failed first read. With a
  // page, the text depends on whether there are alternatives to list below it.
  const body = !page
    ? edge.notFoundBody
    : (others.length ? redirectNL.goneBody : redirectNL.goneBodyNone)(name);
  const goHome = () => goToTab('/(app)/(tabs)');
  // A refCode goes before the handle and leads to the join route. The empty handle is only there
  // for the type, since join is offered solely when page exists.
  const join = () =>
    router.push(
      refCode
        ? { pathname: '/join/[code]', params: { code: refCode } }
        : { pathname: '/(app)/discover/[handle]', params: { handle: page?.handle ?? '' } },
    );
  // Without a page, home is the only way on, so it moves from the second button to the first.
  const ways = page
    ? {
        first: page.membership?.status === 'active' ? redirectNL.view : redirectNL.join(name),
        onFirst: join,
        second: shareItem.home,
        onSecond: goHome,
      }
    : { first: shareItem.home, onFirst: goHome };
  return (
    <SubPage title={shareItem.linkTitle} subtitle={handle ? `@${handle}` : undefined}>
      <EmptyPair
        kitIcon="link"
        title={slug ? redirectNL.goneTitle(redirectNL.nouns[slug]) : edge.notFoundHead}
        body={body}
        {...ways}
      />
      {page && others.length ? (
        <>
          <SectionLabel text={redirectNL.moreFrom(firstName(page.creator.displayName))} />
          <Card kind="list" divided>
            {others.map((other) => (
              <AlternativeRow
                key={other.id}
                other={other}
                onPress={() => router.push(openRoute({ ...other, handle: page.handle }, refCode) as Href)}
              />
            ))}
          </Card>
        </>
      ) : null}
    </SubPage>
  );
}

/**
 * Each slug has its own wording, held as a function so that only the one for this row is built. A
 * session without a length counts as 0 minutes.
 */
function AlternativeRow({ other, onPress }: { other: PublicAlternative; onPress: () => void }) {
  const { qa1, redirectNL } = useStrings();
  const price = other.pricePaise
    ? qa1.get.priceTag(rupees(other.pricePaise), other.interval)
    : redirectNL.free;
  const meta = {
    session: () => redirectNL.sessionMeta(other.minutes ?? 0, price),
    course: () => redirectNL.courseMeta(price),
    group: () => redirectNL.groupMeta(price),
  };
  return (
    <Row
      title={other.title}
      meta={meta[other.slug]()}
      leading={<KitTile icon={itemIcon(other.slug)} />}
      chevron
      onPress={onPress}
    />
  );
}
