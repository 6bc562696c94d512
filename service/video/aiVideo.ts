/*
 * Makes captions for reels and suggests clips from longer films, without hearing or fetching any
 * film. Caption lines are cut from the text below the reel, and clips come from a fixed table
 * searched by address. Both can be asked for through a route that goes through the AI allowance
 * and through one that does not, with the same helper behind them. A suggestion is kept by its id
 * for its community until a later PUT turns the picked clips into reels.
 */
import type { CaptionLanguage, ClipPick, ClipSuggestion } from '@/contract/reelMaking';
import type { CaptionLine, CaptionStyle } from '@/contract/reels';
import { mustHaveAi, spendAi } from '../creators/aiText';
import { planOf } from '../creators/plans';
import { checkOneOf, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { mustBeStaff, personBy } from '../world/access';
import { film } from '../world/demoFiles';
import { inOtherWords } from '../world/phrasebook';
import type { StoredCommunity } from '../world/StoredCommunity';
import { addReel, reelToEdit } from './makeReels';
import { reelView } from './reels';
import type { StoredReel } from './storedReels';

const STYLES: readonly CaptionStyle[] = ['bold_pop', 'subtitle_bar', 'word_by_word', 'minimal', 'none'];
const LANGUAGES: readonly CaptionLanguage[] = ['en', 'hi', 'hi-en'];
const LINE_WORDS = 4;
const LINE_SECONDS = 2;

on('GET /v1/communities/{communityId}/ai/video/status', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  // The plan of the community's creator counts, not that of the staff member who asks.
  const has = planOf(personBy(world, community.creatorId)).plan !== 'free';
  return { clips: has, captions: has };
});

/** Nobody listens here: the words below the film stand for those in it. */
function hear({ caption = '' }: StoredReel, language: CaptionLanguage): CaptionLine[] {
  // An empty caption falls back as well, which the default in the parameter would not do, as it
  // covers undefined alone.
  const said = caption || 'Hello and welcome';
  // Only 'hi' is translated, and it keeps the original words if the phrasebook has none; 'hi-en'
  // gets the caption as it stands.
  const words = (language === 'hi' ? (inOtherWords(said, 'hi') ?? said) : said).split(/\s+/);
  // Nine words make three lines, of four, four and one, shown at 0–2, 2–4 and 4–6 seconds. The
  // times follow from the position alone, not from the length of the film.
  return Array.from({ length: Math.ceil(words.length / LINE_WORDS) }, (_, at) => ({
    text: words.slice(at * LINE_WORDS, (at + 1) * LINE_WORDS).join(' '),
    start: at * LINE_SECONDS,
    end: (at + 1) * LINE_SECONDS,
  }));
}

on('POST /v1/communities/{communityId}/ai/video/reels/{reelId}/captions', (call) => {
  const { world, me, path, body, origin } = call;
  const { community, reel } = reelToEdit(world, me, path);
  // Checked before spendAi is reached, so an unknown style is refused with nothing spent.
  const captionStyle = checkOneOf(body, 'style', STYLES);
  mustHaveAi(world, me, community);
  const captionLines = spendAi(community, () => hear(reel, 'en'));
  Object.assign(reel, { captionStyle, captionLines, captionLanguage: 'en' });
  return reelView(world, reel, me, origin);
});

on('POST /v1/communities/{communityId}/reels/{reelId}/captions', ({ world, me, path, body, origin }) => {
  const { reel } = reelToEdit(world, me, path);
  const language = body.language ? checkOneOf(body, 'language', LANGUAGES) : 'en';
  reel.captionLines = hear(reel, language);
  reel.captionLanguage = language;
  // A style chosen earlier stays, also 'none'; only a reel without one gets this.
  reel.captionStyle ??= 'bold_pop';
  return reelView(world, reel, me, origin);
});

on('PUT /v1/communities/{communityId}/reels/{reelId}/captions', ({ world, me, path, body, origin }) => {
  const { reel } = reelToEdit(world, me, path);
  reel.captionStyle = checkOneOf(body, 'style', STYLES);
  // The lines sent replace all the earlier ones, and only once each of them has passed.
  reel.captionLines = body.lines.map((line) => {
    const { start, end } = line;
    // The negation also catches a time that is missing or not a number. A line from 2 to 2 is
    // refused, one from 0 to 0.5 is fine.
    if (!(start >= 0 && end > start))
      refuseFields({ path: ['lines'], code: 'invalid_value', message: 'Expected an end after the start' });
    return { text: checkText(line, 'text', { max: 200 }), start, end };
  });
  if (body.language) reel.captionLanguage = checkOneOf(body, 'language', LANGUAGES);
  return reelView(world, reel, me, origin);
});

const clip = (title: string, startSeconds: number, endSeconds: number): ClipPick => ({
  title,
  startSeconds,
  endSeconds,
});

/** The films that are known here, by the end of their address: nothing is fetched. */
const FILMS: Record<string, ClipPick[]> = {
  river_run01: [
    clip('Why the first kilometre lies', 42, 71),
    clip('The breath that finds your pace', 318.4, 352),
    clip('What I eat before a long run', 3604, 3641.5),
  ],
  chalk_talk1: [clip('Fold a triangle, see 180°', 12, 48), clip('The question nobody asks', 240, 275)],
};

/**
 * Kept by community, so an id that was given out in one is not found through another.
 */
const suggestionsOf = keptFor((_community: StoredCommunity) => new Map<string, ClipSuggestion>());

function suggest(community: StoredCommunity, body: { url: string }, status: number) {
  const url = checkText(body, 'url', { max: 500 });
  // The key may stand anywhere in the address, and the first match in the order of the table wins.
  const known = Object.keys(FILMS).find((id) => url.includes(id));
  if (!known) return refuse(status, 'clips.not_found', 'No public video was found there');
  // The array is the one in FILMS, not a copy. Whoever takes clips out of a suggestion has to
  // assign a new array, as the PUT below does; a splice would empty the table for everybody.
  const suggestion = { id: nextId(), clips: FILMS[known]! };
  suggestionsOf(community).set(suggestion.id, suggestion);
  return suggestion;
}

on('POST /v1/communities/{communityId}/ai/video/clips', ({ world, me, path, body }) => {
  const community = mustBeStaff(world, me, path.communityId);
  mustHaveAi(world, me, community);
  return spendAi(community, () => suggest(community, body, 422));
});

on('POST /v1/communities/{communityId}/reels/clips', ({ world, me, path, body }) =>
  suggest(mustBeStaff(world, me, path.communityId), body, 400),
);

/** The picked clips become drafts. */
on('PUT /v1/communities/{communityId}/reels/clips/{suggestionId}', ({ world, me, path, body, origin }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const suggestion =
    suggestionsOf(community).get(path.suggestionId) ??
    refuse(404, 'clips.not_found', 'This is no longer there');
  // Clips have no id, so the start tells them apart and must come back exactly, such as 318.4. A
  // start that matches nothing is passed over.
  const picked = suggestion.clips.filter((each) =>
    body.clips.some(({ startSeconds }) => startSeconds === each.startSeconds),
  );
  // Sent again, it makes nothing twice.
  suggestion.clips = suggestion.clips.filter((each) => !picked.includes(each));
  // The title becomes the caption of the new reel. If every clip was taken before, the list is
  // empty and nothing is refused.
  return {
    reels: picked.map(({ title }) =>
      reelView(
        world,
        addReel(community, { assetId: film('morning-run').assetId, caption: title }),
        me,
        origin,
      ),
    ),
  };
});
