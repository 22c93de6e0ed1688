import { type FormEvent, useEffect, useId, useState } from 'react'
import { modules } from '../../src/app/routes'
import { pushedMessageIds } from '../../src/host-bridge/host-messages'
import { routesOf } from '../../src/screen-kit/navigation/navigator'
import type { DevelopmentHost } from '../host/development-host'
import { hostMethods } from '../host/host-calls'
import { startRoute } from '../host/settings'
import styles from './controls.module.css'

/** What one can make happen at once: open a route, push a message, spoil the next call, go back, restart. */
export function HostActions({ host, restart }: { host: DevelopmentHost; restart: () => void }) {
  const [routeNames, setRouteNames] = useState<readonly string[]>([])
  useEffect(() => void allRouteNames().then(setRouteNames), [])
  // A request or a message is also known by what it is about, and likely to come again.
  const asked = host.journal.entries.flatMap(({ kind, from, subject }) =>
    from === 'module' && (kind === 'request' || kind === 'message') && subject ? [subject] : [],
  )
  const nextCalls = [...new Set([...asked, ...hostMethods])]

  return (
    <>
      <form className={styles.order} onSubmit={submitHandler(({ route = '' }) => openRoute(host, route))}>
        <InputWithSuggestions name="route" label="Route" options={routeNames} value={host.settings.route} />
        <button type="submit">Open</button>
      </form>
      <form
        className={styles.order}
        onSubmit={submitHandler(({ message = '', params }) => void host.pushMessage(message, params || undefined))}
      >
        <InputWithSuggestions name="message" label="Message" options={pushedMessageIds} />
        <input name="params" aria-label="Params" placeholder="params" autoComplete="off" />
        <button type="submit">Push</button>
      </form>
      <form
        className={styles.order}
        onSubmit={submitHandler(({ what = '', how }) =>
          how === 'fail' ? host.failNext(what) : host.replyNext(what, '{'),
        )}
      >
        <InputWithSuggestions name="what" label="Next call" options={nextCalls} value="makeRequestMethod" />
        <button type="submit" name="how" value="fail">
          Fail
        </button>
        <button type="submit" name="how" value="garble">
          Garble
        </button>
      </form>
      <div className={styles.order}>
        <button type="button" onClick={() => host.back()}>
          Back
        </button>
        <button type="button" onClick={restart}>
          Restart the module
        </button>
      </div>
    </>
  )
}

async function allRouteNames() {
  const loaded = await Promise.all(Object.values(modules).map(routesOf))
  // Two modules may come from one file.
  return [...new Set(loaded.flatMap(Object.keys))]
}

/** The route is remembered, so that the module comes back to it after a restart. */
function openRoute(host: DevelopmentHost, route: string) {
  host.change({ route: route || undefined })
  void host.open(route || startRoute(host.settings.country))
}

interface InputProps {
  readonly name: string
  readonly label: string
  readonly options: readonly string[]
  readonly value?: string
}

function InputWithSuggestions({ name, label, options, value }: InputProps) {
  const list = useId()
  return (
    <>
      <input
        name={name}
        aria-label={label}
        placeholder={label}
        defaultValue={value}
        list={list}
        autoComplete="off"
        required
      />
      <datalist id={list}>
        {options.map(option => (
          <option key={option} value={option} />
        ))}
      </datalist>
    </>
  )
}

const submitHandler =
  (send: (fields: Record<string, string | undefined>) => void) => (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault()
    const { submitter } = event.nativeEvent as SubmitEvent // a form is submitted by nothing else
    send(
      Object.fromEntries(
        [...new FormData(event.currentTarget, submitter)].map(([name, value]) => [name, String(value)]),
      ),
    )
  }
