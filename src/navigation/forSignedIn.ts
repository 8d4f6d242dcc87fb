/** What the shell asks of the server for a signed-in person; the first page is spared it. */
export { getProfileDetails } from '@/store/actions/profile';
export { sendDeviceToken } from '@/store/deviceToken';
