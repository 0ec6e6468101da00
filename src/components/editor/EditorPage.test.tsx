import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AppLocaleProvider } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { AppThemeProvider } from '@/app/theme/useTheme';
import { TextRow } from '@/components/form/TextRow';
import { alert } from '@/platform/alert';
import { Editor } from './Editor';
import { EditorPage } from './EditorPage';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// The toolkit's text field of tests has no caret.
jest.mock('@/platform/caret', () => ({
  ...jest.requireActual('@/platform/caret'),
  goingOnAtEnd: () => ({}),
}));

type Supplier = { name: string; phone: string; ver: number };

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<Record<string, undefined>>();
const routeNames = () => container.getState()?.routes.map(({ name }) => name);

type Server = {
  saved: Supplier;
  wait: Promise<void>;
  waitToRead?: Promise<void>;
  /** Takes every form, whatever a colleague has saved meanwhile. */
  isUnversioned?: boolean;
};

const editorOf = (server: Server) =>
  new Editor<Pick<Supplier, 'name' | 'phone'>, Supplier>({
    start: () => ({ name: '', phone: '' }),
    read: async () => {
      await server.waitToRead;
      return server.saved;
    },
    draftOf: ({ name, phone }) => ({ name, phone }),
    check: ({ name }) => (name ? undefined : { name: '请输入名称' }),
    send: async (draft, { ver } = server.saved) => {
      await server.wait;
      if (ver !== server.saved.ver && !server.isUnversioned)
        throw new Error('数据已被他人修改，请刷新后重试');
      server.saved = { ...draft, ver: ver + 1 };
    },
    isUnversioned: server.isUnversioned,
  });

let editor: ReturnType<typeof editorOf>;

const List = () => null;

function Form() {
  const navigation = useNavigation();
  return (
    <EditorPage
      title="供应商"
      form={editor}
      id={5}
      rightItem="保存"
      onRightItemClick={() => editor.save({ leave: { navigation } })}
    >
      <TextRow form={editor} field="name" label="名称" />
    </EditorPage>
  );
}

/** A server with one supplier, and the form that changes it. */
async function openEditor({ row, ...own }: Partial<Server> & { row?: Supplier } = {}) {
  const server: Server = { saved: { name: '锦绣', phone: '1', ver: 1 }, wait: Promise.resolve(), ...own };
  editor = editorOf(server);
  if (row) editor.goOnWith(row);
  await render(
    <AppThemeProvider>
      <AppLocaleProvider>
        <NavigationContainer ref={container}>
          <Stack.Navigator>
            <Stack.Screen name="List" component={List} />
            <Stack.Screen name="Detail" component={List} />
            <Stack.Screen name="Form" component={Form} />
          </Stack.Navigator>
        </NavigationContainer>
      </AppLocaleProvider>
    </AppThemeProvider>,
  );
  await act(() => container.navigate('Form'));
  const type = async (text: string) => {
    await userEvent.clear(screen.getByLabelText('名称'));
    if (text) await userEvent.type(screen.getByLabelText('名称'), text);
  };
  const save = async () => {
    await userEvent.press(screen.getByText('保存'));
    // What needs no waiting has been read and sent by then.
    await act(() => jest.advanceTimersByTimeAsync(0));
  };
  return { server, type, save };
}

const answer = (style: string) =>
  act(async () => {
    const buttons = jest.mocked(alert).mock.lastCall?.[2];
    buttons?.find(button => button.style === style)?.onPress?.();
  });

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true });
  jest.mocked(alert).mockClear();
});

test('an untouched form is left at once, a touched one only after a question', async () => {
  const { type } = await openEditor();
  await type('锦绣布行');
  await act(() => container.goBack());
  expect(jest.mocked(alert).mock.lastCall?.[0]).toBe('放弃修改？');
  await answer('cancel');
  expect(routeNames()).toEqual(['List', 'Form']);
  await type('锦绣');
  await act(() => container.goBack());
  expect(routeNames()).toEqual(['List']);
});

test('whoever is still asked whether to leave goes no further once the form has ended by itself', async () => {
  const { type, save } = await openEditor();
  await act(() => container.goBack());
  await act(() => container.navigate('Detail'));
  await act(() => container.navigate('Form'));
  await type('锦绣布行');
  await act(() => container.goBack());
  await save();
  await act(() => jest.advanceTimersByTimeAsync(50));
  expect(routeNames()).toEqual(['List', 'Detail']);
  await answer('destructive');
  expect(routeNames()).toEqual(['List', 'Detail']);
});

test('after a colleague was quicker, only what the user has entered goes over the record', async () => {
  const { server, type, save } = await openEditor();
  await type('锦绣布行');
  server.saved = { name: '锦绣', phone: '2', ver: 2 };
  await save();
  expect(alert).toHaveBeenCalledWith('提交失败', '数据已被他人修改，请刷新后重试');
  await save();
  expect(server.saved).toEqual({ name: '锦绣布行', phone: '2', ver: 3 });
});

test('where the server notices nothing, what a colleague has saved meanwhile stays all the same', async () => {
  const { server, type, save } = await openEditor({ isUnversioned: true });
  await type('锦绣布行');
  server.saved = { name: '锦绣', phone: '2', ver: 2 };
  await save();
  expect(server.saved).toEqual({ name: '锦绣布行', phone: '2', ver: 3 });
});

test('a list row from this morning goes over nothing, however quick the user is', async () => {
  let answerNow = () => {};
  const waitToRead = new Promise<void>(resolve => {
    answerNow = resolve;
  });
  const row = { name: '锦绣', phone: '0', ver: 0 };
  const { server, type, save } = await openEditor({ row, waitToRead });
  await type('锦绣布行');
  await save();
  expect(server.saved.name).toBe('锦绣');
  await act(async () => answerNow());
  expect(server.saved).toEqual({ name: '锦绣布行', phone: '1', ver: 2 });
});

test('while it is being saved nothing leaves; a success leaves without a question', async () => {
  const { server, type, save } = await openEditor();
  let accept = () => {};
  server.wait = new Promise(resolve => {
    accept = resolve;
  });
  await type('锦绣布行');
  await save();
  await act(() => container.goBack());
  expect(routeNames()).toEqual(['List', 'Form']);
  await act(async () => {
    accept();
    await new Promise(done => setTimeout(done, 50));
  });
  expect(alert).not.toHaveBeenCalled();
  expect(routeNames()).toEqual(['List']);
  // Read again on its way out, it would have seemed to lose what was sent.
  expect(editor.saved?.ver).toBe(1);
});

test('a form with an error sends nothing and says what is wrong', async () => {
  const { server, type, save } = await openEditor();
  await type('');
  await save();
  expect(screen.getByText('请输入名称')).toBeTruthy();
  expect(server.saved.ver).toBe(1);
});
