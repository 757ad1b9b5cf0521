// What every program of a picture may read. Matrices multiply from the left.
layout(std140) uniform Frame {
    mat4 toClip;       // world to the graphics card's cube
    mat4 toSun;        // world to the shadow map's cube
    vec4 sun;          // direction toward the sun; w: how far along the normal shadows are looked up
    vec4 eye;          // direction toward the viewer; w: size of a texel of the shadow map, 0 = no shadows
    vec4 bright;       // surfaces in the sun are multiplied by this
    vec4 dim;          // those in the shade by this
    vec4 haze;         // far things melt into this colour
    vec4 hazeAt;       // where it begins and ends; end 0 = none
} frame;

// How much of the sun reaches a place of the shadow map, softened over a pixel and a half.
float sunAt(sampler2DShadow map, vec3 p) {
    float o = frame.eye.w * 0.5;
    return 0.5 * (texture(map, vec3(p.xy + o, p.z)) + texture(map, vec3(p.xy - o, p.z)));
}

vec3 inHaze(vec3 colour, float distance) {
    return frame.hazeAt.y > 0.0 ? mix(colour, frame.haze.rgb, smoothstep(frame.hazeAt.x, frame.hazeAt.y, distance) * 0.78) : colour;
}
