import { deployment } from '../deployment';
import { text } from '../wire';
import { json, type Site } from './site';

const accessToken = 'standin-access';

/** Checks identity numbers by their form alone. */
export const kyc: Site = ({ path, query, headers, body }) => {
  const { kycClientId, kycClientSecret } = deployment;
  if (path === '/v1/authorize') {
    const known = body.includes(kycClientId) && body.includes(kycClientSecret);
    return known ? json({ access_token: accessToken }) : json({}, 401);
  }
  if (headers.authorization !== `Bearer ${accessToken}` || headers['x-api-key'] !== kycClientSecret) {
    return json({}, 401);
  }
  if (path === '/v1/verification/aadhaar') {
    return json({ sub_code: /^\d{12}$/.test(text(query.aadhaar_number)) ? 'SUCCESS' : 'INVALID' });
  }
  if (path === '/v1/verification/panbasic') {
    const valid = /^[A-Z]{5}\d{4}[A-Z]$/.test(text(query.pan_number)) && text(query.name) !== '';
    return json({ data: { status: valid ? 'VALID' : 'INVALID' } });
  }
  return undefined;
};
