import { type CSSProperties, useMemo } from 'react';
import type { RowBoxProps } from './RowBox';

export const RowBox = ({ id, places, children }: RowBoxProps) => (
  <div ref={useMemo(() => places.boxOf(id), [id, places])} style={rowStyle}>
    {children}
  </div>
);

const rowStyle: CSSProperties = { display: 'flex', flexDirection: 'column' };
