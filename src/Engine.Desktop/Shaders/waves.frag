// The open sea from above: swell that mirrors the sky, a glittering road to the sun, and surf around an island.
#include "scene.glsl"
#include "air.glsl"

in vec3 place;

uniform sampler2D grain;
uniform vec4 island = vec4(0.0, 0.0, 1.0, 0.0); // its place on the water and how far its beach reaches

out vec4 color;

void main()
{
    vec3 way = place - eye;
    float distance = length(way);
    vec3 direction = way / distance;
    float far = smoothstep(60.0, 600.0, distance);

    vec2 chart = place.xz * vec2(0.55, 1.0);
    float swell = texture(grain, chart * 0.0045 + vec2(0.004, -0.011) * time).b;
    float chop = texture(grain, chart * 0.017 + vec2(-0.009, -0.017) * time).b;
    float ripple = texture(grain, chart * 0.061 + vec2(0.021, -0.013) * time).b;
    float height = swell * 0.5 + chop * 0.33 + ripple * 0.17;
    vec4 lines = texture(grain, chart * 0.034 + vec2(0.006, -0.008) * time + chop * 0.06);

    float shore = length((place.xz - island.xy) * vec2(1.0, 0.8)) - island.z * (0.94 + 0.12 * swell);
    float shallow = exp2(-max(shore, 0.0) / (island.z * 0.28));

    vec3 deep = waterTop * vec3(0.1, 0.5, 0.42) + waterMiddle * vec3(0.0, 0.1, 0.1);
    vec3 clear = skyColor * vec3(0.12, 0.85, 0.8);
    vec3 body = mix(deep, clear, clamp((height - 0.4) * 3.2, 0.0, 0.8) * (1.0 - far * 0.5) + shallow * 0.75);

    // Slopes towards the viewer show the water, slopes away from him the sky.
    float slope = (height - 0.5) * (1.0 - 0.6 * far);
    float mirror = clamp(pow(1.0 - max(-direction.y, 0.0), 4.0) * 0.75 + slope * 1.1, 0.04, 0.9);
    vec3 mirrored = airIn(normalize(vec3(direction.x, abs(direction.y) + 0.05 + slope * 0.5, direction.z)));
    vec3 seen = mix(body, mirrored, mirror);

    float aside = abs(direction.x / direction.z - towardsDisc.x / towardsDisc.z);
    float road = exp2(-aside * aside * mix(90.0, 420.0, far));
    float sparks = smoothstep(0.54, 0.66, chop * 0.45 + ripple * 0.55) * mix(1.0, 0.55, far) + 0.3 * far;
    seen += (sunColor + glare) * (road * (sparks * 0.95 + 0.08));

    float foam = smoothstep(0.5, 0.8, lines.r) * smoothstep(0.5, 0.64, swell * 0.6 + chop * 0.4) * (1.0 - far) * 0.4;
    float surf = abs(fract(shore * 0.16 + time * 0.11 + chop * 0.7) - 0.5);
    foam = max(foam, smoothstep(0.13, 0.04, surf) * smoothstep(14.0, 1.0, shore) * 0.8);
    foam = max(foam, smoothstep(2.2, 0.4, shore + chop * 2.0 - 1.0));
    seen = mix(seen, skyColor * 0.75 + sunColor * 0.5, foam);
    color = vec4(toScreen(mix(seen, waterBottom, smoothstep(300.0, 650.0, distance) * 0.6)), 1.0);
}
