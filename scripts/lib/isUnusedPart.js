/** What no package draws; code of our own that asks for one of them by itself gets it. */
const PARTS =
  /^\.\/exports\/(Button|CheckBox|FlatList|ImageBackground|KeyboardAvoidingView|LayoutAnimation|PanResponder|Picker|ProgressBar|SectionList|Switch|Touchable\w*|VirtualizedList)$/;

/**
 * The router asks for the whole of react-native, which in a browser would come with the first download. These
 * are the large parts of it that are never drawn that way.
 */
module.exports = (name, origin) =>
  (origin.endsWith('/react-native-web/dist/index.js') && PARTS.test(name)) ||
  (origin.endsWith('/Animated/Animated.js') && /\/Animated(Flat|Section)List$/.test(name));
