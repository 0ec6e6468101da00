import { StyleSheet, View } from 'react-native';
import type { FeiTicket } from '@/api/FeiTicketApi';
import { CardButton } from '@/components/basic/CardButton';
import { StatusTag } from '@/components/basic/StatusTag';
import { TintedIcon } from '@/components/basic/TintedIcon';
import { RecordCard } from '@/components/record/RecordCard';
import { TicketFacts } from './TicketFacts';
import { TicketStatusTag } from './TicketStatusTag';

type Props = { ticket: FeiTicket; onPress: () => void; onSplit: () => void };

export const FeiTicketCard = ({ ticket, onPress, onSplit }: Props) => (
  <RecordCard
    title={ticket.ticketCode}
    name={`${ticket.styleCode || '-'} · ${ticket.styleName || '-'}`}
    picture={<TintedIcon name="package" tint="primary" size={40} />}
    tag={
      <View style={styles.tags}>
        {Number(ticket.isDissolved) === 1 && <StatusTag tone="purple" label="已拆包" />}
        <TicketStatusTag status={ticket.status} />
      </View>
    }
    onPress={onPress}
  >
    <TicketFacts ticket={ticket} />
    <View style={styles.actions}>
      <CardButton label="拆包" onPress={onSplit} />
    </View>
  </RecordCard>
);

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', gap: 4 },
  actions: { alignItems: 'flex-end', marginBottom: -8 },
});
