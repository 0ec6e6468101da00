import { type ReactNode, useEffect, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { SourcePicture } from '@/platform/picture';

type Props = {
  /** Addresses of the same picture, best first; the next one is tried when one fails. */
  sources: string[];
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  /** Shown when no address gives a picture. */
  fallback?: ReactNode;
};

export function Picture({ sources, fit = 'cover', style, fallback = null }: Props) {
  const { uri, onError } = usePictureSource(sources);
  return uri ? <SourcePicture uri={uri} fit={fit} style={style} onError={onError} /> : fallback;
}

/** Milliseconds after which a picture that no address gave is asked for again, as the network may be back. */
const TRIED_AGAIN_AFTER = [5_000, 30_000, 120_000];

/** The address to draw now; none while all have failed. */
export function usePictureSource(sources: string[]) {
  const picture = sources.join(' ');
  const [attempt, setAttempt] = useState({ picture, at: 0, round: 0 });
  // A list uses its rows again for other records.
  const { at, round } = attempt.picture === picture ? attempt : { at: 0, round: 0 };
  const isLost = sources.length > 0 && at >= sources.length;
  useEffect(() => {
    if (!isLost || round >= TRIED_AGAIN_AFTER.length) return;
    const again = () => setAttempt({ picture, at: 0, round: round + 1 });
    const timer = setTimeout(again, TRIED_AGAIN_AFTER[round]);
    return () => clearTimeout(timer);
  }, [isLost, picture, round]);
  return {
    uri: sources[at] as string | undefined,
    onError: () => setAttempt({ picture, at: at + 1, round }),
  };
}
