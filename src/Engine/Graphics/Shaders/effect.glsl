// Coloured triangles. Colours come multiplied by their cover, so one blending serves for paint and for light.
#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 tint;
layout(location = 2) in vec2 inTexture;
out vec4 paint;
out vec2 uv;
void main() { paint = tint; uv = inTexture; gl_Position = frame.toClip * vec4(position, 1); }
#else
in vec4 paint;
in vec2 uv;
out vec4 colour;
uniform sampler2D picture;
void main() { vec4 t = texture(picture, uv); colour = paint * vec4(t.rgb * t.a, t.a); }
#endif
