import { act, render } from '@testing-library/react-native';
import { createRef, useEffect } from 'react';
import type { WebViewProps } from 'react-native-webview';

import { EditorPage } from './EditorPage';

const opened = jest.fn();
const drawn = jest.fn<null, [WebViewProps]>(() => null);
const page = () => drawn.mock.lastCall![0];
function MockView(props: WebViewProps) {
  useEffect(() => opened(), []);
  return drawn(props);
}
jest.mock('react-native-webview', () => ({ WebView: MockView }));

test('a page that the phone has ended is opened again', async () => {
  const ready = jest.fn();
  await render(
    <EditorPage ref={createRef()} html="" height={1} label="" onReady={ready} onMessage={() => undefined} />,
  );
  await act(() => page().onRenderProcessGone!({} as never));
  expect(opened).toHaveBeenCalledTimes(2);
  page().onLoadEnd!({} as never);
  expect(ready).toHaveBeenCalledTimes(1);
});
