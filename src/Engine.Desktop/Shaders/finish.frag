// The last look at a picture: softened outlines, halos, darker corners, stronger colours.
in vec2 uv;

uniform sampler2D scene;
uniform vec2 pixel;
uniform float exposure;
uniform float vignette;
uniform float saturation;
#ifdef GLOW
uniform sampler2D halos;
#endif

out vec4 color;

const vec3 brightness = vec3(0.3, 0.59, 0.11);

#ifdef SMOOTH_EDGES
float brightnessAt(vec2 steps)
{
    return dot(textureLod(scene, uv + steps * pixel, 0.0).rgb, brightness);
}

// Where brightness jumps, mixes samples along the edge. Long flat steps, as on the back of a shark, need the far ones.
vec3 smoothed(vec3 middle)
{
    float here = dot(middle, brightness);
    float lowerLeft = brightnessAt(vec2(-0.75, -0.75));
    float lowerRight = brightnessAt(vec2(0.75, -0.75));
    float upperLeft = brightnessAt(vec2(-0.75, 0.75));
    float upperRight = brightnessAt(vec2(0.75, 0.75));
    float darkest = min(here, min(min(lowerLeft, lowerRight), min(upperLeft, upperRight)));
    float brightest = max(here, max(max(lowerLeft, lowerRight), max(upperLeft, upperRight)));

    if (brightest - darkest < 0.05)
    {
        return middle;
    }

    vec2 edge = vec2(upperLeft + upperRight - lowerLeft - lowerRight, lowerLeft + upperLeft - lowerRight - upperRight);
    float least = max((lowerLeft + lowerRight + upperLeft + upperRight) * 0.03, 0.008);
    edge = clamp(edge / (min(abs(edge.x), abs(edge.y)) + least), -6.0, 6.0) * pixel;
    vec3 near = 0.5 * (textureLod(scene, uv - edge * 0.17, 0.0).rgb + textureLod(scene, uv + edge * 0.17, 0.0).rgb);
    vec3 wide = 0.5 * near + 0.25 * (textureLod(scene, uv - edge * 0.5, 0.0).rgb + textureLod(scene, uv + edge * 0.5, 0.0).rgb);
    float seen = dot(wide, brightness);
    return seen < darkest || seen > brightest ? near : wide;
}
#endif

void main()
{
    vec4 seen = textureLod(scene, uv, 0.0);
#ifdef SMOOTH_EDGES
    vec3 light = smoothed(seen.rgb);
#else
    vec3 light = seen.rgb;
#endif
    light *= light;
#ifdef GLOW
    // Alpha is the clearness of the water before the surface: halos and shafts show most in open water.
    light += texture(halos, uv).rgb * (1.15 - seen.a * 0.35);
#endif
    light *= exposure;
    vec2 fromMiddle = uv - 0.5;
    light *= 1.0 - vignette * smoothstep(0.12, 0.62, dot(fromMiddle, fromMiddle) * 1.35);
    light = max(mix(vec3(dot(light, brightness)), light, saturation), 0.0);
    light = light * (1.0 + light * 0.12) / (1.0 + light * 0.42);
    vec3 screen = sqrt(light);
    screen = mix(screen, screen * screen * (3.0 - 2.0 * screen), 0.3);
#ifdef SEE_THROUGH
    color = vec4(screen * seen.a, seen.a);
#else
    color = vec4(screen, 1.0);
#endif
}
