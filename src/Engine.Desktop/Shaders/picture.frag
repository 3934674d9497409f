// A painted surface in its own colours; only fog touches it.
#include "scene.glsl"

in vec4 grainFogSun;
in vec4 colorGloss;
#ifdef PICTURE
in vec3 uvAndAlpha;
uniform sampler2D picture;

// The part of the picture that shows: its size, then its corner.
uniform vec4 pictureFrame = vec4(1.0, 1.0, 0.0, 0.0);
#endif

uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);

out vec4 color;

void main()
{
    vec4 seen = vec4(colorGloss.rgb, 1.0);
#ifdef PICTURE
    seen *= texture(picture, uvAndAlpha.xy * pictureFrame.xy + pictureFrame.zw);
    seen *= uvAndAlpha.z;
#endif
    seen *= vec4(tint.rgb * tint.a, tint.a);
    color = vec4(mix(seen.rgb, sqrt(waterBehind(gl_FragCoord.y / pictureSize.y)) * seen.a, grainFogSun.z), seen.a);
}
