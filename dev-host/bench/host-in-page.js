/**
 * A host for measuring: put on a page before its scripts run, it answers at once, and for the backend after its time. It needs
 * nothing of the module, and costs it nothing. What is measured begins with `since` and ends when the page shows `marker`.
 */
export function hostInPage({ reply, backendTime, marker, since, path = 'home/main' }) {
  const user = { id: '7', name: 'Ana', lastName: 'R', email: '', identification: '', identificationType: '' }
  const answers = {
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
      const { id, method, arguments: given } = JSON.parse(text)
      if (!method) return
      const send = message => host.onmessage?.({ data: JSON.stringify(message) })
      setTimeout(
        () => send({ id, result: answers[method]?.(given) ?? null }),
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
    const watch = new MutationObserver(() => {
      if (!document.body?.textContent.includes(marker)) return
      watch.disconnect()
      window.painted().then(time => {
        const start = since === 'reply' ? performance.getEntriesByName('reply')[0].startTime : 0
        resolve(time - start)
      })
    })
    watch.observe(document, { childList: true, subtree: true, characterData: true })
  })
}
