import type { Ctx, Handler, Routes } from './domain.ts';

interface Route {
  name: string;
  pattern: RegExp;
  handler: Handler;
}

/** An id is digits only, any other part of a path is text. */
function patternOf(route: string) {
  const parts = route.split('/').map(part => {
    const name = part.match(/^:(\w+)$/)?.[1];
    return name ? `(?<${name}>${/id$/i.test(name) ? '\\d+' : '[^/]+'})` : part.replace(/\./g, '\\.');
  });
  return new RegExp(`^${parts.join('/')}$`);
}

export class Router {
  readonly names: string[];
  private routes: Route[];

  constructor(routes: Routes) {
    this.names = Object.keys(routes);
    // Fixed paths win over those with ids in them.
    this.routes = Object.entries(routes)
      .map(([name, handler]) => ({ name, handler, pattern: patternOf(name) }))
      .sort((a, b) => a.name.split(':').length - b.name.split(':').length);
  }

  find(method: string, path: string) {
    for (const { pattern, handler } of this.routes) {
      const match = `${method} ${path}`.match(pattern);
      if (match) return { handler, params: readParams(match.groups ?? {}) };
    }
    return undefined;
  }
}

function readParams(groups: Record<string, string>) {
  const params = Object.entries(groups).map(([name, value]) => [
    name,
    /id$/i.test(name) ? Number(value) : decodeURIComponent(value),
  ]);
  return Object.fromEntries(params) as Ctx['params'];
}
