export const final1121Manage = {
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
