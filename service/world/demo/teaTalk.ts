/*
 * Holds the raw material for the generated tea chat: texts in three lengths, answers, places,
 * pictures, polls, topics, links and the people who speak. The talk function in riversideTea picks
 * from these lists and fills the markers in the texts and answers, but not in polls, topics or
 * links. Its picks come from a seeded source, so adding, removing or moving an entry can change
 * the chat that comes out.
 */
import type { CastName } from '../people';

/** What people say over tea. In the texts, # is a small number and @ a place by the river. */
export const SHORT = [
  'Good morning!',
  'Ha ha',
  'On my way',
  'Same here',
  'Who has the thermos?',
  'Two minutes',
  'Done.',
  'Sugar or no sugar?',
  'Not me',
  'I was there first',
  'Tomorrow then',
  'Okay okay',
  '👍',
  '😂😂',
  'Perfect',
  'Can’t today, sorry',
  'Running late',
  'See you at @',
  'Save me a seat',
  'Half a cup for me',
  'आ रहा हूँ',
  'हाँ जी',
  'बस पाँच मिनट',
  'चाय तैयार है?',
  'कल पक्का',
  'अरे वाह!',
  'ठीक है',
  'मैं नहीं आ पाऊँगी आज',
];

/**
 * The numbers start at 2 and each marker is filled separately, so a sentence has to work with any
 * mix, such as 7 hours and 3 less. Neither sign can be used literally here, since it would be
 * replaced.
 */
export const MIDDLE = [
  '# km today and # cups of tea. I call that balance.',
  'The stall at @ has new glasses. Same old uncle, same old jokes.',
  'Has anyone seen a blue water bottle? I left it near @ after kilometre #.',
  'My watch says I slept # hours. My face says # less.',
  'Ginger or cardamom? Answer carefully, friendships have ended over this.',
  'I counted # peacocks between @ and the bridge. One of them ran faster than me.',
  'New rule: whoever comes last pays for the tea. I have been on time since #:45.',
  'The road near @ is dug up again. Take the inner lane, it adds # minutes and a dog.',
  'My mother tracked me on the map and asked why I stood at @ for # minutes. It was the samosas.',
  'Is it only me, or does everything taste better after # km?',
  'Rain till # o’clock, they say. They also said that yesterday.',
  'Found a # rupee coin on the track. Tea is on me, a very small one.',
  'Legs: no. Heart: yes. Tea: always.',
  'Whoever brought the banana chips at @, please never stop.',
  'आज # किलोमीटर, और फिर @ पर दो कप चाय। हिसाब बराबर।',
  'किसी के पास # नंबर की बस का टाइम है? @ से जाना है।',
  'घर में बोलकर आया हूँ कि दौड़ने जा रहा हूँ। समोसे की फ़ोटो मत डालना।',
  'घुटना ठीक है अब, धीरे-धीरे # किलोमीटर तक आ गई हूँ। सबका शुक्रिया!',
  'कल सुबह @ पर मिलते हैं, # बजकर पाँच मिनट पर। घड़ी मिला लो।',
  'अदरक वाली चाय और ठंडी हवा, इससे अच्छा क्या होगा?',
];

/**
 * The rarest texts: they come up only when both the short and the middle draw have failed. Each
 * uses @ at most once, because a second one could name a different place in the same story.
 */
