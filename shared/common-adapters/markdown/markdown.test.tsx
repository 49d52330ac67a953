import {fireEvent, render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Linking} from 'react-native'
import {Provider} from 'react-redux'
import {makeStore} from '@/app/store'
import {UITextDecorationTyp} from '@/constants/protocol/chat1/enums'
import {Markdown} from '.'
import {EmojiIfExists} from './emoji-if-exists'

const mark = (typ: UITextDecorationTyp, content: unknown) =>
  `$>zn$${btoa(JSON.stringify({[UITextDecorationTyp[typ] ?? '']: content, typ}))}$<zn$`

const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
beforeEach(() => jest.clearAllMocks())

test('a preview is one line, and a text for the eye keeps its blocks', () => {
  const text = '*Hello*\nthere\n\n> quoted\n```code\n``` :wave:'
  render(<Markdown preview>{text}</Markdown>)
  expect(screen.getByText('Hello there > quoted code 👋️')).toBeOnTheScreen()
  screen.rerender(<Markdown serviceOnly>{text}</Markdown>)
  expect(screen.getByText('Hello there quoted code 👋️')).toBeOnTheScreen()
  screen.rerender(<Markdown>{text}</Markdown>)
  expect(screen.getByText('Hello\nthere')).toBeOnTheScreen()
  expect(screen.getByText('code')).toBeOnTheScreen()
})
