import type { HubSamples } from '../HubSample';
import { sampleOffers } from '../sampleOffers';

const call = sampleOffers.find(({ kind }) => kind === 'call')!;

export const samples: HubSamples = (say) => [
  { kind: 'call', data: { ...call, title: say(call.title, 'मेरे दौड़ने का तरीक़ा देखिए और सुधार बताइए') } },
];
