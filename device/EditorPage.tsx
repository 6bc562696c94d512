import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import type { EditorPageProps } from './EditorPageProps';

const BRIDGE = '<script>window.tellApp = (text) => window.ReactNativeWebView.postMessage(text);</script>';

/** A page of our own inside a form. It neither scrolls nor leads anywhere. */
export function EditorPage({ html, height, label, onReady, onMessage, ref }: EditorPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    run: (script) => view.current?.injectJavaScript(script),
    focus: () => view.current?.requestFocus(),
  }));
  return (
    <WebView<object>
      ref={view}
      source={{ html: html.replace('<script>', `${BRIDGE}<script>`) }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      onLoadEnd={onReady}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      scrollEnabled={false}
      accessibilityLabel={label}
      containerStyle={{ flex: 0, height }}
      style={{ backgroundColor: 'transparent' }}
    />
  );
}
