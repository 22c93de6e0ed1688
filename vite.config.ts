import { createHash } from 'node:crypto'
import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import type { HtmlTagDescriptor, Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { assetService } from './dev-host/asset-service.ts'
import { findChromium } from './scripts/chromium.mjs'

/** Adds preload links for the rendering code to the HTML, so that this code loads at the same time as the script that starts the module. */
const preloadRenderer: Plugin = {
  name: 'preload-renderer',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle }) => {
      const renderer = Object.values(bundle ?? {}).find(file => file.name === 'renderer' && file.type === 'chunk')
      if (renderer?.type !== 'chunk') return
      if (html.includes('/react-'))
        throw new Error('The start script imports React, which must only load with the renderer')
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
 * Adds a comment that makes Chromium compile all functions of a file in the background while the file loads. Otherwise, it would compile
 * each function at its first call, which delays the first screen.
 */
const eagerCompilation: Plugin = {
  name: 'eager-compilation',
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
 * Adds a Content Security Policy that allows scripts, styles and fonts only from the module's own files. Images and requests may use any
 * server, because their URLs come from the backend.
 */
const contentSecurityPolicy: Plugin = {
  name: 'content-security-policy',
  apply: 'build',
  transformIndexHtml: html => {
    // The empty style element is allowed for the screenshot library, which adds one and then inserts its rules by script.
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
        this.error(`${file.fileName} uses eval or new Function, which the Content Security Policy blocks`)
  },
}

/** Makes each `import()` in the build call `importWithPreload`, with the names of all required files. */
const importWithPreload: Plugin = {
  name: 'import-with-preload',
  enforce: 'pre',
  apply: 'build',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        resolveDependencies: (file, dependencies, { hostType }) =>
          hostType === 'js' ? [...new Set([file, ...dependencies])] : dependencies,
      },
    },
  }),
  load: id =>
    id === '\0vite/preload-helper.js'
      ? `export { importWithPreload as __vitePreload } from '${import.meta.dirname}/src/code-loading/import-with-preload'`
      : undefined,
}

/** Returns the configuration of a test browser. Without a path, Playwright uses the Chromium that it has downloaded. */
const chromiumAt = (executablePath?: string) => ({
  browser: 'chromium' as const,
  provider: playwright({
    launchOptions: {
      executablePath,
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

/** These tests also run in Chromium 108, the oldest supported WebView. */
const oldestChromium = {
  ...chromiumAt(process.env.OLDEST_CHROMIUM),
  name: 'oldest',
  include: ['src/features/checkout/reference/*.test.tsx'],
}

export default defineConfig({
  // File paths are relative, because the host may serve the build from any folder.
  base: './',
  plugins: [react(), assetService(), preloadRenderer, eagerCompilation, contentSecurityPolicy, importWithPreload],
  css: { modules: { localsConvention: 'camelCaseOnly' } },
  build: {
    target: 'chrome108',
    assetsInlineLimit: 0,
    rolldownOptions: {
      output: {
        // A few large chunks: one for the first screen, one for the lazy widgets of server-driven pages,
        // one for code that several features share, and one for each feature.
        codeSplitting: {
          groups: [
            // React has a file of its own, because it creates errors while it loads. With open developer tools, the browser then parses
            // the whole file again.
            { name: 'react', test: /node_modules.(react|react-dom|scheduler)\// },
            { name: 'start', tags: ['$initial'] },
            { name: 'renderer', test: /src.(app|features.pay-home|sdui.page.component-config)/ },
            { name: 'shared', test: /src.(?!features|app)/, minShareCount: 2 },
            {
              name: (file, context) =>
                context.getModuleInfo(file)?.dynamicImporters.some(importer => /src.sdui.components/.test(importer))
                  ? 'lazy-widgets'
                  : null,
            },
            { name: file => file.match(/src.features.([\w-]+)/)?.[1] ?? null },
          ],
        },
      },
    },
  },
  // Bundles all dependencies before the first page loads. Otherwise, the development server could load a second copy of React later.
  optimizeDeps: {
    entries: ['index.html', 'dev-host/**/*.html', '{src,dev-host}/**/*.tsx'],
    include: ['react', 'react/jsx-dev-runtime', 'react-day-picker'],
  },
  test: {
    // Shows the logs of failed tests only.
    silent: 'passed-only',
    // Some tests go through several screens, which takes long on a busy machine.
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
          setupFiles: ['./dev-host/testing/keep-focus.ts', './dev-host/testing/throttle-cpu.ts'],
          expect: { poll: { timeout: 10_000 } },
          browser: {
            enabled: true,
            headless: true,
            viewport: { width: 360, height: 740 },
            instances: [chromiumAt(findChromium()), ...(process.env.OLDEST_CHROMIUM ? [oldestChromium] : [])],
            screenshotFailures: false,
          },
        },
      },
    ],
  },
})
