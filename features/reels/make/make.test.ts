/*
 * Checks the pure steps of making a reel: reading times, building the player page, shaping the
 * request body and wishing for captions. Most cases feed edge values straight into a helper and
 * compare the result. The body cases share one `text` and run in a chain, since `changeTo` takes
 * what `reelBody` returns.
 */
import { stringsFor } from '@/strings/stringsFor';

import { clipClock, reelClock } from './clipClock';
import { CLIP_EMBED_ORIGIN, clipEmbedAllows, clipEmbedHtml, clipEmbedUrl, videoIdOf } from './clipEmbed';
import { changeTo, reelBody, reelCta, type ReelText } from './reelBody';
import { captionWish } from './reelCalls';

/**
 * The spaces around the caption are there to be trimmed, and `group` with one id has to become
 * `groups` with a list.
 */
const text: ReelText = {
  caption: ' Lace up ',
  audience: 'group',
  groupId: 'crew',
  productId: '',
  courseId: '',
  tell: true,
  paid: false,
};

test('times of clips have hours, those of captions do not', () => {
  // Rounding comes before the split into minutes, so 59.6 becomes 60 and reads 1:00 and not 0:60.
  // A negative time is held at 0.
  expect([59.6, 3600, 3725, -5].map(clipClock)).toEqual(['1:00', '1:00:00', '1:02:05', '0:00']);
  expect([65, 3600].map(reelClock)).toEqual(['1:05', '60:00']);
});

test('a clip’s page leads to its player alone, whatever its title holds', () => {
  // The end lies before the start on purpose: 10.7 goes down to 10, and the end must be at least
  // 11. The slash in the id must be encoded, or it would add a step to the path.
  const url = clipEmbedUrl('a/b', 10.7, 10.2);
  expect(url).toContain('/a%2Fb?start=10&end=11&autoplay=1');
  expect(clipEmbedHtml('x', 0, 1, '"<b>&')).toContain('title="&quot;&lt;b&gt;&amp;"');
  // Cut from a built address, so the test follows whatever player the build settings name.
  const player = url.slice(0, url.indexOf('a%2F'));
  const asked = [
    url,
    `${CLIP_EMBED_ORIGIN}/`,
    player.replace(/\/embed\/$/, '/watch'),
    player.slice(0, -1) + 'x/1',
  ];
  expect(asked.map((each) => clipEmbedAllows(each, true))).toEqual([true, true, false, false]);
  expect(videoIdOf('https://film.example/watch?v=river_run01&t=3')).toBe('river_run01');
});

test('a reel shows one thing to buy, with a short label; a draft has no time', () => {
  const strings = stringsFor('en');
  const products = [{ id: 'p', name: 'Reflective vest '.repeat(8), pricePaise: 49_900 }];
  const courses = [
    { id: 'c', title: 'Five weeks to your first five kilometres, step by step, from the sofa to the river' },
  ];
  const ctaOf = (productId: string) => reelCta({ productId, courseId: 'c' }, { products, courses }, strings);
  expect(ctaOf('p')).toMatchObject({ kind: 'product', id: 'p' });
  expect(ctaOf('p')!.label).toHaveLength(80);
  // No product has the id `sold`, so the choice falls through to the course.
  expect(ctaOf('sold')!.label).toBe(`${courses[0]!.title} · See the course`);
  const rest = { assetId: 'film', coverAssetId: null, cta: null, start: new Date(0) };
  expect(reelBody(text, { ...rest, isDraft: false })).toMatchObject({
    caption: 'Lace up',
    audience: 'groups',
    groupIds: ['crew'],
    scheduledAt: '1970-01-01T00:00:00.000Z',
  });
  // A start is still passed in here; the draft flag wins over it and no time is sent.
  const draft = reelBody(text, { ...rest, isDraft: true });
  expect(draft.draft).toBe(true);
  expect(draft).not.toHaveProperty('scheduledAt');
  // The draft was made, but its answer was lost; now the reel is to go out.
  expect(changeTo(reelBody(text, { ...rest, start: null, isDraft: false })).status).toBe('published');
  expect(changeTo(draft)).toMatchObject({ draft: true, audience: 'groups', groupIds: ['crew'] });
});

test('captions are asked for in the language that is spoken', () => {
  // With no language known, both are asked for and the `language` field is left out altogether.
  expect(captionWish(undefined)).toEqual({ languages: ['en', 'hi'] });
  expect(captionWish('hi')).toEqual({ languages: ['hi'], language: 'hi' });
  expect(captionWish('hi-en')).toEqual({ languages: ['hi', 'en'], language: 'hi-en' });
});
