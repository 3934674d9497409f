// The after-image of a body: only light, strongest along its outline.
#include "scene.glsl"

in vec4 placeAndOpenness;
in vec4 normalAndGlowing;

uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);

out vec4 color;

void main()
{
    float edge = 1.0 - abs(dot(normalize(normalAndGlowing.xyz), normalize(eye - placeAndOpenness.xyz)));
    color = vec4(tint.rgb * (tint.a * (0.16 + edge * edge) * placeAndOpenness.w), 0.0);
}
