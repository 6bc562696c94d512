/*
 * Lays a page out in a row and puts the tools pane to its left when three things hold: the window
 * is wide, the community is among those that the person runs, and the path belongs beside the
 * tools. Otherwise the page fills the row alone. The same decision feeds the back button's
 * context, which the page below reads.
 */
import { usePathname } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { BackShownContext, useBackShown, useWideShell } from '@/kit/layout/windowKind';
import { useTheme } from '@/kit/theme/useTheme';
import { standsBesideTools } from '@/shell/tools/toolSectionAtPath';
import { SHELL_WIDTHS } from '@/shell/wide/shellWidths';
import { wideLayoutOf } from '@/shell/wide/wideLayoutOf';
import { isWideToolRoot } from '@/shell/wide/wideToolOf';

import { toolCatalogue } from './tools/manageTools';

/**
 * The import stands inside the function, so the pane's module is not asked for when this file
 * loads.
 */
const ToolsPane = lazyPart(async () => (await import('./tools/ManageToolsPane')).ManageToolsPane);

const isBesideTools = (path: string) =>
  standsBesideTools(path) ||
  wideLayoutOf(path, { runsHere: true, catalogue: toolCatalogue }).left === 'manage-tools';

interface BesideToolsProps {
  communityId?: string | null;
  children: ReactNode;
}

/** In a wide window the tools stand beside the page of one, and beside all pages below it. */
export function BesideTools({ communityId, children }: BesideToolsProps) {
  const { c } = useTheme();
  // The page keeps its place while another one lies over it.
  const [path] = useState(usePathname());
  const isWide = useWideShell();
  const community = useRunCommunities().run.find(({ id }) => id === communityId);
  const shown = isWide && community && isBesideTools(path) ? community : null;
  // On a tool's root page the back button goes only while the pane is really shown. useBackShown
  // stands first so that this hook runs on every render.
  const hasBack = useBackShown() && !(shown && isWideToolRoot(path));
  return (
    <View style={styles.row}>
      {shown ? (
        <View style={[styles.pane, { borderRightColor: c.hairline }]}>
          <ToolsPane community={shown} path={path} />
        </View>
      ) : null}
      <View style={styles.page}>
        <BackShownContext value={hasBack}>{children}</BackShownContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, minHeight: 0, flexDirection: 'row' },
  pane: { width: SHELL_WIDTHS.tablet.side, borderRightWidth: 1 },
  page: { flex: 1, minWidth: 0, minHeight: 0 },
});
