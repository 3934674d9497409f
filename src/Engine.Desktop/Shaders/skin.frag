// Large animals: a painted, wet skin.
#include "scene.glsl"

in vec4 placeAndOpenness;
in vec4 normalAndGlowing;
in vec4 colorGloss;
in vec2 skinUv;

uniform sampler2D grain;
uniform sampler2D picture; // alpha: 1 is skin, lower ones shine by themselves
uniform float skinFill;
uniform vec3 backLightColor;
uniform vec4 backLightPlace; // and the square of its reach

uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _FalloffColor = vec4(0.0, 0.0, 0.0, 0.0); // a shine along the outline, the narrower the higher its power
uniform float _FalloffIntensity = 0.0;
uniform float _FalloffPower = 0.0;
uniform vec4 _HitColor = vec4(0.0, 0.0, 0.0, 0.0); // takes the place of the skin's colours by its weight
uniform float _WeightOfHit = 0.0;
uniform float _AmbientIntensity = 0.0; // even light beside the scene's
uniform float _Emission = 0.0;
uniform float _EnableSihouette = 0.0;
uniform vec4 ownBackLight = vec4(0.0, 0.0, 0.0, 0.0); // a coloured light behind this animal alone: its side in a fight
#include "veil.glsl"

out vec4 color;

void main()
{
    vec3 place = placeAndOpenness.xyz;
    float openness = placeAndOpenness.w;
    vec3 normal = normalize(normalAndGlowing.xyz);
    vec3 towardsEye = normalize(eye - place);
    float upness = normal.y * 0.5 + 0.5;
    float facing = max(dot(normal, towardsEye), 0.0);
    float edge = 1.0 - facing;
    float gloss = colorGloss.a;

    vec3 surface = colorGloss.rgb * colorGloss.rgb * tint.rgb;
#ifdef PICTURE
    vec4 painted = texture(picture, skinUv);
    surface *= painted.rgb * painted.rgb;
    float glow = max(smoothstep(0.3, 0.8, 1.0 - painted.a), normalAndGlowing.w);
#else
    float glow = normalAndGlowing.w;
#endif

    surface = mix(surface, _HitColor.rgb * _HitColor.rgb * (0.45 + dot(surface, vec3(0.4))), min(_WeightOfHit, 1.0));
    vec3 ambient = mix(groundColor, skyColor, upness * upness * (3.0 - 2.0 * upness)) + skyColor * (skinFill * facing) + 0.25 * _AmbientIntensity;
    float sun = smoothstep(-0.25, 1.0, dot(normal, towardsSun));
#ifdef DISTANT
    // In a wide scene an animal is small. It keeps its own strong colours at every hour, with a light back and a dark keel:
    // the line between them and the water parts it from the ground. The outline's light is wide and faint: at this size a narrow
    // bright one breaks into white dots.
    vec3 light = mix(ambient + sunColor * sun, vec3(0.98, 1.0, 1.02) * (0.4 + 1.0 * sun), 0.75);
    float strongest = max(surface.r, max(surface.g, surface.b));
    vec3 pure = max(mix(vec3(dot(surface, vec3(0.3, 0.59, 0.11))), surface, 1.3), 0.0);
    vec3 seen = (pure * (0.95 + 0.15 / (strongest + 0.03)) + vec3(0.006, 0.012, 0.02)) * light * (0.35 + 0.65 * openness);
    float outline = edge * edge;
    seen *= 1.0 - 0.75 * outline * (1.0 - upness);
    seen += vec3(0.3, 0.54, 0.63) * (outline * edge * upness * upness * openness);
#else
#ifdef GRAIN
    vec3 pattern = place * patternScale;
    float lines = min(
        texture(grain, pattern.xz * 0.17 + vec2(time * 0.021, pattern.y * 0.05)).r,
        texture(grain, pattern.xz * 0.13 - vec2(time * 0.017, pattern.y * -0.05)).r);
    sun *= 1.0 + caustics * (lines * 3.2 - 0.55) * smoothstep(0.1, 0.7, normal.y);
#endif

    float rim = edge * edge * edge * (0.25 + 0.75 * upness);
    float shine = max(dot(normal, normalize(towardsSun + towardsEye)), 0.0);
    float wet = pow(shine, 28.0) * 0.35 + pow(shine, 180.0) * 1.2 * gloss;

    vec3 towardsBackLight = backLightPlace.xyz - place;
    float distanceSquared = dot(towardsBackLight, towardsBackLight);
    float fromBehind = max(dot(normal, towardsBackLight * inversesqrt(distanceSquared)) * 0.85 + 0.15, 0.0);
    vec3 backLight = backLightColor * (fromBehind * backLightPlace.w / (backLightPlace.w + distanceSquared));

    vec3 seen = surface * (ambient + sunColor * sun + backLight) * openness + rimColor * (rim * openness);
    seen += (sunColor * (wet * 0.5) + backLight * (edge * edge * 0.55)) * (gloss * openness);
    seen += ownBackLight.rgb * ((0.5 * surface + 0.2) * edge * edge * (1.0 + 3.0 * edge));

    // Added to a pale or yellow skin, light only turns white: its colour has to cover the outline.
    seen = mix(seen, ownBackLight.rgb, ownBackLight.a * 0.85 * smoothstep(0.5, 0.95, edge));
#endif
    seen = mix(seen, surface * 1.6, min(glow + _Emission, 1.0));
    seen += _FalloffColor.rgb * _FalloffColor.rgb * (_FalloffIntensity * pow(max(edge, 0.001), _FalloffPower));
    seen = mix(seen, waterBottom * 0.5, _EnableSihouette);

    float fog = fogAt(place, 0.0);
#ifdef DISTANT
    fog *= 0.4;
#endif
    seen = mix(veiled(seen), waterBehind(gl_FragCoord.y / pictureSize.y), fog);
    color = vec4(toScreen(seen), alphaAt(fog));
}
