import type { Plugin } from 'vite'

/** What the phone finds in the network outside its host: the asset service, which knows the address of each picture. */
export const assetService = (): Plugin => ({
  name: 'development-network',
  configureServer(server) {
    server.middlewares.use('/api/ms/core-lottie/name/', async ({ url = '' }, response) => {
      const { pictureFor } = await server.ssrLoadModule('/dev-host/pictures/index.ts')
      const address: string | undefined = pictureFor(decodeURIComponent(url.slice(1).replace(/\?.*/, '')))
      response.statusCode = address ? 200 : 404
      response.setHeader('Content-Type', 'application/json')
      response.end(JSON.stringify({ url: address ?? '' }))
    })
  },
})
