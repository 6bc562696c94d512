import { en } from './en';
import { merge } from './merge';
import { hi as hindi } from './hi';
import type { Strings } from './Strings';

const hi = merge(en, hindi) as Strings;

test.each([
  [en.chat.full.of(12, 10), '10 of 10'],
  [en.p17Selling.plans.same(2, 'the same groups'), 'Both plans open the same groups.'],
  [en.forms.savedAgo(0), 'Saved · 1 min ago'],
  [en.includedEditor.members(120000), '1,20,000 members'],
  [en.p17Groups.mastermind.members(120000), '120000 members'],
  [en.qaMisc.events.ratingSummary(4, 1), 'Rated 4.0 of 5 by 1 person.'],
  [en.simpleB.s13.membersMeta(0, 1), '0 members · 1 admin'],
  [en.simpleB.s20.timesOpen(2, null), '· 2 times open · India time'],
  [en.simpleB.s14.appearanceMeta('Dark', 7), 'Dark · default text size'],
  [en.quickSignIn.title('face'), 'Face sign-in'],
  [
    en.aiLimit.usedUp('2026-07-31T20:00:00Z'),
    'This month’s AI credits are used up. They come back on 1 Aug.',
  ],
  [hi.p17Members.select.picked(1), '1 सदस्य चुने'],
  [hi.includedEditor.members(1234), '1,234 सदस्य'],
  [hi.qa1.get.priceTag('₹499', 'week'), '₹499'],
  [hi.qa1.get.priceTag('₹499', 'quarter'), '₹499/तिमाही'],
  [hi.manageTab.groupPick.pickMeta('premium', null, 5, null), 'सब चैट कर सकते हैं · 5'],
  [hi.manageTab.subscriber.failingMeans(0).includes('0 दिन और पहुँच रहेगी'), true],
  [hi.eventsMore.kitClosedRow('ship_by', null), 'किट भेजी जा चुकीं, इसलिए नए टिकट सिर्फ़ क्लास के हैं।'],
  [hi.work.purpose('  '), 'ब्रांड और बिज़नेस के लिए। जवाब ईमेल पर आता है।'],
])('says %s', (said, expected) => {
  expect(said).toBe(expected);
});

test.each([
  [0.4, ''],
  [0.5, '1 post a week'],
  [6.4, '6 posts a week'],
  [10, '1 post a day'],
  [10.5, '2 posts a day'],
  [49, '7 posts a day'],
])('a group with %s posts a week is busy: "%s"', (posts, expected) => {
  expect(en.p17Groups.busy(posts)).toBe(expected);
});

test.each([
  [12, 20, null, 'Top 12% · up from Top 20%', 'टॉप 12% · पहले टॉप 20%'],
  [12, 12, null, 'Top 12%', 'टॉप 12%'],
  [null, 25, null, '', ''],
  [null, null, 3, 'Up 3 places', '3 स्थान ऊपर'],
  [null, null, -1200, 'Down 1,200 places', '1,200 स्थान नीचे'],
  [12, null, 0, 'Top 12% · same place as last test', 'टॉप 12% · पिछले टेस्ट जितनी ही जगह'],
])('a result of top %s, before %s, moved %s', (top, before, moved, english, inHindi) => {
  expect([en.tests.topUp(top, before, moved), hi.tests.topUp(top, before, moved)]).toEqual([
    english,
    inHindi,
  ]);
});

test.each([
  [false, 0, 'अगला क्विज़ आज सुबह 12 बजे।'],
  [true, 750, 'अगला क्विज़ कल दोपहर 12:30 बजे।'],
  [false, 960, 'अगला क्विज़ आज शाम 4 बजे।'],
  [false, 1205, 'अगला क्विज़ आज रात 8:05 बजे।'],
])('the next quiz, tomorrow %s at minute %s', (tomorrow, minutes, expected) => {
  expect(hi.tests.quizNextAt(tomorrow, minutes)).toBe(expected);
});

test.each([
  [0, 'to start'],
  [8, 'an 8-day'],
  [21, 'a 21-day'],
  [85, 'an 85-day'],
  [90, 'a 90-day'],
])('a streak of %s days', (days, words) => {
  expect(en.home.streakLine(days)).toContain(words);
});

test('reels name the creators they wait for', () => {
  expect(en.shell.reels.emptyBody(['A'])).toContain('When A posts a reel');
  expect(en.shell.reels.emptyBody(['A', 'B', 'C'])).toContain('When A, B or C post a reel');
  expect(hi.shell.reels.emptyBody(['A', 'B'])).toContain('जब A या B कोई रील डालेंगे');
});
