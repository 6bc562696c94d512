export const convModeration = {
  manage06: {
    titleManage: 'Manage',
    labelSearch: 'Find a tool',
    purposeYouReAContent: 'You’re a content manager of {0}.',
    m0You: 'Since {0} · {1}',
  },
};
