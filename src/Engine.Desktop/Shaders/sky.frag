// The sky above the water: the sun or the moon low over it, and heaps of clouds that it lights from the side.
#include "scene.glsl"
#include "air.glsl"

in vec3 place;

uniform sampler2D grain;

out vec4 color;

float cloudAt(vec2 chart)
{
    float heaps = texture(grain, chart * vec2(0.21, 0.5)).b;
    float puffs = texture(grain, chart * vec2(0.8, 1.5) + 0.37).b;
    float curls = texture(grain, chart * vec2(2.6, 4.4) + 0.71).b;
    return heaps * 0.62 + puffs * 0.27 + curls * 0.11;
}

void main()
{
    vec3 direction = normalize(place - eye);
    vec3 seen = airIn(direction);
    seen += sunColor * 2.2 * smoothstep(0.9993, 0.9995, dot(direction, towardsDisc));

    vec2 chart = vec2(direction.x / direction.z + time * 0.0012, direction.y) * 1.6;
    float cover = 0.5 + 0.5 * abs(direction.y - 0.2);
    float cloud = cloudAt(chart);
    float thickness = smoothstep(cover, cover + 0.11, cloud) * smoothstep(0.015, 0.06, direction.y);
    float towardsLight = cloudAt(chart + vec2(-0.035, 0.05));
    float lit = clamp(0.5 + (cloud - towardsLight) * 5.0, 0.0, 1.0);
    vec3 shaded = mix(waterMiddle, waterBottom, 0.45) * 0.85;
    vec3 bright = waterBottom * 0.55 + sunColor * 0.62;
    seen = mix(seen, mix(shaded, bright, lit), thickness * 0.92);
    color = vec4(toScreen(seen), 1.0);
}
