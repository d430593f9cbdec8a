/*
 * Adds the component classes of the sample scenes to ComponentTypes in one call; a new sample
 * component belongs in this list.
 */
#include "samples/Register.h"

#include "engine/objects/ComponentType.h"
#include "samples/FilmSpool.h"
#include "samples/SampleKit.h"
#include "samples/SampleTexts.h"
#include "samples/SampleWidgets.h"

namespace Tarmora
{

void RegisterSamples()
{
    using namespace Ambrell::UI::Samples;
    Engine::ComponentTypes::Add<Message, Card, PaleTab, SampleWidgets, TextRow, SampleTexts, SampleKit, FilmSpool>();
}

} // namespace Tarmora
