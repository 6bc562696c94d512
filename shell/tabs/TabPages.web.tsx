import {
  createStandardRouterNavigator,
  type NavigatorContentProps,
  unstable_useReconcileTabHistory as useReconcileTabHistory,
} from 'expo-router';
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShellTabBar } from './ShellTabBar';
import { ShownScene } from './ShownScene.web';
import { SteadyTabRouter } from './steadyTabRouter';
import { TAB_ROUTES } from './tabRoutes';
import { TabScene } from './TabScene';

type Presses = { tabPress: { data: undefined; canPreventDefault: false } };

interface PageProps {
  name: string;
  /** `route` is the same until something about this tab itself changes. */
  descriptor?: { route?: object; render: () => ReactNode };
}

/** A tab is not drawn anew because another one is shown: what has to know hears of it by itself. */
const Page = memo(
  ({ name, descriptor }: PageProps) => <TabScene name={name}>{descriptor?.render()}</TabScene>,
  (before, now) => before.descriptor?.route === now.descriptor?.route,
);

/** The tabs that were opened, one over the other. The router's own view draws all of them twice with every press. */
function Pages({ state, descriptors, actions, emitter }: NavigatorContentProps<object, Presses>) {
  useReconcileTabHistory();
  const shown = state.routes[state.index]?.key;
  const [first, setFirst] = useState(shown);
  if (first && first !== shown) setFirst(undefined);
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        {state.routes.map(({ key, name }) => (
          <ShownScene key={key} isShown={key === shown} fadesIn={key !== first}>
            <Page name={name} descriptor={descriptors[key]} />
          </ShownScene>
        ))}
      </View>
      <ShellTabBar
        state={state}
        onAgain={(target) => emitter.emit({ type: 'tabPress', target })}
        onShow={(name) => actions.navigate(name, state.routes.find((route) => route.name === name)?.params)}
      />
    </View>
  );
}

const Tabs = createStandardRouterNavigator(Pages, SteadyTabRouter);

export const TabPages = () => (
  <Tabs backBehavior="history">
    {TAB_ROUTES.map((name) => (
      <Tabs.Screen key={name} name={name} />
    ))}
  </Tabs>
);

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
