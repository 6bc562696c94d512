/**
 * Judges by cue words whether a plain text looks like a recipe or a trip, and cuts such a text
 * into a title and lines. shouldAskShape adds up the matches of both cue lists; draftFrom does the
 * cutting and does not check the shape itself. Cues match whole words in either case, and their
 * end is tested with é added because \w leaves it out.
 */
const cue = (words: string) => new RegExp(String.raw`\b(?:${words})(?![\wé])`, 'i');

const RECIPE_CUES = [
  'ingredients?',
  'recipe',
  String.raw`\d+ ?(?:g|gm|grams?|kg|ml|l|tsp|tbsp|cups?|teaspoons?|tablespoons?)`,
  '(?:tsp|tbsp|teaspoon|tablespoon)s?',
  '(?:boil|simmer|fry|saut[eé]|roast|bake|knead|marinate|temper|chop|grind|whisk)(?:s|ed|ing)?',
  'curry|masala|dal|sabzi|chutney|dough|batter|tadka',
  String.raw`pressure[ -]cook\w*`,
  String.raw`serves +\d+`,
].map(cue);

const TRIP_CUES = [
  String.raw`day ?\d+`,
  'itinerary',
  'trip|trek|tour',
  'hotel|homestay|hostel|camp|campsite|stay|stayed',
  'flight|train|bus|drive|drove|ferry',
  String.raw`\d+ ?(?:kms?|kilometres|hours?|hrs?|h)`,
  'pickup|check[ -](?:in|out)|route|via',
].map(cue);

export interface PostShape {
  recipe: number;
  trip: number;
}

/** How many signs of a recipe and of a trip a plain text has. */
function postShape(text: string): PostShape {
  // A cue counts once however often it occurs.
  const count = (cues: RegExp[]) => cues.filter((each) => each.test(text)).length;
  return { recipe: count(RECIPE_CUES), trip: count(TRIP_CUES) };
}

export function shouldAskShape(text: string) {
  if (text.trim().length < 40) return false;
  const { recipe, trip } = postShape(text);
  // The two may come from different lists, as one recipe cue and one trip cue are enough.
  return recipe + trip >= 2;
}

/** A plain text as a title, its first line or sentence, and the sentences after it. */
export function draftFrom(plain: string) {
  const text = plain.trim();
  // A line break anywhere goes before a sentence end.
  const mark = text.includes('\n') ? text.indexOf('\n') : text.search(/[.!?](?: |$)/);
  const end = mark < 0 ? text.length : mark;
  return {
    title: text
      .slice(0, end)
      .trim()
      .replace(/[:.!?]+$/, '')
      .trim()
      .slice(0, 120),
    rest: text
      .slice(end + 1)
      .split(/\n|(?<=[.!?]) +/)
      .map((part) => part.trim())
      .filter(({ length }) => length > 1),
  };
}
