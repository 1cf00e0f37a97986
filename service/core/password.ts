/*
 * Turns passwords into salted scrypt hashes and checks entries against them.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 4096 });

export function protect(password: string) {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${hash(password, salt).toString('hex')}`;
}

export function isPassword(password: unknown, stored: string) {
  const [salt, hashed] = stored.split(':');
  // The type check comes first because scryptSync throws on a number or undefined; timingSafeEqual
  // needs equal lengths, here 32 bytes.
  return typeof password === 'string' && timingSafeEqual(hash(password, salt), Buffer.from(hashed, 'hex'));
}
