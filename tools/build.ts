import { build, type BuildOptions, type Metafile } from 'esbuild';
import { spawnSync } from 'node:child_process';
import { cp, mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { watch as watchFolder } from 'node:fs';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';

const SCREENS = 'dist/screens';
const ASSETS = `${SCREENS}/assets`;

const common: BuildOptions = { bundle: true, format: 'esm', logLevel: 'warning', charset: 'utf8' };

async function filesBelow(folder: string, ending: RegExp): Promise<string[]> {
  const files = await readdir(folder, { recursive: true });
  return files
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => ending.test(file) && !/\.test\.tsx?$/.test(file))
    .sort();
}

/**
 * Runs the generator. It is bundled with all modules of form/, because Node.js cannot load TypeScript. Modules of the
 * folder `more` are added, or replace those of the same name.
 */
async function generated(more?: string): Promise<Record<string, unknown>> {
  const files = (await filesBelow('form', /\.ts$/)).filter((file) => !file.startsWith('define/'));
  const modules: Record<string, string> = Object.fromEntries(files.map((file) => [file, 'form']));
  if (more) for (const file of await filesBelow(more, /\.ts$/)) modules[file] = more;
  const outfile = `dist/tools/generated-${process.pid}.mjs`;
  await build({
    ...common,
    platform: 'node',
    outfile,
    // With source maps, errors name the file and line in form/ instead of a line of the bundle.
    sourcemap: 'inline',
    stdin: {
      resolveDir: '.',
      contents: [
        `import { generate } from './tools/generate';`,
        ...Object.entries(modules).map(
          ([file, folder], i) => `import * as m${i} from './${folder}/${file.slice(0, -3)}';`,
        ),
        `export default generate({ ${Object.keys(modules).map((file, i) => `'${file}': m${i}`)} });`,
      ].join('\n'),
    },
  });
  process.setSourceMapsEnabled(true);
  try {
    return (await import(`${pathToFileURL(outfile)}?${Date.now()}`)).default;
  } catch (error) {
    // The stack of a TypeError shows only where a mistake in form/ had an effect. The messages of the compiler show
    // where the mistake is.
    if (error instanceof TypeError) error.stack = mistakesInTypes() || error.stack;
    throw error;
  } finally {
    await rm(outfile);
  }
}

const mistakesInTypes = () =>
  spawnSync(process.execPath, ['node_modules/typescript/bin/tsc', '--pretty', 'false'], { encoding: 'utf8' })
    .stdout;

async function write(file: string, content: string) {
  const old = await readFile(file, 'utf8').catch(() => undefined);
  if (old === content) return;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, content);
}

/** Writes the data files of the screens. Tests pass another target folder, and a folder with sample pages. */
export async function buildData(assets = ASSETS, more?: string) {
  const files = await generated(more);
  const metaSchema = await readFile('node_modules/ajv-draft-04/dist/refs/json-schema-draft-04.json', 'utf8');
  await write(`${assets}/js/draft_04_schema.json`, metaSchema);
  const pages = Object.keys(files).flatMap((file) => /^json\/pages\/(.+)\.json$/.exec(file)?.[1] ?? []);
  const scripts = await filesBelow('app/page-scripts', /\.ts$/);
  await Promise.all([
    ...pages.map(async (id) => {
      const script = scripts.find((script) => idOf(script) === id);
      await write(`${assets}/js/pageScripts/${id}.js`, script ? await pageScript(id, script) : '');
    }),
    ...Object.entries(files).map(([path, data]) =>
      write(join(assets, path), typeof data === 'string' ? data : JSON.stringify(data)),
    ),
  ]);
}

/**
 * The page that a script belongs to. The folder not-drawn/ holds scripts for elements that no page draws, but that
 * other scripts may add.
 */
const idOf = (script: string) => script.replace(/^not-drawn\/|\.ts$/g, '');

