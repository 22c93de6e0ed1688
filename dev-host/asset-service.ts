import type { Plugin } from 'vite'

/** Simulates the asset service, which returns the URL of an illustration. The module requests it directly, not through the host. */
export const assetService = (): Plugin => ({
  name: 'asset-service',
  configureServer(server) {
    server.middlewares.use('/api/ms/core-lottie/name/', async ({ url = '' }, response) => {
      const { pictureFor } = await server.ssrLoadModule('/dev-host/pictures/index.ts')
      const imageUrl: string | undefined = pictureFor(decodeURIComponent(url.slice(1).replace(/\?.*/, '')))
      response.statusCode = imageUrl ? 200 : 404
      response.setHeader('Content-Type', 'application/json')
      response.end(JSON.stringify({ url: imageUrl ?? '' }))
    })
  },
})
