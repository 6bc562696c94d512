import { type PersonName, signInOf } from './people';

/** Signs a person in. Their calls are lines like "GET /v1/me", and a refusal is an answer like any other. */
export async function callerAs(api: string, who: PersonName) {
  const call = async (line: string, body?: object, token?: string) => {
    const [method, path] = line.split(' ');
    const headers = {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
    };
    const answer = await (
      await fetch(api + path, { method, headers, body: body && JSON.stringify(body) })
    ).json();
    if (answer?.code === 'auth.token_expired') throw new Error(`The session of ${who} has run out: ${line}`);
    return answer;
  };
  const { accessToken } = await call('POST /v1/auth/login', signInOf(who));
  return (line: string, body?: object) => call(line, body, accessToken);
}
