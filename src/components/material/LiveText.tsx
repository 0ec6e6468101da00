import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/platform/lightViews';

type Props = {
  /** Reads a store; when what it reads changes, this text alone redraws. */
  of: () => string;
  style?: StyleProp<TextStyle>;
};

/** A sum or a count above or below a table. It is no part of the answer to a keystroke: it follows. */
export function LiveText({ of, style }: Props) {
  const [text, setText] = useState(of);
  useEffect(() => autorun(() => setText(of()), { delay: 80 }), [of]);
  return <Text style={style}>{text}</Text>;
}
