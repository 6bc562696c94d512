import type { final1121Home as en } from '../en/final1121Home';
import type { HindiOf } from '../HindiOf';

const greet = (words: string) => (name: string | null) => (name ? `${words}, ${name}` : words);

export const final1121Home: HindiOf<typeof en> = {
  greetMorning: greet('सुप्रभात'),
  greetAfternoon: greet('नमस्ते'),
  greetEvening: greet('नमस्ते'),
  toDo: 'बाकी काम',
  yourCommunities: 'आपकी कम्युनिटी',
  findCircle: 'और खोजें',
  findTitle: 'कम्युनिटी खोजें',
  findMeta: 'विषय से, या क्रिएटर के नाम से',
  startOwn: 'अपनी कम्युनिटी शुरू करें',
  seeAll: 'सभी देखें',
  seeAllN: (count) => `सभी ${count} देखें`,
  newPost: 'नई पोस्ट',
  aOpenPost: (community) => `${community} की नई पोस्ट खोलें`,
  join: 'जुड़ें',
  aJoin: (community) => `${community} से जुड़ें`,
  suggestedEmpty: 'अभी सुझाने को कोई कम्युनिटी नहीं। थोड़े दिन बाद फिर देखें।',
  minutes: (count) => `${count} मिनट`,
  hours: (count) => (count === 1 ? '1 घंटा' : `${count} घंटे`),
  yesterday: 'कल',
  noCreatorPosts: 'आपके क्रिएटर की अभी कोई पोस्ट नहीं',
  noCreatorPostsBody: 'आप जिन चैनल में हैं, उनकी सबसे नई पोस्ट यहाँ दिखेगी।',
};
