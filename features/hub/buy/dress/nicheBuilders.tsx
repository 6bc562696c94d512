import type { NicheKey } from '@/contract/niche';
import type { Program } from '@/contract/programs';
import type { Test } from '@/contract/tests';
import type { Tournament } from '@/contract/tournaments';
import { byText } from '@/core/format/byText';
import { isRunning, mineFirst, waitsToBegin } from '@/features/programs/manage/listRules';
import { activeProgram } from '@/features/programs/pickProgram';
import { openFirst } from '@/features/tests/home/testLine';
import { newestFirst } from '@/features/tests/quiz/quizMoments';

import type { HubKindPost } from '../../kindPosts/hubKindPosts';
import { recipeTag } from '../../kindPosts/recipeChips';
import type { BuySectionKey } from '../BuySection';
import { ScrimRow, TestRow } from '../rows/contestRows';
import { DatedRow, EventRow, WorkshopRow } from '../rows/eventRows';
import { OnItRow, PlanOnRow, PlanRow, RoutineOnRow } from '../rows/progressRows';
import { CourseRow, PhotoRow, RecipeRow, SpeakRow } from '../rows/wordRows';
import { type Builder, type Dressing, newRow, redrawn, withRows } from './Dressing';
import { lessonsDone } from './lessonsDone';
import { productLine } from './productLine';

interface Given extends Dressing {
  tournaments: readonly Tournament[];
  tests: readonly Test[];
  programs: readonly Program[];
  recipes: readonly HubKindPost[];
}

type Build = Builder<Given>;

const scrims: Build = (section, { communityId, tournaments, go }) =>
  withRows(
    section,
    tournaments
      .filter(({ status }) => status !== 'completed' && status !== 'cancelled')
      .toSorted((a, b) => byText(a.startsAt, b.startsAt))
      .map((each) =>
        newRow(
          section,
          each.id,
          each.title,
          () => go(`tournaments/${each.id}`),
          () => <ScrimRow communityId={communityId} tournament={each} />,
        ),
      ),
    { seeAll: true },
  );

const tests: Build = (section, { communityId, tests: all, go }) =>
  withRows(
    section,
    openFirst(newestFirst(all)).map((test) =>
      newRow(
        section,
        test.id,
        test.title,
        () => go(`tests/${test.id}`),
        () => <TestRow communityId={communityId} test={test} />,
      ),
    ),
  );

const eventsAs =
  (Drawn: typeof DatedRow, online = false): Build =>
  (section, { communityId, data }) =>
    withRows(
      section,
      redrawn(section, data.upcoming, (event) => (
        <Drawn communityId={communityId} event={event} online={online} />
      )),
    );

/** A course that the member has begun tells how far they are. Where code is taught, the others show it. */
const courses =
  (code = false): Build =>
  (section, { creator, data }) => ({
    ...section,
    rows: section.rows.map((row) => {
      const { title, meta, verb, onPress, onPressIn } = row;
      const begun = data.mine.find(({ id, progressPercent }) => id === row.key && progressPercent > 0);
      if (creator || !(begun || code)) return row;
      const element = begun ? (
        <OnItRow title={title} done={lessonsDone(begun)} total={begun.lessonCount} onPress={onPress} />
      ) : (
        <CourseRow title={title} meta={meta} verb={verb} onPress={onPress} onPressIn={onPressIn} />
      );
      return { ...row, element };
    }),
  });

const plans: Build = (section, { communityId, niche, creator, programs, go }) => {
  const mine = activeProgram(programs);
  const isBought = (program: Program) => !creator && waitsToBegin(program);
  const row = (program: Program) =>
    newRow(
      section,
      program.id,
      program.title,
      () => go(`programs/${program.id}`),
      ({ onPress }) => {
        if (program !== mine && !isRunning(program))
          return <PlanRow program={program} isBought={isBought(program)} onPress={onPress} />;
        if (niche !== 'beauty') return <PlanOnRow program={program} onPress={onPress} />;
        return <RoutineOnRow communityId={communityId} program={program} onPress={onPress} />;
      },
    );
  // The row of a plan that is on offer speaks of meals.
  const others = (creator ? programs : mineFirst(programs)).filter(
    (each) => each !== mine && (isRunning(each) || isBought(each) || each.kind === 'meal'),
  );
  return withRows(section, [...(mine ? [mine] : []), ...others].map(row), { seeAll: true });
};

const recipes: Build = (section, { recipes: posts, strings, go }) =>
  withRows(
    section,
    posts.map((post) =>
      newRow(
        section,
        post.id,
        post.title,
        () => go(`recipe/${post.id}?groupId=${post.groupId}`),
        (row) => <RecipeRow {...row} minutes={post.minutes} tag={recipeTag(post, strings.nicheB.buyRows)} />,
      ),
    ),
    { seeAll: true },
  );

const speaking: Build = (section, { data }) =>
  withRows(
    section,
    redrawn(section, data.callTypes, ({ mode }, { title, meta, verb, onPress }) => (
      <SpeakRow title={title} meta={meta} verb={verb} video={mode === 'video'} onPress={onPress} />
    )),
  );

const withCreator: Build = (section, { creatorName, creatorPhoto, strings }) => ({
  ...section,
  rows: section.rows.map((row) => ({
    ...row,
    element: (
      <PhotoRow
        title={row.title}
        meta={row.meta}
        verb={row.verb || strings.community.buy.verbs.open}
        photo={creatorPhoto}
        creatorName={creatorName}
        onPress={row.onPress}
      />
    ),
  })),
});

const shop: Build = (section, { niche, data, strings }) => ({
  ...section,
  rows: section.rows.map((row) => {
    const line = productLine(
      strings,
      niche,
      data.products.find(({ id }) => id === row.key),
    );
    return row.product ? { ...row, product: { ...row.product, line } } : row;
  }),
});

const dated = eventsAs(DatedRow, true);

export const NICHE_BUILDERS: Partial<Record<NicheKey, Partial<Record<BuySectionKey, Build>>>> = {
  gaming: { tournaments: scrims, one: withCreator, shop },
  sports: { events: eventsAs(EventRow), tournaments: scrims, one: withCreator, shop },
  languages: { learn: courses(), tests, one: speaking, events: dated },
  coding_skills: { learn: courses(true), tests, one: speaking },
  ai_tools: { learn: courses(true), events: dated, shop },
  arts_crafts: { learn: courses(), events: eventsAs(WorkshopRow), consult: withCreator, shop },
  beauty: { programs: plans, learn: courses(), events: dated, consult: withCreator, shop },
  health_nutrition: { programs: plans, recipes, consult: withCreator, one: withCreator, shop },
  parenting_kids: { events: eventsAs(DatedRow), consult: withCreator, shop, shop_category: shop },
  business: { learn: courses(), events: dated, one: withCreator, shop },
};
