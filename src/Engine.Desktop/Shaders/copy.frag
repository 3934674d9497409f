in vec2 uv;

uniform sampler2D scene;

out vec4 color;

void main()
{
    color = texture(scene, uv);
}
