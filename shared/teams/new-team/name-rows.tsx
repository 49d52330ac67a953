import {useState} from 'react'
import {Icon, NewInput} from '@/common-adapters'
import {AddButton} from '../common/add-button'

/** The fields of a form that takes any number of names. */
export const useNameRows = (initial: ReadonlyArray<string>) => {
  const [rows, setRows] = useState(initial.map((name, key) => ({key, name})))
  return {names: rows.map(({name}) => name).filter(Boolean), rows, setRows}
}

interface Props {
  clean: (text: string) => string
  list: ReturnType<typeof useNameRows>
  maxLength: number
  noun: string
  prefix: string
}

export const NameRows = ({clean, list: {rows, setRows}, maxLength, noun, prefix}: Props) => (
  <>
    {rows.map(({key, name}) => (
      <NewInput
        key={key}
        autoCapitalize="none"
        decoration={
          <Icon
            hint={`Remove ${name || noun}`}
            type="iconfont-remove"
            onClick={() => setRows(rows.filter(row => row.key !== key))}
          />
        }
        maxLength={maxLength}
        placeholder={noun}
        prefix={prefix}
        value={name}
        onChangeText={text => setRows(rows.map(row => (row.key === key ? {key, name: clean(text)} : row)))}
      />
    ))}
    <AddButton
      hint={`Add a ${noun}`}
      onClick={() => setRows([...rows, {key: (rows.at(-1)?.key ?? 0) + 1, name: ''}])}
    />
  </>
)
