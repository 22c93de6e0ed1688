/**
 * A minimal host for benchmarks, injected into the page before its scripts run. It replies immediately, except to backend requests, which
 * take `backendTime` milliseconds. `window.shown` resolves to the time until the page shows the text `marker`, measured from the start of
 * the page, or from the backend's response if `since` is "reply".
 */
export function hostInPage({ reply, backendTime, marker, since, path = 'home/main' }) {
  const user = { id: '7', name: 'Ana', lastName: 'R', email: '', identification: '', identificationType: '' }
  const replies = {
    getUserMethod: () => JSON.stringify({ ...user, pictureUrl: '', phone: '', phoneCountryCode: '' }),
    getCurrentCountryMethod: () => 'CO',
    getCacheDirectoryMethod: () => '/cache',
    getTreatmentConfigMethod: () => 'false',
    getTranslationsMethod: ({ translationArgs }) =>
      JSON.stringify({
        translations: Object.fromEntries(JSON.parse(translationArgs).translationIds.map(id => [id, `Text ${id}`])),
      }),
    makeRequestMethod: () => {
      performance.mark('reply')
      return JSON.stringify({ requestResultType: 'success', result: reply })
    },
    customMessageMethod: () => JSON.stringify({ resultType: 'success', result: null }),
  }
  const host = {
    onmessage: null,
    postMessage(text) {
      const { id, method, arguments: argument } = JSON.parse(text)
      if (!method) return
      const send = message => host.onmessage?.({ data: JSON.stringify(message) })
      setTimeout(
        () => send({ id, result: replies[method]?.(argument) ?? null }),
        method === 'makeRequestMethod' ? backendTime : 0,
      )
      const route = JSON.stringify({ path, clearStack: true })
      if (method === 'reportChannelIsReadyMethod')
        setTimeout(() =>
          send({ id: 'open', channel: 'com.zelto.payapp/router', method: 'navigateToMethod', arguments: route }),
        )
    },
  }
  window.payHost = host

  window.painted = () =>
    new Promise(resolve =>
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => resolve(performance.now())
        port2.postMessage(null)
      }),
    )
  window.shown = new Promise(resolve => {
    const observer = new MutationObserver(() => {
      if (!document.body?.textContent.includes(marker)) return
      observer.disconnect()
      window.painted().then(time => {
        const start = since === 'reply' ? performance.getEntriesByName('reply')[0].startTime : 0
        resolve(time - start)
      })
    })
    observer.observe(document, { childList: true, subtree: true, characterData: true })
  })
}
