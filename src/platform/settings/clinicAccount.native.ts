/** Only for builds that talk to the clinics' server directly: whoever unpacks the app can read it. */
export const clinicAccount = {
  user: process.env.EXPO_PUBLIC_APPOINTMENT_SERVER_USER || '',
  password: process.env.EXPO_PUBLIC_APPOINTMENT_SERVER_PASSWORD || '',
};
