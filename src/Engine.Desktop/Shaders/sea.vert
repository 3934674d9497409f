// The water of a globe. Places on its chart are measured in units of the world.
layout(location = 0) in vec4 positionAndSway;
layout(location = 1) in vec4 normalAndOcclusion;
layout(location = 2) in vec4 colorAndGloss;
layout(location = 4) in vec4 uvSunAlpha;

#include "scene.glsl"

uniform mat4 worldToPicture;
uniform mat4 meshToWorld;

out vec4 chartSunEdge;
out vec4 landAndShore;

void main()
{
    vec3 place = (meshToWorld * vec4(positionAndSway.xyz, 1.0)).xyz;
    vec3 normal = normalize(mat3(meshToWorld) * normalAndOcclusion.xyz);
    float edge = 1.0 - max(dot(normal, normalize(eye - place)), 0.0);
    chartSunEdge = vec4(uvSunAlpha.xy, smoothstep(-0.45, 0.95, dot(normal, towardsSun)), edge);
    landAndShore = vec4(colorAndGloss.rgb, uvSunAlpha.w);
    gl_Position = worldToPicture * vec4(place, 1.0);
}
