import type { Course } from '@/contract/courses';
import type { Program } from '@/contract/programs';
import { planLine } from '@/core/format/coursePrice';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { clockShort, daysAnd, sched } from '@/features/batches/dateWords';
import { mineFirst, waitsToBegin } from '@/features/programs/manage/listRules';
import { seriesOrder } from '@/features/tests/home/testLine';

import type { BuyRow, BuySection } from '../BuySection';
import { amountOf, priceOf } from '../buyWords';
import { ArtRow } from '../rows/artRows';
import { GoodNews } from '../rows/OfferRow';
import { type Builder, newRow, redrawn, withRows } from './Dressing';
import { currentLesson } from './lessonsDone';
import type { DressGiven } from './useDressReads';

type Build = Builder<DressGiven>;

const isOpenToMe = ({ access }: Course) => access.level !== 'none';

function courseRow(course: Course, { onPress, onPressIn }: BuyRow, { niche, dress, strings }: DressGiven) {
  const words = strings.nicheB.buyRows;
  const { verbs } = strings.community.buy;
  const lessons = strings.courses.lessons(course.lessonCount);
  const isShelf = niche === 'gadgets_tech' || niche === 'lifestyle_fashion';
  const size = isShelf || niche === 'music_dance' ? 44 : 48;
  const row = { title: course.title, thumb: course.coverAssetId, size, onPress, onPressIn };
  if (niche === 'music_dance' && isOpenToMe(course)) {
    const meta = words.onLesson(lessons, currentLesson(course));
    return <ArtRow {...row} icon="book" solid oneLine meta={meta} mini={words.continue} />;
  }
  const paise = course.price?.pricePaise;
  const said = isShelf
    ? { meta: dotted(lessons, planLine(course, strings) ?? priceOf(paise, strings)), mini: verbs.view }
    : { meta: lessons, mini: (!isOpenToMe(course) && amountOf(paise)) || verbs.open };
  if (niche === 'wellness') {
    const meta = words.tracks(course.lessonCount, course.previewCount);
    return <ArtRow {...row} {...said} icon="headphones" solid meta={meta} />;
  }
  return (
    <ArtRow {...row} {...said} icon={dress.shopLed ? 'video' : 'book'} art="violet" solid={!dress.shopLed} />
  );
}

export const learn: Build = (section, given) => {
  const { niche, creator, data, strings } = given;
  const isMusic = niche === 'music_dance';
  const courses = isMusic
    ? data.catalogue.toSorted((a, b) => Number(isOpenToMe(b)) - Number(isOpenToMe(a)))
    : data.catalogue;
  const rows = redrawn(section, courses, (course, row) => courseRow(course, row, given));
  const alone = rows.length === 1 && !isMusic ? strings.nicheB.buyRows.courseOne : undefined;
  return withRows(section, rows, {
    heading: niche === 'wellness' ? section.label : alone,
    ...(creator && { count: rows.length }),
    ...(isMusic && { onAll: 1 }),
  });
};

export const tests: Build = (section, { creator, series, strings, go }) => {
  const words = strings.nicheB.buyRows;
  const rows = (creator ? series : seriesOrder(series)).map(
    ({ productId, name, testCount, buyers, locked, pricePaise }, at) =>
      newRow(
        section,
        productId,
        name,
        () => go(`tests/series/${productId}`),
        (row) => (
          <ArtRow
            {...row}
            size={48}
            icon={at % 2 ? 'timer' : 'check'}
            art={at % 2 ? 'blue' : 'violet'}
            meta={dotted(words.mocks(testCount), buyers ? words.taking(buyers) : null)}
            mini={(locked && amountOf(pricePaise)) || strings.community.buy.verbs.open}
          />
        ),
      ),
  );
  return withRows(section, rows, { count: rows.length, seeAll: true });
};

function yours(section: BuySection, program: Program, { today, strings, go }: DressGiven): BuySection {
  const words = strings.nicheB.buyRows;
  const rests = today.state === 'ready' && today.dayNo !== null && today.day?.items.length === 0;
  const title = words.yourDay(program.title, today.dayNo ?? 1, program.days);
  const row = newRow(
    section,
    `yours-${program.id}`,
    title,
    () => go(`programs/${program.id}`),
    (pressed) => (
      <ArtRow
        {...pressed}
        bare
        icon="flag"
        size={48}
        meta={<GoodNews text={dotted(words.inProgress, rests && words.restToday)} />}
        mini={strings.community.buy.verbs.open}
      />
    ),
  );
  const place = { noChip: true, allRank: -1, count: 1, seeAll: false };
  return { ...section, ...place, key: 'yours', heading: words.yours, onAll: 1, rows: [row] };
}

export const programs: Build = (section, given) => {
  const { programs: all, creator, today, strings, go } = given;
  if (all.length === 0) return section;
  const words = strings.nicheB.buyRows;
  const published = all.filter(({ publishedAt }) => publishedAt);
  const listed = creator ? (published.length > 0 ? published : all) : mineFirst(all);
  const others = listed.filter(({ id }) => id !== today.program?.id);
  const rows = (others.length > 0 ? others : listed).map((program, at) =>
    newRow(
      section,
      program.id,
      program.title,
      () => go(`programs/${program.id}`),
      (row) => (
        <ArtRow
          {...row}
          size={48}
          icon={at % 2 ? 'dumbbell' : 'flag'}
          art="blue"
          solid={at % 2 === 0}
          thumb={program.coverKey}
          meta={dotted(
            words.days(program.days),
            program.previewDay?.minutes ? words.perDay(program.previewDay.minutes) : null,
            !creator && program.enrolledCount > 0 && words.started(program.enrolledCount),
          )}
          mini={
            (!program.myProgress &&
              (creator || !waitsToBegin(program)) &&
              amountOf(program.sellPricePaise ?? program.pricePaise)) ||
            strings.community.buy.verbs.open
          }
        />
      ),
    ),
  );
  const rest = {
    ...section,
    rows,
    count: creator ? all.length : rows.length,
    seeAll: !creator || all.length > rows.length,
    offAll: others.length === 0,
  };
  return today.program ? [yours(section, today.program, given), rest] : rest;
};

export const batches: Build = (section, { niche, batches: all, strings, go }) => {
  if (niche !== 'wellness') return section;
  const words = strings.nicheB.buyRows;
  const fee = (paise: number, monthly: boolean) =>
    paise > 0 && monthly ? words.perMonth(rupees(paise)) : priceOf(paise, strings);
  const rows = all
    .toSorted((a, b) => Math.sign(b.myPlaceCount) - Math.sign(a.myPlaceCount))
    .map((batch) => {
      const { days, time } = sched(batch);
      const title = time ? `${batch.name}, ${inIndia(clockShort(time), strings)}` : batch.name;
      return newRow(
        section,
        batch.id,
        title,
        () => go(`batches/${batch.id}`),
        (row) => (
          <ArtRow
            {...row}
            icon="video"
            size={36}
            meta={dotted(
              daysAnd(days),
              fee(batch.feePaise, batch.feeMode === 'monthly'),
              batch.seatsLeft !== null && words.seatsLeft(batch.seatsLeft),
            )}
            mini={
              batch.status === 'draft'
                ? strings.market.draft
                : strings.community.buy.verbs[batch.myPlaceCount > 0 ? 'open' : 'join']
            }
          />
        ),
      );
    });
  return withRows(section, rows, { count: rows.length, onAll: 1 });
};
