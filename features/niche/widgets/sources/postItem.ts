/*
 * Turns a group post into the item that a widget card shows. A plain item is built first, with a
 * title, the post's id, a call to action and the way to the post; the case for the card's kind
 * then spreads it and overrides what differs, so a field that a case leaves out keeps its plain
 * value. The scene supplies the words, the community and the navigation.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { dotted } from '@/core/format/dotted';
import { numberOf, textOf } from '@/core/posts/payloadFields';
import { postLine } from '@/core/posts/postLine';

import { activityFields, activityName } from '../../activity/activityFields';
import { activityHref } from '../../activity/activityHref';
import { linesOf } from '../../posts/linesOf';
import { recipeHref } from '@/features/cards/niche/recipeHref';
import { wordOf } from '@/features/cards/niche/wordOf';
import type { WidgetItem } from '../WidgetItem';
import { WIDGET_SPEC } from '../widgetSpec';
import { type ItemScene } from './ItemScene';
import { lookOf, mealRows, routineSteps } from './postContent';

/** "20 min", "Serves 4" */
export function recipeFacts({ payload }: GroupMessage, { strings }: ItemScene) {
  const [minutes, serves] = [numberOf(payload?.minutes), numberOf(payload?.serves)];
  // A falsy number drops out instead of showing as "0": 20 minutes with no servings leaves one
  // fact, and neither leaves an empty list.
  return [
    minutes && strings.niche.widget.minutes(minutes),
    serves && strings.widgetCard.post.serves(serves),
  ].flatMap((fact) => fact || []);
}

export function postItem(post: GroupMessage, scene: ItemScene): WidgetItem {
  const { communityId, kind, strings, to } = scene;
  const { post: words, captions } = strings.widgetCard;
  const [first = '', ...rest] = linesOf(postLine(post));
  const plain = {
    title: textOf(post.payload?.title) ?? first,
    postId: post.id,
    cta: words.read,
    go: to(`groups/${post.groupId}/post/${post.id}`),
  };
  // The title falls back to the post's first line, and that to an empty string, so the cases below
  // can rely on text.
  switch (kind) {
    case 'todays_recipe':
      return {
        ...plain,
        sub: dotted(...recipeFacts(post, scene)),
        cta: words.cook,
        go: to(recipeHref(communityId, post)),
      };
    case 'shop_the_look': {
      const look = lookOf(post);
      // Without a look, `sub` is as empty as `look` itself, and the card still has its title and
      // its way to the post.
      return {
        ...plain,
        look,
        sub: look && dotted(words.pieces(look.prices.length), look.total),
        cta: words.seeLook,
      };
    }
    case 'horoscope':
      return { ...plain, title: words.horoscope, cta: words.findSign, go: to('horoscope') };
    case 'word_of_day': {
      const word = wordOf(post.body);
      return { ...plain, sub: dotted(word?.say, word?.meaning, word?.hindi) };
    }
    case 'age_activity': {
      const { ageBand, minutes, builds } = activityFields(post.payload) ?? {};
      return {
        ...plain,
        title: activityName(plain.title),
        sub: dotted(ageBand, minutes ? strings.niche.widget.minutes(minutes) : null, builds),
        cta: words.seeHow,
        go: to(activityHref(communityId, post)),
      };
    }
    case 'routine':
      return { ...plain, caption: captions.routine, steps: routineSteps(post), stepsKey: post.id };
    // A first line that is itself a meal must not be the title as well: "Lunch: dal" gives the
    // caption as title, "Monday" stays the title.
    case 'meal_plan':
      return {
        ...plain,
        title: mealRows(first).length ? captions.meal_plan : first,
        rows: mealRows(post.body),
      };
    default: {
      const caption = post.pinnedAt ? words.pinned : words.latest;
      return {
        ...plain,
        caption: WIDGET_SPEC[kind].pinKinds ? undefined : caption,
        sub: rest.join(' '),
        smallPrint: kind === 'market_status' ? strings.nicheA.today.researchOnly : undefined,
      };
    }
  }
}
