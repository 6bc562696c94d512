import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ModeOverride } from '@/kit/theme/themeScopes';
import { useTheme } from '@/kit/theme/useTheme';

import { useAuthColours } from './authColours';
import { Notch } from './Notch';
import { FORM_WIDTH, WideAuthContext } from './wideAuth';

interface AuthSplitProps {
  /** Stands on a dark ground in both modes. */
  panel: ReactNode;
  children: ReactNode;
}

/** Wide windows: what the app is on one half, the form on the other. */
export function AuthSplit({ panel, children }: AuthSplitProps) {
  const { c } = useTheme();
  const colours = useAuthColours();
  return (
    <View style={[styles.row, { backgroundColor: c.canvas }]}>
      <View style={styles.half}>
        <View style={[styles.panel, { backgroundColor: colours.panel }]}>
          <ModeOverride.Provider value="dark">
            <ScrollView
              showsVerticalScrollIndicator={false}
              style={styles.fill}
              contentContainerStyle={styles.panelContent}
            >
              {panel}
            </ScrollView>
          </ModeOverride.Provider>
        </View>
        <Notch page={c.canvas} />
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        contentContainerStyle={styles.page}
      >
        <WideAuthContext.Provider value>
          <View style={styles.form}>{children}</View>
        </WideAuthContext.Provider>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1 },
  half: { flex: 1, paddingVertical: 16, paddingLeft: 16 },
  panel: { flex: 1, borderRadius: 36, borderCurve: 'continuous', overflow: 'hidden' },
  panelContent: { flexGrow: 1, justifyContent: 'center', padding: 48, paddingTop: 112 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 40 },
  form: { width: '100%', maxWidth: FORM_WIDTH },
});
