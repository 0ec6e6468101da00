/**
 * The settings of a deployment: fixed when the app is built, taken from the environment.
 * The bundler replaces each `process.env.EXPO_PUBLIC_…` only where it is written out in full.
 */
export const deployment = {
  /** "test" talks to the staging servers, anything else to the production servers. */
  productEnvironment: process.env.EXPO_PUBLIC_PRODUCT_ENVIRONMENT || 'release',

  /** The shops take each number once, and only a higher one after it. */
  buildNumber: process.env.EXPO_PUBLIC_BUILD_NUMBER || '1',

  production: {
    serverUrl: process.env.EXPO_PUBLIC_PRODUCTION_SERVER_URL ?? '',
    userCenterUrl: process.env.EXPO_PUBLIC_PRODUCTION_USER_CENTER_URL ?? '',
  },
  staging: {
    serverUrl: process.env.EXPO_PUBLIC_STAGING_SERVER_URL ?? '',
    userCenterUrl: process.env.EXPO_PUBLIC_STAGING_USER_CENTER_URL ?? '',
  },

  logUpload: {
    release: {
      url: process.env.EXPO_PUBLIC_LOG_URL ?? '',
      aesKey: process.env.EXPO_PUBLIC_LOG_AES_KEY ?? '',
      aesIV: process.env.EXPO_PUBLIC_LOG_AES_IV ?? '',
    },
    test: {
      url: process.env.EXPO_PUBLIC_TEST_LOG_URL ?? '',
      aesKey: process.env.EXPO_PUBLIC_TEST_LOG_AES_KEY ?? '',
      aesIV: process.env.EXPO_PUBLIC_TEST_LOG_AES_IV ?? '',
    },
  },
  pageViewUrl: process.env.EXPO_PUBLIC_PAGE_VIEW_URL ?? '',
  crashReportDsn: process.env.EXPO_PUBLIC_CRASH_REPORT_DSN ?? '',

  /** Where new versions of the script come from, and the file with the certificate that must have signed them. */
  updates: {
    url: process.env.EXPO_PUBLIC_UPDATES_URL ?? '',
    certificate: process.env.EXPO_PUBLIC_UPDATES_CERTIFICATE ?? '',
  },
  updateKeys: {
    ios: {
      production: process.env.EXPO_PUBLIC_IOS_UPDATE_KEY ?? '',
      staging: process.env.EXPO_PUBLIC_IOS_STAGING_UPDATE_KEY ?? '',
    },
    android: {
      production: process.env.EXPO_PUBLIC_ANDROID_UPDATE_KEY ?? '',
      staging: process.env.EXPO_PUBLIC_ANDROID_STAGING_UPDATE_KEY ?? '',
    },
  },

  /** PEM texts; the gateway asks for them only in calls that are encrypted. */
  gatewayPublicKeys: {
    production: process.env.EXPO_PUBLIC_GATEWAY_PUBLIC_KEY ?? '',
    test: process.env.EXPO_PUBLIC_TEST_GATEWAY_PUBLIC_KEY ?? '',
  },

  /** Login name of the one account that is offered its own deactivation. */
  reviewLoginName: process.env.EXPO_PUBLIC_REVIEW_LOGIN_NAME ?? '',

  about: {
    customerServicePhone: process.env.EXPO_PUBLIC_SERVICE_PHONE ?? '',
    email: process.env.EXPO_PUBLIC_SERVICE_EMAIL ?? '',
    serviceAgreementUrl: process.env.EXPO_PUBLIC_SERVICE_AGREEMENT_URL ?? '',
    privacyPolicyUrl: process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL ?? '',
    companyAddress: {
      'zh-Hans-CN': process.env.EXPO_PUBLIC_COMPANY_ADDRESS_ZH ?? '',
      en: process.env.EXPO_PUBLIC_COMPANY_ADDRESS_EN ?? '',
    },
    icpNumber: {
      'zh-Hans-CN': process.env.EXPO_PUBLIC_REGISTRATION_ZH ?? '',
      en: process.env.EXPO_PUBLIC_REGISTRATION_EN ?? '',
    },
  },
};
