/*
 * Lets tests draw a piece of a conversation and read back its words. drawWith builds a state
 * around one message, renders the element with the store, popups and conversation id around it,
 * and returns the store's dispatch for tests to inspect. After that, lines turns the rendered tree
 * into plain lines of text.
 */
import {render, screen} from '@testing-library/react-native'
import type {ReactElement} from 'react'
import {Provider} from 'react-redux'
import type {ReactTestRendererNode} from 'react-test-renderer'
import {WithPopups} from '@/common-adapters/testing'
import {type ConversationMeta, type Message, makeConversationMeta, noParticipantInfo} from '@/constants/chat'
import {stateWith, storeOf} from '@/constants/chat/testing'
import type {TeamRoleType} from '@/constants/teams/roles'
import {BigMap} from '@/util/big-map'
import {ConvoIDContext} from './contexts'

export const conversationIDKey = 'c0'

interface Place {
  /**
   * Spread last over the conversation's meta, so it wins over the defaults and over what a role
   * sets.
   */
  meta?: Partial<ConversationMeta>
  /** Alice's. With one, the conversation is a team's. */
  role?: TeamRoleType
}

/** Draws something for alice, in a conversation that holds this message at the ordinal 1. */
export const drawWith = (message: Message, element: ReactElement, {meta, role}: Place = {}) => {
  // Used only when a role is given. Its teamID has to be the key of the role map below, or alice's
  // role would not be found.
  const team = {channelname: 'soups', teamID: 't', teamname: 'cooks', teamType: 'big'} as const
  const people = ['alice', 'bob']
  const state = stateWith({
    chat2: {
      messageMap: new Map([
        [conversationIDKey, new BigMap([[1, {...message, conversationIDKey, ordinal: 1}]])],
      ]),
      metaMap: new BigMap([
        [conversationIDKey, {...makeConversationMeta(), conversationIDKey, ...(role && team), ...meta}],
      ]),
      participantMap: new BigMap([[conversationIDKey, {...noParticipantInfo, all: people, name: people}]]),
    },
  })
  // Without a role the Map constructor gets undefined and yields an empty map.
  const roles = new Map(role && [['t', {implicitAdmin: false, role}]])
  const withRole = {...state, teams: {...state.teams, teamRoleMap: {...state.teams.teamRoleMap, roles}}}
  const store = storeOf(withRole)
  render(
    <Provider store={store}>
      <WithPopups>
        <ConvoIDContext value={conversationIDKey}>{element}</ConvoIDContext>
      </WithPopups>
    </Provider>
  )
  return store.dispatch
}

/**
 * Children of a Text are joined without a break, so a bold name stays within its sentence;
 * children of other nodes go on lines of their own. A box with a Text of "made ", a nested "cooks"
 * and "." reads "made cooks."; a second Text in that box starts a new line.
 */
const read = (node: ReactTestRendererNode): string => {
  if (typeof node === 'string') return node
  return (node.children ?? []).map(read).join(node.type === 'Text' ? '' : '\n')
}

/** The words on the screen, line by line. */
export const lines = () =>
  [screen.toJSON() ?? []]
    .flat()
    .flatMap(node => read(node).split('\n'))
    .filter(line => /\w/.test(line))
