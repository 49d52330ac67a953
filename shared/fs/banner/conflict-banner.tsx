import type {ComponentProps} from 'react'
import {Banner, BannerParagraph, useMenu} from '@/common-adapters'
import {
  createFinishManualConflictResolution,
  createStartManualConflictResolution,
} from '@/constants/actions/fs'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {type FsPath, getTlfPath, rebasePathToDifferentTlf} from '@/constants/fs/paths'
import type {Action} from '@/util/action'
import {useDispatch} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {Question, useTlfOf} from '../common'

type Paragraph = ComponentProps<typeof BannerParagraph>['content']

const help = {
  onClick: () => openWebURL('https://book.zarnith.app/docs/files/details#conflict-resolution'),
  text: ' What does this mean? ',
}

const Paragraphs = ({color, paragraphs}: {color: 'green' | 'red' | 'yellow'; paragraphs: Paragraph[]}) => (
  <Banner color={color}>
    {paragraphs.map((content, index) => (
      <BannerParagraph key={index} bannerColor={color} content={content} />
    ))}
  </Banner>
)

interface ConflictViewProps {
  /** Leads to the folder that everybody sees. */
  original: {onClick: () => void; text: string}
  tlfPath: FsPath
}

/** What was changed in it may be nowhere else, so it isn't deleted without a question. */
const ConflictView = ({original, tlfPath}: ConflictViewProps) => {
  const dispatch = useDispatch()
  const {popup, toggleShowingPopup} = useMenu(() => ({
    header: (
      <Question text="Changes that are only in this copy will be lost." title="Delete this conflict view?" />
    ),
    items: [
      {
        danger: true,
        icon: 'iconfont-trash',
        onClick: () => dispatch(createFinishManualConflictResolution({localViewTlfPath: tlfPath})),
        title: 'Yes, delete',
      },
    ],
  }))
  return (
    <>
      <Paragraphs
        color="yellow"
        paragraphs={[
          ['This is a conflicted copy of ', original, '.'],
          [{onClick: toggleShowingPopup, text: ' Delete this conflict view '}, help],
        ]}
      />
      {popup}
    </>
  )
}

export const ConflictBanner = ({path}: {path: FsPath}) => {
  const dispatch = useDispatch()
  const conflict = useTlfOf(path).conflictState
  const tlfPath = getTlfPath(path)
  if (!tlfPath) return null
  const link = (text: string, action: Action) => ({onClick: () => dispatch(action), text})
  const samePlaceIn = (text: string, otherTlf: FsPath) =>
    link(text, makeActionForOpenPathInFilesTab(rebasePathToDifferentTlf(path, otherTlf)))

  if (conflict.type === 'manual-resolving-local-view')
    return (
      <ConflictView
        original={samePlaceIn(conflict.normalViewTlfPath, conflict.normalViewTlfPath)}
        tlfPath={tlfPath}
      />
    )
  const copies = conflict.localViewTlfPaths
  if (conflict.stuckInConflict)
    return (
      <Paragraphs
        color={copies.length ? 'red' : 'yellow'}
        paragraphs={[
          'Your changes to this folder conflict with changes made on another device. Automatic conflict resolution has failed, so you need to manually resolve the conflict. ',
          [link(' Resolve conflict ', createStartManualConflictResolution({tlfPath})), help],
        ]}
      />
    )
  if (!copies.length) return null
  const several = copies.length > 1
  return (
    <Paragraphs
      color="green"
      paragraphs={[
        several ? 'Local conflicted copies were created.' : 'A local conflicted copy was created.',
        copies.map((copy, index) =>
          samePlaceIn(` Open conflicted copy${several ? ` #${index + 1}` : ''} `, copy)
        ),
        help,
      ]}
    />
  )
}
