/** A browser keeps no pictures of its pages among the open applications. */
export const PrivacySnapshot = undefined;
