export const reels = {
  tryWhy: (count: number | null | undefined) => {
    const reach = 'A reel reaches people who have not joined yet.';
    return count ? `${count === 1 ? '1 member' : `${count} members`} asked this. ${reach}` : reach;
  },
};
