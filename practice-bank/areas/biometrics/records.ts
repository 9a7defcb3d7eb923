import { createPublicKey, type KeyObject, randomBytes, randomUUID, verify } from 'node:crypto';

const PEM = /^-----BEGIN PUBLIC KEY-----\n([A-Za-z\d+/]+=*)\n-----END PUBLIC KEY-----$/;

/** Returns undefined unless the text is a single RSA public key in PEM format. */
export function readPublicKey(text: string): KeyObject | undefined {
  const [, body] = text.match(PEM) ?? [];
  try {
    const key = createPublicKey({ key: Buffer.from(body ?? '', 'base64'), format: 'der', type: 'spki' });
    return key.asymmetricKeyType === 'rsa' ? key : undefined;
  } catch {
    return undefined;
  }
}

interface Registration {
  id: string;
  memberId: string;
  deviceId: string;
  key: KeyObject;
}

export function createBiometrics() {
  const registrations: Registration[] = [];
  const nonces = new Map<string, Registration>();
  const find = (memberId: string, deviceId: string) =>
    registrations.find((each) => each.memberId === memberId && each.deviceId === deviceId);
  return {
    list: (memberId: string) => registrations.filter((each) => each.memberId === memberId),
    /** Each device has one key per member, so a new key replaces the previous one. */
    register(memberId: string, deviceId: string, key: KeyObject): void {
      const known = find(memberId, deviceId);
      if (known) {
        known.key = key;
      } else {
        registrations.push({ id: randomUUID(), memberId, deviceId, key });
      }
    },
    /** Returns a nonce for the device to sign, or undefined if the device isn't registered for this member. */
    issueNonce(memberId: string, deviceId: string): string | undefined {
      const registration = find(memberId, deviceId);
      const nonce = randomBytes(24).toString('base64url');
      return registration && nonces.set(nonce, registration) && nonce;
    },
    /** True if the member's device signed this nonce. Each nonce can be used once. */
    isSigned(nonce: string, memberId: string, deviceId: string, signature: unknown): boolean {
      const registration = nonces.get(nonce);
      nonces.delete(nonce);
      return (
        registration !== undefined &&
        registration === find(memberId, deviceId) &&
        verify('sha256', Buffer.from(nonce), registration.key, Buffer.from(String(signature), 'base64'))
      );
    },
  };
}
