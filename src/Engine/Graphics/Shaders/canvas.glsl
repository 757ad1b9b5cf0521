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
    tint = colour;
    kind = paint;
}
#else
in vec2 at;
in vec2 texel;
in vec4 tint;
flat in vec2 kind;
uniform sampler2D picture;
uniform sampler2D glyphs;
uniform vec4 clip;    // low and high corner of the mask
uniform vec2 soft;    // width of its fading border
uniform vec3 sheet;   // of letters: distance at 0 and at 1, and width of a pixel, in sizes
out vec4 result;

void main() {
    vec4 colour = vec4(tint.rgb * tint.a, tint.a);
    if (kind.y == 2.0) {
        float distance = mix(sheet.x, sheet.y, texture(glyphs, texel).r);
        float pixel = length(vec2(dFdx(texel.x), dFdy(texel.x))) * float(textureSize(glyphs, 0).x) * sheet.z;
        colour *= clamp((kind.x - distance) / pixel + 0.5, 0.0, 1.0);
    } else if (kind.y != 1.0) {
        vec4 seen = texture(picture, texel);
        if (kind.y == 3.0) seen.rgb *= seen.a;
        colour = vec4(seen.rgb * colour.rgb, seen.a * colour.a);
    }
    vec2 inside = clamp(min(at - clip.xy, clip.zw - at) / soft, 0.0, 1.0);
    result = colour * inside.x * inside.y;
}
#endif
