export const unlocksSub = 'रोज़ के हिसाब से बना प्लान।';
