import {ErrorLine, NewInput, Text} from '@/common-adapters'

interface Props {
  alias: string
  autoFocus?: boolean
  disabled?: boolean
  error?: string
  onChangeAlias: (alias: string) => void
  onEnterKeyDown?: () => void
}

/** The colons stand around the field, where neither a key nor the cursor can get past them. */
export const AliasInput = ({alias, error, onChangeAlias, ...field}: Props) => (
  <>
    <NewInput
      {...field}
      autoCapitalize="none"
      decoration={<Text type="BodySemibold">:</Text>}
      error={!!error}
      placeholder="alias"
      prefix=":"
      textType="BodySemibold"
      value={alias}
      onChangeText={text => onChangeAlias(text.replace(/[^\w+-]/g, ''))}
    />
    <ErrorLine error={error} />
  </>
)
