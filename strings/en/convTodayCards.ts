export const convTodayCards = {};
