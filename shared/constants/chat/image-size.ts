/** The size that fits into the box and keeps its proportions. */
export const clampImageSize = (width: number, height: number, maxWidth: number, maxHeight: number) => {
  const ratio = width / height
  const size = width > maxWidth ? {height: maxWidth / ratio, width: maxWidth} : {height, width}
  const fitted = size.height > maxHeight ? {height: maxHeight, width: maxHeight * ratio} : size
  return {height: Math.ceil(fitted.height), width: Math.ceil(fitted.width)}
}

/** Fills a square with the middle of an image; the margins are negative. */
export const zoomImage = (width: number, height: number, size: number) => {
  const dims =
    height > width
      ? {height: (size * height) / width, width: size}
      : {height: size, width: (size * width) / height}
  const vertical = dims.height > size ? (size - dims.height) / 2 : 0
  const horizontal = dims.width > size ? (size - dims.width) / 2 : 0
  return {
    dims,
    margins: {
      marginBottom: vertical,
      marginLeft: horizontal,
      marginRight: horizontal,
      marginTop: vertical,
    },
  }
}
