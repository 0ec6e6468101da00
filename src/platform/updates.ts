import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  setUpdateRequestHeadersOverride,
} from 'expo-updates';
import { AppState } from 'react-native';

/**
 * Looks for a new version of the app's script whenever the app comes to the front. It is used from
 * the next start on, and only when it was signed with the key that the build names.
 */
export function followUpdates(deploymentKey: string) {
  if (!isEnabled) return;
  fetchUpdate(deploymentKey);
  AppState.addEventListener('change', state => {
    if (state === 'active') fetchUpdate(deploymentKey);
  });
}

async function fetchUpdate(deploymentKey: string) {
  try {
    setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });
    if ((await checkForUpdateAsync()).isAvailable) await fetchUpdateAsync();
  } catch {
    // Without a network the next return to the front tries again.
  }
}
