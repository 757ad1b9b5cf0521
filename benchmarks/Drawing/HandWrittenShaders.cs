/*
 * Holds the GLSL for toon figures, their outlines, a depth-only pass, a flat stage picture that
 * takes shadows, and coloured shapes. Placed opens the vertex shaders that move figures, and
 * FourSamples the fragment shaders that read the shadow map. The texts have no #version line and
 * never define SKIN: whoever compiles them must put these in front.
 */
namespace Velmora.Benchmarks;

/// <summary>
/// The toon look in its shortest form: one program for each pass, nothing shared, nothing switchable.
/// </summary>
static class HandWrittenShaders
{
    /// <summary>
    /// Each bone takes three rows, so 192 rows hold 64 bones. With bone = (2, 5, 0.75), rows 6 to 8
    /// weigh 0.75 and rows 15 to 17 weigh 0.25. A w of 0 leaves translation out, for directions.
    /// The blank last line keeps the next text from running into #endif.
    /// </summary>
    const string Placed = """
        layout(location=0) in vec3 pos;
        layout(location=1) in vec3 normal;
        layout(location=2) in vec2 uv;
        layout(location=3) in vec2 shade;
        layout(location=4) in vec3 hull;
        layout(location=5) in vec3 bone;
        uniform mat4 model, vp;
        #ifdef SKIN
        uniform vec4 bones[192];
        vec3 by(int b, vec4 p)
        {
            return vec3(dot(bones[b * 3], p), dot(bones[b * 3 + 1], p), dot(bones[b * 3 + 2], p));
        }
        vec3 place(vec4 p) { return bone.z * by(int(bone.x), p) + (1 - bone.z) * by(int(bone.y), p); }
        #else
        vec3 place(vec4 p) { return p.xyz; }
        #endif

        """;

    /// <summary>
    /// Gives the share of samples at least as deep as z: three of four make 0.75. The offsets fit a
    /// map of 1024 texels a side.
    /// </summary>
    const string FourSamples = """
        float four(sampler2D map, vec2 p, float z)
        {
            vec2 o = vec2(0.75, -0.75) / 1024.0;
            return 0.25 * (
                step(z, texture(map, p + o.xx).r) + step(z, texture(map, p + o.xy).r)
                + step(z, texture(map, p + o.yx).r) + step(z, texture(map, p + o.yy).r));
        }

        """;

    /// <summary>
    /// The push along the normal helps to keep a surface from shadowing itself. sp is not divided
    /// by w, so sunVp must be orthographic.
    /// </summary>
    public const string ToonVertex = Placed + """
        uniform mat4 sunVp;
        uniform float push;
        out vec3 n, sp;
        out vec2 tc;
        out float ao;

        void main()
        {
            vec4 w = model * vec4(place(vec4(pos, 1)), 1);
            n = mat3(model) * place(vec4(normal, 0));
            sp = (sunVp * vec4(w.xyz + normalize(n) * push, 1)).xyz * 0.5 + 0.5;
            tc = uv;
            ao = shade.x;
            gl_Position = vp * w;
        }
        """;

    /// <summary>
    /// The kind is compared exactly, so a palette lookup must not blend neighbouring alphas. Full
    /// shadow still leaves 0.15 of the light. Glow comes last because it replaces the shading
    /// before it; only the rim follows. sun and eye must have length 1 to fit the thresholds.
    /// </summary>
    public const string ToonFragment = FourSamples + """
        uniform sampler2D palette, shadowMap;
        uniform vec3 sun, eye, dim;
        uniform int useShadow;
        in vec3 n, sp;
        in vec2 tc;
        in float ao;
        out vec4 colour;

        float lit()
        {
            bool isOutside = sp.x < 0.0 || sp.y < 0.0 || sp.x > 1.0 || sp.y > 1.0;
            return useShadow == 0 || isOutside ? 1.0 : four(shadowMap, sp.xy, sp.z - 0.0006);
        }

        // The palette's alpha tells the kind of surface.
        const int Glow = 64, Gloss = 128, Metal = 160, Hair = 192, Skin = 224;

        void main()
        {
            vec4 p = texture(palette, tc);
            vec3 N = normalize(n), base = p.rgb;
            int kind = int(p.a * 255.0 + 0.5);
            float d = dot(N, sun), spec = dot(N, normalize(sun + eye));
            float light = smoothstep(-0.02, 0.12, d) * mix(lit(), 1.0, 0.15);

            vec3 c = base * mix(kind == Skin ? mix(dim, vec3(1.20, 0.74, 0.58), 0.5) : dim, vec3(1), light);
            c *= mix(vec3(0.52, 0.42, 0.62), vec3(1), smoothstep(0.0, 0.85, ao));
            if (kind != Hair) c += base * vec3(0.13, 0.10, 0.04) * smoothstep(0.62, 0.78, d) * light;
            if (kind == Metal)
                c = c * (0.82 + 0.26 * smoothstep(0.10, 0.70, N.y))
                    + vec3(0.42, 0.42, 0.38) * smoothstep(0.962, 0.974, spec) * light;
            if (kind == Gloss)
                c += vec3(0.8) * smoothstep(0.984, 0.990, spec) * smoothstep(0.55, 0.70, N.y)
                    + base * 0.35 * smoothstep(0.35, 0.0, dot(N, eye));
            if (kind == Hair) c += (base * 0.5 + 0.5) * vec3(0.16, 0.14, 0.10) * smoothstep(0.90, 0.97, spec) * light;
            if (kind == Glow) c = base * 1.15;

            float rim = smoothstep(0.62, 0.78, 1.0 - dot(N, eye)) * smoothstep(0.1, 0.6, N.y);
            colour = vec4(c + (base * 0.5 + 0.25) * vec3(0.41, 0.47, 0.55) * rim, 1);
        }
        """;

