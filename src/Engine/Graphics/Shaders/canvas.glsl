#ifdef VERTEX
layout(location = 0) in vec2 position;
layout(location = 1) in vec4 colour;
layout(location = 2) in vec2 place;
layout(location = 3) in vec2 paint;
uniform mat4 canvasToClip;
out vec2 at;
out vec2 texel;
out vec4 tint;
flat out vec2 kind;

void main() {
    gl_Position = canvasToClip * vec4(position, 0.0, 1.0);
    at = position;
    texel = place;
    tint = paint.y == 3.0 ? colour : vec4(colour.rgb * colour.a, colour.a);
    kind = paint;
}
#else
in vec2 at;
in vec2 texel;
in vec4 tint;
flat in vec2 kind;
uniform sampler2D picture;
out vec4 result;

#ifdef LETTERS
uniform vec3 sheet;   // distance at 0 and at 1, and width of a pixel, in sizes

// The texture is a signed distance field. The threshold makes the glyph bolder; the edge is smoothed over one pixel.
vec4 seen() {
    float distance = mix(sheet.x, sheet.y, texture(picture, texel / vec2(textureSize(picture, 0))).r);
    float pixel = length(vec2(dFdx(texel.x), dFdy(texel.x))) * sheet.z;
    return tint * clamp((kind.x - distance) / pixel + 0.5, 0.0, 1.0);
}
#elif defined(PLAIN)
vec4 seen() { return tint; }
#else
vec4 seen() {
    float way = mod(kind.y, 4.0);
    vec4 colour = way == 1.0 || way == 3.0 ? vec4(1.0) : texture(picture, texel);
    if (way == 2.0) colour.rgb *= colour.a;
    colour.rgb = min(colour.rgb * (1.0 + kind.x), colour.a);
    if (kind.y >= 4.0) colour.rgb = vec3(dot(colour.rgb, vec3(0.3, 0.59, 0.11)));
    return colour * tint;
}
#endif

#ifdef MASKED
uniform vec4 clip;    // low and high corner
uniform vec2 soft;    // width of the fading border

void main() {
    vec2 inside = clamp(min(at - clip.xy, clip.zw - at) / soft, 0.0, 1.0);
    result = seen() * inside.x * inside.y;
}
#else
void main() { result = seen(); }
#endif
#endif
