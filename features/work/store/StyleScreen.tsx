/*
 * Shows one style with its pictures, price, description and steps, and a bar with the way to order
 * it. `StyleScreen` waits for two reads, the style and the store, and shows an error or a skeleton
 * until both are there. `StylePage` then works with complete data and keeps two questions apart.
 * Whether the store takes orders chooses between the order button and a reminder, and whether this
 * style is offered can block that button and take sharing away.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WorkStore, WorkStyle } from '@/contract/work';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { madeToOrderQuery, styleDetailQuery } from '@/core/queries/work';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { useReminder } from '@/features/events/reminders';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { BuyMto02Section1 as HowItWorks } from '../designs/BuyMto02';
import { stylePrice } from '../stylePrice';
import { ClosedState } from './ClosedState';
import { SampleGallery } from './SampleGallery';
import { StylePills } from './StylePills';
import { styleSteps } from './styleSteps';
import { closedCard, takesOrders } from './takesOrders';

interface StyleScreenProps {
  communityId: string;
  styleId: string;
}

/** One thing that is made to order, and the way to order it. */
export function StyleScreen({ communityId, styleId }: StyleScreenProps) {
  const onBack = usePaneBack();
  const read = useQuery(styleDetailQuery(communityId, styleId));
  const store = useQuery(madeToOrderQuery(communityId));
  // An error counts only for a read that has no data, so a failed refresh leaves a loaded page
  // standing. The style goes first: if both reads fail its error is shown, and while it is still
  // loading a failed store waits behind the skeleton. Trying again repeats both reads.
  const error = read.data ? (store.data ? null : store.error) : read.error;
  if (error)
    return (
      <CoursePageFrame header={<SubTop onBack={onBack} />}>
        <LoadFailed
          error={error}
          onBack={onBack}
          onRetry={() => void Promise.all([read.refetch(), store.refetch()])}
        />
      </CoursePageFrame>
    );
  // Past this line both reads have data, which lets `StylePage` take them as required props and
  // call its hooks without checks.
  if (!read.data || !store.data) return <SubPageSkeleton />;
  return <StylePage communityId={communityId} style={read.data} store={store.data} />;
}

interface StylePageProps {
  communityId: string;
  style: WorkStyle;
  store: WorkStore;
}

function StylePage({ communityId, style, store }: StylePageProps) {
  const router = useRouter();
  const onBack = usePaneBack();
  const strings = useStrings();
  const words = strings.work.store;
  const share = useShareItem(communityId);
  const first = firstName(store.creator.displayName ?? '');
  // The page also draws a style that is inactive or hidden; either one is enough to make it count
  // as not offered.
  const isOffered = style.active && !style.hidden;
  // Speaks for the store as a whole, so it can be true for a style that is not offered, and false
  // for one that is.
  const isOpen = takesOrders(store);
  const isFixed = style.priceMode === 'fixed';
  const crumb = words.crumb(first);
  // Both kinds of price lead to the same page; only the button's title differs.
  const order = () =>
    router.push(toHref(`/community/${communityId}/made-to-order/order?styleId=${style.id}`));
  // The store is asked first, so a closed one shows the reminder whatever the style's own state.
  // In an open store a style that is not offered keeps its button and `whyNot` carries the reason;
  // for an offered style `whyNot` is false.
  const bar = isOpen ? (
    <Button
      title={isFixed ? words.orderFor(rupees(style.pricePaise)) : words.askPrice}
      whyNot={!isOffered && words.notOffered}
      onPress={order}
    />
  ) : (
    <RemindButton styleId={style.id} />
  );
  // Needs both a `share` function, which may be missing, and a style that may be shared, for which
  // `isOffered` is handed over.
  const shareButton =
    share && isShareable('style', isOffered) ? (
      <TopButton
        kitIcon="shareArrow"
        label={words.share}
        onPress={() => void share({ slug: 'style', id: style.id, title: style.name })}
      />
    ) : null;
  // When closed, `ClosedState` brings its own heading, with price and crumb joined in one line, so
  // the name is not shown twice. Pictures, description, tags and steps stay the same in both
  // cases.
  return (
    <CoursePageFrame header={<SubTop title={words.title} onBack={onBack} right={shareButton} />} bar={bar}>
      {style.sampleAssetIds.length > 0 ? <SampleGallery ids={style.sampleAssetIds} /> : null}
      {isOpen ? (
        <View style={styles.head}>
          <View style={styles.title}>
            <Text role="heading" variant="title" style={styles.name}>
              {style.name}
            </Text>
            <Text variant="t20">{stylePrice(strings, style)}</Text>
          </View>
          <Text variant="m">{crumb}</Text>
        </View>
      ) : (
        <ClosedState
          name={style.name}
          line={`${stylePrice(strings, style)} · ${crumb}`}
          {...closedCard(store)}
        />
      )}
      {style.description ? <RichDetails source={style.description} /> : null}
      <View style={styles.pills}>
        <StylePills s={style} first={first} changes />
      </View>
      <HowItWorks steps={styleSteps(strings, style, first)} />
    </CoursePageFrame>
  );
}

/** While nothing can be ordered. */
function RemindButton({ styleId }: { styleId: string }) {
  const words = useStrings().work.store;
  // The reminder is kept for this style's id, although it is the whole store that is closed.
  const { on, ready, busy, toggle } = useReminder('style', styleId);
  // The state is told twice, by the title and as `selected` for screen readers. The button cannot
  // be pressed until the reminder is `ready`.
  return (
    <Button
      variant="secondary"
      kitIcon="bell"
      title={on ? words.reminded : words.remind}
      accessibilityState={{ selected: on }}
      loading={busy}
      disabled={!ready}
      onPress={toggle}
    />
  );
}

/**
 * The name takes the room left beside the price and may shrink, so a long one wraps and the price
 * stays in view. The tags wrap onto further lines when one is too narrow.
 */
const styles = StyleSheet.create({
  head: { gap: 4 },
  title: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  name: { flex: 1, minWidth: 0 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
