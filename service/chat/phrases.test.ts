import { FINDERS } from './phrases';

const found = (kind: string, text: string, config = {}) =>
  FINDERS[kind]!(text, config).map(({ phrase, start }) => {
    expect(text.slice(start, start + phrase.length).toLowerCase()).toBe(phrase.toLowerCase());
    return phrase;
  });

test.each([
  ['Well played beta, better than the alphabet', 'bet', 0],
  ['Bet now! #bet, bet2 and "bet"', 'bet', 3],
  ['Cheap loans, LOANS and a loaner', 'loan', 2],
  ['He wishes for losses, not for lossless', 'loss', 1],
  ['बेटा, शाबाश', 'बेट', 0],
  ['कुत्ते! चुप', 'कुत्ते', 1],
  ['गन्दा, गंदा, गँदा, गदा', 'गंदा', 3],
  ['गंदा, गन्दा', 'गन्दा', 2],
  ['घटिया मजाक, मज़ाक और मज़ाक', 'मज़ाक', 3],
  ['लड़का, लड़का, लडका', 'लड़का', 3],
  ['join t.me/betwinwin', 't.me/', 1],
  ['at.me/x', 't.me/', 0],
])('%s says "%s" %i times', (text, phrase, times) =>
  expect(found('custom_phrase', text, { phrases: [phrase] })).toHaveLength(times),
);

test.each([
  ['betwinwin.com pe aao', 'betwinwin.com'],
  ['aao...Betwin.COM.Jaldi', 'Betwin.COM'],
  ['t.me/betwinwin join', 't.me/betwinwin'],
  ['see https://betwin.com/a and www.x.in', 'https://betwin.com/a www.x.in'],
  ['kal 6.30 baje, gaya.in sab. yes.community', ''],
  ['ASP.NET, VB.net and 50000.Net of tax; www.asp.net', 'www.asp.net'],
  ['Final year B.Com, then M.Com/MBA', ''],
  ['asha.rao@mail.rediff.com, first.app.name@club.org', ''],
  ['run.club.com/may, https://club.com', ''],
])('%s links to "%s"', (text, links) =>
  expect(found('link', text, { allowDomains: ['club.com'] }).join(' ')).toBe(links),
);

test.each([
  ['कॉल करो ९८१०००००02', '९८१०००००02'],
  ['+९१ 98100 ०००02', '+९१ 98100 ०००02'],
  ['१२३४५६७८९०१२३४', ''],
])('%s holds the number "%s"', (text, number) => expect(found('phone_number', text).join()).toBe(number));
