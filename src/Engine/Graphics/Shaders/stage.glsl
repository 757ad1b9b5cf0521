// A piece of the painted stage, with its depth and the shadows of what moves.
#ifdef VERTEX
layout(location = 0) in vec2 position;
out vec2 onScreen;
void main() { onScreen = position; gl_Position = vec4(position, 0, 1); }
#else
in vec2 onScreen;
out vec4 colour;
uniform sampler2D picture, shadowMap, depths;
uniform vec2 corner;       // the pixel of the painting that stands in the lower left
uniform float nearer;      // how far the camera has moved in depth since it was painted
uniform mat4 toSun;        // from the screen to the shadow map's cube

void main() {
    ivec2 at = ivec2(gl_FragCoord.xy) + ivec2(corner);
    float depth = texelFetch(depths, at, 0).r + nearer;
    vec3 c = texelFetch(picture, at, 0).rgb;
    if (frame.eye.w > 0.0) {
        vec3 p = (toSun * vec4(onScreen, depth * 2.0 - 1.0, 1)).xyz * 0.5 + 0.5;
        if (clamp(p.xy, 0.0, 1.0) == p.xy) c *= mix(frame.dim.rgb * vec3(0.91, 1.0, 0.977), vec3(1), sunAt(shadowMap, vec3(p.xy, p.z - 0.0015)));
    }
    colour = vec4(c, 1);
    gl_FragDepth = depth;
}
#endif
