// The mesh grown along its averaged normals; only its back faces are drawn.
#ifdef VERTEX
out vec2 uv;
out float depth;
// Pushed back a little, so that only real gaps in depth draw inner lines.
const float Back = 0.035;

void main() {
    vec3 world = placed(vec4(position, 1)), away = placed(vec4(outward, 0));
    float size = length(away);
    world += away / max(size, 1e-6) * surface.values.x * shade.y * min(1.0, size * 3.0);
    uv = inPalette;
    gl_Position = frame.toClip * vec4(world, 1);
    depth = gl_Position.w;
    vec4 behind = frame.toClip * vec4(world - frame.eye.xyz * (shade.y < 0.001 ? 900.0 : Back), 1);
    gl_Position.z = behind.z / behind.w * gl_Position.w;
}
#else
in vec2 uv;
in float depth;
out vec4 colour;
uniform sampler2D palette;

void main() {
    vec3 own = texture(palette, vec2(uv.x, 0.5)).rgb;
    vec3 darkened = mix(own * own * 0.30, vec3(0.13, 0.07, 0.17), 0.55);
    colour = vec4(inHaze(mix(darkened, surface.ink.rgb, surface.ink.a), depth), surface.tint.a);
}
#endif
