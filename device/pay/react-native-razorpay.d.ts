/** The package brings no types. */
declare module 'react-native-razorpay' {
  const RazorpayCheckout: {
    open: (
      options: import('./RazorpaySheet').SheetOptions,
    ) => Promise<import('./RazorpaySheet').RazorpayPayment>;
  };
  export default RazorpayCheckout;
}
