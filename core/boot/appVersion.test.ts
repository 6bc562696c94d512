import { pickAppVersion } from './appVersion';

test.each([
  ['android', ' 2.1.0 ', '1.9.0', '2.1.0'],
  ['android', '  ', '1.9.0', '1.9.0'],
  ['web', '2.1.0', ' 1.9.0', '1.9.0'],
  ['web', null, '', '1.0.0'],
])('%s with package %p and configuration %p is version %s', (platform, native, configured, version) => {
  expect(pickAppVersion(platform, native, configured)).toBe(version);
});
