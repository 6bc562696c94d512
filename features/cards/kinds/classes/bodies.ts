/*
 * Ties each class kind to its card body, wrapped for the frame. Bodies typed with CompactBodyProps
 * go through compactPair, and those typed with HubBodyProps alone go through hubPair.
 */
import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { CampBody } from './CampCard';
import { CohortBody } from './CohortCard';
import { KidsClassChannel } from './KidsClassCard';
import { KitClass } from './KitClassCard';
import { LiveClass } from './LiveClassCard';
import { Masterclass } from './MasterclassCard';
import { MastermindChannel } from './MastermindCard';
import { SpeakingSessionChannel } from './SpeakingSessionCard';
import { Workshop } from './WorkshopCard';

/**
 * When a body starts or stops taking the compact prop, its wrapper here has to change with it.
 */
export const bodies = {
  camp: compactPair(CampBody),
  cohort: compactPair(CohortBody),
  kidsClass: hubPair(KidsClassChannel),
  kitClass: compactPair(KitClass),
  liveClass: compactPair(LiveClass),
  masterclass: hubPair(Masterclass),
  mastermind: hubPair(MastermindChannel),
  speakingSession: hubPair(SpeakingSessionChannel),
  workshop: compactPair(Workshop),
};
