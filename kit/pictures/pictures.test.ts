import { PixelRatio } from 'react-native';

import { API_URL } from '@/core/api/apiUrl';
import { resetVariants } from '@/core/images/imageSizes';
import { useAuth } from '@/core/session/useAuth';

import { assetUrl } from './assetUrl';
import { boxOf } from './boxOf';
import { pictureSource } from './pictureSource';
import { noteSeen, seenCount } from './seenPictures';

beforeEach(() => {
  resetVariants();
  jest.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation((size) => Math.round(size * 3));
});

test('a picture is asked at the size it is drawn', () => {
  const path = '/v1/public/assets/a1';
  expect(assetUrl(path, { w: 48, h: 48 })).toBe(`${API_URL}${path}?w=192&h=192&fit=cover&fmt=webp`);
  expect(assetUrl(`${API_URL}${path}?v=2`, { w: 100 })).toBe(
    `${API_URL}${path}?v=2&w=384&fit=cover&fmt=webp`,
  );
  expect(assetUrl(path)).toBe(API_URL + path);
  expect(assetUrl('https://other.host/a.png', { w: 48 })).toBe('https://other.host/a.png');
});

test('only the platform is shown the access token, and only for private pictures', () => {
  const path = '/v1/uploads/assets/a1/content';
  const sent = (uri: string) => pictureSource(uri, { w: 40 }).headers?.authorization;
  expect(sent(path)).toBeUndefined();
  useAuth.setState({ session: { accessToken: 't' } as never });
  expect(sent(path)).toBe('Bearer t');
  expect(sent(API_URL + path)).toBe('Bearer t');
  for (const other of [
    'https://other.host',
    `${API_URL}.other.host`,
    `${API_URL}@other.host`,
    `https://o.in/?${API_URL}`,
  ]) {
    expect(sent(other + path)).toBeUndefined();
  }
  expect(sent('/v1/public/assets/a1')).toBeUndefined();
});

test('a style gives the size when it names one', () => {
  expect(boxOf({ width: 300, aspectRatio: 1.5 })).toEqual({ w: 300, h: 200 });
  expect(boxOf([{ width: '100%' }, { borderRadius: 4 }])).toBeUndefined();
});

test('what was seen is forgotten at once when it grows too long', () => {
  for (let at = 0; at <= 4000; at++) noteSeen(`p${at}`);
  expect(seenCount()).toBe(1);
});
