/*
 * Draws the checklist of a new community: a first line that is already done, then the steps with
 * their state, then buttons to share and to post. The flags in the props decide which steps are
 * listed and which are done; nothing is fetched or stored here. Apart from sharing, every press
 * goes through one helper that ignores a second tap before it opens a page.
 */
import { View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useShareCommunity } from '@/features/share/shareCommunity';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useSecondTap } from '@/kit/press/useSecondTap';
import { StepLine } from '@/kit/rows/StepLine';
import { toHref } from '@/shell/toHref';

interface BrandNewStepsProps {
  communityId: string;
  name: string;
  /** The community's handle. */
  link: string;
  createdAt: string;
  verified: boolean;
  hasAccount: boolean;
  hasOffer: boolean;
}

/** What a creator does first. */
export function BrandNewSteps(props: BrandNewStepsProps) {
  const { communityId, name, link, createdAt, verified, hasAccount, hasOffer } = props;
  const {
    final1121Home,
    manageTab: { home },
  } = useStrings();
  const words = home.steps;
  const share = useShareCommunity();
  const router = useWarmRouter();
  const isSecondTap = useSecondTap(communityId);
  // Returns a handler instead of navigating at once, so it can be called while rendering. The
  // second tap is checked at the moment of the press, and all the handlers share one guard for
  // this community.
  const go = (page: string) => () => {
    if (!isSecondTap()) router.push(toHref(`/(app)${page}`));
  };
  const at = `/community/${communityId}`;
  // Built on each render, but listed only once the creator is verified.
  const account = {
    title: words.account,
    meta: words.accountMeta,
    done: hasAccount,
    onPress: go(`${at}/earnings/account`),
  };
  const steps = [
    { title: words.verify, meta: words.verifyMeta, done: verified, onPress: go('/verification') },
    // Their papers name one: only where it is not known afterwards is it asked for.
    ...(verified ? [account] : []),
    // What their trade sells stands first there.
    { title: words.sell, meta: words.sellMeta, done: hasOffer, onPress: go(`${at}?show=add`) },
  ];
  // The first step not yet done is the current one. Verified, without an account but with an offer
  // gives done, open, done, so the result is 1 and the account step is marked as now. With
  // everything done it is -1, which matches no index. The index counts these steps alone, without
  // the opening line that is put before them below.
  const now = steps.findIndex(({ done }) => !done);
  return (
    <View>
      <SectionLabel
        first
        tight
        text={words.title}
        action={final1121Home.seeAll}
        onAction={go(`${at}/getting-started`)}
      />
      <Card style={{ gap: 4 }}>
        <StepLine
          steps={[
            { title: words.open(name), meta: words.since(shortDate(createdAt)), state: 'done' },
            ...steps.map(({ done, onPress, ...step }, index) => ({
              ...step,
              state: done ? ('done' as const) : index === now ? ('now' as const) : ('next' as const),
              onPress: done ? undefined : onPress,
            })),
          ]}
        />
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          <Button
            variant="mini"
            miniTone="p"
            kitIcon="shareArrow"
            title={words.share}
            onPress={() => share({ name, handle: link })}
          />
          <Button variant="mini" title={words.post} onPress={go(`${at}/new-post`)} />
        </View>
      </Card>
    </View>
  );
}
