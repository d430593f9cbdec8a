#include "engine/platform/GraphicsContext.h"
