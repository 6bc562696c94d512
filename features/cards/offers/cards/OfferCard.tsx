/*
 * Chooses the component for an offer by its kind. Courses and products are worded here and drawn
 * through BandOffer; events, challenges and works have components of their own. A course that is a
 * film is passed on once more, to FilmOffer. BandOffer gets the same facts in two forms, as
 * separate parts in `anatomy` and as one joined string in `meta`.
 */
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';

import { Action } from './Action';
import { BandOffer } from './BandOffer';
import { ChallengeOffer } from './ChallengeOffer';
import type { OfferProps } from './ChatOffer';
import { EventOffer } from './EventOffer';
import { FilmOffer } from './FilmOffer';
import { WorkOffer } from './WorkOffer';

/** From here down, what is left is said. */
const FEW = 10;

function CourseOffer({ card, onOpen }: OfferProps) {
  const { offers } = useStrings();
  const { course } = card;
  const label = offers.label.course;
  const owned = card.status === 'owned';
  const lessons = course && offers.lessons(course.lessons);
  const rating = course?.rating ? `★ ${course.rating.toFixed(1)}` : null;
  // An owner is not told how many others learn. For the rest the words are made even for 0
  // learners: `meta` keeps them, while `anatomy` leaves them out.
  const learners = course && !owned ? offers.enrolled(course.enrolled) : null;
  const progress = owned ? course?.progress : null;
  // This is both the caption and the label of the bar, and it stays empty for a course that is not
  // owned or has no progress.
  const caption = progress ? offers.progress(progress.done, progress.total) : '';
  // The test is for undefined, so a film whose length is 0 still counts as a film.
  if (course?.filmSeconds !== undefined) return <FilmOffer card={card} onOpen={onOpen} />;
  // Progress of 3 out of 12 fills the bar to 0.25. A total of 0 gives no bar, which avoids
  // dividing by 0.
  return (
    <BandOffer
      {...{ card, onOpen, caption }}
      band={{ tone: 'blue', icon: 'book', label }}
      anatomy={{
        icon: 'book',
        label,
        extra: lessons,
        sub: dotted(rating, course?.enrolled ? learners : null),
        bigPrice: true,
      }}
      meta={dotted(lessons, rating, learners)}
      bar={progress?.total ? { value: progress.done / progress.total, tone: 'accent', label: caption } : null}
      action={<Action {...{ card, onOpen }} title={offers.enroll} ownedTitle={offers.continue} />}
    />
  );
}

function ProductOffer({ card, onOpen }: OfferProps) {
  const {
    product: words,
    label: { product: label },
  } = useStrings().offers;
  const { physical, stock } = card.product ?? {};
  // There are three cases: a product that does not say whether it is physical claims neither to be
  // shipped nor to be digital.
  const sub = physical === undefined ? '' : physical ? words.shipped : words.digital;
  // A stock of 1 to 10 gets the gold tag; 0 or an unknown stock gets none.
  return (
    <BandOffer
      {...{ card, onOpen }}
      band={{ tone: 'pink', icon: 'bag', label }}
      anatomy={{ icon: 'shopping-bag', label, sub }}
      meta={sub}
      tag={stock && stock <= FEW ? { label: words.left(stock), tone: 'gold' } : null}
      action={<Action {...{ card, onOpen }} title={words.buy} ownedTitle={words.open} />}
    />
  );
}

/**
 * A kind without an entry here must be turned away in OfferCard before the lookup, or there would
 * be no component to render.
 */
const VARIANTS = {
  course: CourseOffer,
  event: EventOffer,
  product: ProductOffer,
  challenge: ChallengeOffer,
  work: WorkOffer,
};

/** An offer whose kind has no hub card. */
export function OfferCard(props: OfferProps) {
  const { kind } = props.card;
  if (kind === 'call' || kind === 'pick') return null;
  const Variant = VARIANTS[kind];
  return <Variant {...props} />;
}
