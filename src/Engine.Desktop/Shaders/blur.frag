// Spreads every point along a line; reading between pixels lets five samples do the work of nine.
in vec2 uv;

uniform sampler2D scene;
uniform vec2 along;

out vec4 color;

void main()
{
    vec3 near = texture(scene, uv + along * 1.41).rgb + texture(scene, uv - along * 1.41).rgb;
    vec3 far = texture(scene, uv + along * 3.29).rgb + texture(scene, uv - along * 3.29).rgb;
    color = vec4(texture(scene, uv).rgb * 0.204 + near * 0.298 + far * 0.0945, 1.0);
}
