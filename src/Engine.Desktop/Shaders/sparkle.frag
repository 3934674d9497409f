in vec2 pictureUv;
in vec4 tinted;

uniform sampler2D picture;
uniform vec4 tint = vec4(1.0, 1.0, 1.0, 1.0);

out vec4 color;

void main()
{
    color = texture(picture, pictureUv) * tinted * tint;
}
