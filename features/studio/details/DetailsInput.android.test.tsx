/*
 * Drives the input through the props that its mocked page receives, so no real page is needed. The
 * page reports ready, sends an edit and reports ready again, as after a reload; the edit must then
 * be sent back to it.
 */
import { act, render } from '@testing-library/react-native';
import { useImperativeHandle, useState } from 'react';

import type { EditorPageProps } from '@/device/EditorPageProps';

import { DetailsInput } from './DetailsInput';

const run = jest.fn();
const drawn = jest.fn<null, [EditorPageProps]>(() => null);
/**
 * Reads the latest draw, because each render hands over new callbacks: the first onReady would
 * still see isReady as false.
 */
const page = () => drawn.mock.lastCall![0];
function MockPage(props: EditorPageProps) {
  useImperativeHandle(props.ref, () => ({ run, focus: () => undefined }));
  return drawn(props);
}
jest.mock('@/device/EditorPage', () => ({ EditorPage: MockPage }));

test('a page that the phone began anew shows what was written', async () => {
  const written = jest.fn();
  function Form() {
    const [text, setText] = useState('Yoga');
    const change = (next: string) => {
      written(next);
      setText(next);
    };
    return (
      <DetailsInput value={text} onChange={change} label="" placeholder="" labels={{} as never} count="" />
    );
  }
  await render(<Form />);
  await act(() => page().onReady());
  const content = [{ type: 'paragraph', content: [{ type: 'text', text: 'Yoga for mothers' }] }];
  await act(() =>
    page().onMessage(JSON.stringify({ k: 'doc', doc: JSON.stringify({ type: 'doc', content }) })),
  );
  expect(run).not.toHaveBeenCalled();
  await act(() => page().onReady());
  expect(run).toHaveBeenCalledWith(expect.stringContaining('Yoga for mothers'));
  // Putting the text back must not count as another edit.
  expect(written.mock.calls).toEqual([['Yoga for mothers']]);
});
