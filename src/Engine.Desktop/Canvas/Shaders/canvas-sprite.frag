#include "canvas-clip.glsl"
in vec2 uv;
in vec4 color;
flat in vec4 how;
uniform sampler2D atlas;
out vec4 result;

void main()
{
    vec4 texel = texture(atlas, uv);
    if (how.x > 0.5)
    {
        float alpha = clamp((texel.a - how.y) * how.z + 0.5, 0.0, 1.0);
        if (how.w > 0.0)
        {
            alpha -= clamp((texel.a - how.w) * how.z + 0.5, 0.0, 1.0);
        }

        alpha *= color.a;
        result = vec4(color.rgb * alpha, alpha);
    }
    else
    {
        float grey = dot(texel.rgb, vec3(0.3, 0.59, 0.11));
        result = vec4(mix(texel.rgb, vec3(grey), how.w), texel.a) * color;
    }

    result *= shown();
}
