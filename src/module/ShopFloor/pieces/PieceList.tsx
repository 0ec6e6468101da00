import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { TicketPiece } from '@/api/FeiTicketApi';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { PieceRow } from './PieceRow';
import { itemStatusLabel, pieceNumber } from './pieceStatus';

type Props = {
  title: string;
  titleExtra?: ReactNode;
  pieces: readonly TicketPiece[];
  /** The ids of the ticked pieces. */
  ticked: readonly number[];
  onTick: (id: number) => void;
};

/** The pieces of a bundle, of which the user ticks some. */
export const PieceList = observer(({ title, titleExtra, pieces, ticked, onTick }: Props) => (
  <Card title={title} titleExtra={titleExtra}>
    {pieces.length === 0 && <EmptyView title="暂无件码数据" />}
    {pieces.map((piece, at) => (
      <PieceRow
        key={piece.id}
        name={piece.itemCode}
        detail={[pieceNumber(piece, at), piece.status && itemStatusLabel(piece.status)]
          .filter(Boolean)
          .join(' · ')}
        isTicked={ticked.includes(piece.id)}
        onTick={() => onTick(piece.id)}
      />
    ))}
  </Card>
));
