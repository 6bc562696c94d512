/*
 * Composes the message for a link out of the request, the item and the community it belongs to.
 * These are gathered into one input, from which a text for each app is made on demand. Once the
 * person has written something, those words take the place of the made text for each target.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { LocaleCode } from '@/contract/account';
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { SharedItem } from '@/contract/join';
import { useCurrent } from '@/core/communities/useCurrent';
import { indiaClock } from '@/core/format/indiaClock';
import { inIndia } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { SEBI_RULE } from '@/core/posts/postKinds';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { shareDay } from '@/media/sharing/shareDay';
import { shareText } from '@/media/sharing/shareText';
import type { ShareTextInput } from '@/media/sharing/ShareTextInput';
import type { ShareTextTarget } from '@/media/sharing/ShareTextTarget';
import type { Strings } from '@/strings/Strings';

import type { ShareRequest } from '../openShare';

/** The message that goes with a link, as the sheet shows it. */
export interface ShareTextDraft {
  /** What the person wrote, or else the made text. */
  shown: string;
  url: string;
  setEdited: (text: string) => void;
  /** The words for one app; the person's own once there are some. */
  textFor: (target: ShareTextTarget) => string;
}

/**
 * The slug is looked for first, so a card with a slug is named by it even if it has brands as
 * well.
 */
function shareKindOf({ card }: ShareRequest) {
  if ('slug' in card) return card.slug;
  return 'brands' in card ? 'brands' : 'community';
}

/** In India; times are written as in London, where a run at 5 am is on the day before. */
function dayAndHour({ startsAt }: SharedItem, strings: Strings, locale: LocaleCode) {
  // Without a start there is no day and the result is null, which the list of facts leaves out.
  const day = startsAt && shareDay(asInIndia(startsAt), locale);
  return day ? inIndia(`${day}, ${indiaClock(startsAt)}`, strings) : null;
}

/** A sentence that leads to the link loses its full stop. */
const asCall = (message: string) => message.trim().replace(/[.:।]+$/, '');

export function useShareText(request: ShareRequest, item?: SharedItem): ShareTextDraft {
  const locale = useLocale();
  const strings = useStrings();
  const { all, current } = useCurrent();
  // Null means untouched. An emptied field is '' and still counts as the person's own words, so
  // the made text does not come back.
  const [edited, setEdited] = useState<string | null>(null);
  const { card, url, title, message, sub, job } = request;
  const handle = 'handle' in card ? card.handle.replace(/^@/, '') : null;
  const mine = all.find((each) => each.handle === handle);
  const isItem = 'slug' in card && !!request.item;

  // The current community is asked only when the card has no handle; otherwise its niche could
  // colour the text of another community.
  const niche = mine?.niche ?? item?.community.niche ?? (handle ? null : current?.niche);
  // Runs only for a trading community found by handle. The empty id merely fills the key while the
  // query is off.
  const { data: sebi } = useQuery({
    ...complianceNoticesQuery(mine?.id ?? ''),
    enabled: mine?.niche === 'trading_finance',
    // Takes the first notice of that rule that has a number, and passes over those without one.
    select: ({ notices }) =>
      notices.find(({ rule, params }) => rule === SEBI_RULE && params.number)?.params.number,
  });

  // For an item the message serves as title and there is no call. Otherwise the message becomes
  // the call, 'Join us.' as 'Join us', unless it only repeats the title. A price of 0 adds no
  // fact.
  const input: ShareTextInput = {
    url,
    job,
    sebi,
    city: item?.city,
    title: isItem ? message : title,
    call: isItem || message === title ? null : asCall(message),
    facts: item
      ? [dayAndHour(item, strings, locale), item.pricePaise ? item.priceLabel : null].filter(
          (fact) => fact !== null,
        )
      : [],
    community: mine?.name ?? item?.community.name ?? sub,
    creator: mine?.creatorName ?? item?.creator.displayName,
    niche,
  };
  // The person's words come first, then the made text, and the request's message if no text could
  // be made.
  const textFor = (target: ShareTextTarget) =>
    edited ?? shareText(shareKindOf(request), input, target, locale)?.text ?? message;
  return { shown: textFor('more'), url, setEdited, textFor };
}
