import { type ReactNode, useState } from 'react';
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
  const [failed, setFailed] = useState<string[]>([]);
  const uri = sources.find(source => !failed.includes(source));
  if (!uri) return fallback;
  return <SourcePicture uri={uri} fit={fit} style={style} onError={() => setFailed([...failed, uri])} />;
}
