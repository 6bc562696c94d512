export const createSheet = {
  createIn: 'Create in',
  createInA11y: (community: string) => `Create in ${community}`,
  kinds: {
    post: 'Post',
    poll: 'Poll',
    reel: 'Reel',
    live: 'Live session',
    event: 'Event',
    course: 'Course',
    product: 'Product',
    call: '1:1 calls',
    batch: 'Class batch',
    program: 'Program',
    challenge: 'Challenge',
    giveaway: 'Giveaway',
  },
};
