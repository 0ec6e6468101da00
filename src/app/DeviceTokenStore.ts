import { makeAutoObservable, runInAction } from 'mobx';
import { storage } from '@/platform/storage';
import { singleton } from './storeContainer';

type UnitId = number | string;

const prefix = 'app.device.token.';

/** The device's authorisation in each account set (unit). It outlives sign-outs. */
@singleton()
export class DeviceTokenStore {
  tokenByUnit = new Map<string, string>();
  /** Requests that may need a token wait for this. */
  hydrated = false;

  constructor() {
    makeAutoObservable(this);
  }

  async hydrate() {
    const saved = await readTokens().catch(() => []);
    runInAction(() => {
      for (const [unitId, token] of saved) {
        if (!this.tokenByUnit.has(unitId)) this.tokenByUnit.set(unitId, token);
      }
      this.hydrated = true;
    });
  }

  getToken(unitId?: UnitId | null) {
    return this.tokenByUnit.get(String(unitId ?? ''));
  }

  async setToken(unitId: UnitId, token: string) {
    this.tokenByUnit.set(String(unitId), token);
    await storage.set(prefix + unitId, token);
  }

  async clearToken(unitId: UnitId) {
    this.tokenByUnit.delete(String(unitId));
    await storage.remove(prefix + unitId);
  }
}

async function readTokens() {
  const keys = (await storage.keys()).filter(key => key.startsWith(prefix));
  const values = await storage.getMany(keys);
  return Object.entries(values).flatMap(([key, token]): [string, string][] =>
    token ? [[key.slice(prefix.length), token]] : [],
  );
}
