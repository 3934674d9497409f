// The water of a globe, as on a painted chart. All it is told is how far the shore is; beaches, surf and shallows are cut out of
// that for each pixel, so they stay sharp however near one comes.
#include "scene.glsl"

in vec4 chartSunEdge;
in vec4 landAndShore;

uniform sampler2D grain;
#ifdef PICTURE
uniform sampler2D picture; // red: the way to the shore, green: shadow, blue: rocks under water
uniform float chartWidth = 1.0;
#endif

uniform vec4 waterColor = vec4(0.1, 0.4, 0.8, 1.0);
uniform vec4 shallowColor = vec4(0.2, 0.7, 0.8, 1.0);
uniform vec4 shoreLandColor = vec4(0.5, 0.9, 0.8, 1.0);
uniform vec4 airColor = vec4(0.5, 0.8, 1.0, 1.0);
uniform vec4 tiling = vec4(1.0, 1.0, 1.0, 1.0); // the net of light: its fineness, then its pace
uniform float intensity = 1.0;                  // of that net and of the waves
uniform float depth = 0.3;                      // how far from the shore the ground shows
uniform float twinkle = 0.0;

out vec4 color;

// 0 below a limit and 1 above it, with a pixel between.
float beyond(float limit, float value, float pixel)
{
    return clamp((value - limit) / pixel + 0.5, 0.0, 1.0);
}

// Small crests in rows, each swelling and sinking at its own time.
float waves(vec2 chart, float pixel)
{
    vec2 place = chart * vec2(0.7, 1.15);
    place.x += floor(place.y) * 0.37 + time * 0.03;
    vec2 cell = floor(place);
    float chance = fract(dot(cell, vec2(0.7549, 0.5698)) + cell.x * cell.y * 0.137);
    vec2 inside = place - cell - vec2(0.5, 0.3 + 0.4 * chance);
    float swell = 1.0 - abs(fract(chance * 7.0 + time * 0.11) * 2.0 - 1.0);
    float hollow = abs(fract(inside.x * 4.0) - 0.5);
    float thickness = (swell - 0.45) * 0.09 - inside.x * inside.x * 0.6;
    return beyond(abs(inside.y + hollow * hollow * 0.36), thickness, pixel) * clamp(thickness / pixel, 0.0, 1.0);
}

void main()
{
    vec2 chart = chartSunEdge.xy;
    float pixel = max(fwidth(chart.x), fwidth(chart.y)) * 1.2;
    vec4 detail = texture(grain, chart * tiling.xy * 0.2 + time * tiling.zw * vec2(0.008, 0.005));
#ifdef PICTURE
    vec3 known = texture(picture, chart / chartWidth + 0.5).rgb;
#else
    vec3 known = vec3(landAndShore.a + (detail.b - 0.5) * 0.035, 0.0, 0.0);
#endif
    float shore = known.r * 4.0 - 0.5;
    float rippled = shore + (detail.b - 0.5) * 0.1;

    float isOpen = beyond(depth * 2.4, rippled, pixel);
    vec3 seen = mix(shallowColor.rgb, waterColor.rgb, 0.3 * smoothstep(depth, depth * 2.4, shore));
    seen = mix(shoreLandColor.rgb, seen, beyond(depth, rippled, pixel) * 0.75 + 0.25 * smoothstep(0.0, depth, shore));
    seen = mix(seen, waterColor.rgb, isOpen);
    seen *= 1.0 - vec3(0.3, 0.13, 0.07) * beyond(0.5, known.b, pixel * 1.5);
#ifndef PICTURE
    seen *= 1.0 - vec3(0.2, 0.11, 0.05) * (beyond(1.9, shore, pixel * 0.6) + beyond(2.7, shore, pixel * 0.6));
#endif
    float net = smoothstep(0.52, 0.66, detail.r) * mix(0.2, 0.045, isOpen);
    seen = mix(seen, vec3(0.85, 1.0, 1.0), (net + waves(chart, pixel) * isOpen * 0.5) * intensity);

    // One line of surf after the other rolls in and joins the foam on the beach.
    float surf = abs(fract(shore * 2.2 + time * 0.22) - 0.5) / 2.2;
    float foam = beyond(surf, (0.5 - shore) * 0.09 * (detail.b * 2.4 - 0.6), pixel) * step(shore, 0.45) * 0.8;
    foam = max(foam, beyond(rippled, 0.06, pixel));
    seen = mix(seen, vec3(0.95, 0.99, 1.0), foam);

    vec3 land = landAndShore.rgb * mix(vec3(1.0), vec3(0.88, 0.85, 0.84), beyond(-0.08, shore, pixel));
    seen = mix(land, seen, beyond(0.0, shore, pixel));
    seen *= 1.0 - vec3(0.36, 0.3, 0.14) * known.g;
    seen += twinkle * max(sin(time * 4.0 - shore * 5.0), 0.0) * vec3(0.3, 0.2, -0.08);

    float edge = chartSunEdge.w * chartSunEdge.w;
    seen *= mix(vec3(0.5, 0.56, 0.78), vec3(1.0), chartSunEdge.z);
    color = vec4(mix(seen, airColor.rgb, edge * edge * 0.85), 1.0);
}
