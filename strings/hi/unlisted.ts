/*
 * Hindi texts for something taken out of the shop: a tag, the reason and what it means.
 */
import type { unlisted as en } from '../en/unlisted';
import type { HindiOf } from '../HindiOf';

export const unlisted: HindiOf<typeof en> = {
  tag: 'दुकान से हटाया',
  line: (reason) => `zelmora ने इसे दुकान से हटाया है: ${reason}`,
  meaning: 'फ़िलहाल मेंबर इसे ढूँढ या ख़रीद नहीं सकते। जो ख़रीद चुके हैं, उनके पास यह रहेगा।',
};
