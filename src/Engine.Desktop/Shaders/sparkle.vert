layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 vertexColor;

uniform mat4 worldToPicture;

out vec2 pictureUv;
out vec4 tinted;

void main()
{
    pictureUv = uv;
    tinted = vertexColor;
    gl_Position = worldToPicture * vec4(position, 1.0);
}
