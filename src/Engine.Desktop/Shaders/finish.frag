// The last look at a picture: softened outlines, halos, darker corners, stronger colours.
in vec2 uv;

uniform sampler2D scene;
uniform vec2 pixel;
uniform float exposure;
uniform float vignette;
uniform float saturation;
#ifdef GLOW
uniform sampler2D halos;
#endif

out vec4 color;

const vec3 brightness = vec3(0.3, 0.59, 0.11);

#ifdef SMOOTH_EDGES
#include "outlines.glsl"
#endif

void main()
{
    vec4 seen = textureLod(scene, uv, 0.0);
#ifdef SMOOTH_EDGES
    vec3 light = smoothed(vec4(seen.rgb, 0.0), vec4(brightness, 0.0)).rgb;
#else
    vec3 light = seen.rgb;
#endif
    light *= light;
#ifdef GLOW
    // Alpha is the clearness of the water before the surface: halos and shafts show most in open water.
    light += texture(halos, uv).rgb * (1.15 - seen.a * 0.35);
#endif
    light *= exposure;
    vec2 fromMiddle = uv - 0.5;
    light *= 1.0 - vignette * smoothstep(0.12, 0.62, dot(fromMiddle, fromMiddle) * 1.35);
    light = max(mix(vec3(dot(light, brightness)), light, saturation), 0.0);
    light = light * (1.0 + light * 0.12) / (1.0 + light * 0.42);
    vec3 screen = sqrt(light);
    screen = mix(screen, screen * screen * (3.0 - 2.0 * screen), 0.3);
#ifdef SEE_THROUGH
    color = vec4(screen * seen.a, seen.a);
#else
    color = vec4(screen, 1.0);
#endif
}
