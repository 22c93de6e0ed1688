import { useState } from 'react'
import { DsCard } from '../../../design-system/card/ds-card'
import { ListItemText } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { TabBar } from '../../../design-system/tab-bar/tab-bar'
import { TabPages } from '../../../design-system/tab-bar/tab-pages'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackend } from '../../../screen-kit/use-backend'
import { RewardsView } from '../rewards-view'
import {
  AutoRedeemConfirmationArgs,
  type AutoRedeemModalModel,
  type AutoRedeemSetupModel,
  RedeemItemRequest,
} from './records'
import { ruleSetup } from './requests'
import { RuleButton } from './rule-button'
import styles from './rule-screen.module.css'
import { RuleSheet } from './rule-sheet'

/** By which rule cashback redeems itself: the first one, or another than the one in force. */
export default function RuleScreen({ input: hasRule }: { input: boolean }) {
  const setup = useBackend(ruleSetup())
  return <RewardsView of={setup}>{setup => <Content setup={setup} hasRule={hasRule} />}</RewardsView>
}

function Content({ setup, hasRule }: { setup: AutoRedeemSetupModel; hasRule: boolean }) {
  const [tab, setTab] = useState(() =>
    Math.max(
      0,
      setup.tabs.findIndex(({ selected }) => selected),
    ),
  )
  const [rule, setRule] = useState(setup.ruleInForce)

  const showTab = (index: number) => {
    if (index === tab) return
    setTab(index)
    setRule(undefined)
  }

  return (
    <Screen
      wide
      compact
      title={setup.title}
      footer={hasRule ? <Change setup={setup} rule={rule} /> : <Begin setup={setup} rule={rule} />}
    >
      {setup.description && (
        <div className={styles.introduction}>
          <h2>{setup.subtitle}</h2>
          {hasRule && <p>{setup.description}</p>}
        </div>
      )}
      <div className={styles.tabs}>
        <TabBar variant="pill" label={setup.subtitle} selected={tab} onSelect={showTab}>
          {setup.tabs.map(({ id, title }) => (
            <span key={id}>{title}</span>
          ))}
        </TabBar>
      </div>
      <h3 className={styles.heading}>{setup.options.title}</h3>
      <TabPages selected={tab} onSelect={showTab}>
        {setup.tabs.map(tab => (
          <div key={tab.id} className={styles.options}>
            {setup.optionsOf(tab).map(({ id, title }) => {
              const isChosen = rule?.redeemType === tab.id && rule.idItem === id
              return (
                <DsCard key={id} borderColor={isChosen ? 'var(--fixedBrand)' : 'var(--coreGraysContentD)'}>
                  <SelectableListItem
                    name={`rule ${tab.id}`}
                    divider={false}
                    background="transparent"
                    checked={isChosen}
                    onSelect={() => setRule(new RedeemItemRequest({ redeemType: tab.id, idItem: id }))}
                  >
                    <ListItemText>
                      <TaggedRichText text={title} />
                    </ListItemText>
                  </SelectableListItem>
                </DsCard>
              )
            })}
          </div>
        ))}
      </TabPages>
    </Screen>
  )
}

interface ButtonsProps {
  readonly setup: AutoRedeemSetupModel
  readonly rule: RedeemItemRequest | undefined
}

function Begin({ setup: { buttons, loaderView }, rule }: ButtonsProps) {
  const confirm = useConfirmation()
  return (
    buttons.continue && (
      <RuleButton of={buttons.continue} disabled={!rule} onPress={() => confirm({ loaderView, rule })} />
    )
  )
}

function Change({ setup: { buttons, loaderView, modalUpdate, modalDelete }, rule }: ButtonsProps) {
  const confirm = useConfirmation()
  const [question, ask] = useState<AutoRedeemModalModel>()
  const agree = () => {
    ask(undefined)
    confirm({ loaderView, rule: question === modalDelete ? undefined : rule })
  }

  return (
    <>
      {buttons.save && <RuleButton of={buttons.save} disabled={!rule} onPress={() => ask(modalUpdate)} />}
      {buttons.delete && <RuleButton of={buttons.delete} onPress={() => ask(modalDelete)} />}
      <RuleSheet question={question} onYes={agree} onClose={() => ask(undefined)} />
    </>
  )
}

function useConfirmation() {
  const { page } = usePage()
  return (args: ConstructorParameters<typeof AutoRedeemConfirmationArgs>[0]) =>
    page.open('cashback/redeem_automatic_confirmation', {
      argument: new AutoRedeemConfirmationArgs(args),
      transition: 'right',
    })
}
