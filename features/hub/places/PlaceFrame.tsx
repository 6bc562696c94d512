import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { ONE_COLUMN_MAX, useOneColumn } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { CreateBar } from '@/shell/create/CreateBar';

interface PlaceFrameProps {
  title: string;
  communityName: string;
  onBack: () => void;
  right?: ReactNode;
  /** What the creator makes here. */
  create?: { title: string; onPress: () => void } | null;
  onRefresh?: () => void;
  refreshing?: boolean;
  children?: ReactNode;
}

/** The page of one place of a community. */
export function PlaceFrame(props: PlaceFrameProps) {
  const { title, communityName, onBack, right, create, onRefresh, refreshing = false, children } = props;
  const { hubUi } = useStrings();
  // Every place has one width, whatever it lists.
  const column = useOneColumn();
  const bottom = useSafeBottom();
  return (
    <Screen
      wide
      padded={false}
      scroll={false}
      style={styles.flush}
      bar={
        <SubTop
          title={title}
          subtitle={hubUi.sub(communityName)}
          line={false}
          maxWidth={ONE_COLUMN_MAX}
          onBack={onBack}
          right={right}
        />
      }
      footer={create ? <CreateBar {...create} /> : undefined}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        contentContainerStyle={[styles.body, column, { paddingBottom: create ? 16 : bottom + 28 }]}
      >
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  flush: { paddingBottom: 0 },
  body: { gap: 12, paddingTop: 12, paddingHorizontal: pageX },
});
