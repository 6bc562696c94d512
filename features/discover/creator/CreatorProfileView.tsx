/*
 * Loads a person's page by handle and shows it on a screen with a top bar and, for those in none
 * of the communities, a join button. Without data the screen shows that the page is gone, or else
 * the state of the query. With data, `Profile` draws fixed parts around blocks whose choice and
 * order come from the creator's data. A preview has its own top bar and leaves out what is meant
 * for visitors, such as joining and reporting.
 */
import { useQuery } from '@tanstack/react-query';
import { type Href, Stack, useRouter } from 'expo-router';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isGoneLink } from '@/auth/links/isGoneLink';
import { ForBrands } from '@/auth/items/ForBrands';
import { PageLinks } from '@/auth/items/PageLinks';
import type { CreatorPublicProfile } from '@/contract/creator';
import type { PageBlockKey } from '@/contract/profile';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { creatorProfileQuery } from '@/core/queries/creators';
import { Button } from '@/kit/buttons/Button';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goToTab } from '@/shell/goToTab';
import { usePaneBack } from '@/shell/usePaneBack';

import { About } from './About';
import { Communities } from './Communities';
import { CreatorHead, type CreatorHeadProps } from './CreatorHead';
import { Calls, FeaturedOffer, Offers } from './Offers';
import { OwnPageNote, PagePreviewTop, type PreviewActions } from './OwnPage';
import { communityPrice, shortName } from './profileWords';
import { ReportCreator } from './ReportCreator';
import { Reviews } from './Reviews';
import { Trust } from './Trust';

interface CreatorProfileViewProps {
  handle: string;
  /** The community from which one came. */
  via?: string;
  /** The creator looks at their own page as others see it. */
  preview?: PreviewActions;
}

/** A person's page as members and visitors see it. Of a member it has the name, words and links alone. */
export function CreatorProfileView({ handle, via, preview }: CreatorProfileViewProps) {
  const { creatorProfile: texts } = useStrings();
  const back = usePaneBack();
  const query = useQuery({
    ...creatorProfileQuery(handle),
    // `times` is 0 at the first failure, so there are two retries and at most three requests. A
    // gone link is not asked for again, which brings the not-found state up at once.
    retry: (times, failure) => times < 2 && !isGoneLink(failure),
  });
  const { data, error } = query;
  // A hook cannot be called conditionally, so a preview passes undefined instead, and the hook
  // then returns null.
  const join = useJoinBar(preview ? undefined : data);
  // `data` is checked before the error, so a page that has been loaded stays on screen when a
  // later fetch fails.
  return (
    <>
      <Stack.Screen options={{ headerShown: false, title: data?.profile.displayName ?? '' }} />
      <ActionScreen
        style={styles.page}
        top={
          preview ? (
            <PagePreviewTop {...preview} />
          ) : (
            <SubTop line={false} maxWidth={ONE_COLUMN_MAX} onBack={back} />
          )
        }
        bar={join}
      >
        {data ? (
          <Profile creator={data} via={via} isPreview={preview !== undefined} />
        ) : isGoneLink(error) ? (
          <EmptyState
            kitIcon="user"
            title={texts.notFound}
            body={texts.notFoundBody}
            action={texts.goHome}
            onAction={() => goToTab('/(app)/(tabs)')}
          />
        ) : (
          <ListState query={query} />
        )}
      </ActionScreen>
    </>
  );
}

function Profile({ creator, via, isPreview }: CreatorHeadProps) {
  const { creatorProfile: texts } = useStrings();
  const { kind, profile, languages, communities, blocks, handle, links } = creator;
  // The record must cover each `PageBlockKey`, so a new key does not type-check until it has an
  // entry here. Only the entries named in `blocks` are rendered, in that order. A block left out
  // there does not appear even if it has content, and a creator without communities gets `false`,
  // which draws nothing.
  const drawn: Record<PageBlockKey, ReactNode> = {
    communities: communities.length > 0 && <Communities communities={communities} isPreview={isPreview} />,
    call: <Calls creator={creator} />,
    featured: <FeaturedOffer creator={creator} />,
    reviews: <Reviews creator={creator} />,
    offers: <Offers creator={creator} />,
    links: <PageLinks links={links} handle={isPreview ? undefined : handle} />,
  };
  // A creator without communities gets a note in their place, whatever `blocks` holds; for other
  // kinds the gap is left silent. The part for brands needs at least one community, while
  // reporting is there for each page outside a preview.
  return (
    <>
      {isPreview ? null : <OwnPageNote handle={handle} />}
      <CreatorHead creator={creator} via={via} isPreview={isPreview} />
      <About profile={profile} languages={languages} />
      {kind === 'creator' && !communities.length ? (
        <EmptyState tight kitIcon="users" title={texts.nothingYet(shortName(profile.displayName ?? ''))} />
      ) : null}
      {blocks.map((key) => (
        <Fragment key={key}>{drawn[key]}</Fragment>
      ))}
      <Trust profile={profile} />
      {isPreview ? null : (
        <View style={styles.foot}>
          {communities.length ? <ForBrands handle={handle} /> : null}
          <ReportCreator creator={creator} />
        </View>
      )}
    </>
  );
}

/** For who is in none of the creator's communities: the way into the first. */
function useJoinBar(creator: CreatorPublicProfile | undefined) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  const { all, query } = useMyCommunities();
  // The fallback to an empty list leaves `first` undefined both while the creator is loading and
  // in a preview.
  const [first] = creator?.communities ?? [];
  // Waits for the viewer's own communities, or a member would briefly be asked to join. Being in
  // any one of the creator's communities is enough to hide the bar: with a and b on the page and
  // the viewer in b, nothing is shown, although `first` is a.
  if (!first || !query.data || creator?.communities.some(({ id }) => all.some((mine) => mine.id === id)))
    return null;
  // The bar is drawn outside the list of communities, so it needs the colours of `first` set
  // around it here.
  return (
    <InCommunityColour theme={first.theme}>
      <Button
        title={texts.joinBar(first.name, communityPrice(texts, first))}
        onPress={() => router.push(`/(app)/discover/${first.id}` as Href)}
      />
    </InCommunityColour>
  );
}

const styles = StyleSheet.create({ page: { gap: 24, paddingTop: 16 }, foot: { gap: 10 } });
