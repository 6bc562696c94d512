/** "+91 98100 00002"; numbers of other forms stay as they are. */
export const spacedPhone = (phone: string) => phone.replace(/^\+91(\d{5})(\d{5})$/, '+91 $1 $2');
