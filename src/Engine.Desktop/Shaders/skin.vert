// Animals whose skin follows up to four joints.
#ifdef RIGID
layout(location = 0) in vec4 position;
layout(location = 1) in vec4 normalAndOcclusion;
layout(location = 2) in vec4 colorAndGloss;
layout(location = 3) in vec4 lampsAndGlow;
layout(location = 4) in vec2 uv;

uniform mat4 meshToWorld;
#else
layout(location = 0) in vec4 positionAndOcclusion;
layout(location = 1) in vec4 normalAndGlow;
layout(location = 2) in vec4 colorAndGloss;
layout(location = 3) in vec2 uv;
layout(location = 4) in vec4 jointNumbers;
layout(location = 5) in vec4 weights;

uniform vec4 joints[96]; // three rows for each joint, from the resting mesh into the world
#endif

uniform mat4 worldToPicture;

out vec4 placeAndOpenness;
out vec4 normalAndGlowing;
out vec4 colorGloss;
out vec2 skinUv;

void main()
{
#ifdef RIGID
    vec3 place = (meshToWorld * vec4(position.xyz, 1.0)).xyz;
    placeAndOpenness = vec4(place, normalAndOcclusion.w);
    normalAndGlowing = vec4(mat3(meshToWorld) * normalAndOcclusion.xyz, max(lampsAndGlow.w, 0.0));
#else
    ivec4 first = ivec4(jointNumbers * 255.0 + 0.5) * 3;
    vec4 x = joints[first.x] * weights.x + joints[first.y] * weights.y;
    vec4 y = joints[first.x + 1] * weights.x + joints[first.y + 1] * weights.y;
    vec4 z = joints[first.x + 2] * weights.x + joints[first.y + 2] * weights.y;
    x += joints[first.z] * weights.z + joints[first.w] * weights.w;
    y += joints[first.z + 1] * weights.z + joints[first.w + 1] * weights.w;
    z += joints[first.z + 2] * weights.z + joints[first.w + 2] * weights.w;

    vec4 resting = vec4(positionAndOcclusion.xyz, 1.0);
    vec3 place = vec3(dot(x, resting), dot(y, resting), dot(z, resting));
    vec3 normal = normalAndGlow.xyz;
    normal = vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal));
    placeAndOpenness = vec4(place, positionAndOcclusion.w);
    normalAndGlowing = vec4(normal, normalAndGlow.w);
#endif
    colorGloss = colorAndGloss;
    skinUv = uv;
    gl_Position = worldToPicture * vec4(place, 1.0);
}
