import { Platform } from 'react-native';
import { deployment } from './deployment';

const isTest = deployment.productEnvironment === 'test';

export const STAGE_PRESETS = {
  production: { label: '正式', ...deployment.production },
  staging: { label: '测试', ...deployment.staging },
};

export type Stage = keyof typeof STAGE_PRESETS;

type ServerOption = { label: string; value: string; userCenterUrl: string; stage: Stage | null };

const stages = Object.keys(STAGE_PRESETS) as Stage[];

export const DEFAULT_STAGE: Stage = isTest ? 'staging' : 'production';

const { serverUrl, userCenterUrl } = STAGE_PRESETS[DEFAULT_STAGE];

const serverOptions: ServerOption[] = [
  ...stages.map(stage => ({
    label: STAGE_PRESETS[stage].label,
    value: STAGE_PRESETS[stage].serverUrl,
    userCenterUrl: STAGE_PRESETS[stage].userCenterUrl,
    stage,
  })),
  {
    label: 'localhost',
    value: 'http://localhost:8083/zvkiv',
    userCenterUrl: 'http://localhost:8084/zvkivuc',
    stage: null,
  },
];

/** What is fixed when the app is built. The server in use is the user's choice: see `UserStore`. */
export const appConfig = {
  serverUrl,
  serverList: [serverUrl],
  userCenterUrl,
  serverOptions,
  defaultCode: 'adev',
  timeout: 15000,
  repeatTimes: 0,
  logUploadConfig: isTest ? deployment.logUpload.test : deployment.logUpload.release,
};

export function findStageByServerUrl(url?: string): Stage | null {
  return stages.find(stage => STAGE_PRESETS[stage].serverUrl === url) ?? null;
}

export const getServerUrl = () => appConfig.serverUrl;

export function getUpdateDeploymentKey() {
  const keys = deployment.updateKeys[Platform.OS === 'ios' ? 'ios' : 'android'];
  return isTest ? keys.staging : keys.production;
}
