const { dirname, join } = require('node:path');

/** What no package draws; code of our own that asks for one of them by itself gets it. */
const REACT_NATIVE =
  /^\.\/exports\/(Button|CheckBox|Clipboard|FlatList|ImageBackground|InteractionManager|KeyboardAvoidingView|LayoutAnimation|PanResponder|Picker|ProgressBar|SectionList|Share|Switch|TextInput|Touchable\w*|Vibration|VirtualizedList)$/;

const ROUTER_UNUSED =
  /\/(react-helmet-async\/lib|views\/Sitemap|Header\/Header|NativeTabTrigger|screensFeatureFlags|Toast|useDomComponentNavigation)$/;

const EMPTY = { type: 'empty' };
const fileAt = (...path) => ({ type: 'sourceFile', filePath: join(...path) });

/** The router's own tabs, drawers and headers, and what only an iPhone or a page inside an app shows. */
const ROUTER_VIEWS = new RegExp(
  [
    '^\\./layouts/(Tabs|experimental-stack)$',
    '^\\./(DrawerRouter|ServerContainer|navigators/createNativeStackNavigator)$',
    '^\\./views/(ErrorBoundary|useSitemap)$',
    '/Unmatched$',
    '^\\./Header/Header(BackButton|Background|Button|Title)$',
    '^\\./(Badge|Button|Label/Label|Lazy|MissingIcon|PlatformPressable|ResourceSavingView)$',
    '^\\./(StackHeaderComponent|StackSearchBar|StackTitle|screen)$',
    '/toolbar(/StackToolbar)?$',
    '/assets/react-navigation/',
    '^expo/dom$',
  ].join('|'),
);

/** Pages go on with `useRouter`; there is no list of all addresses and no head that pages write into. */
function leanRouterPart(name, origin) {
  if (ROUTER_VIEWS.test(name)) return EMPTY;
  if (ROUTER_UNUSED.test(name)) return fileAt(__dirname, 'unusedParts.js');
  if (name.endsWith('/SuspenseFallback')) return fileAt(__dirname, '../../shell/push/SuspenseFallback.tsx');
  // Of the links, only going on by itself is used.
  return name.endsWith('/Link') ? fileAt(dirname(origin), name, '../Redirect.js') : null;
}

/**
 * The router asks for the whole of react-native and of itself, which in a browser would come with the first
 * download. Leaves out the large parts that the app never uses; null for everything else.
 */
module.exports = function leanPart(name, origin) {
  // Code that imports it from react-native asks for it here, too.
  if (name.endsWith('/StyleSheet') && `${origin} ${name}`.includes('react-native-web/dist/'))
    return fileAt(__dirname, 'styleSheet.js');
  if (origin.endsWith('/react-native-web/dist/index.js')) return REACT_NATIVE.test(name) ? EMPTY : null;
  if (origin.endsWith('/Animated/Animated.js'))
    return /\/Animated(Flat|Section)List$/.test(name) ? EMPTY : null;
  if (origin.includes('/@tanstack/'))
    return /\/(streamedQuery|HydrationBoundary|useSuspense\w+|usePrefetch\w+|useIsFetching|useMutationState)\.js$/.test(
      name,
    )
      ? EMPTY
      : null;
  // The lists are measured by `npm run bench`, their rows stand in one order, and no head stays in sight.
  if (name.endsWith('/ViewabilityManager')) return fileAt(__dirname, 'rowsInSight.js');
  if (/\/errors\/(Error|Warning)Messages$/.test(name)) return fileAt(__dirname, 'listFaults.js');
  if (origin.includes('/@shopify/flash-list/') && name.endsWith('/EngagedIndicesTracker'))
    return fileAt(__dirname, 'rowsWanted.js');
  if (origin.includes('/@shopify/flash-list/'))
    return /\/(benchmark\/\w+|MasonryLayoutManager|StickyHeaders)$/.test(name) ? EMPTY : null;
  // Two packages bring one each.
  if (name === '@react-native/normalize-colors') return fileAt(require.resolve(name));
  return origin.includes('/expo-router/build/') ? leanRouterPart(name, origin) : null;
};
