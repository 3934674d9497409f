// A painted surface in its own colours; only fog touches it.
#include "scene.glsl"

in vec4 grainFogSun;
in vec4 colorGloss;
#ifdef PICTURE
in vec3 uvAndAlpha;
uniform sampler2D picture;
#endif

uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);

out vec4 color;

void main()
{
    vec4 seen = vec4(colorGloss.rgb, 1.0);
#ifdef PICTURE
    seen *= texture(picture, uvAndAlpha.xy);
    seen *= uvAndAlpha.z;
#endif
    seen *= vec4(tint.rgb * tint.a, tint.a);
    color = vec4(mix(seen.rgb, sqrt(waterBehind(gl_FragCoord.y / pictureSize.y)) * seen.a, grainFogSun.z), seen.a);
}
