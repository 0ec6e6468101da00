// npm run build: the web app for a real server, in dist/. Its settings come from the environment or from .env.
import path from 'node:path';
import './endWithParent.cjs';
import { expo, root } from './exportApp.ts';
import { finishPage } from './finishPage.ts';

expo(['export', '--platform', 'web', '--output-dir', 'dist'], {}).once('exit', code => {
  if (code === 0) finishPage(path.join(root, 'dist'));
  process.exit(code ?? 1);
});
