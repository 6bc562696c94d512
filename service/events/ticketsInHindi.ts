export const ticketsInHindi = {
  'This ticket can no longer be cancelled': 'यह टिकट अब रद्द नहीं हो सकता',
  'This is not a link to a video': 'यह वीडियो का लिंक नहीं है',
};
