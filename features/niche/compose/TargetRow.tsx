/*
 * Shows the group a post will go to and opens a sheet to change it. The selection, the list and
 * the open state of the sheet all live in `target`, so the row and the sheet read the same group.
 * Until the query has data, `ListState` stands in for the row; in the sheet it takes over when
 * there are no groups to list.
 */
import { StyleSheet, View } from 'react-native';

import type { Group, GroupType } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { useTheme } from '@/kit/theme/useTheme';

import type { Target } from './useTarget';

/**
 * `satisfies` makes the compiler demand an entry for each group type, so a new type in the
 * contract fails here rather than at `TILES[group.type]`. A broadcast sets no tone and leaves it
 * to the tile.
 */
const TILES = {
  public: { icon: 'chat', tone: 'teal' },
  private: { icon: 'lock', tone: 'gold' },
  premium: { icon: 'lock', tone: 'gold' },
  broadcast: { icon: 'mega' },
} as const satisfies Record<GroupType, KitTileProps>;

/** Where the post goes; a press lists the community's groups. */
export function TargetRow({ target }: { target: Target }) {
  const { newPost, shell } = useStrings();
  // `group` may be missing while the list is already there. The row then asks for a choice, and no
  // radio is checked, since `group?.id` is undefined and matches no id.
  const { query, groups, group, isPicking, setPicking, pick } = target;
  // Used for the row and for the sheet, so a group's member count reads the same in both.
  const membersOf = ({ memberCount }: Group) => shell.home.members(memberCount);
  return (
    <>
      {query.data ? (
        <Card kind="list">
          <Row
            leading={<KitTile {...(group ? TILES[group.type] : { icon: 'groups' })} />}
            title={group ? newPost.postIn(group.name) : newPost.pickGroup}
            meta={group ? membersOf(group) : newPost.pickGroupMeta}
            chevron
            onPress={() => setPicking(true)}
          />
        </Card>
      ) : (
        <ListState query={query} tight skeleton={<SkeletonRows count={1} />} />
      )}
      <Sheet open={isPicking} onClose={() => setPicking(false)} title={newPost.pickGroup} tall canvas>
        {groups.length ? (
          <Card kind="list" role="radiogroup" style={styles.list}>
            {groups.map((each) => (
              <Row
                key={each.id}
                role="radio"
                aria-checked={each.id === group?.id}
                leading={<KitTile {...TILES[each.type]} />}
                title={each.name}
                meta={membersOf(each)}
                right={each.id === group?.id ? <Chosen /> : null}
                onPress={() => pick(each.id)}
              />
            ))}
          </Card>
        ) : (
          <ListState query={query} empty={<EmptyState bare kitIcon="groups" title={newPost.noGroups} />} />
        )}
      </Sheet>
    </>
  );
}

/**
 * The tick is decoration: the row itself tells assistive technology about the choice through
 * `aria-checked`.
 */
function Chosen() {
  const { c } = useTheme();
  return (
    <View style={[styles.chosen, { backgroundColor: c.primarySolid }]}>
      <KitIcon name="check" size="s" color="#FFFFFF" />
    </View>
  );
}

/**
 * The radius of 13 is half of the 26 side, which makes the tick's box a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  list: { marginBottom: 16 },
  chosen: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
});
