import { browserName } from './browserName.web';

const APPLE = 'AppleWebKit/537.36 (KHTML, like Gecko)';

test.each([
  [`Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${APPLE} Chrome/131.0.0.0 Safari/537.36`, 'Chrome', 'Windows'],
  [`Mozilla/5.0 (Windows NT 10.0) ${APPLE} Chrome/131.0 Safari/537.36 Edg/131.0`, 'Edge', 'Windows'],
  [
    `Mozilla/5.0 (Linux; Android 14) ${APPLE} SamsungBrowser/27.0 Chrome/125.0 Mobile`,
    'Samsung Internet',
    'Android',
  ],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:133.0) Gecko/20100101 Firefox/133.0', 'Firefox', 'Linux'],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) AppleWebKit/605.1.15 Version/18.1 Safari/604.1',
    'Safari',
    'iOS',
  ],
  ['Something new', null, null],
])('%s is named as people call it', (agent, browser, system) => {
  expect(browserName(agent)).toEqual({ browser, system });
});
