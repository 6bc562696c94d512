/*
 * Builds the map guide, guided audio and lookbook samples from the shared sample offers, pairing
 * the first two with an owned variant.
 */
import type { OfferCardData } from '@/contract/offers';

import type { HubSamples } from '../HubSample';
import { sampleOffers } from '../sampleOffers';

/**
 * Needs a course among the sample offers; the `!` only quiets the type check.
 */
const course = sampleOffers.find(({ kind }) => kind === 'course')!;
/**
 * Replaces the sample's whole `product` object, so the card describes a digital file whatever the
 * original held.
 */
const file: OfferCardData = {
  ...sampleOffers.find(({ kind }) => kind === 'product')!,
  product: { physical: false, stock: null },
};

export const samples: HubSamples = (say) => {
  const map = { ...file, title: say('48 cafés of old Goa', 'पुराने गोवा के 48 कैफ़े और उन तक पहुँचने के रास्ते') };
  const audio = { ...course, title: say('Ten nights of deep sleep', 'गहरी नींद के लिए दस रातों का योग निद्रा') };
  // Replaces the course details of the owned audio outright, without merging. `progress.total`
  // repeats the 10 lessons, so change both together.
  const heard = { enrolled: 214, lessons: 10, progress: { done: 4, total: 10 }, rating: null };
  return [
    { kind: 'mapGuide', data: map },
    { kind: 'mapGuide', note: 'owned', data: { ...map, status: 'owned' } },
    { kind: 'guidedAudio', data: audio },
    { kind: 'guidedAudio', note: 'owned', data: { ...audio, status: 'owned', course: heard } },
    {
      kind: 'lookbook',
      data: { ...file, title: say('Wedding season in 30 looks', 'शादियों के मौसम के लिए 30 लुक') },
    },
  ];
};
