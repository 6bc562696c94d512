import type { tournamentPage as tournamentPageEn } from '../../en/nicheB/tournamentPage';

export const tournamentPage: typeof tournamentPageEn = {
  entryTile: 'एंट्री',
  free: 'मुफ़्त',
  iglLine: (ign) => `${ign} · कैप्टन`,
  lastFinal: 'पिछली बार',
  lostTo: (name) => `${name} से हारे`,
  noResults: 'अभी नतीजे नहीं',
  noResultsBody: 'आयोजक इन्हें जोड़ेंगे।',
  prizesNote: 'इनाम आयोजक देते हैं, ऐप नहीं।',
  resultsPurpose: (creator) => `नतीजे, जैसे ${creator} ने दर्ज किए।`,
  rules: 'नियम',
  squadsTile: 'रजिस्टर हुए',
  watch: 'देखें',
  watchHere: 'यहीं कम्युनिटी में लाइव',
  watchOutside: 'स्ट्रीम खुलेगी',
  watchSoon: 'स्ट्रीम शुरू होने से 15 मिनट पहले खुलती है।',
  watchTitle: 'मैच देखें',
  wonOver: (name) => `${name} को हराया`,
  you: (name) => `${name} (आप)`,
  youTag: 'आप',
  yourSquad: (players) => (players === 1 ? 'आप' : `आपका स्क्वॉड · ${players}`),
};

export const prizeSplit = 'इनाम';
