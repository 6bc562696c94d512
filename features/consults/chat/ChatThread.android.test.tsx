import { fireEvent, render, screen } from '@testing-library/react-native';

import { Said } from './ChatThread';

jest.mock('expo-web-browser', () => ({
  openBrowserAsync: jest.fn(async () => undefined),
  WebBrowserPresentationStyle: {},
}));
const { openBrowserAsync } = jest.requireMock('expo-web-browser');

test('a link that an adviser sends in a paid chat opens', async () => {
  const said = { id: 'm1', fromMe: false, photoIds: [], createdAt: '2026-12-31T05:30:00.000Z' };
  await render(<Said message={{ ...said, body: 'Fill this in first: https://a.test/form.' }} />);
  await fireEvent.press(screen.getByRole('link', { name: 'https://a.test/form' }));
  expect(openBrowserAsync).toHaveBeenCalledWith('https://a.test/form', expect.anything());
});
