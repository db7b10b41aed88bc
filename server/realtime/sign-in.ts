const TOKEN_SECONDS = 3600;

/** The three answers that the database's anonymous sign-in needs; nothing for any other address. */
export function answerSignIn(pathname: string): object | undefined {
  switch (pathname) {
    case '/identitytoolkit.googleapis.com/v1/accounts:signUp':
      return {
        localId: 'anonymous',
        idToken: newToken(),
        refreshToken: 'local',
        expiresIn: `${TOKEN_SECONDS}`,
      };
    case '/identitytoolkit.googleapis.com/v1/accounts:lookup':
      return { users: [{ localId: 'anonymous' }] };
    case '/securetoken.googleapis.com/v1/token':
      return { access_token: newToken(), refresh_token: 'local', expires_in: `${TOKEN_SECONDS}` };
  }
  return undefined;
}

/** Unsigned: the local database takes any token. */
function newToken(): string {
  const iat = Math.floor(Date.now() / 1000);
  const parts = [{ alg: 'none' }, { sub: 'anonymous', iat, exp: iat + TOKEN_SECONDS }];
  return `${parts.map((part) => Buffer.from(JSON.stringify(part)).toString('base64url')).join('.')}.`;
}
