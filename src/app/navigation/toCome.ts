/** Stands in a feature's table for a screen that is still to be built: the user reads so. */
// biome-ignore lint/suspicious/noExplicitAny: it has the name of any screen
export const toCome = async (): Promise<any> => {
  const { ToComeScreen } = await import('./ToComeScreen');
  return new Proxy({}, { get: (_, name) => (name === 'then' ? undefined : ToComeScreen) });
};
