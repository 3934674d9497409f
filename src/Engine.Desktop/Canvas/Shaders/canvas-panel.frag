#include "canvas-clip.glsl"
// a: half size, radius, lip | b: outline, shadow's blur and drop, gloss | c: rim, depth of the well, strength of the whole
// colours: top, bottom, outline, lip, shadow, rim or the well's shade
in vec2 p;
flat in vec4 a, b, c, k0, k1, k2, k3, k4, k5;
out vec4 result;

void over(vec3 color, float alpha)
{
    result = vec4(color * alpha, alpha) + result * (1.0 - alpha);
}

void main()
{
    result = vec4(0.0);
    float edge = box(p, a.xy, a.z);
    if (b.y > 0.0)
    {
        float s = clamp(0.5 - box(p - vec2(0.0, b.z), a.xy, a.z) / (2.0 * b.y), 0.0, 1.0);
        over(k4.rgb, k4.a * s * s * (3.0 - 2.0 * s));
    }

    if (b.x > 0.0)
    {
        over(k2.rgb, k2.a * cover(edge - b.x));
    }

    // The face is the shape without its lip.
    vec2 half_ = a.xy - vec2(0.0, a.w * 0.5);
    vec2 q = p + vec2(0.0, a.w * 0.5);
    float radius = min(a.z, half_.y);
    if (a.w > 0.0)
    {
        over(k3.rgb, k3.a * cover(edge));
        edge = box(q, half_, radius);
    }

    float inside = cover(edge);
    float down = clamp(q.y / (2.0 * half_.y) + 0.5, 0.0, 1.0);
    vec4 color = mix(k0, k1, down);
    if (b.w > 0.0)
    {
        float above = cover(q.y + half_.y * 0.08 - q.x * q.x / half_.x * 0.1);
        color.rgb = mix(color.rgb, vec3(1.0), b.w * above * (1.0 - 0.45 * down));
    }

    if (c.y > 0.0)
    {
        float lit = clamp(0.5 - box(q - vec2(0.0, c.y * 0.5), half_ - c.y * 0.25, a.z) / c.y, 0.0, 1.0);
        color.rgb = mix(k5.rgb, color.rgb, mix(1.0, lit, k5.a));
    }

    if (c.x > 0.0)
    {
        float rim = inside - cover(box(q - vec2(0.0, c.x), half_, radius));
        color.rgb = mix(color.rgb, k5.rgb, k5.a * clamp(rim, 0.0, 1.0));
    }

    over(color.rgb, color.a * inside);
    result *= c.z * shown();
}
