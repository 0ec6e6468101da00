import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** For the browser: what is covered on a phone cannot be reached. */
export function useKeysKeptOut(_view: RefObject<HostInstance | null>, _isKeptOut: boolean) {}
