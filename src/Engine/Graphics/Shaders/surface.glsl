// What belongs to one thing that is drawn.
layout(std140) uniform Surface {
    vec4 overlay;      // mixed over the colours; a = strength
    vec4 tint;         // multiplied; a = opacity
    vec4 ink;          // colour of the outline; a = strength
    vec4 values;       // outline width, rim of a hit, fill of a mark, whether shadows fall on it
    vec4 shine;        // what lamps add
    vec4 bones[192];   // three rows each, from rest to the world; things without bones have one
} surface;

#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 inPalette;
layout(location = 3) in vec2 shade;      // contact shadow, outline width
layout(location = 4) in vec3 outward;
layout(location = 5) in vec3 follows;    // first bone, second bone, share of the first

vec3 byBone(int bone, vec4 p) {
    return vec3(dot(surface.bones[bone * 3], p), dot(surface.bones[bone * 3 + 1], p), dot(surface.bones[bone * 3 + 2], p));
}
#ifdef SKIN
vec3 placed(vec4 p) { return mix(byBone(int(follows.y), p), byBone(int(follows.x), p), follows.z); }
#else
vec3 placed(vec4 p) { return byBone(0, p); }
#endif
#endif
