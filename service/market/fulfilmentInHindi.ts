/**
 * Maps the English texts of market fulfilment, including refusals about orders, couriers and
 * returns, to Hindi; each key must match its English sentence exactly.
 */
export const fulfilmentInHindi = {
  'Approve or decline the return': 'वापसी मंज़ूर करें या मना करें',
  'Connect a courier account first': 'पहले कूरियर खाता जोड़ें',
  'No parcel is on its way back': 'कोई पार्सल वापस नहीं आ रहा',
  'This order has moved on. Look at it again': 'यह ऑर्डर आगे बढ़ चुका है। इसे फिर से देखें',
  'This order has nothing to post': 'इस ऑर्डर में भेजने को कुछ नहीं है',
  'This return is not waiting for an answer': 'इस वापसी को अब जवाब की ज़रूरत नहीं है',
};
