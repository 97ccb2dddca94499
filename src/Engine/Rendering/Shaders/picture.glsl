// The default UI shader: texture times vertex colour.
#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return texel * tint; }
