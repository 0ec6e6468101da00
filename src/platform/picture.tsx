import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  uri: string;
  /** Whether the picture fills its frame or shows whole. */
  fit: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  onError: () => void;
};

/** Draws one picture from an address or a local file. */
export const SourcePicture = ({ uri, fit, style, onError }: PictureProps) => (
  <Image source={uri} recyclingKey={uri} contentFit={fit} style={style} onError={onError} />
);
