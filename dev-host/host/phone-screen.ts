/** The toasts, dialogs and pages that the super-app shows on top of the module. The development page renders them. */
export class PhoneScreen {
  toasts: readonly Toast[] = []
  overlays: readonly OpenOverlay[] = []
  isLoading = false
  private lastId = 0

  constructor(
    private readonly host: { readonly settings: { readonly interactive: boolean }; notifyListeners(): void },
  ) {}

  showToast(toast: Omit<Toast, 'id'>) {
    this.toasts = [...this.toasts, { ...toast, id: ++this.lastId }]
    this.host.notifyListeners()
  }

  dismiss(toast: Toast) {
    this.toasts = this.toasts.filter(({ id }) => id !== toast.id)
    this.host.notifyListeners()
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading
    this.host.notifyListeners()
  }

  /** Shows a page, sheet or dialog with a button for each key of `choices`. Resolves to the value of the pressed button. */
  async show<T>(overlay: Overlay, choices: Readonly<Record<string, T>>): Promise<T> {
    const labels = Object.keys(choices)
    const label = this.host.settings.interactive ? await this.waitForChoice(overlay, labels) : labels[0]
    return choices[label as string] as T // the label is always a key of `choices`
  }

  /** Resolves to false if the user cancels. */
  askForPassword() {
    return this.show({ type: 'dialog', title: 'Enter your password to continue' }, { Confirm: true, Cancel: false })
  }

  /** Closes the top overlay by selecting its last choice, such as "Cancel". Returns false if no overlay is open. */
  goBack() {
    const top = this.overlays.at(-1)
    top?.choose(top.choices.at(-1) ?? '')
    return top !== undefined
  }

  clear() {
    this.toasts = []
    this.overlays = []
    this.isLoading = false
  }

  private waitForChoice(overlay: Overlay, choices: readonly string[]) {
    return new Promise<string>(resolve => {
      const openOverlay: OpenOverlay = {
        ...overlay,
        id: ++this.lastId,
        choices,
        choose: label => {
          this.overlays = this.overlays.filter(other => other !== openOverlay)
          this.host.notifyListeners()
          resolve(label)
        },
      }
      this.overlays = [...this.overlays, openOverlay]
      this.host.notifyListeners()
    })
  }
}

export interface Toast {
  readonly id: number
  readonly type: 'info' | 'success' | 'error'
  readonly message: string
  /** A second line, such as the text that was copied. */
  readonly note?: string
  /** A PNG image in Base64. */
  readonly picture?: string
}

interface Overlay {
  /** A page covers the whole module, a sheet or dialog only a part of it. */
  readonly type: 'page' | 'sheet' | 'dialog'
  readonly title: string
  readonly text?: string
  /** Shown as a link if a browser can open it. */
  readonly url?: string
  /** A PNG image in Base64. */
  readonly picture?: string
}

export interface OpenOverlay extends Overlay {
  readonly id: number
  readonly choices: readonly string[]
  choose(label: string): void
}
