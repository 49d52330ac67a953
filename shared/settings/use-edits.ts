import equal from 'fast-deep-equal/es6'
import {useState} from 'react'
import type {Wish} from '@/util/carry-out'
import {useCall} from '@/util/use-call'

/**
 * A form that is saved whole. Only what the user has changed is kept here; all else shows as it is stored, so that
 * a save doesn't undo what was changed elsewhere. `toForm` lays the edits over what is stored.
 *
 *     const {edit, form, save} = useEdits((edits: {mode?: Mode}) => ({...stored, ...edits}), createSettingsSaved)
 */
export const useEdits = <Edits extends object, Form>(
  toForm: (edits: Partial<Edits>) => Form,
  saveForm: (form: Form) => Wish
) => {
  const [made, setMade] = useState<Partial<Edits>>()
  const [hasSaved, setHasSaved] = useState(false)
  const edits: Partial<Edits> = made ?? {}
  const form = toForm(edits)
  const hasChanged = !equal(form, toForm({}))
  if (made && !hasChanged) setMade(undefined)
  const save = useCall(() => saveForm(form), {onSuccess: () => setHasSaved(true)})
  return {
    edit: (change: Partial<Edits>) => setMade({...edits, ...change}),
    edits,
    form,
    hasChanged,
    isSaved: hasSaved && !hasChanged,
    save,
  }
}
