import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';

/** Files named in a bundle that are loaded together with the screens of whoever is signed in. */
function filesOfScreens(dir: string, page: string) {
  const bundles = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, file]) => file);
  for (const bundle of bundles) {
    const list = /\["[^\]]*\/screens-[^\]]*\]/.exec(fs.readFileSync(path.join(dir, bundle), 'utf8'));
    if (list) return JSON.parse(list[0]) as string[];
  }
  return [];
}

/** Asks for them right after the first ones where somebody is signed in; nobody else needs them yet. */
const asker = (files: string[]) => `<script>
      try {
        if (localStorage.getItem('app.user.session'))
          for (const href of ${JSON.stringify(files)})
            document.head.append(
              Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', fetchPriority: 'low', href }),
            );
      } catch {}
    </script>`;

const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/** What the exported page still lacks: the next files named beforehand, and a policy that lets no foreign script run. */
export function finishPage(dir: string) {
  const file = path.join(dir, 'index.html');
  const exported = fs.readFileSync(file, 'utf8');
  const files = filesOfScreens(dir, exported);
  const page = files.length ? exported.replace('</body>', () => `${asker(files)}\n</body>`) : exported;
  const own = [...page.matchAll(/<script>([\s\S]*?)<\/script>/g)].map(([, script]) => hashOf(script));
  const policy = `script-src 'self' ${own.join(' ')}; object-src 'none'; base-uri 'none'`;
  const meta = `<meta http-equiv="Content-Security-Policy" content="${policy}" />`;
  fs.writeFileSync(
    file,
    page.replace('<meta charset="utf-8" />', charset => `${charset}\n    ${meta}`),
  );
}
