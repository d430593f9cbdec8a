"""Who cheers beside the runway: light figures that are drawn at once."""
import crowd


def fan(name):
    def make():
        figure = crowd.MODELS['Crowd/' + name]()
        figure.keeps_slots = False
        return figure
    return make


MODELS = {'Fan' + name: fan(name) for name in ('CoralCap', 'TealPonytail', 'VioletBow')}
