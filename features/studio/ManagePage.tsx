import { Stack, useLocalSearchParams, usePathname, useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { FormScrollView } from '@/device/window/FormScrollView';
import { goToPageBefore } from '@/device/window/pageBefore';
import { ActionBarHeightContext } from '@/kit/buttons/actionBarHeight';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { ONE_COLUMN_MAX, useOneColumn } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useEntryCrumb } from '@/kit/top/useEntryCrumb';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toolSectionAtPath } from '@/shell/tools/toolSectionAtPath';

import { BesideTools } from './BesideTools';
import { ManageHead } from './ManageHead';
import { useToolName } from './tools/useToolName';

export interface Scroller {
  scrollTo: (to: { y: number; animated: boolean }) => void;
}

export interface ManagePageProps {
  /** A tool is called on its page what it is called in its row, unless it is given another title. */
  title?: string;
  /** In place of the top bar. */
  top?: ReactNode;
  communityId?: string | null;
  /** The crumb's section, for a page whose address names none. */
  section?: string;
  /** Stands in the place of the whole crumb. */
  subtitle?: string | null;
  purpose?: string | null;
  right?: ReactNode;
  /** Between the back button and the title. */
  leading?: ReactNode;
  children?: ReactNode;
  /** Mostly an `ActionBar`. */
  footer?: ReactNode;
  /** Off for a page that scrolls by itself; it then clears its own bottom, too. */
  scroll?: boolean;
  /** Takes all the width there is, for content in several columns. */
  roomy?: boolean;
  refreshControl?: ScrollViewProps['refreshControl'];
  scrollRef?: (scroller: Scroller | null) => void;
  onBack?: () => void;
}

/** The frame of every page on which a creator or the team manages something. */
export function ManagePage(props: ManagePageProps) {
  const { purpose, right, leading, children, footer, scrollRef, scroll = true, roomy, onBack } = props;
  const router = useRouter();
  const toolName = useToolName();
  const title = useLocalSearchParams<{ asTitle?: string }>().asTitle || props.title || toolName || '';
  const community = useMine(props.communityId);
  useCommunityTheme(community);
  const crumb = useManageCrumb(props, community?.name);
  const oneColumn = useOneColumn();
  const column = roomy ? undefined : oneColumn;
  const safeBottom = useSafeBottom();
  const [footerHeight, setFooterHeight] = useState(0);
  const paddingBottom = footer ? Math.max(120 + safeBottom, Math.round(footerHeight) + 16) : 24 + safeBottom;
  const back = () => {
    if (router.canGoBack()) router.back();
    else leaveUnlessAsked(() => goToPageBefore() || goToTab(PLACE_HREF.studio));
  };
  const body = (
    <>
      <ManageHead inBar title={title} purpose={purpose} />
      {children}
    </>
  );
  return (
    <BesideTools communityId={props.communityId}>
      <Stack.Screen options={{ headerShown: false }} />
      {props.top ? (
        <View style={column}>{props.top}</View>
      ) : (
        <SubTop
          title={title}
          subtitle={crumb}
          onBack={onBack ?? back}
          right={right}
          leading={leading}
          maxWidth={column && ONE_COLUMN_MAX}
        />
      )}
      {scroll ? (
        <FormScrollView
          ref={scrollRef}
          style={styles.fill}
          contentContainerStyle={[styles.body, column, { paddingBottom }]}
          refreshControl={props.refreshControl}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {body}
        </FormScrollView>
      ) : (
        <View style={[styles.fill, styles.body, column]}>{body}</View>
      )}
      <ActionBarHeightContext value={setFooterHeight}>{footer}</ActionBarHeightContext>
    </BesideTools>
  );
}

/** "Sell · Riverside Runners". */
function useManageCrumb({ section, subtitle }: ManagePageProps, communityName?: string) {
  const { final1121Manage } = useStrings();
  const listed = toolSectionAtPath(usePathname());
  const place = listed ? final1121Manage.sections[listed] : (section ?? final1121Manage.title);
  return useEntryCrumb(subtitle ?? (communityName ? `${place} · ${communityName}` : place));
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  body: { paddingHorizontal: pageX },
});
