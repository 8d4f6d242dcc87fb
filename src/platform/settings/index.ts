import { clinicAccount } from './clinicAccount';

/**
 * Values that belong to a deployment. A build takes them from its environment;
 * what is missing points at the local server.
 */
const localServer =
  process.env.EXPO_PUBLIC_LOCAL_SERVER ||
  (typeof window !== 'undefined' && window.location?.origin) ||
  'http://localhost:4100';

const apiBaseUrl = process.env.EXPO_PUBLIC_API_BASE_URL || localServer;
const contentBaseUrl = process.env.EXPO_PUBLIC_CONTENT_BASE_URL || `${localServer}/content`;
const webSiteBaseUrl = process.env.EXPO_PUBLIC_WEB_SITE_URL || `${localServer}/site`;
const diabeticPlanAccount = process.env.EXPO_PUBLIC_DIABETIC_PLAN_ACCOUNT || 'diabetic-plan@tavo.example';
const nonDiabeticPlanAccount = process.env.EXPO_PUBLIC_NON_DIABETIC_PLAN_ACCOUNT || 'non-diabetic-plan@tavo.example';

export const settings = {
  /** The address of the local server that stands in for outside services in development. */
  localServer,
  apiBaseUrl,
  /** Values that the maker changes without a new release, the list of partners among them. */
  remoteSettingsUrl: process.env.EXPO_PUBLIC_REMOTE_SETTINGS_URL || `${localServer}/outside/remote-config`,
  /** The hosted realtime database; without it the local server stands in. */
  realtimeDatabaseUrl: process.env.EXPO_PUBLIC_REALTIME_DATABASE_URL || '',
  /** The clinics' appointments. The maker's own API passes them on and adds the clinics' password itself. */
  appointmentServerBaseUrl: process.env.EXPO_PUBLIC_APPOINTMENT_SERVER_URL || apiBaseUrl,
  appointmentServerUser: clinicAccount.user,
  appointmentServerPassword: clinicAccount.password,
  /** The chain of clinics, at which everybody's appointments are looked for. */
  appointmentSearchLocationUuid: process.env.EXPO_PUBLIC_APPOINTMENT_SEARCH_LOCATION || 'clinics-of-tavo',
  /** The clinic of people whose profile names none. */
  defaultClinicLocationUuid: process.env.EXPO_PUBLIC_DEFAULT_CLINIC_LOCATION || 'clinic-adyar',
  /** The server's id of the lab-test package. */
  labTestProductId: process.env.EXPO_PUBLIC_LAB_TEST_PRODUCT_ID || '5f0000000000000000000002',
  dishMeasurementBaseUrl: process.env.EXPO_PUBLIC_DISH_MEASUREMENT_URL || contentBaseUrl,
  /** Documents, pictures and films that anyone may read. */
  contentBaseUrl,
  /** Where the questions about the app lie. */
  appFaqBaseUrl: process.env.EXPO_PUBLIC_APP_FAQ_URL || `${contentBaseUrl}/FAQ`,
  /** Where the films lie that the app plays by their id: "/embed/{id}" and "/watch?v={id}". */
  videoSiteUrl: process.env.EXPO_PUBLIC_VIDEO_SITE_URL || `${localServer}/outside/video-site`,
  /** The server's record that exercise logs belong to. */
  exercisePlanId: process.env.EXPO_PUBLIC_EXERCISE_PLAN_ID || '5f0000000000000000000001',
  /** The voices by which the tracks of a meditation are grouped. */
  meditationNarratorNames: (
    process.env.EXPO_PUBLIC_MEDITATION_NARRATORS || 'Leela Iyer,Kabir Menon,Anita Rao,Samuel Dutta'
  ).split(','),
  /** The film that shows how the programme works. */
  introductionVideoUrl:
    process.env.EXPO_PUBLIC_INTRODUCTION_VIDEO_URL || `${contentBaseUrl}/app_video/TavoFit_App_introduction.mp4`,
  /** Shown while a life plan is being unpacked. */
  unboxingVideoUrl: process.env.EXPO_PUBLIC_UNBOXING_VIDEO_URL || `${contentBaseUrl}/films/unboxing.mp4`,
  /** The maker's web pages: terms, privacy, plans. */
  webSiteBaseUrl,
  /** Where a visit at the clinic is booked. */
  clinicBookingUrl: process.env.EXPO_PUBLIC_CLINIC_BOOKING_URL || `${webSiteBaseUrl}/clinic`,
  heartHealthScoreUrl: process.env.EXPO_PUBLIC_HEART_HEALTH_URL || `${webSiteBaseUrl}/heart-health-score`,
  facebookUrl: process.env.EXPO_PUBLIC_FACEBOOK_URL || `${webSiteBaseUrl}/facebook`,
  instagramUrl: process.env.EXPO_PUBLIC_INSTAGRAM_URL || `${webSiteBaseUrl}/instagram`,
  youtubeUrl: process.env.EXPO_PUBLIC_YOUTUBE_URL || `${webSiteBaseUrl}/youtube`,
  nerysaUrl: process.env.EXPO_PUBLIC_NERYSA_URL || `${webSiteBaseUrl}/nerysa`,
  /** Names the build that the store has: {"build": 12}. An app with an API of its own asks nobody without it. */
  storeVersionUrl:
    process.env.EXPO_PUBLIC_STORE_VERSION_URL ||
    (process.env.EXPO_PUBLIC_API_BASE_URL ? '' : `${localServer}/outside/store-version`),
  appStoreUrl: process.env.EXPO_PUBLIC_APP_STORE_URL || `${webSiteBaseUrl}/app-store`,
  playStoreUrl: process.env.EXPO_PUBLIC_PLAY_STORE_URL || `${webSiteBaseUrl}/play-store`,
  geocodingUrl: process.env.EXPO_PUBLIC_GEOCODING_URL || `${localServer}/outside/geocoding`,
  googleMapKey: process.env.EXPO_PUBLIC_MAPS_KEY || 'local',
  customerSupportPhone: process.env.EXPO_PUBLIC_SUPPORT_PHONE || '+91 44 0000 0000',
  customerSupportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@tavo.example',
  /** The maker's registered office, line by line. */
  registeredOffice: (
    process.env.EXPO_PUBLIC_REGISTERED_OFFICE || 'Quorvellin Health Private Limited|14 Harbour Road|Chennai 600001'
  ).split('|'),
  /** Whom participants of the clinic partner turn to. */
  partnerSupportPhone: process.env.EXPO_PUBLIC_PARTNER_SUPPORT_PHONE || '+91 44 1111 1111',
  partnerSupportEmail: process.env.EXPO_PUBLIC_PARTNER_SUPPORT_EMAIL || 'partner-support@tavo.example',
  /** The server's id of the diabetes risk questionnaire. */
  diabetesAssessmentId: process.env.EXPO_PUBLIC_DIABETES_ASSESSMENT_ID || '622072b1aaeb4e5955319304',
  /** The mail domain of accounts that were made from a mobile number. */
  phoneAccountMailDomain: process.env.EXPO_PUBLIC_PHONE_ACCOUNT_MAIL_DOMAIN || 'phone.tavo.example',
  diabeticPlanAccount,
  nonDiabeticPlanAccount,
  /** Accounts whose life plan is a sample, not a person's own. */
  defaultPlanAccounts: [diabeticPlanAccount, nonDiabeticPlanAccount],
  /** Where people with a sample ask for a plan of their own. */
  planSetupEmail: process.env.EXPO_PUBLIC_PLAN_SETUP_EMAIL || 'plans@tavo.example',
  paymentKeyId: process.env.EXPO_PUBLIC_PAYMENT_KEY_ID || '',
  /** Where the provider of payments in instalments keeps its pictures. */
  payLaterContentUrl: process.env.EXPO_PUBLIC_PAY_LATER_CONTENT_URL || `${localServer}/content/pay-later`,
  /** For devices that have none. */
  devicePictureUrl: process.env.EXPO_PUBLIC_DEVICE_PICTURE_URL || `${contentBaseUrl}/pictures/device.jpg`,
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || 'local',
  googleAndroidClientId: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID || '',
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '',
  /** Eight hexadecimal digits that start a new glucose sensor. */
  sensorActivation: process.env.EXPO_PUBLIC_SENSOR_ACTIVATION || '',
  /** Health Connect's page in the store. */
  healthConnectStoreUrl: process.env.EXPO_PUBLIC_HEALTH_CONNECT_STORE_URL || `${webSiteBaseUrl}/health-connect`,
  sensorMakerUrl: process.env.EXPO_PUBLIC_SENSOR_MAKER_URL || `${webSiteBaseUrl}/glucose-sensor`,
  /** What the norms are taken from by which a scale's figures are judged. */
  bodyFatChartsUrl: process.env.EXPO_PUBLIC_BODY_FAT_CHARTS_URL || `${webSiteBaseUrl}/body-fat-charts`,
  bodyWaterUrl: process.env.EXPO_PUBLIC_BODY_WATER_URL || `${webSiteBaseUrl}/body-water`,
  bodyCompositionUrl: process.env.EXPO_PUBLIC_BODY_COMPOSITION_URL || `${webSiteBaseUrl}/body-composition`,
  totalProteinUrl: process.env.EXPO_PUBLIC_TOTAL_PROTEIN_URL || `${webSiteBaseUrl}/total-protein`,
  /** How often an incomplete download is begun again. */
  downloadRetryLimit: 3,
  /** The maker of the glucose reader, where participants link their account. */
  bluconAuthUrl: process.env.EXPO_PUBLIC_BLUCON_AUTH_URL || `${localServer}/outside/blucon/app/authentication`,
  bluconClientId: process.env.EXPO_PUBLIC_BLUCON_CLIENT_ID || 'local',
  bluconClientSecret: process.env.EXPO_PUBLIC_BLUCON_CLIENT_SECRET || 'local',
  bluconRedirectUri: process.env.EXPO_PUBLIC_BLUCON_REDIRECT_URI || `${webSiteBaseUrl}/app`,
} as const;
