import type { p17Selling as en } from '../en/p17Selling';
import type { HindiOf } from '../HindiOf';
import { langSoon } from './manageTab/langSoon';

export const p17Selling: HindiOf<typeof en> = {
  plans: {
    pick: 'प्लान चुनें',
    length: { month: 'मासिक', quarter: 'हर 3 महीने', year: 'सालाना' },
    join: { month: 'मासिक', quarter: 'तिमाही', year: 'सालाना' },
    joinPick: (label, detail) => `${label} जुड़ें · ${detail}`,
    same: (count, what) =>
      count === 2 ? `दोनों प्लान से ${what} खुलता है।` : `सभी ${count} प्लान से ${what} खुलता है।`,
    sameGroups: 'वही ग्रुप',
    monthsFree: (months, price) => `${months} महीने मुफ़्त · ${price} महीना`,
    save: (percent, price) => `${percent}% बचत · ${price} महीना`,
    trial: (days) => (days === 1 ? 'पहला दिन मुफ़्त' : `पहले ${days} दिन मुफ़्त`),
    free: 'मुफ़्त',
    freeMeta: (what) => `${what} · प्लान की ज़रूरत नहीं`,
    stayFree: 'मुफ़्त में रहें',
    and: ' और ',
    more: (count) => `${count} और`,
  },
  languages: {
    label: 'भाषाएँ',
    none: 'कोई नहीं',
    pick: 'भाषाएँ चुनें',
    courseHint: 'इनसे सदस्य आपका कोर्स ढूँढते हैं।',
    batchHint: 'इनसे सदस्य आपका बैच ढूँढते हैं।',
    sheetSub: () => 'जिन भाषाओं में आप पढ़ाते हैं।',
    full: (most) => `ज़्यादा से ज़्यादा ${most}। दूसरी चुनने के लिए एक हटाएँ।`,
    picked: (count) => `${count} चुनी गईं`,
    done: 'हो गया',
    tagJoin: ' + ',
    saved: 'भाषाएँ सेव हो गईं',
    batchPurpose: 'ताकि लोगों को पता हो कि क्लास उन्हें समझ आएगी या नहीं।',
    kitHint: 'आपके पेज पर, आप जो पढ़ाते हैं उसके साथ दिखती हैं।',
    kitEmpty: 'अभी कोई भाषा नहीं चुनी।',
    setThem: 'चुनें',
    change: 'बदलें',
    moreSoon: langSoon,
  },
};
