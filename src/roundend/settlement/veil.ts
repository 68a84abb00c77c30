/** So dense that nothing of the table's panel shows between the cards. */
export const VEIL = '#1a0e0af7';
