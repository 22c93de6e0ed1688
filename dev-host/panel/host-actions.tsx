import { type FormEvent, useEffect, useId, useState } from 'react'
import { routeModules } from '../../src/app/routes'
import { pushedMessageIds } from '../../src/host-bridge/host-messages'
import { routesOf } from '../../src/screen-kit/navigation/navigator'
import { uuid } from '../../src/screen-kit/uuid'
import { BackendError } from '../backend/feature'
import type { DevelopmentHost } from '../host/development-host'
import { hostMethods } from '../host/host-calls'
import { startRoute } from '../host/settings'
import styles from './controls.module.css'

/** The buttons of the control panel: open a route, send a message, delay, reject or fail the next call, go back, and restart the module. */
export function HostActions({ host, restart }: { host: DevelopmentHost; restart: () => void }) {
  const [routeNames, setRouteNames] = useState<readonly string[]>([])
  useEffect(() => void allRouteNames().then(setRouteNames), [])
  // The field "Next call" suggests the paths and message IDs of earlier calls, because the module often repeats them.
  const earlierCalls = host.journal.entries.flatMap(({ kind, from, subject }) =>
    from === 'module' && (kind === 'request' || kind === 'message') && subject ? [subject] : [],
  )
  const nextCalls = [...new Set([...earlierCalls, ...hostMethods])]

  const [heldCalls, setHeldCalls] = useState<readonly HeldCall[]>([])
  const hold = (target: string) => setHeldCalls([...heldCalls, { id: uuid(), target, release: host.holdNext(target) }])
  const release = (call: HeldCall) => {
    call.release()
    setHeldCalls(heldCalls.filter(other => other !== call))
  }

  return (
    <>
      <form className={styles.action} onSubmit={submitHandler(({ route = '' }) => openRoute(host, route))}>
        <InputWithSuggestions name="route" label="Route" options={routeNames} value={host.settings.route} />
        <button type="submit">Open</button>
      </form>
      <form
        className={styles.action}
        onSubmit={submitHandler(({ message = '', params }) => void host.pushMessage(message, params || undefined))}
      >
        <InputWithSuggestions name="message" label="Message" options={pushedMessageIds} />
        <label className={styles.field}>
          Params
          <input name="params" autoComplete="off" />
        </label>
        <button type="submit">Push</button>
      </form>
      <form
        className={styles.action}
        onSubmit={submitHandler(({ target = '', result }) => {
          if (result === 'failure') host.failNext(target)
          else if (result === 'rejected') host.replyNext(target, rejection)
          else if (result === 'held') hold(target)
          else host.replyNext(target, '{')
        })}
      >
        <InputWithSuggestions name="target" label="Next call" options={nextCalls} value="makeRequestMethod" />
        <button type="submit" name="result" value="failure">
          Fail
        </button>
        <button type="submit" name="result" value="rejected">
          Reject
        </button>
        <button type="submit" name="result" value="held">
          Hold
        </button>
        <button type="submit" name="result" value="invalid">
          Invalid JSON
        </button>
      </form>
      {heldCalls.length > 0 && (
        <div className={styles.action}>
          {heldCalls.map(call => (
            <button key={call.id} type="button" onClick={() => release(call)}>
              Release {call.target}
            </button>
          ))}
        </div>
      )}
      <div className={styles.action}>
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

/** The reply to a request that the backend has rejected. */
const rejection = JSON.stringify({
  message: new BackendError('Rejected by the development host', 'rejected').message,
  requestResultType: 'error',
})

/** A call whose reply waits until the developer releases it. */
interface HeldCall {
  readonly id: string
  readonly target: string
  release(): void
}

async function allRouteNames() {
  const routes = await Promise.all(Object.values(routeModules).map(routesOf))
  // Some entries of `routeModules` load the same file, so their routes appear several times.
  return [...new Set(routes.flatMap(Object.keys))]
}

/** Opens a route, and saves it in the settings so that the module opens it again after a restart. */
function openRoute(host: DevelopmentHost, route: string) {
  host.changeSettings({ route: route || undefined })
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
      <label className={styles.field}>
        {label}
        <input name={name} defaultValue={value} list={list} autoComplete="off" required />
      </label>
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
    const { submitter } = event.nativeEvent as SubmitEvent // React types the native event only as `Event`
    send(
      Object.fromEntries(
        [...new FormData(event.currentTarget, submitter)].map(([name, value]) => [name, String(value)]),
      ),
    )
  }
