/*
 * Runs a status list against suppliers kept in memory. One `StatusList` drives both the filter
 * pills and the paged cards, and switching a card writes back to the same array that the next
 * fetch reads.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedListView } from '@/components/list/PagedListView';
import { StatusCard } from '@/components/statusList/StatusCard';
import { StatusList } from '@/components/statusList/StatusList';
import { StatusPills } from '@/components/statusList/StatusPills';

type Supplier = { id: number; name: string; status: 'ACTIVE' | 'INACTIVE' };

/**
 * The id is the array index, which `changeStatus` depends on for finding its entry. Only the
 * supplier with id 3 starts inactive.
 */
function openStock() {
  const suppliers: Supplier[] = ['锦绣布行', '恒丰辅料', 'Northern Zips', '华美印染'].map((name, id) => ({
    id,
    name,
    status: id === 3 ? 'INACTIVE' : 'ACTIVE',
  }));
  return new StatusList<Supplier, 'status'>({
    enabled: 'ACTIVE',
    disabled: 'INACTIVE',
    field: 'status',
    nameOf: ({ name }) => name,
    fetchPage: async (_, status) => {
      // Without a status the supplier's own is compared with itself, so each one passes; with one,
      // only equal statuses do.
      const rows = suppliers.filter(one => (status ?? one.status) === one.status);
      return { rows, total: rows.length };
    },
    changeStatus: async ({ id, name }, status) => {
      // Replaces the entry rather than changing it, so rows already handed out keep their old
      // status.
      suppliers[id] = { id, name, status };
    },
  });
}

export function StatusListPieces() {
  // Passes the function itself, so the list is built once and not on each render.
  const [suppliers] = useState(openStock);
  return (
    <View style={styles.fill}>
      <StatusPills list={suppliers} />
      <PagedListView
        list={suppliers.list}
        renderItem={supplier => (
          <StatusCard
            id={supplier.id}
            title={`S-${supplier.id}`}
            name={supplier.name}
            pictures={supplier.id ? undefined : []}
            isEnabled={suppliers.isEnabled(supplier)}
            onPress={() => {}}
            onSwitchOver={() => suppliers.switchOver(supplier)}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
