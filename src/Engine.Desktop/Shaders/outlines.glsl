// Softens the steps at outlines. Needs the scene, its uv and the size of a pixel.
float weightAt(vec2 steps, vec4 weights)
{
    return dot(textureLod(scene, uv + steps * pixel, 0.0), weights);
}

// Where the weighted sum of the channels jumps, mixes samples along the edge. Long flat steps, as on the back of an animal, need
// the far ones.
vec4 smoothed(vec4 middle, vec4 weights)
{
    float here = dot(middle, weights);
    float lowerLeft = weightAt(vec2(-0.75, -0.75), weights);
    float lowerRight = weightAt(vec2(0.75, -0.75), weights);
    float upperLeft = weightAt(vec2(-0.75, 0.75), weights);
    float upperRight = weightAt(vec2(0.75, 0.75), weights);
    float least = min(here, min(min(lowerLeft, lowerRight), min(upperLeft, upperRight)));
    float most = max(here, max(max(lowerLeft, lowerRight), max(upperLeft, upperRight)));

    if (most - least < 0.05)
    {
        return middle;
    }

    vec2 edge = vec2(upperLeft + upperRight - lowerLeft - lowerRight, lowerLeft + upperLeft - lowerRight - upperRight);
    float damping = max((lowerLeft + lowerRight + upperLeft + upperRight) * 0.03, 0.008);
    edge = clamp(edge / (min(abs(edge.x), abs(edge.y)) + damping), -6.0, 6.0) * pixel;
    vec4 near = 0.5 * (textureLod(scene, uv - edge * 0.17, 0.0) + textureLod(scene, uv + edge * 0.17, 0.0));
    vec4 wide = 0.5 * near + 0.25 * (textureLod(scene, uv - edge * 0.5, 0.0) + textureLod(scene, uv + edge * 0.5, 0.0));
    float seen = dot(wide, weights);
    return seen < least || seen > most ? near : wide;
}
