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

// Share of four samples around a place in the shadow map that see the sun.
float sunAt(sampler2D map, vec3 p) {
    vec2 o = vec2(0.75, -0.75) * frame.eye.w;
    return 0.25 * (step(p.z, texture(map, p.xy + o.xx).r) + step(p.z, texture(map, p.xy + o.xy).r)
                 + step(p.z, texture(map, p.xy + o.yx).r) + step(p.z, texture(map, p.xy + o.yy).r));
}

vec3 inHaze(vec3 colour, float distance) {
    return frame.hazeAt.y > 0.0 ? mix(colour, frame.haze.rgb, smoothstep(frame.hazeAt.x, frame.hazeAt.y, distance) * 0.78) : colour;
}
