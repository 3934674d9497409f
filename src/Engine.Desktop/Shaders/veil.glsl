// Greys and tints that materials may lay over a finished surface. Without the switch they cost nothing.
#ifdef VEILED
uniform vec4 veil = vec4(0.0, 0.0, 0.0, 0.0); // as strong as its alpha
uniform float grey = 0.0;

vec3 veiled(vec3 seen)
{
    seen = mix(seen, vec3(dot(seen, vec3(0.3, 0.59, 0.11))), grey);
    return mix(seen, veil.rgb * veil.rgb, veil.a);
}
#else
#define veiled(seen) (seen)
#endif