export const LONG = [
  'Long one, sorry. I started walking in March because the doctor said a number out loud that I did not like. In April I could not finish the loop to @. Yesterday I ran it, all of it, and then I stood at the tea stall and could not stop smiling. The uncle asked who had won. I said: me.\n\nIf you are new here and think everyone else is faster: they are. It does not matter at all.',
  'A small guide for the new people:\n\n1. We meet at @, not at the temple. There are two temples.\n2. Bring # rupees. The stall does not take cards, or nonsense.\n3. If you stop, someone stops with you. That is the whole idea.\n4. Nobody will ask for your time. Somebody will ask for your biscuit.',
  'I asked the stall uncle for the recipe and he gave me this, word for word: “Water first. Ginger when it boils, crushed with the glass, not with a knife. Leaves, count to #. Milk, then leave it alone, it is not a child. Sugar when it rises the second time. If you have to ask how much, it is not enough.”',
  'कल रात नींद नहीं आ रही थी, तो सोचा सुबह दौड़ने नहीं जाऊँगी। फिर # बजे किसी ने घंटी बजाई। दरवाज़े पर पूरी टोली खड़ी थी, हाथ में थर्मस लेकर। इतना प्यार और इतना ग़ुस्सा एक साथ पहली बार आया। हम @ तक गए, धीरे-धीरे, और लौटते वक़्त मुझे याद भी नहीं था कि नींद किसे कहते हैं।',
  'Weather, road and mood report: fog till #:30, one lane closed after @, and everyone is in a good mood except the geese. Wear something bright. If you cannot see the person in front of you, sing. If they sing back badly, you have found us.',
];

/**
 * An answer replaces the words already drawn for the post and points to a message shortly before
 * it, chosen without looking at what that message says. Each line therefore has to fit after
 * nearly anything.
 */
export const ANSWERS = [
  'This. Exactly this.',
  'I object.',
  'You said that last week too',
  'Proof or it did not happen',
  'Bring some for me as well',
  'सही बात!',
  'ये तो होना ही था 😄',
  'Count me in',
  'I will pretend I did not read this.',
  'Which road did you take?',
];

/**
 * These land in the middle of sentences, after words like “at” and “near”, hence the small “the”.
 * Numbers are filled before places, so a # inside a name would stay as it is.
 */
export const PLACES = ['Ramkund', 'the old bridge', 'Someshwar', 'the ghat steps', 'Panchavati', 'the dam'];

export const PICTURES = [
  'scenes/tea-stop',
  'scenes/river-sunrise',
  'scenes/runners-mist',
  'scenes/river-bridge',
  'scenes/ghat-lamps',
  'scenes/jalebi',
  'scenes/park-track',
  'scenes/running-shoes',
];

/**
 * Votes are left out on purpose of the shape: talk copies the entry and adds one number per
 * option, so three or four options work alike and the entry itself stays unchanged.
 */
export const POLLS = [
  { question: 'Tea or coffee on cold days?', options: ['Tea', 'Tea, but stronger', 'Coffee (please leave)'] },
  {
    question: 'Where do we sit on Sunday?',
    options: ['On the steps', 'At the stall', 'On the wall, like kids'],
  },
  { question: 'इतवार को नाश्ता क्या हो?', options: ['मिसल', 'पोहा', 'समोसा', 'सब कुछ'] },
  { question: 'Start time in December?', options: ['5:45', '6:15', 'When the sun says so'] },
];

/**
 * Used twice by talk: the position decides which post opens the topic, 20 for the first and 22 for
 * the last, and the name itself is what later posts carry in under.
 */
export const TOPICS = ['Routes', 'Recipes', 'Lost and found'];

export const LINKS = [
  {
    url: 'https://example.com/river-walks',
    title: 'Seven morning walks along the Godavari',
    site: 'example.com',
    imageUrl: null,
  },
  {
    url: 'https://example.org/ginger-tea',
    title: 'Why ginger tea tastes better outdoors',
    site: 'example.org',
    imageUrl: null,
  },
];

/**
 * The three names in TEAM are here as well, so they also write ordinary messages. The CastName
 * type makes a name from outside the cast fail to compile.
 */
export const SPEAKERS: CastName[] = [
  'rohit',
  'neha',
  'lakshmi',
  'imran',
  'arjun',
  'shabnam',
  'dev',
  'ananya',
  'harpreet',
  'sunita',
  'meera',
  'farhan',
];

/** Only they send voice notes and polls. */
export const TEAM: CastName[] = ['meera', 'sunita', 'farhan'];
