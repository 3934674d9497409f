// The open water behind everything, brighter around the place where the sun stands.
#include "scene.glsl"

uniform vec3 glare;
uniform vec2 glarePlace;

out vec4 color;

void main()
{
    vec2 place = gl_FragCoord.xy / pictureSize;
    vec3 water = mix(waterBottom, waterMiddle, smoothstep(0.0, 0.55, place.y));
    water = mix(water, waterTop, smoothstep(0.42, 1.0, place.y));
    vec2 fromGlare = (place - glarePlace) * vec2(1.0, 1.25);
    water += glare * exp2(-dot(fromGlare, fromGlare) * 9.0);
    color = vec4(toScreen(water), alphaAt(1.0));
}
