import { queryValue } from '@/services/addresses';
import { EndpointTable } from '@/services/endpoints';
import { getApiData } from '@/services/apiData';

/** Has a code sent to the e-mail address of an account whose password is forgotten. */
export function requestResetCode(email: string) {
  return getApiData(`${EndpointTable.GENERATEOTP}email=${queryValue(email)}`);
}
