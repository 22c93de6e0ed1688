import type { Plugin } from 'vite'

/** A Vite plugin that simulates the asset service. The module requests the URLs of its illustrations there, not through the host. */
export const assetService = (): Plugin => ({
  name: 'asset-service',
  configureServer(server) {
    server.middlewares.use('/api/ms/core-lottie/name/', async ({ url = '' }, response, next) => {
      try {
        const { pictureFor } = await server.ssrLoadModule('/dev-host/pictures/index.ts')
        const imageUrl: string | undefined = pictureFor(decodeURIComponent(url.slice(1).replace(/\?.*/, '')))
        response.statusCode = imageUrl ? 200 : 404
        response.setHeader('Content-Type', 'application/json')
        response.end(JSON.stringify({ url: imageUrl ?? '' }))
      } catch (error) {
        next(error) // for example, because the server is closing
      }
    })
  },
})