/** Bundles the script of a page. Only a few pages have one; the others get an empty file. */
async function pageScript(id: string, script: string) {
  const { outputFiles } = await build({
    ...common,
    format: 'iife',
    write: false,
    stdin: {
      resolveDir: '.',
      contents: [
        `import { runPageScript } from './app/page-scripts/frame';`,
        `import script from './app/page-scripts/${script}';`,
        `runPageScript('${id.split('/').at(-1)}', script);`,
      ].join('\n'),
    },
  });
  return outputFiles[0].text;
}

async function buildScreens() {
  const { version } = JSON.parse(await readFile('package.json', 'utf8'));
  const { metafile } = await build({
    ...common,
    metafile: true,
    entryPoints: { app: 'app/main.tsx' },
    outdir: ASSETS,
    platform: 'browser',
    target: 'chrome110',
    splitting: true,
    minify: true,
    sourcemap: true,
    jsx: 'automatic',
    jsxImportSource: 'preact',
    define: { VERSION: JSON.stringify(`${version}-${Date.now().toString(36)}`) },
    loader: { '.woff2': 'file', '.woff': 'empty', '.svg': 'file' },
    assetNames: 'fonts/[name]',
    chunkNames: 'chunks/[name]',
  });
  // Preloads the shared chunks, so that the browser does not wait for app.js before it fetches them.
  const shared = metafile.outputs[`${ASSETS}/app.js`]!.imports.filter(
    ({ kind }) => kind === 'import-statement',
  );
  const links = shared.map(({ path }) => `<link rel="modulepreload" href="${path.slice(SCREENS.length)}" />`);
  const page = await readFile('app/index.html', 'utf8');
  await write(`${SCREENS}/index.html`, page.replace('</head>', `${links.join('')}</head>`));
  await cp('app/images', `${ASSETS}/images`, { recursive: true });
  return metafile;
}

async function buildDesktop() {
  const { metafile } = await build({
    ...common,
    metafile: true,
    entryPoints: ['desktop/main.ts', 'desktop/program.ts', 'desktop/publish.ts'],
    outdir: 'dist/desktop',
    platform: 'node',
    // Everything is in one bundle, so that an update needs no installation. Some of the bundled packages call require.
    banner: {
      js: `import { createRequire as requireFrom } from 'node:module'; const require = requireFrom(import.meta.url);`,
    },
  });
  return metafile;
}

/** Collects the licences of all fonts and libraries in the program, because most of them must accompany every copy. */
async function writeLicences(bundles: Metafile[]) {
  const files = bundles.flatMap(({ outputs }) =>
    Object.values(outputs).flatMap(({ inputs }) => Object.keys(inputs)),
  );
  const folders = files.flatMap((file) => file.match(/.*node_modules\/(@[^/]+\/)?[^/]+/)?.[0] ?? []);
  const licences = [...new Set(folders)].sort().map(async (folder) => {
    const { name, version, license } = JSON.parse(await readFile(`${folder}/package.json`, 'utf8'));
    const texts = (await readdir(folder)).filter((file) => /^(licen[cs]e|notice|copying)/i.test(file));
    const contents = await Promise.all(texts.map((file) => readFile(join(folder, file), 'utf8')));
    return [`${name} ${version}: ${license}`, ...contents].join('\n\n').trim();
  });
  const line = `\n\n${'='.repeat(80)}\n\n`;
  await write(`${ASSETS}/licences.txt`, (await Promise.all(licences)).join(line));
}

export async function buildAll() {
  const [screens, desktop] = await Promise.all([buildScreens(), buildDesktop(), buildData()]);
  await writeLicences([screens, desktop]);
}

/** Rebuilds after each change of a source file, and calls `rebuilt` when the screens can be reloaded. */
export function watch(rebuilt: () => void) {
  let timer: NodeJS.Timeout;
  const rebuild = async () => {
    try {
      await Promise.all([buildData(), buildScreens()]);
      rebuilt();
    } catch (error) {
      console.error((error as Error).stack);
    }
  };
  for (const folder of ['app', 'engine', 'form', 'law'])
    watchFolder(folder, { recursive: true }, () => {
      clearTimeout(timer);
      timer = setTimeout(rebuild, 50);
    });
}
