/*
 * Puts two number fields side by side to compare what they store: `onChangeNumber` hands over a
 * number or nothing, `onChangeText` the text as typed. The row below each field shows the stored
 * value, so a difference between input and state is visible.
 */
import { useState } from 'react';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberField } from '@/components/form/NumberField';
import { Shelf } from './Shelf';

export function NumberPieces() {
  const [price, setPrice] = useState<number>();
  const [quantity, setQuantity] = useState('');
  return (
    <Shelf>
      <Card title="数字 Numbers">
        <FieldRow label="单价 Price">
          <NumberField placeholder="0" value={price} onChangeNumber={setPrice} />
        </FieldRow>
        <LabelValue label="Stored number" value={price} />
        <FieldRow label="数量 Quantity">
          <NumberField placeholder="0" value={quantity} onChangeText={setQuantity} />
        </FieldRow>
        <LabelValue label="Stored text" value={quantity} />
      </Card>
    </Shelf>
  );
}
