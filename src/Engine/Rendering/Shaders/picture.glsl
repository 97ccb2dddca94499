// Shows a graphic's picture in its colour.
#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place) { return texel * tint; }
