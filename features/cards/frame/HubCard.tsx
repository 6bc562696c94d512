import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { HubTitle } from '../kit/text/HubHead';
import { HubSection } from '../kit/text/HubSection';
import { HUB_BODIES, type HubCardKind } from './hubBodies';
import type { HubBodyEntry } from './hubBody';
import type { HubCardOf, HubCardSpec, HubData } from './HubCardSpec';
import { HubFrame } from './HubFrame';
import type { HubVariant } from './hubVariant';
import type { HubFamily } from './lateFamily';

type FamilyOf<Kind extends HubCardKind> = HubFamily<Record<Kind, HubBodyEntry<HubData[Kind]>>>;

const families: { [Kind in HubCardKind]: FamilyOf<Kind> } = HUB_BODIES;

/** Until its code is here, a card says its name and opens its item. */
function Body<Kind extends HubCardKind>({ kind, label, data, onOpen }: HubCardOf<Kind>) {
  const family: FamilyOf<Kind> = families[kind];
  const bodies = useLoadedPart(!family.loaded, family.load) ?? family.loaded;
  if (!bodies)
    return (
      <HubSection rule={false}>
        <HubTitle text={label} />
      </HubSection>
    );
  const { channel: Drawn }: HubBodyEntry<HubData[Kind]> = bodies[kind];
  return <Drawn data={data} onOpen={onOpen} />;
}

export function HubCard<Kind extends HubCardKind>({
  variant,
  ...card
}: HubCardOf<Kind> & { variant: HubVariant }) {
  return (
    <HubFrame variant={variant} title={card.label} onOpen={card.onOpen}>
      <Body key={card.kind} {...card} />
    </HubFrame>
  );
}

export const HubLinkCardView = ({ card, variant }: { card: HubCardSpec; variant: HubVariant }) => (
  <HubCard<HubCardKind> variant={variant} {...card} />
);
