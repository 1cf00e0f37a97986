import AsyncStorage from '@react-native-async-storage/async-storage';
import * as Application from 'expo-application';
import { Platform } from 'react-native';

async function browserId() {
  const kept = await AsyncStorage.getItem('deviceId');
  if (kept) return kept;
  const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  );
  await AsyncStorage.setItem('deviceId', id);
  return id;
}

/** The device's own id; a browser has none, so it keeps one that it made. */
export async function getDeviceId() {
  if (Platform.OS === 'android') return Application.getAndroidId();
  if (Platform.OS === 'ios') return (await Application.getIosIdForVendorAsync()) ?? '';
  return browserId();
}

/** The operating system's name and version. */
export function getSystem() {
  if (Platform.OS === 'android') return { systemName: 'Android', systemVersion: Platform.constants.Release };
  if (Platform.OS === 'ios')
    return { systemName: Platform.constants.systemName, systemVersion: String(Platform.Version) };
  return { systemName: 'Web', systemVersion: navigator.userAgent };
}
