/*
 * Builds the card for a paid call straight from the offer, where many other cards get prepared
 * data. The offer and the current time decide which free times show, useHubAction gives the
 * button's title and whether it is closed, and the price helpers give the foot. A closed offer
 * both disables the button and hides the times.
 */
import { StyleSheet } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps } from '../../frame/hubBody';
import { useHubCompact } from '../../frame/hubVariant';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';
import { slotLabel } from '../../kit/cardDates';
import { HubHead, HubKicker } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { V8Action } from '../../kit/v8/V8Action';
import { couponWords } from '../../offers/priceWords';
import { SlotChips } from './SlotChips';

/** A paid call with the creator, and its next free times. */
export function CallChannel({ data, onOpen }: HubBodyProps<OfferCardData>) {
  const strings = useStrings();
  const { offers } = strings;
  const words = offers.call;
  const compact = useHubCompact();
  // The minute's interval matches what the card needs: the time is compared with slots, and no
  // seconds are shown.
  const now = useNow(60_000);
  const { title, closed } = useHubAction(data, words.book, words.bookAgain);
  // May be missing. Then the offer's title stands in for the creator's name, the kicker is empty,
  // and there is no line under the title.
  const { call } = data;
  // Drops times that have passed, including one equal to now, and any that cannot be parsed, since
  // a comparison with NaN is false. The order is kept as it came, and SlotChips marks the first
  // item, so the list must arrive soonest first. With five left, the first three are shown.
  const slots = closed ? [] : (call?.nextSlots ?? []).filter((slot) => Date.parse(slot) > now);
  return (
    <>
      <HubSection rule={false} gap={14} style={styles.host}>
        <PersonPhoto
          name={call?.creatorName ?? data.title}
          uri={publicAssetUrl(call?.creatorAvatarKey)}
          size={compact ? 48 : 56}
        />
        <HubHead
          kicker={
            call
              ? [call.mode === 'video' ? words.video : offers.label.call, words.minutes(call.durationMinutes)]
              : []
          }
          title={data.title}
          line={call && words.with(call.creatorName)}
        />
      </HubSection>
      {slots.length ? (
        <HubSection gap={8}>
          <HubKicker parts={[offers.hubKinds.nextSlots]} />
          <SlotChips items={slots.slice(0, 3).map(slotLabel)} />
        </HubSection>
      ) : null}
      <V8Action
        compact={compact}
        price={hubPrice(data, offers.free)}
        was={hubWas(data)}
        note={couponWords(data, strings)}
        action={{ title, icon: 'cal', onPress: onOpen, disabled: closed }}
      />
    </>
  );
}

const styles = StyleSheet.create({ host: { flexDirection: 'row', alignItems: 'center' } });
