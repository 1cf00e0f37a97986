import { Alert, AppState } from 'react-native';

/** Android drops an alert that is raised while the app is in the background: this one waits until the user is back. */
export function showAlert(...alert: Parameters<typeof Alert.alert>) {
  if (AppState.currentState !== 'background') return Alert.alert(...alert);
  const waiting = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    waiting.remove();
    Alert.alert(...alert);
  });
}
