import { useState } from 'react'
import { DsCard } from '../../../design-system/card/ds-card'
import { ListItemText } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { TabBar } from '../../../design-system/tab-bar/tab-bar'
import { TabPages } from '../../../design-system/tab-bar/tab-pages'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { RewardsView } from '../rewards-view'
import { BackendButton } from './backend-button'
import {
  AutoRedeemConfirmationArgs,
  type AutoRedeemModalModel,
  type AutoRedeemSetupModel,
  RedeemItemRequest,
} from './records'
import { ruleSetup } from './requests'
import styles from './rule-screen.module.css'
import { type RuleChange, RuleSheet } from './rule-sheet'
import { useSubmitRule } from './use-submit-rule'

/** Lets the user choose when cashback is redeemed automatically. */
export default function RuleScreen({ input: hasRule }: { input: boolean }) {
  const query = useBackendQuery(ruleSetup())
  return <RewardsView query={query}>{setup => <Content setup={setup} hasRule={hasRule} />}</RewardsView>
}

function Content({ setup, hasRule }: { setup: AutoRedeemSetupModel; hasRule: boolean }) {
  const [selection, setSelection] = useState<{ readonly tab: number; readonly rule?: RedeemItemRequest }>()
  const initialTab = setup.tabs.findIndex(({ selected }) => selected)
  // The current rule is selected until the user selects another one.
  const { tab, rule } = selection ?? { tab: Math.max(0, initialTab), rule: setup.activeRule }
  const showTab = (index: number) => index !== tab && setSelection({ tab: index })

  return (
    <Screen
      fullWidth
      compact
      title={setup.title}
      footer={hasRule ? <EditButtons setup={setup} rule={rule} /> : <CreateButton setup={setup} rule={rule} />}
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
        {setup.tabs.map((tab, index) => (
          <div key={tab.id} className={styles.options}>
            {setup.optionsOf(tab).map(({ id, title }) => {
              const isSelected = rule?.redeemType === tab.id && rule.idItem === id
              return (
                <DsCard key={id} borderColor={isSelected ? 'var(--fixedBrand)' : 'var(--coreGraysContentD)'}>
                  <SelectableListItem
                    name={`rule ${tab.id}`}
                    divider={false}
                    background="transparent"
                    checked={isSelected}
                    onSelect={() =>
                      setSelection({ tab: index, rule: new RedeemItemRequest({ redeemType: tab.id, idItem: id }) })
                    }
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

function CreateButton({ setup: { buttons, loaderView }, rule }: ButtonsProps) {
  const submitRule = useSubmitRule()
  const submit = () => submitRule(new AutoRedeemConfirmationArgs({ loaderView, rule }))
  return buttons.continue && <BackendButton model={buttons.continue} disabled={!rule} onPress={submit} />
}

function EditButtons({ setup: { buttons, loaderView, modalUpdate, modalDelete }, rule }: ButtonsProps) {
  const [change, setChange] = useState<RuleChange>()
  const askToConfirm = (texts: AutoRedeemModalModel | undefined, rule?: RedeemItemRequest) => () =>
    texts && setChange({ texts, args: new AutoRedeemConfirmationArgs({ loaderView, rule }) })

  return (
    <>
      {buttons.save && (
        <BackendButton model={buttons.save} disabled={!rule} onPress={askToConfirm(modalUpdate, rule)} />
      )}
      {buttons.delete && <BackendButton model={buttons.delete} onPress={askToConfirm(modalDelete)} />}
      <RuleSheet change={change} onClose={() => setChange(undefined)} />
    </>
  )
}
