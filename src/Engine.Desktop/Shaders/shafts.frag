// Adds shafts of light to the halos: two strips of noise, scrolled over the angle to the place where the sun stands.
in vec2 uv;

uniform sampler2D scene;
uniform sampler2D grain;
uniform vec3 shaftColor;
uniform vec2 source;
uniform float time;

out vec4 color;

void main()
{
    vec2 fromSource = uv - source;
    float angle = fromSource.x / (0.02 - fromSource.y);
    float shaft = texture(grain, vec2(angle * 0.42 + time * 0.006, time * 0.011)).b
        * texture(grain, vec2(angle * 0.95 - time * 0.008, 0.37 - time * 0.007)).b;
    shaft = smoothstep(0.1, 0.62, shaft) * smoothstep(-1.05, -0.1, fromSource.y);
    color = vec4(texture(scene, uv).rgb + shaftColor * shaft, 1.0);
}
