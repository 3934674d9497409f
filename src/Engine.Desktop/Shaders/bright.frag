// Only the brightest parts of a picture, at a quarter of its size.
in vec2 uv;

uniform sampler2D scene;
uniform vec2 pixel;
uniform float strength;
uniform float threshold;

out vec4 color;

void main()
{
    vec3 seen = texture(scene, uv + pixel * vec2(-1.0, -1.0)).rgb + texture(scene, uv + pixel * vec2(1.0, -1.0)).rgb
        + texture(scene, uv + pixel * vec2(-1.0, 1.0)).rgb + texture(scene, uv + pixel).rgb;
    seen *= 0.25;
    vec3 light = seen * seen;
    float brightest = max(light.r, max(light.g, light.b));
    color = vec4(light * (smoothstep(threshold, threshold + 0.25, brightest) * 0.7 * strength), 1.0);
}
