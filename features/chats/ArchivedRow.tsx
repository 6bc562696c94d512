import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { TopRow } from '@/shell/tabPage/TopRow';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Leads to the groups that are closed, for those who have some. */
export function ArchivedRow({ count }: { count: number }) {
  const { tabPages } = useStrings().shell;
  if (!count) return null;
  return (
    <Card kind="list" style={{ marginTop: 12 }}>
      <TopRow
        icon="archive"
        title={tabPages.archived}
        meta={tabPages.archivedMeta}
        onPress={() => goToTab(PLACE_HREF.archived)}
      />
    </Card>
  );
}
