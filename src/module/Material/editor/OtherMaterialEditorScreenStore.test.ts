import type { OtherMaterial } from '@/api/Material';
import type { ProductCenterApi } from '@/api/ProductCenterApi';
import type { Navigation } from '@/app/navigation/useNavigation';
import { Opened } from '@/app/storeContainer';
import { alert } from '@/platform/alert';
import { DLError, NetErrorType } from '@/services/http';
import { OtherMaterialEditorScreenStore } from './OtherMaterialEditorScreenStore';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/network', () => ({ isOffline: jest.fn(async () => false) }));

type Call = 'create' | 'update' | 'disable';

const settled = () => new Promise(done => setTimeout(done, 20));

/** The form of a material, a new one or one that exists, with another name and switched off. */
async function switchOff(isNew: boolean) {
  const old: OtherMaterial = { id: 1, code: 'QT-1', name: '吊牌', flag: 1 };
  const records = new Map([[1, old]]);
  const calls: Call[] = [];
  /** The call whose answer gets lost, before or after it has been carried out. */
  const line: { lost?: Call; isStored?: boolean } = {};
  const answer = async (call: Call, id: number, changes: Partial<OtherMaterial>) => {
    calls.push(call);
    const record = { code: `QT-${id}`, flag: 1, ...records.get(id), ...changes, id } as OtherMaterial;
    const isLost = line.lost === call;
    if (!isLost || line.isStored) records.set(id, record);
    if (isLost) throw new DLError('网络不给力，请重试', { type: NetErrorType.TimeOut });
    return record;
  };
  const api = {
    queryOtherMaterialPage: async ({ id }: { id: number }) => ({ rows: [records.get(id)] }),
    createOtherMaterial: (body: object) => answer('create', records.size + 1, body),
    updateOtherMaterial: (id: number, body: object) => answer('update', id, body),
    disableOtherMaterial: (id: number) => answer('disable', id, { flag: 0 }),
  };
  const opened = new Opened(isNew ? {} : { material: old });
  const store = new OtherMaterialEditorScreenStore(api as unknown as ProductCenterApi, opened);
  if (!isNew) store.editor.open(old.id);
  store.editor.set({ name: '防伪标', isEnabled: false });
  const returnTo = jest.fn();
  const navigation = { isInFront: () => true, returnTo, push: jest.fn() } as unknown as Navigation;
  return {
    line,
    calls,
    /** Presses "保存", reads what is told, and looks whether the form has ended as after a success. */
    async save() {
      const run = store.save(navigation);
      await settled();
      jest.mocked(alert).mock.lastCall?.[2]?.[0].onPress?.();
      await run;
      // As the page does after whatever was sent.
      if (store.editor.saved) await store.editor.record.catchUp();
      await settled();
      return returnTo.mock.calls.length > 0;
    },
    stored: () => [...records.values()].filter(({ name, flag }) => name === '防伪标' && flag === 0).length,
  };
}

beforeEach(() => jest.mocked(alert).mockClear());

test.each<[string, boolean, Call, boolean, Call[]]>([
  ['a change that was not stored', false, 'update', false, ['update', 'update', 'disable']],
  ['a change that was stored', false, 'update', true, ['update', 'update', 'disable']],
  ['a status that was not stored', false, 'disable', false, ['update', 'disable', 'update', 'disable']],
  ['a status that was stored', false, 'disable', true, ['update', 'disable']],
  ['the status of a new one, not stored', true, 'disable', false, ['create', 'disable', 'update', 'disable']],
  ['the status of a new one, stored', true, 'disable', true, ['create', 'disable']],
])('%s, without an answer, is told as done once it is', async (_, isNew, lost, isStored, calls) => {
  const form = await switchOff(isNew);
  Object.assign(form.line, { lost, isStored });
  const isDone = await form.save();
  expect(isDone).toBe(form.stored() === 1);
  form.line.lost = undefined;
  if (!isDone) expect(await form.save()).toBe(true);
  expect([form.calls, form.stored()]).toEqual([calls, 1]);
});
