layout(location = 0) in vec4 place;  // on the screen in pixels from the upper left; within the shape
layout(location = 1) in vec4 size;
layout(location = 2) in vec4 line;
layout(location = 3) in vec4 face;
layout(location = 4) in vec4 color0;
layout(location = 5) in vec4 color1;
layout(location = 6) in vec4 color2;
layout(location = 7) in vec4 color3;
layout(location = 8) in vec4 color4;
layout(location = 9) in vec4 color5;
uniform vec2 pictureSize;
out vec2 p;
flat out vec4 a, b, c, k0, k1, k2, k3, k4, k5;

void main()
{
    p = place.zw;
    a = size;
    b = line;
    c = face;
    k0 = color0;
    k1 = color1;
    k2 = color2;
    k3 = color3;
    k4 = color4;
    k5 = color5;
    gl_Position = vec4(place.x / pictureSize.x * 2.0 - 1.0, 1.0 - place.y / pictureSize.y * 2.0, 0.0, 1.0);
}
