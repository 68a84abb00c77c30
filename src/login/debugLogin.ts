/** For developers: log in as the account of this id. The server takes such ids only where its settings allow it. */
export const debugLogin = { openId: '' };
