// Scenery: baked light, plants sway in the current.
layout(location = 0) in vec4 positionAndSway;
layout(location = 1) in vec4 normalAndOcclusion;
layout(location = 2) in vec4 colorAndGloss;
layout(location = 3) in vec4 lampsAndGlow;
layout(location = 4) in vec4 uvSunAlpha;

#include "scene.glsl"
#include "surface.glsl"

uniform mat4 worldToPicture;
uniform mat4 meshToWorld;

out vec4 grainFogSun;
out vec4 normalAndOpenness;
out vec4 colorGloss;
out vec4 lampsGlow;
#ifdef PICTURE
uniform float pictureFromBelow; // 1 for pictures that cameras drew: their first row is the lowest

out vec3 uvAndAlpha;
#endif

void main()
{
    vec3 place = (meshToWorld * vec4(positionAndSway.xyz, 1.0)).xyz;
    float wave = dot(place, vec3(0.7, 0.45, 0.3)) * patternScale;
    place += positionAndSway.w * vec3(sin(time * 1.25 + wave), 0.12 * sin(time * 1.7 + wave * 2.0), 0.5 * cos(time * 0.9 + wave));

    grainFogSun = vec4(grainPlane(place), fogOnSurface(place, lampsAndGlow.w), uvSunAlpha.z);
    normalAndOpenness = vec4(normalize(mat3(meshToWorld) * normalAndOcclusion.xyz), normalAndOcclusion.w);
    colorGloss = colorAndGloss;
    lampsGlow = lampsAndGlow;
#ifdef PICTURE
    uvAndAlpha = vec3(uvSunAlpha.x, mix(uvSunAlpha.y, 1.0 - uvSunAlpha.y, pictureFromBelow), uvSunAlpha.w);
#endif
    gl_Position = worldToPicture * vec4(place, 1.0);
}
