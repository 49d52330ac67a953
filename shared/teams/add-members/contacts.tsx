import {useState} from 'react'
import {CheckCircle, HeaderLink, SearchFilter} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {matches, pluralize} from '@/util/words'
import {EnableContactsPopup} from '../common/enable-contacts-popup'
import {makeSection, Sections} from '../common/sections'
import {Step} from '../common/step'
import {ContactRow} from './contact-row'
import {type ContactEntry, useContacts} from './use-contacts'
import {useAddMembersWizard, useLookUp} from './use-wizard'

const titles = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', '0-9', 'Other']

const titleOf = ({name}: ContactEntry) => {
  if (/^[a-z]/i.test(name)) return name.charAt(0).toUpperCase()
  return /^(\d|$)/.test(name) ? '0-9' : 'Other'
}

export const AddContacts = () => {
  const {close} = useNavigate()
  const {teamID} = useAddMembersWizard()
  const {contacts, errorMessage, loading, noAccessPermanent} = useContacts()
  const [search, setSearch] = useState('')
  const {ticked, toggle} = useTicks()
  const {error, submit, waiting} = useLookUp('None of these contacts can be invited.')
  const lookUp = () =>
    submit({
      emails: ticked.filter(value => value.includes('@')).join(),
      phoneNumbers: ticked.filter(value => !value.includes('@')),
    })
  const found = new Map<string, ContactEntry[]>(titles.map(title => [title, []]))
  for (const contact of contacts)
    if (matches(search, contact.name, contact.value)) found.get(titleOf(contact))?.push(contact)
  const sections = [...found].map(([title, data]) => {
    return (
      data.length > 0 &&
      makeSection({
        data,
        key: title,
        keyOf: ({id}) => id,
        renderItem: ({item: contact}) => (
          <ContactRow
            after={
              <CheckCircle
                checked={ticked.includes(contact.value)}
                hint={contact.value}
                onCheck={() => toggle(contact.value)}
              />
            }
            contact={contact}
            onClick={() => toggle(contact.value)}
          />
        ),
        title,
      })
    )
  })
  return (
    <Step
      isList
      error={error ?? (noAccessPermanent ? undefined : errorMessage)}
      right={ticked.length > 0 && <HeaderLink label="Done" waiting={waiting} onClick={lookUp} />}
      teamID={teamID}
      title="Add members"
    >
      <SearchFilter
        placeholderCentered
        icon="iconfont-search"
        placeholderText={loading ? '' : `Search ${contacts.length} ${pluralize('contact', contacts.length)}`}
        style={{marginBottom: globalMargins.tiny}}
        onChange={setSearch}
      />
      <Sections sections={sections} />
      <EnableContactsPopup noAccess={noAccessPermanent} onClose={close} />
    </Step>
  )
}
