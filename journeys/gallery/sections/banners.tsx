import {useState} from 'react'
import {Banner, BannerParagraph, Text} from '@/common-adapters'
import {Sample} from '../sample'
import type {Section} from '../sections'

const Samples = () => {
  const [count, setCount] = useState(0)
  const [open, setOpen] = useState(true)
  const press = () => setCount(count + 1)
  return (
    <>
      <Sample title="Colours">
        <Banner color="red">This conversation needs to be rekeyed.</Banner>
        <Banner color="green">Your email address was verified.</Banner>
        <Banner color="blue">
          <BannerParagraph
            bannerColor="blue"
            content={['Your location is protected. ', {onClick: press, text: 'Learn more'}]}
          />
        </Banner>
        <Banner color="yellow">
          <BannerParagraph
            bannerColor="yellow"
            content={[
              'Did you mean to ',
              {onClick: press, text: 'create a new account'},
              '? This one has no devices, so nothing can be read with it, however long the wait.',
            ]}
          />
        </Banner>
        <Banner color="grey">Nothing to worry about.</Banner>
        <Banner color="white">Nothing at all.</Banner>
        <Text type="BodySmall">{`Links pressed: ${count}`}</Text>
      </Sample>
      <Sample title="To close">
        {open && (
          <Banner color="red" onClose={() => setOpen(false)}>
            The file could not be uploaded.
          </Banner>
        )}
      </Sample>
      <Sample title="Small, small and narrow">
        <Banner small color="blue">
          You are offline.
        </Banner>
        <Banner narrow small color="grey">
          You are offline, and what you write goes out as soon as you are back.
        </Banner>
      </Sample>
      <Sample title="Inline">
        <Banner inline color="grey">
          Your team will see this text above the first message of the channel, and so will everybody who joins
          later.
        </Banner>
      </Sample>
    </>
  )
}

export default {Samples, title: 'Banners'} satisfies Section
