// Small fish: each swims its own flat eight for ever; its body beats behind the head.
layout(location = 0) in vec4 positionInFish;
layout(location = 1) in vec4 normalAndOcclusion;
layout(location = 2) in vec4 colorAndGloss;
layout(location = 3) in vec4 roundMiddleAndRadius;
layout(location = 4) in vec4 phaseAndSpeed;

#include "scene.glsl"
#include "surface.glsl"

uniform mat4 worldToPicture;
uniform mat4 meshToWorld;

out vec4 grainFogSun;
out vec4 normalAndOpenness;
out vec4 colorGloss;
out vec4 lampsGlow;

const float livingThing = -3.0;

void main()
{
    float radius = roundMiddleAndRadius.w;
    float angle = phaseAndSpeed.x + time * phaseAndSpeed.y;
    vec3 onRound = radius * vec3(cos(angle), 0.25 * sin(2.0 * angle), -0.45 * sin(angle));
    vec3 ahead = normalize(vec3(-sin(angle), 0.5 * cos(2.0 * angle), -0.45 * cos(angle)) * sign(phaseAndSpeed.y));
    vec3 up = normalize(vec3(0.0, 1.0, 0.0) - ahead * ahead.y);
    vec3 right = cross(up, ahead);

    vec3 body = positionInFish.xyz;
    float behindHead = min(body.z - 0.05, 0.0);
    body.x += 0.5 * behindHead * sin(time * 11.0 + phaseAndSpeed.x * 20.0);

    vec3 place = roundMiddleAndRadius.xyz + onRound + right * body.x + up * body.y + ahead * body.z;
    vec3 normal = normalAndOcclusion.xyz;
    place = (meshToWorld * vec4(place, 1.0)).xyz;
    grainFogSun = vec4(grainPlane(place), fogOnSurface(place, livingThing), 1.0);
    normalAndOpenness = vec4(mat3(meshToWorld) * (right * normal.x + up * normal.y + ahead * normal.z), 1.0);
    colorGloss = colorAndGloss;
    lampsGlow = vec4(0.0, 0.0, 0.0, livingThing);
    gl_Position = worldToPicture * vec4(place, 1.0);
}
