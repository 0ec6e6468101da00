/*
 * Turns an order status into a tag, with the tone from `outsourceLook` and the word from the
 * translated enum; a status without a word shows a dash.
 */
import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';
import { StatusTag } from '@/components/basic/StatusTag';
import { useEnumWord } from '@/components/values/useEnumOptions';
import { outsourceLook } from './outsourceStatus';

type Props = { status: OutsourceOrderStatus; dot?: boolean };

export function OutsourceStatusTag({ status, dot }: Props) {
  const word = useEnumWord('OutsourceOrderStatus');
  return <StatusTag tone={outsourceLook(status).tone} label={word(status) || '-'} dot={dot} />;
}
