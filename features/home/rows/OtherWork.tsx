import { StyleSheet } from 'react-native';

import type { StaffPermission } from '@/contract/staff';
import { useMay } from '@/core/communities/useMay';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useManageNeeds } from '@/features/studio/home/useManageNeeds';
import type { TodoKind } from '@/features/studio/todoHref';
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

/** Where no card has those figures, posts and requests wait, too. */
const DESK: StaffPermission[] = ['moderation.review', 'members.manage'];

/** Somebody has paid, or asked, and waits. */
const AWAITED: TodoKind[] = ['memberHelp', 'requests', 'orders'];

/** Posts that wait for a yes. */
const HELD: TodoKind[] = ['held', 'photos'];

interface OtherWorkProps {
  communityId: string;
  /** The card counts what is decided at the desk. */
  besideDesk?: boolean;
}

function Rows({ communityId, besideDesk }: OtherWorkProps) {
  const router = useWarmRouter();
  const { needs } = useManageNeeds(communityId, false, { besideDesk });
  return needs
    .filter(({ kind }) => AWAITED.includes(kind) || (!besideDesk && HELD.includes(kind)))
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
  return WORK.some(may) || (!props.besideDesk && DESK.some(may)) ? <Rows {...props} /> : null;
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 0, paddingVertical: 4 } });
