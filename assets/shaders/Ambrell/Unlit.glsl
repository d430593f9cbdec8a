// The look of text and pictures by its older name.
#include "Unlit.glsl"
