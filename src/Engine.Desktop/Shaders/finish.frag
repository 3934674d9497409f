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
float brightnessAt(ivec2 place, ivec2 last)
{
    return dot(texelFetch(scene, clamp(place, ivec2(0), last), 0).rgb, brightness);
}

// Where brightness jumps, mixes two samples along the edge.
vec3 smoothed(vec3 middle)
{
    ivec2 place = ivec2(gl_FragCoord.xy);
    ivec2 last = textureSize(scene, 0) - 1;
    float here = dot(middle, brightness);
    float lowerLeft = brightnessAt(place - 1, last);
    float lowerRight = brightnessAt(place + ivec2(1, -1), last);
    float upperLeft = brightnessAt(place + ivec2(-1, 1), last);
    float upperRight = brightnessAt(place + 1, last);
    float darkest = min(here, min(min(lowerLeft, lowerRight), min(upperLeft, upperRight)));
    float brightest = max(here, max(max(lowerLeft, lowerRight), max(upperLeft, upperRight)));

    if (brightest - darkest < 0.05)
    {
        return middle;
    }

    vec2 edge = vec2(upperLeft + upperRight - lowerLeft - lowerRight, lowerLeft + upperLeft - lowerRight - upperRight);
    float least = max((lowerLeft + lowerRight + upperLeft + upperRight) * 0.03, 0.008);
    edge = clamp(edge / (min(abs(edge.x), abs(edge.y)) + least), -3.0, 3.0) * pixel;
    return 0.5 * (textureLod(scene, uv - edge * 0.3, 0.0).rgb + textureLod(scene, uv + edge * 0.3, 0.0).rgb);
}
#endif

void main()
{
#ifdef SMOOTH_EDGES
    vec4 seen = texelFetch(scene, ivec2(gl_FragCoord.xy), 0);
    vec3 light = smoothed(seen.rgb);
#else
    vec4 seen = texture(scene, uv);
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
