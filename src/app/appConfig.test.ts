const deployment = {
  production: { serverUrl: 'https://live/zvkiv', userCenterUrl: 'https://live/zvkivuc' },
  staging: { serverUrl: 'https://trial/zvkiv', userCenterUrl: 'https://trial/zvkivuc' },
  logUpload: { release: { url: 'https://live/logs' }, test: { url: 'https://trial/logs' } },
  updateKeys: { ios: { production: 'live', staging: 'trial' } },
};

test.each([
  ['test', 'trial'],
  ['release', 'live'],
  ['TEST', 'live'],
])('a build for "%s" uses what belongs to the %s stage', (productEnvironment, host) => {
  jest.resetModules();
  jest.doMock('./deployment', () => ({ deployment: { ...deployment, productEnvironment } }));
  const { appConfig, findStageByServerUrl, getUpdateDeploymentKey } =
    require('./appConfig') as typeof import('./appConfig');
  expect(appConfig).toMatchObject({
    serverUrl: `https://${host}/zvkiv`,
    userCenterUrl: `https://${host}/zvkivuc`,
    logUploadConfig: { url: `https://${host}/logs` },
  });
  expect(getUpdateDeploymentKey()).toBe(host);
  expect(appConfig.serverOptions.map(({ value }) => findStageByServerUrl(value))).toEqual([
    'production',
    'staging',
    null,
  ]);
});
