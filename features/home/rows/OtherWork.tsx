import { StyleSheet } from 'react-native';

import type { StaffPermission } from '@/contract/staff';
import { useMay } from '@/core/communities/useMay';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useManageNeeds } from '@/features/studio/home/useManageNeeds';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

/** Those who only moderate have it all in the figures of their card. */
const WORK: StaffPermission[] = [
  'orders.manage',
  'courses.manage',
  'submissions.review',
  'programs.manage',
  'consult.manage',
];

/** Somebody has paid, or asked, and waits. */
const AWAITED = new Set(['memberHelp', 'requests', 'orders']);

interface OtherWorkProps {
  communityId: string;
  /** The card counts the requests that are decided at the desk. */
  besideDesk?: boolean;
}

function Rows({ communityId, besideDesk }: OtherWorkProps) {
  const router = useWarmRouter();
  const { needs } = useManageNeeds(communityId, false, { besideDesk });
  return needs
    .filter(({ kind }) => AWAITED.has(kind))
    .map(({ kind, icon, title, meta, href }) => (
      <Row
        key={kind}
        chevron
        wrap
        leading={<KitTile round icon={icon} />}
        title={title}
        meta={meta}
        style={styles.row}
        onPress={() => href && router.push(href)}
      />
    ));
}

/**
 * What people wait for in a community whose card tells of other things: a moderator may also pack parcels, and whoever
 * sells nothing is never verified.
 */
export function OtherWork(props: OtherWorkProps) {
  const may = useMay(props.communityId);
  return WORK.some(may) ? <Rows {...props} /> : null;
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 0, paddingVertical: 4 } });
