/*
 * Maps each guide kind to what hubPair builds from its one component.
 */
import { hubPair } from '../../frame/hubBody';
import { GuidedAudio } from './GuidedAudioCard';
import { Lookbook } from './LookbookCard';
import { MapGuide } from './MapGuideCard';

export const bodies = {
  guidedAudio: hubPair(GuidedAudio),
  lookbook: hubPair(Lookbook),
  mapGuide: hubPair(MapGuide),
};
