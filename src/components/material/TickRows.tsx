import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { TickAll } from '@/components/basic/TickAll';
import type { MaterialRow } from './materialRow';

/** Ticks a group of rows, or takes their ticks away when all have one. */
export const TickRows = observer(({ rows, label }: { rows: readonly MaterialRow[]; label: string }) => (
  <TickAll
    label={label}
    ticked={rows.filter(row => row.isTicked).length}
    of={rows.length}
    onChange={isTicked =>
      runInAction(() => {
        for (const row of rows) row.isTicked = isTicked;
      })
    }
    style={styles.row}
  />
));

const styles = StyleSheet.create({ row: { flex: 1 } });
