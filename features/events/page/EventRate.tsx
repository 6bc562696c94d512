/*
 * Lets a guest rate an event on the page that courses use for the same purpose. The event is read
 * by query; until it is there, a waiting page takes over. RatePage collects stars, note and name
 * choice and calls `save`, which posts them and writes the returned rating into the stored event.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { eventQuery } from '@/core/queries/events';
import { patchMemberEvent } from '@/core/queries/memberEvents';
import { CourseWaits } from '@/features/courses/frame/CourseWaits';
import { RatePage } from '@/features/courses/rate/RatePage';
import { RateThumb } from '@/features/courses/rate/RateThumb';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface EventRateProps {
  communityId: string;
  eventId: string;
  onBack: () => void;
}

export function EventRate({ communityId, eventId, onBack }: EventRateProps) {
  const client = useQueryClient();
  const { nicheB, ratePage } = useStrings();
  const community = useMine(communityId);
  const read = useQuery(eventQuery(communityId, eventId));
  const event = read.data;
  const title = nicheB.workshopRate.row;
  // Covers both loading and failure, as `read` is passed along with its state. It comes after the
  // hooks, whose order mustn't change once the event arrives.
  if (!event) return <CourseWaits title={title} read={read} onBack={onBack} />;

  // Catches nothing itself, so a failed request rejects the promise given to RatePage, and the
  // stored event stays unchanged.
  async function save(stars: number, note: string, showName: boolean) {
    const { myRating } = await answerOf(
      api.POST('/v1/communities/{communityId}/events/{eventId}/rate', {
        params: { path: { communityId, eventId } },
        body: { stars, note, showName },
      }),
    );
    // Takes the rating from the server's answer and not from the arguments, and patches that one
    // field, so the event needn't be fetched again.
    patchMemberEvent(client, communityId, eventId, { myRating });
  }
  // The community may still be unknown here; its name and creator are optional, and the page is
  // drawn without waiting for them.
  return (
    <RatePage
      id={eventId}
      title={title}
      subtitle={community?.name}
      purpose={ratePage.eventPurpose}
      teacher={firstName(community?.creatorName)}
      item={
        <Row
          leading={<RateThumb uri={publicAssetUrl(event.coverAssetId)} icon="cal" />}
          title={event.title}
          meta={shortDate(event.startsAt)}
        />
      }
      myRating={event.myRating}
      canRate={event.canRate}
      cannot={ratePage.eventCannot}
      onBack={onBack}
      onSave={save}
    />
  );
}
