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
import {
  AutoRedeemConfirmationArgs,
  type AutoRedeemModalModel,
  type AutoRedeemSetupModel,
  RedeemItemRequest,
} from './records'
import { ruleSetup } from './requests'
import { RuleButton } from './rule-button'
import styles from './rule-screen.module.css'
import { type RuleChange, RuleSheet } from './rule-sheet'
import { useSubmitRule } from './use-submit-rule'

/** By which rule cashback redeems itself: the first one, or another than the one in force. */
export default function RuleScreen({ input: hasRule }: { input: boolean }) {
  const setup = useBackendQuery(ruleSetup())
  return <RewardsView query={setup}>{setup => <Content setup={setup} hasRule={hasRule} />}</RewardsView>
}

function Content({ setup, hasRule }: { setup: AutoRedeemSetupModel; hasRule: boolean }) {
  const [choice, choose] = useState<{ readonly tab: number; readonly rule?: RedeemItemRequest }>()
  const selectedTab = setup.tabs.findIndex(({ selected }) => selected)
  const { tab, rule } = choice ?? { tab: Math.max(0, selectedTab), rule: setup.activeRule }
  const showTab = (index: number) => index !== tab && choose({ tab: index })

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
              const isChosen = rule?.redeemType === tab.id && rule.idItem === id
              return (
                <DsCard key={id} borderColor={isChosen ? 'var(--fixedBrand)' : 'var(--coreGraysContentD)'}>
                  <SelectableListItem
                    name={`rule ${tab.id}`}
                    divider={false}
                    background="transparent"
                    checked={isChosen}
                    onSelect={() =>
                      choose({ tab: index, rule: new RedeemItemRequest({ redeemType: tab.id, idItem: id }) })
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
  const confirm = useSubmitRule()
  const begin = () => confirm(new AutoRedeemConfirmationArgs({ loaderView, rule }))
  return buttons.continue && <RuleButton of={buttons.continue} disabled={!rule} onPress={begin} />
}

function EditButtons({ setup: { buttons, loaderView, modalUpdate, modalDelete }, rule }: ButtonsProps) {
  const [question, ask] = useState<RuleChange>()
  const askFirst = (words: AutoRedeemModalModel | undefined, rule?: RedeemItemRequest) => () =>
    words && ask({ texts: words, args: new AutoRedeemConfirmationArgs({ loaderView, rule }) })

  return (
    <>
      {buttons.save && <RuleButton of={buttons.save} disabled={!rule} onPress={askFirst(modalUpdate, rule)} />}
      {buttons.delete && <RuleButton of={buttons.delete} onPress={askFirst(modalDelete)} />}
      <RuleSheet change={question} onClose={() => ask(undefined)} />
    </>
  )
}
