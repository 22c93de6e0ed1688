import { createHash } from 'node:crypto'
import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { assetService } from './dev-host/asset-service'

/** What draws the first screen is most of the code. The page names it, so that it comes beside what starts the module. */
const preloadRenderer: Plugin = {
  name: 'preload-renderer',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle }) => {
      const renderer = Object.values(bundle ?? {}).find(file => file.name === 'renderer' && file.type === 'chunk')
      if (renderer?.type !== 'chunk') return
      if (html.includes('/react-'))
        throw new Error('What starts the module imports React, which comes with the renderer')
      const preload = (file: string, attributes: object): HtmlTagDescriptor => ({
        tag: 'link',
        attrs: { crossorigin: true, fetchpriority: 'low', href: `./${file}`, ...attributes },
        injectTo: 'body-prepend',
      })
      const scripts = [...renderer.imports, renderer.fileName].filter(file => !html.includes(file))
      return [
        ...scripts.map(file => preload(file, { rel: 'modulepreload' })),
        ...[...(renderer.viteMetadata?.importedCss ?? [])].map(file => preload(file, { rel: 'preload', as: 'style' })),
      ]
    },
  },
}

/**
 * A browser that reads this hint compiles the whole file beside the page, while it comes. Nearly all of the first screen's code
 * runs at once, and would be compiled piece by piece while the user waits.
 */
const compileAhead: Plugin = {
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk' && ['index', 'react', 'renderer'].includes(file.name))
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
}

/**
 * Whatever a text or a file from outside might get onto the page, only the module's own files run, style it and bring fonts.
 * Pictures and requests are free, as the backend names their servers.
 */
const ownFilesOnly: Plugin = {
  name: 'own-files-only',
  apply: 'build',
  transformIndexHtml: html => {
    // Scripts fill the empty one: a picture of a view takes it.
    const styles = ['', ...Array.from(html.matchAll(/<style>(.*?)<\/style>/gs), ([, text = '']) => text)]
    const hashes = styles.map(text => `'sha256-${createHash('sha256').update(text).digest('base64')}'`)
    const rules = [
      "script-src 'self'",
      `style-src 'self' ${hashes.join(' ')}`,
      "font-src 'self'",
      "object-src 'none'",
      "base-uri 'self'",
      "form-action 'none'",
    ]
    const attrs = { 'http-equiv': 'Content-Security-Policy', content: rules.join('; ') }
    return [{ tag: 'meta', attrs, injectTo: 'head-prepend' }]
  },
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle))
      if (file.type === 'chunk' && /(?<![\w$.])(eval|Function)\)?\(/.test(file.code))
        this.error(`${file.fileName} makes code out of texts, which the page forbids`)
  },
}

/** Each `import()` goes through the module's own function, which learns the names of all the files that it needs. */
const importsWhole: Plugin = {
  name: 'imports-whole',
  enforce: 'pre',
  apply: 'build',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        resolveDependencies: (file, others, { hostType }) =>
          hostType === 'js' ? [...new Set([file, ...others])] : others,
      },
    },
  }),
  load: id =>
    id === '\0vite/preload-helper.js'
      ? `export { importWithPreload as __vitePreload } from '${import.meta.dirname}/src/code-loading/import-with-preload'`
      : undefined,
}

/** Where no path is given, Playwright has its own. */
const chromiumAt = (executablePath = '') => ({
  browser: 'chromium' as const,
  provider: playwright({
    launchOptions: {
      executablePath: executablePath || undefined,
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-gpu',
        '--disable-sync',
        '--no-first-run',
      ],
    },
    contextOptions: { locale: 'es-MX', hasTouch: true },
  }),
})

/** The screens that are tried in the oldest WebView as well. */
const inOldest = {
  ...chromiumAt(process.env.OLDEST_CHROMIUM),
  name: 'oldest',
  include: ['src/features/checkout/reference/*.test.tsx'],
}

export default defineConfig({
  // The build runs from any folder of any host.
  base: './',
  plugins: [react(), assetService(), preloadRenderer, compileAhead, ownFilesOnly, importsWhole],
  css: { modules: { localsConvention: 'camelCaseOnly' } },
  build: {
    target: 'chrome108',
    assetsInlineLimit: 0,
    rolldownOptions: {
      output: {
        // Few files: what the first screen needs, what several features share, and each feature.
        codeSplitting: {
          groups: [
            // React makes errors while it loads. Under a tool that watches, the browser parses their whole file anew for them.
            { name: 'react', test: /node_modules.(react|react-dom|scheduler)\// },
            { name: 'start', tags: ['$initial'] },
            { name: 'renderer', test: /src.(app|features.pay-home|sdui.component-config)/ },
            { name: 'shared', test: /src.(?!features|app)/, minShareCount: 2 },
            { name: file => file.match(/src.features.([\w-]+)/)?.[1] ?? null },
          ],
        },
      },
    },
  },
  // Found before the first page loads. What is found later comes with a second React while developing.
  optimizeDeps: {
    entries: ['index.html', 'dev-host/**/*.html', '{src,dev-host}/**/*.tsx'],
    include: ['react', 'react/jsx-dev-runtime', 'react-day-picker'],
  },
  test: {
    // What the module logs counts only where a test fails.
    silent: 'passed-only',
    // Some walk through several screens, and a busy machine takes its time.
    testTimeout: 60_000,
    projects: [
      {
        extends: true,
        test: { name: 'rules', environment: 'node', include: ['{src,dev-host,scripts}/**/*.test.ts'] },
      },
      {
        extends: true,
        test: {
          name: 'screens',
          include: ['{src,dev-host}/**/*.test.tsx'],
          // Once in many runs, a busy browser loses a click.
          retry: 1,
          expect: { poll: { timeout: 10_000 } },
          browser: {
            enabled: true,
            headless: true,
            viewport: { width: 360, height: 740 },
            instances: [chromiumAt(process.env.CHROMIUM), ...(process.env.OLDEST_CHROMIUM ? [inOldest] : [])],
            screenshotFailures: false,
          },
        },
      },
    ],
  },
})
