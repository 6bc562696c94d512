/*
 * Builds the sample cards for classes and group events, from a workshop to a speaking session,
 * with wording in English and Hindi. The function first makes the values that several cards share,
 * then returns a list of entries, each a `kind` with the `data` for that kind. Strings come either
 * from `say`, which is given both wordings, or from the app's own `offers` strings, so those
 * samples follow the real copy. Everything is rebuilt on each call.
 */
import type { V8Way } from '@/features/cards/kit/v8/V8Facts';

import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';
import { at } from '../sampleOffers';

/**
 * The shared objects below are put into several entries by reference, not copied. Changing one in
 * place would change each card that holds it, so give a card its own value when it must differ, as
 * the live class does with its action.
 */
export const samples: HubSamples = (say, { offers }) => {
  const words = offers.hubV8CT.event;
  // Booking action for the cards that sell a place. The live class, masterclass, mastermind and
  // speaking session build their own, because their button says something else.
  const action = sampleAction(offers.event.book, 'ticket');
  // Keep the share and the text in step: with 3 seats left of 20, 17 are taken, and 17 / 20 =
  // 0.85. The workshop shows the same state in another shape, as `left: 3, of: 20` beside
  // `going(17)`.
  const seats = { value: 0.85, text: offers.event.seatsLeft(3) };
  // Used by the live class and the cohort. The workshop passes an empty list instead, so the
  // samples cover a card with no such lines too. The annotation keeps `icon` checked against
  // `V8Way` rather than widened to a plain string.
  const how: V8Way[] = [
    { icon: 'video', text: words.liveInApp },
    { icon: 'repeat', text: words.recording, end: words.days(7) },
  ];
  const facts = [{ label: say('Level', 'स्तर'), value: say('Beginner', 'शुरुआती') }];
  // Stands beside the price on the two monthly offers, the kids' class and the mastermind. The
  // cohort has a note of its own about paying in 3 parts.
  const note = say('a month', 'हर महीने');
  // Three names stand for a larger group: the cohort shows them next to a count of 27, so the list
  // need not match the number in the text.
  const people = [{ name: 'Neha' }, { name: 'Arjun' }, { name: 'Isha' }];
  // Figures inside one entry have to agree by hand. The workshop passes 11 to `at` and also writes
  // "11 am" in its line, so a new time means changing both. In the live class, `needs` is one
  // string cut at each comma and space, giving two items, "Atta" and "A tawa"; the Hindi wording
  // must keep the same separator.
  return [
    {
      kind: 'workshop',
      data: {
        startsAt: at(6, 11),
        kicker: say('Workshop', 'वर्कशॉप'),
        title: say('Block printing by hand', 'हाथ से ठप्पा छपाई सीखने की एक दोपहर'),
        line: say('11 am · Jaipur', '11 am · जयपुर'),
        facts,
        seats: { left: 3, of: 20 },
        v8: { how: [], proof: words.going(17), state: { on: false, text: words.noSeat } },
        price: '₹1,200',
        action,
      },
    },
    {
      kind: 'liveClass',
      data: {
        when: 'Sun 4 pm',
        kicker: say('Live class', 'लाइव क्लास'),
        title: say('Soft rotis, every time', 'हर बार नरम और फूली हुई रोटियाँ'),
        host: { name: 'Farah Khan', photo: null },
        hostLine: say('with Farah', 'फ़राह के साथ'),
        needs: say('Atta, A tawa', 'आटा, तवा').split(', '),
        v8: { how, proof: null, state: { on: true, text: words.seatBooked } },
        action: sampleAction(offers.event.ticket, 'check'),
      },
    },
    {
      kind: 'camp',
      data: {
        startsAt: at(20, 7),
        endsAt: at(24, 18),
        kicker: say('Camp', 'कैंप'),
        title: say('Five days of spin bowling', 'स्पिन गेंदबाज़ी के पाँच दिन'),
        line: say('Pune', 'पुणे'),
        seats,
        facts,
        price: '₹4,500',
        action,
      },
    },
    {
      kind: 'cohort',
      data: {
        starts: say('Starts 12 Jan', '12 Jan से शुरू'),
        kicker: say('Cohort', 'बैच'),
        title: say('From idea to first customer', 'आइडिया से पहले ग्राहक तक, छह हफ़्तों में'),
        steps: [
          { title: say('Find the problem', 'समस्या खोजें'), now: true },
          say('Build the least', 'छोटा-सा बनाएँ'),
        ],
        more: offers.hubV8C.more(4),
        seats,
        how,
        proof: { people, text: words.going(27) },
        state: { on: false, text: words.noSeat },
        price: '₹7,999',
        note: words.payParts(3),
        action,
      },
    },
    {
      kind: 'kitClass',
      data: {
        images: [null, null],
        recyclingKey: 'kit',
        kicker: say('Class with a kit', 'किट के साथ क्लास'),
        title: say('Your first clay lamp', 'मिट्टी का आपका पहला दीया'),
        steps: [{ title: words.kitShips, now: true }, words.liveInApp],
        price: '₹899',
        was: '₹1,199',
        action,
      },
    },
    {
      kind: 'masterclass',
      data: {
        recyclingKey: 'master',
        length: '1 h 40 min',
        kicker: say('Masterclass', 'मास्टरक्लास'),
        title: say('Portraits in window light', 'खिड़की की रोशनी में पोर्ट्रेट'),
        chips: [offers.lessons(9), say('Hindi', 'हिंदी')],
        price: '₹1,499',
        action: sampleAction(offers.enroll, 'play'),
      },
    },
    {
      kind: 'kidsClass',
      data: {
        band: say('Ages 5 to 8', '5 से 8 साल'),
        bandChip: 'Sat 10 am',
        kicker: [say('Kids', 'बच्चे'), offers.event.online],
        title: say('Stories and puppets', 'कहानियाँ और कठपुतलियाँ'),
        chips: [say('A parent stays', 'माता या पिता साथ रहें')],
        seats,
        price: '₹1,200',
        note,
        action,
      },
    },
    {
      kind: 'mastermind',
      data: {
        kicker: say('Mastermind', 'मास्टरमाइंड'),
        title: say('Shop owners’ circle', 'दुकानदारों की मंडली'),
        members: say('9 members', '9 सदस्य'),
        people,
        seats,
        price: '₹12,500',
        note,
        action: sampleAction(say('Ask to join', 'जुड़ने का अनुरोध करें'), 'users'),
      },
    },
    {
      kind: 'speakingSession',
      data: {
        kicker: say('Speaking session', 'बोलने का अभ्यास'),
        title: say('Small talk at work', 'दफ़्तर में हल्की-फुल्की बातचीत'),
        facts,
        going: words.going(6),
        action: sampleAction(offers.challenge.join, 'mic'),
      },
    },
  ];
};
