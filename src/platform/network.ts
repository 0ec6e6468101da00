import { getNetworkStateAsync } from 'expo-network';

/** True only when the device is sure of it. */
export async function isOffline() {
  try {
    return (await getNetworkStateAsync()).isConnected === false;
  } catch {
    return false;
  }
}
