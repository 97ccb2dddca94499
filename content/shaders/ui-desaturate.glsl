// Shows a graphic without its colours, in the cool tone of disabled controls.
#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    float luminance = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
    return vec4(luminance * vec3(0.86, 0.98, 1.0), texel.a) * tint;
}
