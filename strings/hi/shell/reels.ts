/*
 * Builds the Hindi texts of the reels viewer and the alert titles. Most are fixed; the empty, end
 * and unavailable states assemble their sentences from creator or community names and need a
 * fallback when such a name is missing. The helper oneOf turns a list of names into one phrase for
 * the empty state.
 */
import type * as en from '../../en/shell/reels';
import type { HindiOf } from '../../HindiOf';

/**
 * Joins names with commas and puts "या" (or) before the last: A, B, C becomes "A, B या C". Fewer
 * than two names skip that path, so one name comes back alone and an empty list gives an empty
 * string.
 */
const oneOf = (names: readonly string[]) =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} या ${names.at(-1)}`;

export const reels: HindiOf<typeof en.reels> = {
  title: 'रील्स',
  purpose: 'छोटे वीडियो, सबसे पहले आपकी कम्युनिटी से।',
  emptyTitle: 'अभी कोई रील नहीं',
  emptyBody: (creators) => {
    // The length check has to come before oneOf, whose empty result would leave a hole in the
    // sentence. With no names a general phrase for the reader's creators takes their place.
    const who = creators.length ? oneOf(creators) : 'आपकी कम्युनिटी के क्रिएटर';
    return `जब ${who} कोई रील डालेंगे, वह सबसे पहले यहाँ चलेगी। फिर आपके विषयों की दूसरी कम्युनिटी की रील्स आएँगी।`;
  },
  emptyFind: 'कम्युनिटी खोजें',
  commentYou: 'आप',
  hintSwipe: 'अगली रील के लिए ऊपर स्वाइप करें',
  hintFrom: 'पहले आपकी कम्युनिटी की, फिर आपके विषयों की बाकी रील्स',
  hintSoundPhone: 'आवाज़ के लिए स्पीकर पर टैप करें',
  hintWithSound: 'रील्स बिना आवाज़ के शुरू होती हैं',
  gotIt: 'समझ गए',
  endTitle: 'आपने सब देख लीं',
  // Without a community name the text speaks of creators in general instead.
  endBody: (community) =>
    community ? `${community} की अभी इतनी ही रील्स हैं।` : 'क्रिएटर नई रील डालेंगे तो यहाँ दिखेगी।',
  findMore: 'कम्युनिटी खोजें',
  watchAgain: 'फिर से देखें',
  goneTitle: 'यह रील नहीं खुल रही',
  // The first argument is the creator, which this wording does not mention; it stays in the list
  // so that community and others keep their positions. With others at 0 only the reason is
  // returned, and with 3 a second sentence offers the 3 that remain.
  goneBody: (_creator, community, others) => {
    const why = `इसे हटा दिया गया है, या यह ${community} के कुछ ही ग्रुप के लिए है।`;
    return others === 0 ? why : `${why} देखने के लिए ${others} और हैं।`;
  },
  goneBodyPlain: 'इसे हटा दिया गया है, या यह कुछ ही ग्रुप के लिए है। देखने के लिए और भी है।',
  creatorReels: (creator) => `${creator} की रील्स`,
  openReels: 'रील्स खोलें',
  prevReel: 'पिछली रील',
  nextReel: 'अगली रील',
};

export const alerts: HindiOf<typeof en.alerts> = {
  fromTeam: 'zelmora टीम की ओर से',
  // The place is printed before the person, the reverse of the argument order. Putting the person
  // after a colon leaves no verb to match their gender or number.
  joinedTitle: (person, place) => `${place} में नए सदस्य: ${person}`,
};
