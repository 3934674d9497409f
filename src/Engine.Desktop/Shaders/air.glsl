// What the sky shows in a direction, without its clouds. The waves mirror it.
uniform vec3 glare;

const vec3 towardsDisc = vec3(0.2741, 0.1045, 0.956); // where sun or moon stands; things are lit from nearer the viewer

vec3 airIn(vec3 direction)
{
    float height = max(direction.y, 0.0);
    vec3 air = mix(waterBottom, waterMiddle, smoothstep(0.0, 0.2, height));
    air = mix(air, waterTop, smoothstep(0.12, 0.55, height));
    float near = max(dot(direction, towardsDisc), 0.0);
    near *= near;
    near *= near;
    near *= near;
    float nearer = near * near * near * near;
    return air + glare * (0.35 * near + 0.8 * nearer * nearer);
}
