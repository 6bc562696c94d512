import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';

import type { EditorPageProps } from './EditorPageProps';
import { whenInFront } from './whenInFront';

const BRIDGE = '<script>window.tellApp = (text) => window.ReactNativeWebView.postMessage(text);</script>';

/** A page of our own inside a form. It neither scrolls nor leads anywhere. */
export function EditorPage({ html, height, label, onReady, onMessage, ref }: EditorPageProps) {
  const view = useRef<WebView<object>>(null);
  const [times, setTimes] = useState(0);
  useImperativeHandle(ref, () => ({
    run: (script) => view.current?.injectJavaScript(script),
    focus: () => view.current?.requestFocus(),
  }));
  return (
    <WebView<object>
      key={times}
      ref={view}
      source={{ html: html.replace('<script>', `${BRIDGE}<script>`) }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      onLoadEnd={onReady}
      // A phone with little memory ends the page of an app that was left, and shows an empty field from then on.
      onRenderProcessGone={() => whenInFront(() => setTimes((before) => before + 1))}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      scrollEnabled={false}
      accessibilityLabel={label}
      containerStyle={{ flex: 0, height }}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
