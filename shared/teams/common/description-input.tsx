import type {ComponentProps} from 'react'
import {LabeledInput} from '@/common-adapters'

/** What a team or a channel is about. */
export const DescriptionInput = (field: Partial<ComponentProps<typeof LabeledInput>>) => (
  <LabeledInput
    autoCorrect
    multiline
    autoCapitalize="sentences"
    maxLength={280}
    placeholder="Description"
    rowsMax={3}
    rowsMin={3}
    {...field}
  />
)
