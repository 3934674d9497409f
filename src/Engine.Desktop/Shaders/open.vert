// Sky and waves above the water: everything else is worked out for each pixel.
layout(location = 0) in vec4 positionAndSway;

#include "scene.glsl"

uniform mat4 worldToPicture;
uniform mat4 meshToWorld;

out vec3 place;

void main()
{
    place = (meshToWorld * vec4(positionAndSway.xyz, 1.0)).xyz;
    gl_Position = worldToPicture * vec4(place, 1.0);
}
