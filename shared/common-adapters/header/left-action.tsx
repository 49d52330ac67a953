/*
 * Draws the left side of a header as a cancel link or an arrow, or leaves it out. Anything but
 * "cancel" gives the arrow, so a handler without a `leftAction` gets one too.
 */
import {type ColorValue, StyleSheet} from 'react-native'
import {globalMargins, globalStyles, useColors} from '@/styles'
import {BackButton} from '../buttons/back-button'
import {Box2} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'

export interface LeftActionProps {
  badgeNumber?: number
  customCancelText?: string
  /**
   * Goes before the colours for the enabled and the disabled arrow; the cancel link doesn't use
   * it.
   */
  customIconColor?: ColorValue
  disabled?: boolean
  /** The room between the sides is free: the title stands above it. */
  hasTextTitle?: boolean
  leftAction?: 'back' | 'cancel'
  /**
   * The first text that isn't empty wins: this one, then `customCancelText`, then "Cancel". The
   * arrow shows none of them.
   */
  leftActionText?: string
  onLeftAction?: () => void
}

/** The way out of a screen: an arrow back, or a link that cancels. */
export const LeftAction = ({
  badgeNumber,
  customCancelText,
  customIconColor,
  disabled,
  hasTextTitle,
  leftAction,
  leftActionText,
  onLeftAction,
}: LeftActionProps) => {
  const colors = useColors()
  const isCancel = leftAction === 'cancel'
  // A cancel link without a handler is left out, while an explicit "back" is still drawn and hands
  // `BackButton` an undefined `onClick`.
  if (!onLeftAction && leftAction !== 'back') return null
  return (
    <Box2 alignItems="flex-start" direction="vertical" style={hasTextTitle && globalStyles.flexGrow}>
      {isCancel ? (
        <ClickableBox hitSlop={touchSlop(37)} role="button" style={styles.cancel} onClick={onLeftAction}>
          <Text type="BodyBigLink">{leftActionText || customCancelText || 'Cancel'}</Text>
        </ClickableBox>
      ) : (
        <BackButton
          badgeNumber={badgeNumber}
          iconColor={customIconColor ?? (disabled ? colors.black_10 : colors.black_50)}
          onClick={onLeftAction}
        />
      )}
    </Box2>
  )
}

const styles = StyleSheet.create({
  cancel: {paddingHorizontal: globalMargins.small, paddingVertical: globalMargins.tiny},
})
