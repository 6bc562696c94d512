/*
 * Lays out a kids' class card as a worded band, a head that holds the chips and the seats bar, and
 * a footer with the price and button. It keeps no state and takes no compact flag, so any
 * difference in size is left to the parts it uses.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced, Seats } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubBand } from '../../kit/pictures/HubBand';
import { HubChips } from '../../kit/text/HubChips';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { SeatsBar } from './SeatsBar';

export interface KidsClassData extends HubHeadData, Priced {
  /** The word on the band. */
  band?: string | null;
  bandChip?: string | null;
  chips: readonly string[];
  seats?: Seats | null;
  note?: string | null;
}

export const KidsClassChannel = ({ data }: HubBodyProps<KidsClassData>) => (
  <>
    <HubBand height={64} icon="users" word={data.band} chip={data.bandChip} />
    <HubTop head={data} gap={10}>
      <HubChips items={data.chips} />
      <SeatsBar seats={data.seats} />
    </HubTop>
    <HubFooter price={data.price} note={data.note} action={data.action} />
  </>
);
