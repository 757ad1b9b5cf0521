// Marks on the ground. Colours leave multiplied by their opacity.
#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 place;        // from the middle, in world units: right, ahead
layout(location = 2) in vec2 size;         // half the width and length
layout(location = 3) in vec4 tint;
layout(location = 4) in vec2 kind;         // shape, fill
out vec2 at;
flat out vec2 half_;
flat out vec4 paint;
flat out vec2 form;

void main() {
    at = place; half_ = size; paint = tint; form = kind;
    gl_Position = frame.toClip * vec4(position, 1);
}
#else
in vec2 at;
flat in vec2 half_;
flat in vec4 paint;
flat in vec2 form;
out vec4 colour;
uniform sampler2D picture;

vec4 under = vec4(0);

// Lays a colour over what is there.
void lay(vec3 c, float cover) { under = under * (1.0 - cover) + vec4(c * cover, cover); }

// 1 between two distances, with edges as sharp as pixels allow.
float band(float d, float from, float to) {
    float soft = fwidth(d);
    return smoothstep(from - soft, from + soft, d) * (1.0 - smoothstep(to - soft, to + soft, d));
}
float below(float d, float to) { float soft = fwidth(d); return 1.0 - smoothstep(to - soft, to + soft, d); }

void circle(float fill) {
    float d = length(at), r = half_.x, inner = r * fill;
    lay(paint.rgb, below(d, r) * mix(0.24, 0.36, d / r));
    if (fill > 0.0) lay(paint.rgb, below(d, inner) * mix(0.30, 0.55, d / inner));
    lay(paint.rgb, band(d, r - 0.07, r));
    lay(vec3(1.0, 0.88, 0.78), band(d, r - 0.115, r - 0.085) * 0.9);
}

// A strip with round ends, painted like the circle. Chevrons tell which way the danger comes.
void lane(float fill) {
    float r = half_.x, straight = max(half_.y - r, 0.0);
    float d = length(vec2(at.x, max(abs(at.y) - straight, 0.0)));
    float along = at.y + half_.y, front = 2.0 * half_.y * fill;
    float inside = below(d, r), rim = min(0.07, r * 0.24);
    lay(paint.rgb, inside * mix(0.28, 0.36, d / r));
    if (fill > 0.0) lay(paint.rgb, inside * below(along, front) * mix(0.36, 0.58, along / front));

    float pitch = max(0.8, 1.5 * r), chevron = abs(fract((along + abs(at.x) * 0.8) / pitch) - 0.5) * pitch;
    float room = below(abs(at.x), r * 0.45) * below(abs(at.y), straight);
    lay(vec3(1.0, 0.88, 0.78), below(chevron, 0.035 + r * 0.06) * room * 0.6);

    lay(paint.rgb, band(d, r - rim, r));
    if (r > 0.3) lay(vec3(1.0, 0.88, 0.78), band(d, r - 0.115, r - 0.085) * 0.9);
}

void pointer() {
    vec2 p = at / half_.x * 0.95;
    float d = length(p), corner = 0.196;
    lay(paint.rgb, band(d, 0.30, 0.58) * 0.22 * (d - 0.30) / 0.28);
    lay(paint.rgb, band(d, 0.58, 0.65) * 0.85);
    lay(paint.rgb, below(max(abs(p.x) - corner * (0.92 - p.y) / 0.24, 0.68 - p.y), 0.0) * 0.95);
}

void arrow() {
    float head = min(half_.x * 1.5, half_.y * 2.0), neck = half_.y - head, side = abs(at.x);
    float inHead = max(dot(vec2(side, at.y - half_.y), normalize(vec2(head, half_.x))), neck - at.y);
    float inShaft = max(side - half_.x * 0.45, max(-half_.y - at.y, at.y - neck - head * 0.4));
    float d = (neck > -half_.y ? min(inHead, inShaft) : inHead) + 0.01;
    lay(paint.rgb, below(d, 0.0) * mix(0.2, 0.6, at.y / half_.y * 0.5 + 0.5));
    lay(paint.rgb, band(d, -0.06, 0.0));
    lay(vec3(1.0), band(d, -0.1, -0.06) * 0.9);
}

// Full in the middle, fading in three even steps.
void soft() {
    float d = length(at) / half_.x;
    float cover = d < 0.35 ? mix(1.0, 0.62, d / 0.35)
        : d < 0.68 ? mix(0.62, 0.18, (d - 0.35) / 0.33)
        : mix(0.18, 0.0, min(1.0, (d - 0.68) / 0.32));
    lay(paint.rgb, cover);
}

void sight() {
    float d = length(at), r = half_.x - 0.04;
    vec2 p = abs(at);
    float along = max(p.x, p.y), aside = min(p.x, p.y);
    float arcs = max(abs(d - r + 0.05) - 0.04, aside - r * 0.5);
    float tips = max(aside - (along - r + 0.3) * 0.6, along - r + 0.05);
    float edge = min(arcs, tips);
    lay(paint.rgb * vec3(0.42, 0.26, 0.2), below(edge, 0.035) * 0.85);
    lay(paint.rgb, below(edge, 0.0));
}

void reach(float fill) {
    float d = length(at), r = half_.x, wave = r * fill;
    lay(paint.rgb, below(d, wave) * smoothstep(wave - 0.7, wave, d) * 0.22 * sin(fill * 3.1416));
    lay(paint.rgb, band(d, r - 0.08, r - 0.01) * 0.7);
}

void main() {
    int shape = int(form.x);
#ifdef SOFT
    soft();
#else
    if (shape == 0) circle(form.y);
    else if (shape == 1) lane(form.y);
    else if (shape == 2) pointer();
    else if (shape == 6) sight();
    else if (shape == 7) reach(form.y);
    else if (shape == 8) arrow();
    else { vec4 c = texture(picture, at / half_ * vec2(0.5, -0.5) + 0.5) * vec4(paint.rgb, 1); lay(c.rgb, c.a); }
#endif
    colour = under * paint.a;
    if (shape == 4) colour.a = 0.0;
}
#endif
