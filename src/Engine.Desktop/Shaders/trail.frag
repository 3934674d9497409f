// A new picture through which the last one still shows.
in vec2 uv;

uniform sampler2D scene;
uniform sampler2D last;
uniform float share;

out vec4 color;

void main()
{
    color = mix(texture(scene, uv), texture(last, uv), share);
}
