import type { LocaleCode } from '@/contract/account';
import type { NicheKey } from '@/contract/niche';
import { readFileSync } from 'node:fs';
import { keptFor } from '../frame/keptFor';
import { onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { pictureFile, pictureKey } from '../world/pictures';
import type { World } from '../world/World';
import { NICHE_SCENES } from './nicheScenes';
import {
  brandsCard,
  type CardContent,
  communityByHandle,
  communityCard,
  inviteCard,
  itemCard,
} from './cardContent';
import { type CardLook, type CardSize, isCardSize } from './cardSizes';

const drawn = keptFor((_world: World) => new Map<string, Promise<{ bytes: Uint8Array; type: string }>>());

/** The tools for drawing are large: a service that draws no card does without them. */
async function draw(world: World, content: CardContent, size: CardSize, look: CardLook) {
  const { drawCard } = await import('./drawCard');
  return drawCard(world, content, size, look);
}

interface Wish {
  size?: string;
  lang?: string;
  look?: string;
}

async function answerCard(
  world: World,
  { size = 'link', lang, look }: Wish,
  tell: (locale: LocaleCode) => CardContent,
) {
  if (!isCardSize(size)) return refuse(400, 'card.no_such_size', 'There is no such size');
  const content = tell(lang === 'hi' ? 'hi' : 'en');
  const tone: CardLook = look === 'light' ? 'light' : 'dark';
  const key = JSON.stringify([content, size, tone]);
  const drawing = drawn(world).get(key) ?? draw(world, content, size, tone);
  drawn(world).set(key, drawing);
  const card = await drawing;
  return replyFile(card.bytes, card.type, { 'cache-control': 'public, max-age=3600' });
}

onOpen('GET /{handle}/card', ({ world, path, query }) =>
  answerCard(world, query, (locale) => communityCard(world, communityByHandle(world, path.handle), locale)),
);
onOpen('GET /{handle}/work-with-me/card', ({ world, path, query }) =>
  answerCard(world, query, (locale) => brandsCard(world, communityByHandle(world, path.handle), locale)),
);
onOpen('GET /j/{code}/card', ({ world, path, query }) =>
  answerCard(world, query, (locale) => inviteCard(world, path.code, locale)),
);
onOpen('GET /{handle}/{slug}/{id}/card', ({ world, path, query }) =>
  answerCard(world, query, (locale) => itemCard(world, path, locale)),
);

onOpen('GET /niche-pic/{file}', ({ path }) => {
  const scene = NICHE_SCENES[path.file.replace(/\.webp$/, '') as NicheKey];
  const file = pictureFile((scene && pictureKey(scene)) ?? '');
  if (!file) return refuse(404, 'picture.not_found', 'There is no such picture');
  return replyFile(readFileSync(file), 'image/webp', { 'cache-control': 'public, max-age=86400' });
});
