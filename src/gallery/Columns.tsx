import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Avatar } from '@/components/basic/Avatar';
import { avatarColor } from '@/components/basic/avatarColor';
import { Card } from '@/components/basic/Card';
import { FLOATING_SPACE, FloatingButton } from '@/components/basic/FloatingButton';
import { TickAll } from '@/components/basic/TickAll';
import { PagedGridView } from '@/components/list/PagedGridView';
import { PagedList } from '@/components/list/PagedList';
import { Toast } from '@/components/message/Toast';
import { PickerRow } from '@/components/picker/PickerRow';

type Person = { id: number; name: string };

const people = Array.from(
  { length: 100 },
  (_, at): Person => ({
    id: at + 1,
    name: `${['张三', '孙霞', 'Amy', '王秀英'][at % 4]} ${at + 1}`,
  }),
);

class Crew {
  readonly list = new PagedList<Person>(async ({ pageNo, pageSize }) => ({
    rows: people.slice((pageNo - 1) * pageSize, pageNo * pageSize),
    total: people.length,
  }));
  ticked = [1];

  constructor() {
    makeAutoObservable(this, { list: false });
  }

  toggle(id: number) {
    this.ticked = this.ticked.includes(id) ? this.ticked.filter(one => one !== id) : [...this.ticked, id];
  }

  tickAll(isTicked: boolean) {
    this.ticked = isTicked ? [1, 2, 3] : [];
  }
}

export const ColumnPieces = observer(() => {
  const [crew] = useState(() => new Crew());
  const { colors } = useTheme();
  return (
    <View style={styles.fill}>
      <Card style={styles.card}>
        <TickAll
          ticked={crew.ticked.length}
          of={3}
          onChange={isTicked => crew.tickAll(isTicked)}
          style={styles.all}
        >
          <Text style={{ color: colors.textSecondary }}>{`已选 ${crew.ticked.length}/3`}</Text>
        </TickAll>
        {people.slice(0, 3).map(({ id, name }) => (
          <PickerRow key={id} isTicked={crew.ticked.includes(id)} onPress={() => crew.toggle(id)}>
            <Text style={{ color: colors.textPrimary }}>{name}</Text>
          </PickerRow>
        ))}
      </Card>
      <PagedGridView
        list={crew.list}
        bottomSpace={FLOATING_SPACE}
        renderItem={({ name }) => (
          <View style={styles.person}>
            <Avatar names={[name]} size={56} backgroundColor={avatarColor(name)} />
            <Text style={{ color: colors.textPrimary }}>{name}</Text>
          </View>
        )}
      />
      <FloatingButton label="新建 New" onPress={() => Toast.show('Pressed')} />
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { marginBottom: 12 },
  all: { paddingHorizontal: 16 },
  person: { alignItems: 'center', gap: 4 },
});
