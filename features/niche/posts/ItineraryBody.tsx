/*
 * Lays out a trip from a post's payload: its length, its days with their stops, the budget and
 * season, and a button to join. The payload is read field by field, and a trip without a title
 * falls back on the plain post. Whether the card stands on the post's own page decides if the
 * later days can be folded away.
 */
import { useContext, useState } from 'react';

import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';
import { openInBrowser } from '@/device/links/openInBrowser';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardTitle, FactRows, PostBody } from '@/kit/cards/nicheCard';
import { PostPageContext } from '@/kit/cards/nichePost';
import { StepLine } from '@/kit/rows/StepLine';

import { MiniAction } from '../recipe/MiniAction';

const FIRST_DAYS = 3;

/** The plan of a trip. In a chat its later days unfold; on the post's page all of them stand there. */
export function ItineraryBody({ post, plain, files }: PostBodyProps) {
  const { growth, alertPosts } = useStrings();
  const words = alertPosts.anatomy;
  const isPage = useContext(PostPageContext);
  // The page only sets the first value. No toggle is drawn there, so the days stay unfolded.
  const [unfolded, setUnfolded] = useState(isPage);
  const trip = fieldsOf(post.payload);
  const [title, joinUrl, budgetPaise] = [
    textOf(trip.title),
    textOf(trip.joinUrl),
    numberOf(trip.budgetPaise),
  ];
  if (!title) return plain;
  // A stop that is not text is dropped here, so it is missing from the count as well.
  const days = listOf(trip.days)
    .map(fieldsOf)
    .map((day) => ({
      name: textOf(day.title),
      stops: listOf(day.stops).flatMap((stop) => textOf(stop) ?? []),
    }));
  // Counts the folded days too: five days of two stops say 10 although three days are shown.
  const stopCount = days.reduce((sum, { stops }) => sum + stops.length, 0);
  // A count of 0 stays in the list as 0 and is filtered out where the parts are joined.
  const length = [days.length && words.days(days.length), stopCount && words.stops(stopCount)];
  // An empty value drops its row below, and a budget of 0 counts as empty.
  const facts = [
    { label: growth.post.budgetLabel, value: budgetPaise ? wholeRupees(budgetPaise) : '' },
    { label: words.bestMonths, value: textOf(trip.bestSeason) ?? '' },
  ];
  // A day without a name shows its stops as the title, so that its line is not headed by nothing.
  const steps = (unfolded ? days : days.slice(0, FIRST_DAYS)).map(({ name, stops }) =>
    name ? { title: name, meta: stops.join(' · ') } : { title: stops.join(' · ') },
  );
  // Three days need no toggle; with four the last one folds.
  const folds = !isPage && days.length > FIRST_DAYS;
  return (
    <>
      {files}
      <CardLabel icon="map" text={growth.post.types.itinerary} extra={textOf(trip.region)} />
      <CardTitle text={title} sub={length.filter(Boolean).join(' · ')} />
      <PostBody />
      {steps.length ? <StepLine look="brief" flushEnd steps={steps} /> : null}
      <FactRows rows={facts.filter(({ value }) => value)} />
      {joinUrl || folds ? (
        <CardActions>
          {joinUrl ? (
            <MiniAction solid title={words.joinTrip} onPress={() => void openInBrowser(joinUrl)} />
          ) : null}
          {folds ? (
            <MiniAction
              title={unfolded ? words.fewerDays : words.allDays(days.length)}
              onPress={() => setUnfolded(!unfolded)}
            />
          ) : null}
        </CardActions>
      ) : null}
    </>
  );
}
