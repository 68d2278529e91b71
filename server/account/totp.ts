import { createHmac, randomBytes } from 'node:crypto';

// The codes of authenticator apps (RFC 6238): six digits from SHA-1, new every half minute.

const STEP_MS = 30_000;
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

/** A new random secret in base 32, which people can type. */
export const newSecret = (): string =>
  Array.from(randomBytes(32), (byte) => ALPHABET[byte % 32]).join('');

/** The address in the QR code that authenticator apps scan. */
export const totpAddress = (secret: string, phone: string): string =>
  `otpauth://totp/Tavrio:${encodeURIComponent(phone)}?secret=${secret}&issuer=Tavrio`;

export const totpAt = (secret: string, time: number): string =>
  codeOf(secret, Math.floor(time / STEP_MS));

/**
 * The time step of the code; null if it is wrong. Clocks differ, so the codes of the previous and the next
 * step are accepted, too. Callers store the step, so that a code works only once.
 */
export function totpStep(secret: string, code: string, time: number): number | null {
  const currentStep = Math.floor(time / STEP_MS);
  return (
    [currentStep, currentStep - 1, currentStep + 1].find((step) => codeOf(secret, step) === code) ??
    null
  );
}

function codeOf(secret: string, step: number): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const hash = createHmac('sha1', bytesOf(secret)).update(counter).digest();
  const offset = hash[hash.length - 1]! & 15;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

function bytesOf(secret: string): Buffer {
  const bits = [...secret].map((letter) => ALPHABET.indexOf(letter).toString(2).padStart(5, '0'));
  const bytes = bits.join('').match(/.{8}/g) ?? [];
  return Buffer.from(bytes.map((byte) => parseInt(byte, 2)));
}
