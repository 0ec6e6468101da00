/**
 * Names each route with its parameters; `undefined` means it takes none.
 */
export type MineRoutes = {
  Mine: undefined;
  Settings: undefined;
  Language: undefined;
  Theme: undefined;
  About: undefined;
  WebView: { url: string; title?: string };
  ImageUploadDemo: undefined;
};
