// Camera, light and water of the picture being drawn. Light is linear; colours arrive squared.
uniform vec3 eye;
uniform vec3 forward;
uniform vec2 pictureSize;
uniform float time;
uniform float patternScale; // grain, caustics and currents for each unit of the world

uniform vec3 waterTop;
uniform vec3 waterMiddle;
uniform vec3 waterBottom;
uniform vec3 sunColor;
uniform vec3 towardsSun;
uniform vec3 halfwayToSun;
uniform vec3 skyColor;
uniform vec3 groundColor;
uniform vec3 shadowColor;
uniform vec3 rimColor;
uniform float caustics;

uniform vec4 fogDistance; // start, rate, 1 / (end - start) for linear fog, 0 when off
uniform vec4 fogPlaces;   // height below which it thickens, rate, rate behind the slope, unused
uniform vec2 fogSlope;    // where it stands at height 0, and how much deeper for each unit of height

// The colour of the open water at a height of the picture, 0 to 1; a cheap likeness of what water.frag paints.
vec3 waterBehind(float height)
{
    float h = height * 1.9;
    return mix(waterBottom, waterMiddle, min(h, 1.0)) + (waterTop - waterMiddle) * max(h - 0.95, 0.0);
}

float fogThickness(float distance)
{
#if defined(FOG_LINEAR)
    return -log2(max(1.0 - clamp(distance * fogDistance.z, 0.0, 1.0), 0.0001));
#elif defined(FOG_EXPONENTIAL)
    return distance * fogDistance.y;
#else
    float thickness = distance * fogDistance.y;
    return thickness * thickness;
#endif
}

// Share of the water's colour before a place. Plain surfaces stand out: they take only part of what the slope adds.
float fogAt(vec3 place, float shareBehindSlope)
{
    float distance = max(dot(place - eye, forward) - fogDistance.x, 0.0);
    float below = max(fogPlaces.x - place.y, 0.0) * fogPlaces.y;
    float behind = max(place.z - fogSlope.x - fogSlope.y * place.y, 0.0) * fogPlaces.z;
    return (1.0 - exp2(-fogThickness(distance) - below - behind * behind * shareBehindSlope)) * fogDistance.w;
}

// From linear light to the screen: bright parts bend softly instead of burning out.
vec3 toScreen(vec3 light)
{
    return sqrt(light * 1.18 / (1.0 + 0.3 * light));
}

// Scenes that get effects keep in alpha how clear the water before a surface is; other pictures need their coverage there.
uniform float alphaIsCoverage;

float alphaAt(float fog)
{
    return max(1.0 - fog, alphaIsCoverage);
}
