export const gammaChat = {
  creator: 'Creator',
  sent: 'Sent',
  kind: {
    other: 'Post',
    poll: 'Poll',
    offer: 'Offer',
    photo: 'Photo',
    video: 'Video',
    voice: 'Voice note',
    file: 'File',
  },
};
