import type { HubCardKind } from '@/features/cards/frame/hubBodies';
import type { HubData } from '@/features/cards/frame/HubCardSpec';
import type { Strings } from '@/strings/Strings';

/** One state of one kind of card; `note` tells it from the others. */
export type HubSample = {
  [Kind in HubCardKind]: { kind: Kind; note?: string; data: HubData[Kind] };
}[HubCardKind];

/** Each file in `hubSamples/` exports one of these as `samples`. `say` picks the language on screen. */
export type HubSamples = (say: (english: string, hindi: string) => string, strings: Strings) => HubSample[];
