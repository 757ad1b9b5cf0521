#ifdef VERTEX
out vec3 n;
out vec3 atSun;
out vec2 uv;
out float contact;
out float depth;

void main() {
    vec4 world = vec4(placed(vec4(position, 1)), 1);
    n = placed(vec4(normal, 0));
    atSun = (frame.toSun * vec4(world.xyz + normalize(n) * frame.sun.w, 1)).xyz * 0.5 + 0.5;
    uv = inPalette;
    contact = shade.x;
    gl_Position = frame.toClip * world;
    depth = gl_Position.w;
}
#else
in vec3 n;
in vec3 atSun;
in vec2 uv;
in float contact;
in float depth;
out vec4 colour;
uniform sampler2D palette;
uniform sampler2DShadow shadowMap;

float sunlit() {
    if (frame.eye.w * surface.values.w == 0.0 || any(notEqual(clamp(atSun.xy, 0.0, 1.0), atSun.xy))) return 1.0;
    return sunAt(shadowMap, vec3(atSun.xy, atSun.z - 0.0006));
}

#ifdef GROUND
void main() {
    vec3 light = mix(frame.dim.rgb * vec3(0.91, 1.0, 0.977), frame.bright.rgb, sunlit());
    colour = vec4(inHaze(texture(palette, uv).rgb * surface.tint.rgb * light, depth), 1);
}
#else
// The palette's alpha tells the finish.
const int Skin = 224, Hair = 192, Metal = 160, Gloss = 128, Glow = 64;

void main() {
    vec4 painted = texture(palette, uv);
    vec3 N = normalize(n), base = painted.rgb * surface.tint.rgb;
    int finish = int(painted.a * 255.0 + 0.5);
    float toSun = dot(N, frame.sun.xyz), toEye = dot(N, frame.eye.xyz);

    // Two tones with a soft edge; skin goes toward a warm one in the shade.
    float light = smoothstep(-0.02, 0.12, toSun) * mix(sunlit(), 1.0, 0.15);
    vec3 c = base * mix(finish == Skin ? mix(frame.dim.rgb, vec3(1.20, 0.74, 0.58), 0.5) : frame.dim.rgb, frame.bright.rgb, light);
    c *= mix(vec3(0.52, 0.42, 0.62), vec3(1), smoothstep(0.0, 0.85, contact));
    if (finish != Hair) c += base * vec3(0.13, 0.10, 0.04) * smoothstep(0.62, 0.78, toSun) * light;

    if (finish < Skin) {
        float shine = dot(N, normalize(frame.sun.xyz + frame.eye.xyz));
        if (finish == Metal) c = c * (0.82 + 0.26 * smoothstep(0.10, 0.70, N.y))
            + vec3(0.42, 0.42, 0.38) * smoothstep(0.962, 0.974, shine) * light;
        if (finish == Gloss) c += vec3(0.8) * smoothstep(0.984, 0.990, shine) * smoothstep(0.55, 0.70, N.y)
            + base * 0.35 * smoothstep(0.35, 0.0, toEye);
        if (finish == Hair) c += (base * 0.5 + 0.5) * vec3(0.16, 0.14, 0.10) * smoothstep(0.90, 0.97, shine) * light;
        if (finish == Glow) c = base * 1.15;
    }
#ifdef RIM
    c += (base * 0.5 + 0.25) * vec3(0.41, 0.47, 0.55) * smoothstep(0.62, 0.78, 1.0 - toEye) * smoothstep(0.1, 0.6, N.y);
#endif
    c += base * surface.shine.rgb * (0.4 + 0.6 * toEye);
    // A hit lights the edges up all round.
    c += surface.values.y * vec3(0.42, 0.34, 0.28) * smoothstep(0.35, 0.95, 1.0 - toEye);
    colour = vec4(mix(inHaze(c, depth), surface.overlay.rgb, surface.overlay.a), surface.tint.a);
}
#endif
#endif
