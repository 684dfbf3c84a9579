import { bindings, cancelTimer, every, loop, type Milliseconds, ports } from '#engine';
import { deployment } from '#src/deployment';
import { isRecord } from '../fromework/global/TObj';
import { md5 } from '../fromework/global/Tools';
import { NetHttp } from '../fromework/net/NetHttp';
import { readJson } from '../fromework/net/NetUtils';
import { jsonRequest } from './jsonRequest';
import { MultipartForm } from './MultipartForm';

// Two outside services that the client asks directly: identity checks, and the payment gateway's test page.

const TOKEN = 'deepvueToken';
const TOKEN_TIME = 'deepvueTokenTime';
const DAY: Milliseconds = 24 * 3600 * 1000;

/** Fetches the access token of the identity checks, at most once a day. */
export function getDeepvueToken(): void {
  const { vault, store } = ports();
  const age = ports().now() - Number(store.get(TOKEN_TIME));
  if (!vault.get(TOKEN) || age >= DAY) fetchToken();
}

/** Checks an Aadhaar number. Without an access token, it only fetches one and never calls back. */
export function verifyAadhaar(aadhaar: string, callback: (passed: boolean) => void): void {
  const query = `aadhaar?aadhaar_number=${encodeURIComponent(aadhaar)}`;
  verify(query, ({ sub_code }) => sub_code === 'SUCCESS', callback);
}

/** Checks whether the name belongs to the PAN. Without an access token, it does as `verifyAadhaar`. */
export function verifyPan(pan: string, name: string, callback: (passed: boolean) => void): void {
  const query = `panbasic?pan_number=${encodeURIComponent(pan)}&name=${encodeURIComponent(name)}`;
  verify(query, ({ data }) => isRecord(data) && data.status === 'VALID', callback);
}

const POLL: Milliseconds = 10_000;
const LONGEST_WAIT: Milliseconds = 180_000;
let poll: number | undefined;

/** Opens the gateway's test page for a payment, and reports the payment once it has gone through. */
export function open(amount: number): void {
  const { testPaymentGateway: gateway, testPaymentNotice, testPaymentProof } = deployment;
  if (!gateway || !testPaymentNotice || !testPaymentProof) return;
  const order = ports().now();
  const pages = `${gateway}/api`;
  ports().openUrl(`${pages}/action/toTestUrl/jumpPay.jhtml?outTradeNo=${order}&amount=${amount}`);
  cancelTimer(poll);
  let waited: Milliseconds = 0;
  const current = every(POLL, () => {
    const status = `${pages}/manager/notifyController/toTestUrl/checkStatus?outTradeNo=${order}`;
    jsonRequest('GET', status, undefined, (_error, text) => {
      if (poll !== current) return;
      waited += POLL;
      if (text !== '1' && waited < LONGEST_WAIT) return;
      cancelTimer(poll);
      poll = undefined;
      if (text === '1') reportPayment(amount);
    });
  });
  poll = current;
}

function reportPayment(amount: number): void {
  const { testPaymentNotice, testPaymentProof } = deployment;
  const notice = {
    player_index: bindings.get('user.uid'),
    token: bindings.get('user.token'),
    phone_token: md5(md5(testPaymentProof)),
    order_amount: amount,
  };
  // a second notice would pay a second time
  NetHttp.Instance.sendOnce('POST', `${testPaymentNotice}/phonePeSysNotify`, notice, () => {}, true);
}

function fetchToken(): void {
  const { kycService, kycClientId, kycClientSecret } = deployment;
  if (!kycService) return;
  const form = new MultipartForm();
  form.append('client_id', kycClientId);
  form.append('client_secret', kycClientSecret);
  const request = {
    method: 'POST',
    url: `${kycService}/v1/authorize`,
    headers: { 'Content-Type': form.getContentType() },
    body: form.getBody(),
  } as const;
  ports().http.send(request, (result) => {
    const { status, text } = result.kind === 'loaded' ? result : { status: 0, text: '' };
    const answer = status === 200 ? readJson(text) : undefined;
    if (isRecord(answer) && typeof answer.access_token === 'string') keepToken(answer.access_token);
    else console.error(`no access to the identity checks: status ${status}`);
  });
}

function keepToken(token: string): void {
  ports().vault.set(TOKEN, token);
  ports().store.set(TOKEN_TIME, String(ports().now()));
}

/** Doesn't call back if the answer can't be read. Replaces an access token that has expired. */
function verify(
  query: string,
  passes: (answer: Readonly<Record<string, unknown>>) => boolean,
  callback: (passed: boolean) => void,
): void {
  const token = ports().vault.get(TOKEN);
  if (!token) {
    getDeepvueToken();
    return;
  }
  const headers = {
    Authorization: `Bearer ${token}`,
    'x-api-key': deployment.kycClientSecret,
    'Content-Type': 'application/json',
  };
  const url = `${deployment.kycService}/v1/verification/${query}`;
  ports().http.send({ method: 'GET', url, headers }, (result) => {
    const { status, text } = result.kind === 'loaded' ? result : { status: 0, text: '' };
    if (status === 401) fetchToken();
    const answer = status === 200 && text ? readJson(text) : {};
    if (isRecord(answer)) loop.guard(() => callback(passes(answer)));
  });
}
