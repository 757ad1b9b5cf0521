#ifdef VERTEX
void main() { gl_Position = frame.toSun * vec4(placed(vec4(position, 1)), 1); }
#else
void main() { }
#endif
