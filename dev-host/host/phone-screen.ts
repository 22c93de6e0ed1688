/** What the super-app shows over the module. Nobody draws it here: the development page does, and tests read it. */
export class PhoneScreen {
  toasts: readonly Toast[] = []
  surfaces: readonly OpenSurface[] = []
  isLoading = false
  private lastId = 0

  constructor(private readonly host: { readonly settings: { readonly isAttended: boolean }; changed(): void }) {}

  toast(toast: Omit<Toast, 'id'>) {
    this.toasts = [...this.toasts, { ...toast, id: ++this.lastId }]
    this.host.changed()
  }

  dismiss(toast: Toast) {
    this.toasts = this.toasts.filter(({ id }) => id !== toast.id)
    this.host.changed()
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading
    this.host.changed()
  }

  /** Shows something that waits for the user's choice. When nobody looks at the phone, it is the first. */
  async show<T>(surface: Surface, choices: Readonly<Record<string, T>>): Promise<T> {
    const labels = Object.keys(choices)
    const label = this.host.settings.isAttended ? await this.waitForChoice(surface, labels) : labels[0]
    return choices[label as string] as T // the label is one of theirs
  }

  /** Answers what lies on top with its last choice, the way out. False when nothing lies there. */
  goBack() {
    const top = this.surfaces.at(-1)
    top?.choose(top.choices.at(-1) ?? '')
    return top !== undefined
  }

  clear() {
    this.toasts = []
    this.surfaces = []
    this.isLoading = false
  }

  private waitForChoice(surface: Surface, choices: readonly string[]) {
    return new Promise<string>(resolve => {
      const open: OpenSurface = {
        ...surface,
        id: ++this.lastId,
        choices,
        choose: label => {
          this.surfaces = this.surfaces.filter(surface => surface !== open)
          this.host.changed()
          resolve(label)
        },
      }
      this.surfaces = [...this.surfaces, open]
      this.host.changed()
    })
  }
}

export interface Toast {
  readonly id: number
  readonly type: 'info' | 'success' | 'error'
  readonly message: string
  /** A small line below, such as the text that was copied. */
  readonly note?: string
  /** In Base64. */
  readonly picture?: string
}

interface Surface {
  /** A page covers the module; a sheet and a dialog lie on it. */
  readonly type: 'page' | 'sheet' | 'dialog'
  readonly title: string
  readonly text?: string
  /** An address that can be opened in a tab of its own. */
  readonly address?: string
  /** In Base64. */
  readonly picture?: string
}

export interface OpenSurface extends Surface {
  readonly id: number
  readonly choices: readonly string[]
  choose(label: string): void
}
