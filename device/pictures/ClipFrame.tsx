import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface ClipFrameProps {
  /** A page that holds the player. */
  html: string;
  /** The player alone, for a browser. */
  src: string;
  /** The address under which the page stands. */
  origin: string;
  title: string;
  allows: (url: string, isTopFrame?: boolean) => boolean;
}

/** Another host's player, which cannot lead anywhere else. */
export const ClipFrame = ({ html, origin, title, allows }: ClipFrameProps) => (
  <WebView<object>
    source={{ html, baseUrl: origin }}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => allows(url, isTopFrame)}
    allowsInlineMediaPlayback
    mediaPlaybackRequiresUserAction={false}
    allowsFullscreenVideo={false}
    setSupportMultipleWindows={false}
    scrollEnabled={false}
    bounces={false}
    accessibilityLabel={title}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#0B0E15' } });
