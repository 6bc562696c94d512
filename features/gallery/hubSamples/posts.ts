/*
 * Builds the samples for posts people read or follow: itineraries, a horoscope, a recipe, a word
 * of the day, a market note and stream alerts. Shared text and a base stream are prepared first,
 * then each entry adds what its kind needs. Itinerary days are made from a comma-separated line of
 * places, so one translated string supplies the whole route. The horoscope takes today's date at
 * the time of the call.
 */
import { istDayKey } from '@/core/format/dayKeys';

import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

/**
 * Makes one day with one stop from each place: "Alibaug, Murud" becomes `[{ stops: ['Alibaug'] },
 * { stops: ['Murud'] }]`. The separator is a comma and a space, so a place name may not contain
 * that pair. An empty string would still give one day, with an empty stop.
 */
const daysAt = (places: string) => places.split(', ').map((place) => ({ stops: [place] }));

export const samples: HubSamples = (say) => {
  // Eleven of the twelve signs share this text. Pisces is left empty, so the sample also covers a
  // sign with nothing written for it.
  const calm = say(
    'A calm day. Finish what you began before you start anything new.',
    'दिन शांत रहेगा। नया काम शुरू करने से पहले पुराना पूरा कर लें।',
  );
  // Common to both stream alerts. The live one adds `live`, a line and a count of viewers; the
  // other adds nothing but a reminder action, so those fields are absent there rather than false
  // or empty.
  const stream = {
    kicker: say('Stream', 'स्ट्रीम'),
    title: say('Ranked night: the road to Diamond', 'रैंक वाली रात: आज डायमंड तक पहुँचकर ही रुकेंगे'),
    host: 'Kabir Sethi',
  };
  // The first itinerary names six places to match the six days in its title, and its budget is in
  // paise: 1,850,000 is ₹18,500. The second leaves out region, budget, season and link to show the
  // shortest form. The recipe lists 3 ingredients and sets `moreIngredients` to 5, which makes 8
  // in all. In the word of the day, the key `say` is just a field for the pronunciation; it does
  // not replace the `say` function, which is still called in the same object.
  return [
    {
      kind: 'itinerary',
      data: {
        title: say('Spiti in six slow days', 'छह आराम भरे दिनों में पूरी स्पीति घाटी की सैर'),
        region: say('Himachal', 'हिमाचल'),
        days: daysAt(
          say(
            'Shimla, Reckong Peo, Tabo, Chandratal, Manali, Delhi',
            'शिमला, रिकांग पिओ, ताबो, चंद्रताल, मनाली, दिल्ली',
          ),
        ),
        budgetPaise: 1_850_000,
        bestSeason: say('June to September', 'जून से सितंबर'),
        joinUrl: 'https://example.com/spiti',
      },
    },
    {
      kind: 'itinerary',
      note: 'two stops',
      data: {
        title: say('A weekend by the sea', 'समंदर किनारे वीकेंड'),
        days: daysAt(say('Alibaug, Murud', 'अलीबाग, मुरुड')),
      },
    },
    {
      kind: 'horoscope',
      data: {
        type: 'horoscope',
        date: istDayKey(Date.now()),
        variants: {
          aries: calm,
          taurus: calm,
          gemini: calm,
          cancer: calm,
          leo: calm,
          virgo: calm,
          libra: calm,
          scorpio: calm,
          sagittarius: calm,
          capricorn: calm,
          aquarius: calm,
          pisces: '',
        },
        details: { leo: { colour: say('Saffron', 'केसरिया'), number: 7, bestTime: '4–6 pm' } },
      },
    },
    {
      kind: 'recipe',
      data: {
        kicker: say('Recipe', 'रेसिपी'),
        title: say('Dal tadka, the dhaba way', 'ढाबे जैसी दाल तड़का, घर के कुकर में'),
        stats: [
          { label: say('Time', 'समय'), value: say('35 min', '35 मिनट') },
          { label: say('Serves', 'लोग'), value: '4' },
          { label: say('Steps', 'चरण'), value: '6' },
        ],
        ingredients: say('1 cup toor dal, 2 tomatoes, 2 tbsp ghee', '1 कप तूर दाल, 2 टमाटर, 2 चम्मच घी').split(
          ', ',
        ),
        moreIngredients: 5,
        action: sampleAction(say('See the recipe', 'रेसिपी देखें'), 'utensils'),
      },
    },
    {
      kind: 'wordOfDay',
      data: {
        kicker: say('Word of the day', 'आज का शब्द'),
        word: 'Resilient',
        say: 'ri-ZIL-yunt',
        meaning: 'Quick to recover from trouble',
        hindi: 'मुश्किल से जल्दी उबरने वाला',
        example: 'Small shops proved resilient after the floods.',
        exampleLabel: say('Example', 'उदाहरण'),
        action: sampleAction(say('Save', 'सेव करें'), 'bookmark'),
      },
    },
    {
      kind: 'marketNote',
      data: {
        kicker: say('Market note', 'बाज़ार नोट'),
        title: say('Banks hold their ground', 'बैंक शेयर अपने स्तर पर टिके हुए हैं'),
        line: say('For learning only, not advice', 'सिर्फ़ सीखने के लिए, सलाह नहीं'),
        facts: [
          { label: say('Support', 'सपोर्ट'), value: '48,200' },
          { label: say('Resistance', 'रेज़िस्टेंस'), value: '49,050' },
        ],
        note: say('Still open', 'अभी खुला है'),
        action: sampleAction(say('Read', 'पढ़ें'), 'chart'),
      },
    },
    {
      kind: 'streamAlert',
      note: 'live',
      data: {
        ...stream,
        live: true,
        line: say('with Kabir', 'कबीर के साथ'),
        going: say('312 watching', '312 देख रहे हैं'),
        action: sampleAction(say('Watch', 'देखें'), 'play'),
      },
    },
    { kind: 'streamAlert', data: { ...stream, action: sampleAction(say('Remind me', 'याद दिलाएँ'), 'bell') } },
  ];
};
