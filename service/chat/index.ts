/*
 * Joins the handler tables of the chat modules into the one table that the rest of the service
 * uses for chat, and answers the request for static configuration itself.
 */
import {joinUnique} from '@/util/join-unique'
import type {Handlers} from '../handlers'
import {attachments} from './attachments'
import {bots} from './bots'
import {builtinCommands} from './commands'
import {conversations} from './conversations'
import {emoji} from './emoji'
import {inbox} from './inbox'
import {journeyCards} from './journey-cards'
import {keys} from './keys'
import {linkPreviews} from './link-previews'
import {pins} from './pins'
import {places} from './places'
import {historyTypes, posts} from './posts'
import {reactions} from './reactions'
import {search} from './search'
import {settings} from './settings'
import {threads} from './threads'
import {writing} from './writing'

/**
 * A new chat module has to be added to this list for its handlers to be part of the table. The
 * configuration is put together anew for each request.
 */
export const chat = joinUnique<Handlers>(
  attachments,
  bots,
  conversations,
  emoji,
  inbox,
  journeyCards,
  keys,
  linkPreviews,
  pins,
  places,
  posts,
  reactions,
  search,
  settings,
  threads,
  writing,
  {
    'chat.1.local.getStaticConfig': () => ({
      builtinCommands: builtinCommands(),
      deletableByDeleteHistory: [...historyTypes],
    }),
  }
)
