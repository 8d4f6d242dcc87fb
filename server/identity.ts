import { randomUUID } from 'node:crypto';
import { generateKeyPair, jwtVerify, SignJWT, type CryptoKey } from 'jose';

export type Provider = 'google' | 'apple';

/** Signs and checks the tokens of the accounts that stand in for those of Google and Apple. */
export class Identity {
  private constructor(
    private readonly privateKey: CryptoKey,
    readonly publicKey: CryptoKey,
  ) {}

  static async create() {
    const { privateKey, publicKey } = await generateKeyPair('ES256');
    return new Identity(privateKey, publicKey);
  }

  sign(claims: Record<string, string>, audience: string) {
    return new SignJWT(claims)
      .setProtectedHeader({ alg: 'ES256' })
      .setAudience(audience)
      .setJti(randomUUID())
      .setIssuedAt()
      .setExpirationTime('10 minutes')
      .sign(this.privateKey);
  }

  /** The e-mail address that a provider vouches for; nothing if the token isn't good. */
  async emailIn(token: string, provider: Provider): Promise<string | undefined> {
    try {
      const { payload } = await jwtVerify(token, this.publicKey, { audience: provider });
      return typeof payload.email === 'string' ? payload.email : undefined;
    } catch {
      return undefined;
    }
  }
}
