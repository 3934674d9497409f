// Lays models over a page, with soft outlines: where they end, what lies below shows through.
in vec2 uv;

uniform sampler2D scene;
uniform vec2 pixel;

out vec4 color;

#include "outlines.glsl"

void main()
{
    color = smoothed(textureLod(scene, uv, 0.0), vec4(0.3, 0.59, 0.11, 1.0));
}
