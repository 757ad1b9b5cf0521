"""What stands where, as text: a line for each thing, its words in columns."""


def rows(text):
    return [line.split() for line in text.splitlines() if line.strip()]
