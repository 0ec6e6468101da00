// npm run build: the web app for a real server, in dist/. Its settings come from the environment or from .env.
import './endWithParent.cjs';
import { expo } from './exportApp.ts';

expo(['export', '--platform', 'web', '--output-dir', 'dist'], {}).once('exit', code =>
  process.exit(code ?? 1),
);
