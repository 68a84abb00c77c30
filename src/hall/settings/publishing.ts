/** What a store or an authority wants to read about the game. Whoever publishes it sets this in the build's environment. */
export const publishing = {
  title: '红中麻将',
  rightsHolder: import.meta.env.VITE_RIGHTS_HOLDER ?? '',
  approvalNumber: import.meta.env.VITE_PUBLISHING_APPROVAL_NUMBER ?? '',
  publisher: import.meta.env.VITE_PUBLISHER ?? '',
  copyrightNumber: import.meta.env.VITE_COPYRIGHT_REGISTRATION_NUMBER ?? '',
  publicationNumber: import.meta.env.VITE_PUBLICATION_NUMBER ?? '',
  /** The WeChat account of the customer service. */
  supportAccount: import.meta.env.VITE_SUPPORT_ACCOUNT ?? '',
} satisfies Record<string, string>;

export const versionLine = (): string =>
  `版本号：${appContext.configHelper.getGameConfigData().versionLabel}`;
