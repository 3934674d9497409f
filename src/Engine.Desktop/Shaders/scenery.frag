// Rocks, buildings, plants and small fish.
#include "scene.glsl"

in vec4 grainFogSun;
in vec4 normalAndOpenness;
in vec4 colorGloss;
in vec4 lampsGlow;
#ifdef PICTURE
in vec3 uvAndAlpha;
uniform sampler2D picture;
#endif

uniform sampler2D grain;
uniform vec2 causticDrift;
uniform float lampStrength;
uniform float windowStrength;
uniform float livingGlow;

uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);
#include "veil.glsl"

out vec4 color;

void main()
{
    vec3 normal = normalAndOpenness.xyz;
    float sunReaches = grainFogSun.w;
    float openness = normalAndOpenness.w;
    float upness = normal.y * 0.5 + 0.5;

    // Surfaces other than plain ones arrive as negative numbers, see SurfaceKind.
    float kind = -lampsGlow.w;
    float isRock = step(0.5, kind);
    float isLiving = step(1.5, kind);
    float isSmoothCoral = step(2.5, kind);

    vec3 surface = colorGloss.rgb * colorGloss.rgb;
#ifdef PICTURE
    vec4 painted = texture(picture, uvAndAlpha.xy);
    surface *= painted.rgb * painted.rgb;
#endif
    surface *= tint.rgb;

    float causticLight = 1.0;
#ifdef GRAIN
    vec4 detail = texture(grain, grainFogSun.xy * 0.31);
    float softGrain = 0.82 + detail.b * 0.36;
    float relief = mix(0.42 + detail.g * 1.12, 0.62 + detail.a * 0.62, isLiving);
    surface *= mix(softGrain, relief, isRock - isSmoothCoral);
    float lines = texture(grain, grainFogSun.xy * 0.105 + causticDrift).r * (0.35 + 1.3 * detail.b);
    causticLight += caustics * (lines * 3.0 - 0.42) * clamp(normal.y * 1.25 + 0.25, 0.0, 1.0);
#endif

    float facing = max(-dot(normal, forward), 0.0);
    vec3 ambient = mix(groundColor, skyColor, upness + 0.45 * facing);
    float sun = clamp(dot(normal, towardsSun) * 0.87 + 0.13, 0.0, 1.0);
    sun *= sun * (3.0 - 2.0 * sun) * sunReaches * causticLight;

    float edge = 1.0 - facing;
    float rim = edge * edge;
    rim *= rim * edge * upness * openness * (1.0 - 0.75 * smoothstep(0.9, 0.99, normal.y));
    float shine = max(dot(normal, halfwayToSun), 0.0);
    shine *= shine;
    shine *= shine;
    shine *= shine;
    shine *= shine;
    shine *= shine * colorGloss.a * sunReaches;

    vec3 light = shadowColor + (ambient - shadowColor) * openness + sunColor * sun + lampsGlow.rgb * lampStrength;
    light += surface * (4.0 * livingGlow * isLiving * openness * upness);
    vec3 seen = surface * light + rimColor * (rim * (0.3 + 0.7 * sunReaches)) + sunColor * (shine * 0.6);

    float glow = max(lampsGlow.w, 0.0) * windowStrength;
    seen = mix(seen, surface * 1.9, min(glow, 1.0)) + surface * max(glow - 1.0, 0.0);

    seen = mix(veiled(seen), waterBehind(gl_FragCoord.y / pictureSize.y), grainFogSun.z);
    color = vec4(toScreen(seen), alphaAt(grainFogSun.z));
}
