// The shadows of what moves, laid over the painted stage.
#ifdef VERTEX
layout(location = 0) in vec2 position;
out vec2 onScreen;
void main() { onScreen = position; gl_Position = vec4(position, 0, 1); }
#else
in vec2 onScreen;
out vec4 colour;
uniform sampler2D depths;
uniform sampler2DShadow shadowMap;
uniform vec2 corner;       // the pixel of the painting that stands in the lower left
uniform mat4 toSun;        // from the screen to the shadow map's cube

void main() {
    float depth = texelFetch(depths, ivec2(gl_FragCoord.xy) + ivec2(corner), 0).r;
    vec3 p = (toSun * vec4(onScreen, depth * 2.0 - 1.0, 1)).xyz * 0.5 + 0.5;
    if (clamp(p.xy, 0.0, 1.0) != p.xy) discard;
    colour = vec4(mix(frame.dim.rgb * vec3(0.91, 1.0, 0.977), vec3(1), sunAt(shadowMap, vec3(p.xy, p.z - 0.0015))), 1);
}
#endif
