"""What the names on the command line of art/build stand for."""


def is_wanted(name, wanted):
    """Figure/Lady is meant by Figure/Lady and by its folder Figure; everything is meant when nothing is named."""
    return not wanted or any(name == word or name.startswith(word + '/') for word in wanted)
