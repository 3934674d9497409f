layout(location = 0) in vec4 place;  // on the screen in pixels from the upper left; within the texture
layout(location = 1) in vec4 tint;
layout(location = 2) in vec4 kind;   // 1 for letters; where they end; how sharply; where a hollow letter begins, or a picture's share of grey
uniform vec2 pictureSize;
out vec2 uv;
out vec4 color;
flat out vec4 how;

void main()
{
    uv = place.zw;
    color = tint;
    how = kind;
    gl_Position = vec4(place.x / pictureSize.x * 2.0 - 1.0, 1.0 - place.y / pictureSize.y * 2.0, 0.0, 1.0);
}
