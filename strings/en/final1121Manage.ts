export const final1121Manage = {
  title: 'Manage',
  paying: (count: number) => `${count} paying`,
  sections: {
    sell: 'Sell',
    community: 'Community',
    content: 'Content',
    money: 'Money',
    grow: 'Grow',
    insights: 'Insights',
    settings: 'Settings',
  },
};
