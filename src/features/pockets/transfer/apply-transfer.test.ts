import { expect, test } from 'vitest'
import { Pocket, type TransactionType } from '../records'
import { applyTransfer } from './apply-transfer'
import { PocketTransactionArgs } from './records'

test.each<
  [TransactionType, balance: number | undefined, amount: number, goal: number, newBalance: number, progress: number]
>([
  ['freeze', 100, 50, 300, 150, 50],
  ['freeze', undefined, 0.1, 0, 0.1, 7],
  ['freeze', 0.1, 0.2, 0, 0.3, 7],
  ['freeze', 90, 20, 100, 110, 100],
  ['unfreeze', 100, 50, 0, 50, 7],
  ['unfreeze', 100.3, 50.1, 0, 50.2, 7],
])(
  '%s with a balance of %s, an amount of %s and a goal of %s gives %s',
  (kind, balance, amount, goal, newBalance, progress) => {
    const ids = { accountCode: 'A', userCode: 'U', id: 'P', status: '', traceabilityId: 'T' }
    const pocket = new Pocket({ ...ids, type: 'savings', amount: goal, average: 7, balance })
    const args = new PocketTransactionArgs({
      ...ids,
      pocketId: 'P',
      pocketName: '',
      userAccountCode: '',
      amount,
      kind,
      pocket,
    })
    expect(applyTransfer(args)).toEqual(pocket.with({ balance: newBalance, average: progress }))
  },
)
