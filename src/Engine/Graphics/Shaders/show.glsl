// The finished picture, made smaller without losing thin lines.
#ifdef VERTEX
layout(location = 0) in vec2 position;
out vec2 uv;
void main() { uv = position * 0.5 + 0.5; gl_Position = vec4(position, 0, 1); }
#else
in vec2 uv;
out vec4 colour;
uniform sampler2D picture;
uniform vec2 quarter;      // of a pixel of the window; 0 when the picture is not made smaller

void main() {
    if (quarter.x == 0.0) { colour = texture(picture, uv); return; }
    vec2 o = vec2(quarter.x, -quarter.y);
    colour = 0.25 * (texture(picture, uv + quarter) + texture(picture, uv - quarter)
        + texture(picture, uv + o) + texture(picture, uv - o));
}
#endif
