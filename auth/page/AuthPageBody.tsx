import type { ReactNode, Ref } from 'react';
import { StyleSheet, type TextInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Grad } from '@/kit/pictures/Grad';
import { PageGlow } from '@/kit/page/PageGlow';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

import { AuthHeading } from './AuthHeading';
import { AuthScroll } from './AuthScroll';
import { AuthSplit } from './AuthSplit';
import { AuthTop } from './AuthTop';
import { BrandPanel } from './BrandPanel';
import { useWideWindow } from './wideAuth';

export interface AuthPageProps {
  /** The product's name in the place of a way back. */
  brand?: boolean;
  /** Offers the choice of language. */
  language?: boolean;
  title?: string;
  titleAccent?: string;
  subtitle?: string;
  onBack?: () => void;
  /** The page's buttons. */
  actions?: ReactNode;
  /** Under the buttons. */
  after?: ReactNode;
  /** The buttons follow the content instead of standing at the page's end. */
  inline?: boolean;
  /** With `back`, goes back by itself. */
  hero?: { back?: boolean };
  /** The last line of the page. */
  foot?: ReactNode;
  /** How far the person is. */
  step?: { at: number; of: number };
  /** Nothing on the left of the top row. */
  plainTop?: boolean;
  /** The buttons stay in sight while the page scrolls. */
  sticky?: boolean;
  /** Beside the form in wide windows, in the place of what the app is. With null the form stands alone. */
  panel?: ReactNode;
  children?: ReactNode;
  /** Its title. */
  heading?: Ref<TextInstance>;
}

export function AuthPageBody(props: AuthPageProps) {
  const { title, titleAccent, subtitle, actions, after, inline, foot, sticky, panel, children, heading } =
    props;
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const wide = useWideWindow() && panel !== null;
  const buttons =
    actions || after ? (
      <View style={styles.actions}>
        {actions}
        {after}
      </View>
    ) : null;
  const docked = sticky && !wide;
  const content = (
    <>
      <AuthTop {...props} />
      <View style={[styles.body, wide && styles.wideBody]}>
        {title ? <AuthHeading ref={heading} title={title} accent={titleAccent} purpose={subtitle} /> : null}
        {children}
        {inline || wide ? buttons : null}
      </View>
      {inline || wide || docked ? null : <View style={styles.last}>{buttons}</View>}
      {foot ? <View style={[styles.foot, !inline && !wide && styles.near]}>{foot}</View> : null}
    </>
  );
  if (wide) return <AuthSplit panel={panel ?? <BrandPanel />}>{content}</AuthSplit>;
  return (
    <View style={[styles.fill, { backgroundColor: c.canvas }]}>
      <PageGlow bottom={!docked} />
      <AuthScroll
        contentContainerStyle={[styles.page, { paddingBottom: docked ? 24 : bottom + 16 }]}
        footer={
          docked ? (
            <View style={{ backgroundColor: c.canvas }}>
              <View style={styles.fade}>
                <Grad colors={[rgba(c.canvas, 0), c.canvas]} angle={180} />
              </View>
              <View style={[styles.dock, { paddingBottom: bottom + 16 }]}>{buttons}</View>
            </View>
          ) : null
        }
      >
        {content}
      </AuthScroll>
    </View>
  );
}

const column = { width: '100%', maxWidth: 500, alignSelf: 'center', paddingHorizontal: 20 } as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...column, flexGrow: 1 },
  body: { gap: 20, paddingTop: 20 },
  wideBody: { paddingTop: 28 },
  actions: { gap: 12 },
  last: { marginTop: 'auto', paddingTop: 24 },
  foot: { marginTop: 'auto', paddingTop: 24 },
  near: { marginTop: 0, paddingTop: 12 },
  fade: { position: 'absolute', left: 0, right: 0, top: -24, height: 24, pointerEvents: 'none' },
  dock: { ...column, paddingTop: 12 },
});
