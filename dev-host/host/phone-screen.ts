/** The state of everything that the super-app shows on top of the module. The development page renders it, and tests read it. */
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

  /** Shows a page, sheet or dialog, and resolves to the user's choice. In tests, that is the first choice by default. */
  async show<T>(surface: Surface, choices: Readonly<Record<string, T>>): Promise<T> {
    const labels = Object.keys(choices)
    const label = this.host.settings.isAttended ? await this.waitForChoice(surface, labels) : labels[0]
    return choices[label as string] as T // the label is always a key of `choices`
  }

  /** Closes the top surface with its last choice, which cancels. Returns false if no surface is open. */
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
  /** A second line, such as the copied text. */
  readonly note?: string
  /** A PNG image in Base64. */
  readonly picture?: string
}

interface Surface {
  /** A page covers the whole module, a sheet or dialog only a part of it. */
  readonly type: 'page' | 'sheet' | 'dialog'
  readonly title: string
  readonly text?: string
  /** A URL, shown as a link if it can be opened in a browser. */
  readonly address?: string
  /** A PNG image in Base64. */
  readonly picture?: string
}

export interface OpenSurface extends Surface {
  readonly id: number
  readonly choices: readonly string[]
  choose(label: string): void
}