    /// <summary>
    /// Width is full from a hull length of 1/3; 0.1 gives 0.3 of it, and 1e-6 avoids dividing by
    /// zero. The added depth keeps lines just behind the surface, and pushes those without width
    /// far back.
    /// </summary>
    public const string LineVertex = Placed + """
        out vec2 tc;

        void main()
        {
            vec4 w = model * vec4(place(vec4(pos, 1)), 1);
            vec3 away = mat3(model) * place(vec4(hull, 0));
            float size = length(away);
            w.xyz += away / max(size, 1e-6) * 0.022 * shade.y * min(1.0, size * 3.0);
            tc = uv;
            gl_Position = vp * w;
            gl_Position.z += shade.y < 0.001 ? 9.0 : 0.0007;
        }
        """;

    /// <summary>
    /// The fixed row lets only the column count. White gives a red of 0.45 * 0.30 + 0.55 * 0.13,
    /// about 0.21.
    /// </summary>
    public const string LineFragment = """
        uniform sampler2D palette;
        in vec2 tc;
        out vec4 colour;

        void main()
        {
            vec3 b = texture(palette, vec2(tc.x, 0.5)).rgb;
            colour = vec4(mix(b * b * 0.30, vec3(0.13, 0.07, 0.17), 0.55), 1);
        }
        """;

    /// <summary>
    /// Shares place() with the toon shader, so the depth follows the same pose.
    /// </summary>
    public const string DepthVertex = Placed + """
        void main() { gl_Position = vp * model * vec4(place(vec4(pos, 1)), 1); }
        """;

    public const string DepthFragment = "void main() { }";

    public const string StageVertex = """
        layout(location=0) in vec3 pos;
        out vec2 ndc;

        void main()
        {
            ndc = pos.xy;
            gl_Position = vec4(pos.xy, 0, 1);
        }
        """;

    /// <summary>
    /// Rebuilds each pixel's point from the stored depth; without a division by w this needs
    /// orthographic projections for camera and sun. Writing d back gives the flat picture the
    /// stage's depth, so figures can stand behind parts of it.
    /// </summary>
    public const string StageFragment = FourSamples + """
        uniform sampler2D palette, depths, shadowMap;
        uniform mat4 toSun;
        uniform vec3 dim;
        in vec2 ndc;
        out vec4 colour;

        void main()
        {
            vec2 uv = ndc * 0.5 + 0.5;
            float d = texture(depths, uv).r;
            vec3 s = (toSun * vec4(ndc, d * 2.0 - 1.0, 1)).xyz * 0.5 + 0.5;
            float lit = four(shadowMap, s.xy, s.z - 0.0015);
            colour = vec4(texture(palette, uv).rgb * mix(dim * vec3(0.91, 1.0, 0.977), vec3(1), lit), 1);
            gl_FragDepth = d;
        }
        """;

    /// <summary>
    /// Positions are in world space already, hence no model matrix.
    /// </summary>
    public const string DiscVertex = """
        layout(location=0) in vec3 pos;
        layout(location=1) in vec4 c;
        uniform mat4 vp;
        out vec4 paint;

        void main()
        {
            paint = c;
            gl_Position = vp * vec4(pos, 1);
        }
        """;

    public const string DiscFragment = """
        in vec4 paint;
        out vec4 colour;
        void main() { colour = paint; }
        """;
}
