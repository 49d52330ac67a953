// The pushed state travels in calls of the main protocol; its own has neither calls nor enums.
export {}
