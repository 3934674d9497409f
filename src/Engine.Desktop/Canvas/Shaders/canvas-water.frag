#include "canvas-clip.glsl"
// a: half size, radius, level | b: direction, height and length of the waves (below 0 they stand)
// c: foam, phase, thickness of a ring, gloss | colours: shallow, deep, foam
in vec2 p;
flat in vec4 a, b, c, k0, k1, k2, k3, k4, k5;
uniform float time;
out vec4 result;

const float TURN = 6.2831853;

void ring()
{
    float radius = a.x - c.z * 0.5;
    float away = length(p);
    float angle = atan(p.x, -p.y) / TURN;
    angle = angle < 0.0 ? angle + 1.0 : angle;
    float end = a.w * TURN;
    vec2 tip = vec2(sin(end), -cos(end)) * radius;
    float caps = min(length(p - tip), length(p - vec2(0.0, -radius))) - c.z * 0.5;
    float along = a.w >= 1.0 ? 1.0 : clamp((a.w - angle) * TURN * radius + 0.5, 0.0, 1.0);
    along = a.w < 1.0 && angle > 0.999 ? 0.0 : along;
    float inside = max(cover(abs(away - radius) - c.z * 0.5) * along, cover(caps));
    vec3 color = mix(k1.rgb, k0.rgb, clamp(angle / max(a.w, 0.01), 0.0, 1.0));
    color = mix(color, vec3(1.0), c.w * cover(abs(away - radius - c.z * 0.18) - c.z * 0.1));
    color = mix(color, k2.rgb, a.w < 1.0 ? cover(length(p - tip) - c.z * 0.5 + c.x) * k2.a : 0.0);
    result = vec4(color * inside, inside) * k0.a * shown();
}

void main()
{
    if (c.z > 0.0)
    {
        ring();
        return;
    }

    vec2 way = b.xy;
    float reach = dot(abs(way), a.xy);
    float across = dot(p, vec2(-way.y, way.x));
    float length_ = abs(b.w);
    float now = b.w < 0.0 ? 0.0 : time;
    float wave = b.z * (0.62 * sin(across * TURN / length_ + c.y + now * 2.2) + 0.38 * sin(across * 10.9 / length_ - c.y * 1.7 - now * 3.1));
    float edge = dot(p, way) - mix(-reach, reach, a.w) - wave;
    float share = abs(way.x) > 0.5 ? clamp(p.y / (2.0 * a.y) + 0.5, 0.0, 1.0) : clamp(-edge / (2.0 * reach), 0.0, 1.0);
    vec4 color = mix(k0, k1, share);
    if (c.w > 0.0)
    {
        float shine = cover(box(p + vec2(0.0, a.y * 0.42), vec2(a.x - a.y * 0.55, a.y * 0.2), a.y * 0.2));
        color.rgb = mix(color.rgb, vec3(1.0), c.w * shine);
    }

    // Foam covers the whole edge pixel, or the water below would show as a fringe.
    color = mix(color, vec4(k2.rgb, max(color.a, k2.a * k0.a)), (1.0 - cover(edge + c.x)) * (k2.a > 0.0 ? 1.0 : 0.0));
    float alpha = cover(box(p, a.xy, a.z)) * cover(edge) * color.a * shown();
    result = vec4(color.rgb * alpha, alpha);
}
